import clsx from "clsx";
import { type ComponentChildren, createRef, type VNode } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import type { ButtonDescription } from "../../../runtime/names/form-fields";
import type { ScrollPanel } from "../../../ui/controls/scroll/scroll-panel";
import { FormTaps } from "../../shared/form-taps";
import { PageTitle, PageTurns } from "../../shared/page-title";
import { addWait } from "../../shared/resend-countdown";
import { FormButtonKey, SEND_FORM } from "./description";
import { type FormContainerProps, type FormContainerState, FormFieldsContainer } from "./fields";

/** An agreement has been read to its end when less than so many pixels of it are left. */
const END = 30;

/** The theme's red, as in all forms. */
const YES = { color: "success", variant: "default" };

interface DrawnField {
  /** All that can be seen of the field. */
  seen: readonly unknown[];
  node: VNode;
}

interface FormButtonOptions {
  key?: string;
  theme: "sendForm" | "closeForm" | "sendCodeActivation";
  /** It sends the form. */
  isYes?: boolean;
  disabled?: boolean;
  onTouchTap: (event?: MouseEvent) => void;
}

/** The step on the screen: what it is about, its fields, and its buttons below them. */
export class WidgetFormContainer extends FormFieldsContainer {
  static defaultProps: Partial<FormContainerProps> = {
    t: "WIDGET_FORM_CONTAINER",
    baseClassName: "WidgetFormContainer",
    className: "",
    variant: "default",
    color: "dark",
  };

  private readonly taps = new FormTaps();
  private readonly turns = new PageTurns();
  private panel: ScrollPanel | null = null;
  private readonly fields = createRef<HTMLDivElement>();
  /** A letter in one field draws none of the others again. */
  private readonly drawn = new Map<string, DrawnField>();
  /** The step whose agreement has been read. */
  private stepRead = 0;

  override afterMount(): void {
    super.afterMount();
    this.taps.update(!this.allowSpinner());
    this.checkAgreement();
  }

  override componentDidUpdate(_props: object, previous: FormContainerState): void {
    const before = previous.widgetFormScreenModel;
    const now = this.state.widgetFormScreenModel;
    this.taps.update(!this.allowSpinner());
    if (!now) {
      return;
    }
    const isNewStep = now.stepCount !== before?.stepCount;
    const isRefused = now.attempts !== before?.attempts;
    if (isNewStep || isRefused) {
      this.taps.answer();
    }
    if (now.captchaRound !== before?.captchaRound) {
      this.resetCaptchas();
    }
    if (isNewStep) {
      this.panel?.scrollToTop();
      if (this.isAgreement()) {
        // The keys of the keyboard scroll it as long as they are nobody's: the button that has led here cannot be pressed.
        (document.activeElement as HTMLElement | null)?.blur();
      }
      this.hidePasswords();
    }
    if (now.formFieldFocus && now.screenReady && !(before?.screenReady && !isNewStep) && !this.isWriting()) {
      this.scrollToFormElement(now.formFieldFocus);
    }
    if (isRefused && now.showError) {
      this.scrollToFormElement(Object.keys(now.errors)[0]);
    }
    const isTurned = now.turnCount !== before?.turnCount && this.hasShown(before);
    const page = this.fields.current?.closest(".widget-form-content");
    const text = this.fields.current?.parentElement;
    if (text) {
      // It has the focus in place of the title.
      text.ariaLabel = this.isAgreement() ? (now.formTitle ?? null) : null;
    }
    this.turns.update(page, isTurned, !this.allowSpinner(), () => this.isAgreement());
    this.checkAgreement();
  }

  /** Steps without anything to see go out by themselves: the one after them may be the first page. */
  private hasShown(step: FormContainerState["widgetFormScreenModel"] | undefined): boolean {
    return Boolean(step?.formFields.some((key) => !step.parameters[key]?.hidden));
  }

  allowSpinner(): boolean {
    const { widgetFormScreenModel: screen, widgetFormModel: requests } = this.state;
    return (
      !screen?.screenReady ||
      !requests ||
      requests.formSendButtonRequested.length > 0 ||
      requests.sendCodeRequested ||
      requests.getSchemeRequested
    );
  }

  // Places in the form

  private readonly setPanel = (panel: ScrollPanel | null): void => {
    this.panel = panel;
  };

  private findField(key: string): HTMLElement | undefined {
    const index = this.state.widgetFormScreenModel?.formFields.indexOf(key) ?? -1;
    return this.fields.current?.children[index] as HTMLElement | undefined;
  }

  /** The player has begun before the lists of the step were there. The first field has the focus from the start. */
  private isWriting(): boolean {
    const { formFields = [], edited = [] } = this.state.widgetFormScreenModel ?? {};
    const key = formFields.find((name) => this.findField(name)?.contains(document.activeElement));
    return key !== undefined && (key !== formFields[0] || edited.includes(key));
  }

  scrollToFormElement(key = ""): void {
    const field = this.findField(key);
    field?.scrollIntoView({ block: "nearest" });
    field?.querySelector<HTMLElement>("input, textarea, [tabindex='0']")?.focus({ preventScroll: true });
  }

  private isAgreement(): boolean {
    return Boolean(this.state.widgetFormScreenModel?.formFields.some((key) => this.getField(key).type === "document"));
  }

  private isRulesConfirmation(key: string): boolean {
    return this.getField(key).subtype === "rulesConfirmation";
  }

  /** A short agreement has been read as soon as it stands on the page. One that has no size yet has not been seen. */
  readonly checkAgreement = (): void => {
    const stepCount = this.state.widgetFormScreenModel?.stepCount ?? 0;
    if (stepCount === this.stepRead || this.allowSpinner() || !this.isAgreement()) {
      return;
    }
    const { clientHeight = 0, scrollHeight = 0, scrollTop = 0 } = this.panel?.scroll?.getNode() ?? {};
    if (clientHeight > 0 && scrollHeight - scrollTop - clientHeight <= END) {
      this.stepRead = stepCount;
      this.sendScopeNotification("WA_FORM_AGREEMENT_READ");
    }
  };

  // What the player does

  onClickFormButtonHandler(name: string, event?: MouseEvent): void {
    this.taps.press(event, this.getParam("isTouchScreen"), () => {
      this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_EVENT", {
        hitType: "event",
        eventCategory: "form",
        eventAction: "submit",
        eventLabel: `Registration: ${this.getButton(name).value || name}`,
      });
      this.sendScopeNotification("WA_FORM_CLICK_BUTTON", name);
    });
  }

  private readonly onCloseHandler = (): void => this.sendScopeNotification("WA_FORM_CALLBACK_CLOSE");

  private readonly onSendCodesHandler = (event?: MouseEvent): void =>
    this.taps.press(event, this.getParam("isTouchScreen"), () => this.sendScopeNotification("WA_FORM_SEND_CODE"));

  // Buttons

  private getButton(name: string): ButtonDescription {
    return this.state.widgetFormScreenModel?.buttons[name] ?? { name };
  }

  /** The seconds until a button can be pressed again. */
  private getWait(name: string): number {
    return this.state.widgetFormTimerModel?.buttonsResendTimers[name]?.resendWaitTime ?? 0;
  }

  private addWait(text: string, seconds: number): string {
    return addWait(this, text, seconds, ["w-form-resend-wait-time", "w-form-resend-button-wait-template"]);
  }

  private renderButton(
    kind: string,
    text: string,
    { key, theme, isYes, disabled, onTouchTap }: FormButtonOptions,
  ): VNode {
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        key={key}
        className={`widget-form-button ${kind}`}
        tabIndex={0}
        text={text}
        disabled={disabled}
        onTouchTap={onTouchTap}
        {...this.getThemeStyle(theme)}
        {...(isYes && YES)}
      />
    );
  }

  private renderButtonItem(name: string): VNode {
    const { value = name, type, disabled } = this.getButton(name);
    const seconds = this.getWait(name);
    const isRequested = this.state.widgetFormModel?.formSendButtonRequested.includes(name);
    return this.renderButton("send-form", this.addWait(value, seconds), {
      key: name,
      isYes: type === SEND_FORM,
      theme: "sendForm",
      disabled: disabled || isRequested || seconds > 0,
      onTouchTap: bindCache(this, this.onClickFormButtonHandler, name),
    });
  }

  protected override getFormFieldButton(key: string): ComponentChildren {
    return this.state.widgetFormScreenModel?.formButtons.includes(key) && this.renderButtonItem(key);
  }

  private renderSendCodeActivationButton(): VNode {
    const seconds = this.getWait(FormButtonKey.SEND_CODE_TIMER_KEY);
    return this.renderButton("send-codes", this.addWait(this.getLocalizedString("w-form-resend-codes"), seconds), {
      theme: "sendCodeActivation",
      disabled: seconds > 0 || this.state.widgetFormModel?.sendCodeRequested,
      onTouchTap: this.onSendCodesHandler,
    });
  }

  // From top to bottom

  override render() {
    const { widgetFormScreenModel: screen } = this.state;
    return this.renderPage(
      clsx("widget-form", this.allowSpinner() && "spinner-showed"),
      screen?.screenError ? (
        this.renderScreenError()
      ) : (
        <div class="widget-form-content">
          {(screen?.formTitle || screen?.formDescription) && this.renderHeader()}
          {this.renderFields()}
          {this.renderButtons()}
          {this.allowSpinner() && <div class="spinner-block">{this.renderSpinner()}</div>}
        </div>
      ),
    );
  }

  private renderHeader(): VNode {
    const { formTitle, formDescription, formUnConfirm, turnCount } = this.state.widgetFormScreenModel!;
    return (
      <div class="form-header">
        {formTitle && (
          <div class="form-title">
            {this.renderButton("close-form", formUnConfirm || this.getLocalizedString("w-form-close"), {
              theme: "closeForm",
              onTouchTap: this.onCloseHandler,
            })}
            <PageTitle key={turnCount} className="form-title-text">
              {formTitle}
            </PageTitle>
          </div>
        )}
        {formDescription && <div class="form-description">{formDescription}</div>}
      </div>
    );
  }

  private renderFields(): VNode {
    const Scroll = this.getComponent("ScrollPanel");
    return (
      <div class="form-fields-wrapper">
        <Scroll
          componentRef={this.setPanel}
          options={{ fadeScrollbars: false, click: false }}
          onScroll={this.checkAgreement}
          onRefresh={this.checkAgreement}
        >
          <div class="form-fields" ref={this.fields} style={{ "--required-mark": this.getRequiredMark() }}>
            {this.state.widgetFormScreenModel?.formFields.map((key) => this.renderFieldWrapper(key))}
          </div>
        </Scroll>
      </div>
    );
  }

  /** As a text of the style sheet, which puts it behind the last word of a label. */
  private getRequiredMark(): string {
    return JSON.stringify(this.getLocalizedString("w-form-required").trim());
  }

  private renderFieldWrapper(key: string): VNode {
    const seen = this.getSeen(key);
    const drawn = this.drawn.get(key);
    if (drawn?.seen.every((value, index) => Object.is(value, seen[index]))) {
      return drawn.node;
    }
    const field = this.renderField(key);
    const custom = field && this.getCustomBlock(key);
    const description = field && this.getDescription(key);
    const hintId = this.getHintId(key);
    const unreadHint = this.isRulesConfirmation(key) && this.renderUnreadHint(hintId);
    const node = (
      <div
        key={key}
        class={clsx("field-wrapper", `${key}-field-wrapper`, {
          hiddenWrapper: !field,
          centred: this.getField(key).subtype === "splitInputs",
          additionalStyle: this.isRulesConfirmation(key) && this.isAgreement(),
        })}
      >
        {unreadHint}
        <div class={`field-container ${key}-field-container`}>{field}</div>
        {this.getField(key).type === "document" && this.isUnread() && (
          // Who has heard the text to its end comes here, and the page is scrolled with them.
          <div class="heard-only agreement-end">{this.getLocalizedString("w-form-read-agreement")}</div>
        )}
        {custom && <div class={`custom-container ${key}-custom-container`}>{custom}</div>}
        {description && (
          <div
            id={unreadHint ? undefined : hintId}
            class={clsx("description-container", `${key}-description-container`, this.getError(key) && "onErrors")}
          >
            {description}
          </div>
        )}
      </div>
    );
    this.drawn.set(key, { seen, node });
    return node;
  }

  /** Of an agreement that has just arrived nobody knows yet whether it is a short one. */
  private isUnread(): boolean {
    return Boolean(this.state.widgetFormScreenModel?.isAgreementUnread) && !this.allowSpinner();
  }

  /** Why neither the box nor the button can be pressed yet. */
  private renderUnreadHint(id?: string): ComponentChildren {
    return (
      this.isUnread() && (
        <div id={id} class="unread-hint">
          {this.getLocalizedString("w-form-read-agreement")}
        </div>
      )
    );
  }

  /** Whatever changes how a field looks. */
  private getSeen(key: string): readonly unknown[] {
    const { widgetFormScreenModel: screen, widgetFormModel: requests, widgetFormTimerModel: timers } = this.state;
    const hasButton = screen?.formButtons.includes(key);
    const isCode = this.getField(key).subtype === "activationCode";
    return [
      this.props,
      this.context,
      this.state.pokerWidgetLocalizationModel,
      this.state.pokerWidgetClientModel,
      this.state.pokerWidgetCurrenciesModel,
      this.state.widgetRootModel,
      screen?.parameters[key],
      screen?.values[key],
      screen?.formFields,
      this.isUnread(),
      this.getError(key),
      this.isAwaited(key),
      this.state.showPasswords[key],
      hasButton && screen?.buttons[key],
      (hasButton || isCode) && requests,
      (hasButton || isCode) && timers,
    ];
  }

  /** What stands below a field. */
  protected getCustomBlock(key: string): ComponentChildren {
    return this.getField(key).subtype === "activationCode" && this.renderSendCodeActivationButton();
  }

  private getDescription(key: string): string | undefined {
    const { description, confirmField } = this.getField(key);
    return confirmField ? undefined : description;
  }

  private renderButtons(): VNode {
    const { formButtons = [], formFields = [] } = this.state.widgetFormScreenModel ?? {};
    return (
      <div class="buttons-holder">
        {!formFields.some((key) => this.isRulesConfirmation(key)) && this.renderUnreadHint()}
        {formButtons.filter((name) => !formFields.includes(name)).map((name) => this.renderButtonItem(name))}
      </div>
    );
  }
}

/** The same with a link to the operator's terms of use, where players accept them. */
export class BaseWidgetFormContainer extends WidgetFormContainer {
  private getRulesLink(): string | undefined {
    return this.state.pokerWidgetClientModel?.lobbyOptions?.customOptions.termsUseUrl;
  }

  private readonly onRulesLink = (event: MouseEvent): void => {
    const url = this.getRulesLink();
    // The label belongs to a box, which is not to be ticked by this.
    event.stopPropagation();
    if (url) {
      this.sendWidgetsScopeNotification("OPEN_LINK", { url });
    }
  };

  protected override getLabel(key: string): ComponentChildren {
    const label = super.getLabel(key);
    const isLink =
      this.getField(key).subtype === "rulesConfirmation" && this.getScopeParam("useLinkFromRulesConfirmationCheckBox");
    if (!isLink || !this.getRulesLink()) {
      return label;
    }
    const Panel = this.getComponent("Panel");
    return (
      <Panel key="rulesConfirmationLink" className="rulesConfirmationLink" onTouchTap={this.onRulesLink}>
        {label}
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_FORM_CONTAINER: typeof WidgetFormContainer;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Whether the box for the rules leads to the terms of use. */
    useLinkFromRulesConfirmationCheckBox: boolean;
  }
}
