/*
 * Draws the player's referral campaigns with their links, and the form for inviting a friend. All
 * data comes from the referral model through the container's state; the component keeps no copy of
 * the fields. What the player types or taps leaves as a notification, the controller changes the
 * model, and the new state is drawn. The in-progress flag of the invitation disables the form and,
 * when it falls, tells the tap guard that an answer has come.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { bindCache } from "../../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { blockClasses } from "../../../../runtime/components/block-classes";
import { ignoreSecondTap } from "../../../../ui/controls/second-tap";
import type { InputProps } from "../../../../ui/controls/text-fields/input";
import type { ReferralCampaign } from "../../../../webapi/parsers/users-data-parser";
import { getErrorText } from "../../../shared/field-errors";
import { FormTaps } from "../../../shared/form-taps";
import { LabelledField } from "../../../shared/labelled-field";
import { type RootContainerFullProps, WidgetBaseRootContainer } from "../../../shared/root-containers";
import type { ReferralData } from "../model";
import { renderShareButtons } from "../share-buttons";
import { getOpenCampaigns, type InvitationField, TEXTS } from "./invitation";

/** The theme's red, as in all forms. */
const YES = { color: "success", variant: "default" };

/**
 * These two stand outside the class so that the select box gets the same functions at every
 * render.
 */
const getId = ({ id }: ReferralCampaign) => id;
const getName = ({ name }: ReferralCampaign) => name;

/**
 * The model's data may be null, so the methods below read it with optional chaining and fall back
 * to an empty list or to not sending.
 */
interface State {
  screenModel: ReferralData | null;
}

/** The player's campaigns with their links, and below them the form that invites a friend. */
export class WidgetReferralInvitePlayersContainer extends WidgetBaseRootContainer<RootContainerFullProps, State> {
  static readonly defaultProps: Partial<RootContainerFullProps> = {
    t: "WIDGET_REFERRAL_INVITE_PLAYERS_CONTAINER",
    baseClassName: "WidgetReferralInvitePlayersContainer",
    className: "",
    variant: "default",
    color: "dark",
  };

  private readonly taps = new FormTaps();
  /**
   * Gives access to the form's element, in which a field with an error is looked for after an
   * update.
   */
  private readonly formRef = createRef<HTMLDivElement>();

  /**
   * The fields listed here are the ones that the rendering and the update check read from the
   * state; a new one has to be added before it is used.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: {
        model: "REFERRAL_MODEL",
        fields: [
          "referralCampaigns",
          "referralCampaignsRequest",
          "generateReferralCodeRequest",
          "inviteForm",
          "inviteFormErrors",
          "inviteFormRequested",
        ],
        scope: true,
      },
    };
  }

  override afterMount(): void {
    super.afterMount();
    // A request may already be running when the page is mounted, so the guard learns the current
    // state at once.
    this.taps.update(!this.isSending());
  }

  /** What there is to mend may be out of sight. */
  override componentDidUpdate(_props: object, { screenModel }: State): void {
    this.taps.update(!this.isSending());
    // True only on the update in which the flag goes from set to unset, whether the invitation
    // succeeded or failed.
    if (screenModel?.inviteFormRequested && !this.isSending()) {
      this.taps.answer();
    }
    // Compares by identity, so a new errors object counts as a change even if it names the same
    // fields. The first marked field is scrolled into view, and "nearest" moves nothing if it is
    // already visible.
    if (screenModel?.inviteFormErrors !== this.state.screenModel?.inviteFormErrors) {
      this.formRef.current?.querySelector(".with-error")?.scrollIntoView({ block: "nearest" });
    }
  }

  private isSending(): boolean {
    return Boolean(this.state.screenModel?.inviteFormRequested);
  }

  private getCampaigns(): readonly ReferralCampaign[] {
    return this.state.screenModel?.referralCampaigns ?? [];
  }

  // What the player does

  private onGenerate(campaignId: number, event?: MouseEvent): void {
    // Once the link arrives, the button for copying stands where this one stood.
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("GENERATE_INVITE_LINK", { campaignId });
  }

  private onCopy(url: string, event?: MouseEvent): void {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    // Goes to the scope of all widgets rather than to this widget's own, as copying isn't handled
    // by the referral controllers shown to the page's form.
    this.sendWidgetsScopeNotification("PW_COPY_TO_CLIPBOARD", url);
  }

  /**
   * Serves the name and the email; the campaign has its own handler, because its value has to be a
   * number.
   */
  private onTextChange(key: InvitationField, value: unknown): void {
    this.sendScopeNotification("INVITE_FORM_CHANGE_VALUE", { key, value: String(value) });
  }

  private readonly onCampaignChange = ({ target }: Event): void => {
    // A select gives strings, while the controller compares ids strictly, so "12" has to become
    // 12. An empty value becomes 0.
    const value = Number((target as HTMLSelectElement).value);
    this.sendScopeNotification("INVITE_FORM_CHANGE_VALUE", { key: "promoId", value });
  };

  /**
   * Shared by the button and the Enter key. The notification is sent from the callback, so the tap
   * guard decides whether it goes out.
   */
  private readonly onInvite = (event?: MouseEvent): void =>
    this.taps.press(event, this.getParam("isTouchScreen"), () =>
      this.sendScopeNotification("W_REFERRAL_INVITE_FORM_SEND"),
    );

  private readonly onEnter = ({ repeat }: KeyboardEvent): void => {
    // A key held down repeats its event, and only the first press may send the form.
    if (!repeat) {
      this.onInvite();
    }
  };

  // Campaigns

  private renderLinkButton({ id, url }: ReferralCampaign) {
    const Button = this.getComponent("SIMPLE_BUTTON");
    // The url decides which button there is: with one the link can be copied, without one it can
    // be generated. The latter is disabled only for a campaign whose own request is running, so
    // the others stay usable.
    return url ? (
      <Button
        className="copyLink"
        text={this.getLocalizedString("context-menu-copy")}
        tabIndex={0}
        onTouchTap={bindCache(this, this.onCopy, url)}
        {...this.getThemeStyle("copyLink")}
      />
    ) : (
      <Button
        text={this.getLocalizedString("button-generation-link")}
        tabIndex={0}
        disabled={this.state.screenModel?.generateReferralCodeRequest.includes(id)}
        onTouchTap={bindCache(this, this.onGenerate, id)}
        {...this.getThemeStyle("generateLink")}
      />
    );
  }

  /**
   * A campaign without a url shows just its name and the button to generate a link; the address
   * and the share buttons need the url.
   */
  private renderLinks() {
    const { baseClassName } = this.props;
    return (
      <div class={`${baseClassName}__links`}>
        {this.getCampaigns().map((campaign) => (
          <div key={campaign.id} class={`${baseClassName}__links_item`}>
            <div class="name">{campaign.name}</div>
            {campaign.url && <div class="url">{campaign.url}</div>}
            <div class="share_buttons">
              {this.renderLinkButton(campaign)}
              {campaign.url && renderShareButtons(this, campaign.url)}
            </div>
          </div>
        ))}
      </div>
    );
  }

  /** On a phone the form would be far below them. */
  private renderToggledLinks() {
    // Wraps the same list as on larger screens, so a change to renderLinks applies to both
    // layouts.
    const ToggledContent = this.getComponent("TOGGLED_CONTENT");
    return (
      <ToggledContent
        buttonTextClose={this.getLocalizedString("w-ref-toggle-programs-close-text")}
        buttonTextOpen={this.getLocalizedString("w-ref-toggle-programs-open-text")}
        {...this.getThemeStyle("toggle_component")}
      >
        {this.renderLinks()}
      </ToggledContent>
    );
  }

  // The invitation

  private renderField(key: InvitationField, control: ComponentChildren) {
    // The text key comes from TEXTS and not from the field's own name: for "name" it is
    // "nick-label", for "promoId" it is "promoId-label". The label is also handed to getErrorText
    // along with the error.
    const label = this.getLocalizedString(`${TEXTS[key]}-label`);
    return (
      <LabelledField label={label} error={getErrorText(this, this.state.screenModel?.inviteFormErrors[key], label)}>
        {control}
      </LabelledField>
    );
  }

  /**
   * The value is read from the model and each change goes back there by notification. The given
   * props are spread last, so they win over the theme's style and the settings above them.
   */
  private renderTextField(key: "name" | "email", props: Partial<InputProps>) {
    const Input = this.getComponent("INPUT");
    return this.renderField(
      key,
      <Input
        name={TEXTS[key]}
        value={this.state.screenModel?.inviteForm[key]}
        placeholder={this.getLocalizedString(`${TEXTS[key]}-placeholder`)}
        tabIndex={0}
        disabled={this.isSending()}
        onChange={bindCache(this, this.onTextChange, key)}
        onSubmitEditing={this.onEnter}
        {...this.getThemeStyle("inputs")}
        {...props}
      />,
    );
  }

  /**
   * Offers only campaigns that have a referral code, the same rule by which the controller checks
   * the choice when sending. A campaign without one appears here once its link and code have been
   * generated.
   */
  private renderCampaignField() {
    const SelectBox = this.getComponent("SelectBox");
    return this.renderField(
      "promoId",
      <SelectBox
        // It looks like the fields above it.
        className={clsx(
          blockClasses({ baseClassName: "Input", ...this.getThemeStyle("inputs") }),
          this.isSending() && "Input_disabled",
        )}
        value={this.state.screenModel?.inviteForm.promoId}
        items={getOpenCampaigns(this.getCampaigns())}
        formatItemValue={getId}
        formatItemText={getName}
        placeholder={this.getLocalizedString("promoId-placeholder")}
        disable={this.isSending()}
        onChange={this.onCampaignChange}
      />,
    );
  }

  /**
   * While sending, the fields and the button are disabled and a spinner is drawn, but the form
   * stays mounted. YES is spread after the theme's style, so its color and variant replace those
   * of the theme.
   */
  private renderForm() {
    const { baseClassName } = this.props;
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <div ref={this.formRef} class={clsx(`${baseClassName}__form`, this.isSending() && "spinner-showed")}>
        <div class={`${baseClassName}__form_fields`}>
          {this.renderTextField("name", { autoComplete: "off", autoCapitalize: "none" })}
          {this.renderTextField("email", { type: "email", autoComplete: "off" })}
          {this.renderCampaignField()}
        </div>
        <div class={`${baseClassName}__form_buttons`}>
          <Button
            text={this.getLocalizedString("form-invite-button-text")}
            tabIndex={0}
            disabled={this.isSending()}
            onTouchTap={this.onInvite}
            {...this.getThemeStyle("formInviteButton")}
            {...YES}
          />
        </div>
        {this.isSending() && this.renderSpinner()}
      </div>
    );
  }

  override render() {
    const { baseClassName } = this.props;
    const ScrollPanel = this.getComponent("ScrollPanel");
    const isPhone = this.isPhone();
    // Loading only adds a class; campaigns that are already known are still drawn meanwhile.
    const isLoading = this.state.screenModel?.referralCampaignsRequest;
    return (
      <div class="wrapper">
        <ScrollPanel useResizeSensor={isPhone}>
          <div class={clsx(`${baseClassName}__content`, isLoading && "referralCampaignsRequest")}>
            <div class={`${baseClassName}__body`}>
              {isPhone ? this.renderToggledLinks() : this.renderLinks()}
              {this.renderForm()}
            </div>
          </div>
        </ScrollPanel>
      </div>
    );
  }
}

/**
 * Adds the container to the known component names, which lets the initializer's table of pages
 * refer to it as a key of Components.
 */
declare module "../../../../runtime/names/components" {
  interface Components {
    WIDGET_REFERRAL_INVITE_PLAYERS_CONTAINER: typeof WidgetReferralInvitePlayersContainer;
  }
}
