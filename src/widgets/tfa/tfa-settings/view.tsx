/*
 * Draws the two-factor settings as one form that shows one page at a time. The name of the page is
 * a value of the form; `render` looks up its component in the `PAGES` param and passes it the form
 * and its state. `getFlow` finds the sequence that the page belongs to, from which the button that
 * leads back takes its target. A change of page is only announced to the scope here, and the new
 * page appears once the value in the form has changed.
 */
import clsx from "clsx";
import type { ComponentType } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import type { Components } from "../../../runtime/names/components";
import type { OwnParam } from "../../../runtime/names/params";
import type { AccountFormModels } from "../../shared/account-form-container";
import { TfaFormContainer } from "../tfa-form-container";
import type { PokerWidgetTfaOperationsContainer } from "../tfa-operations/view";
import type { PokerWidgetTfaStepsComponent } from "./flow/steps";
import { findFlow, type TfaFlow, type TfaPageName } from "./flows";
import type { SettingsData, SettingsFields } from "./model";

/** The component of each page. A page without one is empty. */
export const PAGES = "pages" as OwnParam<"pages", Partial<Record<TfaPageName, keyof Components>>>;

/** What a page is drawn with: all that is shown, and the form that it is a part of. */
export interface TfaPageProps {
  form: PokerWidgetTfaSettingsContainer;
  /** Without it a page would not be drawn again when something changes: the form is always the same one. */
  state: PokerWidgetTfaSettingsContainer["state"];
}

/**
 * The pages are not forms themselves: they get this container as `form` and use its values, texts
 * and buttons. State therefore lives in the models and outlasts the page that is drawn.
 */
export class PokerWidgetTfaSettingsContainer extends TfaFormContainer<SettingsFields> {
  /**
   * The same prefix as in the keys of the text tables, such as "pw-ts-save".
   */
  protected readonly texts = "pw-ts";
  /**
   * The name of the value that holds the current page, the same that `render` and `getFlow` read.
   */
  protected override readonly pageField = "page";

  override models(): AccountFormModels {
    return this.getModels(
      "POKER_WIDGET_TFA_SETTINGS_SCREEN_MODEL",
      "POKER_WIDGET_TFA_SETTINGS_MODEL",
      "POKER_WIDGET_TFA_SETTINGS_TIMER_MODEL",
    );
  }

  getAccount(): SettingsData {
    // The cast goes through `unknown`, so the compiler does not check that this model really has
    // the shape of SettingsData. A change to either has to be matched by hand.
    return this.state.requestModel as unknown as SettingsData;
  }

  /** A page that the player has asked for may still be on its way. */
  override allowEdit(): boolean {
    return super.allowEdit() && !this.getAccount().flowPagesRequested;
  }

  getFlow(): TfaFlow | undefined {
    // The type of the account is passed along with the page, which may not be set yet and then
    // becomes null.
    return findFlow(this.getValue("page") ?? null, this.getAccount().tfaType);
  }

  onChangePage(page: TfaPageName, event?: MouseEvent): void {
    // Goes through `press` like a button, and only sends a notification. The page in the form is
    // not touched here.
    this.press(event, () => this.sendScopeNotification("PW_TS_CHANGE_PAGE", page));
  }

  /**
   * One param decides about both this button and Cancel, so a client that closes the window itself
   * can do without them.
   */
  override renderCloseButton() {
    return this.getScopeParam("allowCloseButtonTfaPage") && super.renderCloseButton();
  }

  override renderCancelButton() {
    return this.getScopeParam("allowCloseButtonTfaPage") && super.renderCancelButton();
  }

  /** Leads to the page before. */
  renderBackButton({ page, pages }: TfaFlow) {
    // May only be called for a page that has one before it: at index 2 it leads to `pages[1]`, but
    // at index 0 there would be no target, which the `!` hides from the compiler.
    const former = pages[pages.indexOf(page) - 1]!;
    return this.renderButton(this.getLocalizedString("pw-ts-prev-step"), {
      className: "pw-ts-button prev-step",
      onTouchTap: bindCache(this, this.onChangePage, former),
    });
  }

  /**
   * Nothing but the spinner is left while the screen is not ready, no page is set or the page has
   * no component. The page is also the key of the scroll panel, so another page gets a new panel
   * that does not keep the old scroll position.
   */
  override render() {
    const Scroll = this.getComponent("ScrollPanel");
    const page = this.getValue("page");
    const name = page && this.getScopeParam(PAGES)[page];
    const Page = name && (this.getScopePrototypeComponent(name) as ComponentType<TfaPageProps>);
    return this.renderPage(
      "tfa-form pw-tfa-settings",
      <Scroll key={page}>
        {this.state.screenModel?.screenReady && Page && (
          <div class={clsx("tfa-page", page)}>
            <Page {...this.props} form={this} state={this.state} />
          </div>
        )}
        {this.renderSpinner()}
      </Scroll>,
    );
  }
}

type PageContainer = ComponentType<TfaPageProps>;

/**
 * Adds these names to the shared `Components` interface by declaration merging. `PAGES` accepts
 * only names listed there, so a new page needs its entry here before a param can refer to it.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetTfaSettingsContainer: typeof PokerWidgetTfaSettingsContainer;
    PokerWidgetTfaStepsComponent: typeof PokerWidgetTfaStepsComponent;
    /** The check boxes among the settings. In the scope of the other widget it is the whole view. */
    PokerWidgetTfaOperationsContainer: PageContainer | typeof PokerWidgetTfaOperationsContainer;
    PokerWidgetTfaEnablePageContainer: PageContainer;
    PokerWidgetTfaEnableSmsEnterPhonePageContainer: PageContainer;
    PokerWidgetTfaEnableSmsEnterCodePageContainer: PageContainer;
    PokerWidgetTfaEnableSmsCompletePageContainer: PageContainer;
    PokerWidgetTfaEnableEmailEnterAddressPageContainer: PageContainer;
    PokerWidgetTfaEnableEmailEnterCodePageContainer: PageContainer;
    PokerWidgetTfaEnableEmailCompletePageContainer: PageContainer;
    PokerWidgetTfaEnableGoogleDownloadAppPageContainer: PageContainer;
    PokerWidgetTfaEnableGoogleScanQrPageContainer: PageContainer;
    PokerWidgetTfaEnableGoogleCompletePageContainer: PageContainer;
    PokerWidgetTfaDisablePageContainer: PageContainer;
    PokerWidgetTfaDisableSmsEnterPhonePageContainer: PageContainer;
    PokerWidgetTfaDisableSmsCompletePageContainer: PageContainer;
    PokerWidgetTfaDisableEmailEnterAddressPageContainer: PageContainer;
    PokerWidgetTfaDisableEmailCompletePageContainer: PageContainer;
    PokerWidgetTfaDisableGoogleCompletePageContainer: PageContainer;
    PokerWidgetTfaOperationsVerifyCodePageContainer: PageContainer;
  }
}
