/*
 * Sets up the widget's scope: default parameters, models, controllers and the components of its
 * first pages. The pages of a flow are known here by component name alone; the screen controller
 * loads flow/part later, which brings their components, controls and styles. The get methods
 * supply defaults that a subclass can override, since initPokerWidgetDefault calls them on the
 * instance. Each subclass builds on the one before it, and index.ts exports the last as its
 * default. The declarations at the end only type the parameters.
 */
import { registerTfaServices } from "../../../launcher/core/tfa-services";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetTfaPage as Page } from "../../../runtime/enums/poker-widget-tfa-page";
import { TfaType } from "../../../runtime/enums/tfa-type";
import type { Components } from "../../../runtime/names/components";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { checkBoxes } from "../../../ui/controls/buttons/check-boxes";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import { TfaOperation, type TfaOperations } from "../operations";
import tfaForms from "../tfa-forms.scss?inline";
import type { TfaPageName } from "./flows";
import {
  PokerWidgetTfaSettingsModel,
  PokerWidgetTfaSettingsScreenModel,
  PokerWidgetTfaSettingsTimerModel,
} from "./model";
import { DisablePage, MethodsPage, Operations } from "./pages";
import { PokerWidgetTfaSettingsController } from "./request-controller";
import { PokerWidgetTfaSettingsScreenController, PokerWidgetTfaSettingsTimerController } from "./screen-controller";
import { texts } from "./texts";
import { PAGES, PokerWidgetTfaSettingsContainer } from "./view";
import styles from "./view.scss?inline";

/** Players protect their account with a second factor, choose what asks for its codes, and switch it off again. */
export class PokerWidgetTfaSettingsInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    // Names the container by the key under which initPokerWidgetDefault registers it, so the two
    // have to change together.
    super(
      widgetsScope,
      PokerWidgetType.TFA_SETTINGS,
      "POKER_WIDGET_TFA_SETTINGS_INITIALIZER",
      "PokerWidgetTfaSettingsContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // The services are registered with the name of the widgets scope, not with the scope of this
    // one widget.
    registerTfaServices(this.getWidgetsScopeName());
    registerControls(checkBoxes, scrolling);
    this.registerParamDefault("pokerWidgetTfaPageEnum", new Page());
    // Components are registered as parameters too: DisablePage, for one, finds its check boxes by
    // looking up PokerWidgetTfaOperationsContainer. The ids in widgetScreenModel and
    // widgetScreenController have to match keys registered below. A null baseHeight is for the
    // phone design; any other design gets 500.
    this.registerScopeParamDefaults(scope, {
      baseHeight: this.getWidgetsScopeParam("design") === "phone" ? null : 500,
      gaAppStoreUrl: "https://apps.apple.com/app/id388497605",
      gaGooglePlayUrl: "https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2",
      tfaTypes: this.getTfaTypes(),
      [PAGES]: this.getPages(),
      allowedOperations: this.getAllowedOperations(),
      defaultEnableTfaPage: Page.ENABLE_PAGE,
      defaultDisableTfaPage: Page.DISABLE_PAGE,
      setDefaultTfaOperations: false,
      displayTfaOperations: true,
      defaultTfaOperations: this.getDefaultTfaOperations(),
      allowCloseButtonTfaPage: true,
      PokerWidgetTfaSettingsContainer,
      PokerWidgetTfaOperationsContainer: Operations,
      PokerWidgetTfaEnablePageContainer: MethodsPage,
      PokerWidgetTfaDisablePageContainer: DisablePage,
      widgetScreenModel: "POKER_WIDGET_TFA_SETTINGS_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_TFA_SETTINGS_SCREEN_CONTROLLER",
    });
    // Each key is also the id that its class passes on in model.ts, and the one by which
    // controllers ask for it with getScopeModel. A renamed key has to change in all these places.
    this.registerScopeModels(scope, {
      POKER_WIDGET_TFA_SETTINGS_MODEL: PokerWidgetTfaSettingsModel,
      POKER_WIDGET_TFA_SETTINGS_SCREEN_MODEL: PokerWidgetTfaSettingsScreenModel,
      POKER_WIDGET_TFA_SETTINGS_TIMER_MODEL: PokerWidgetTfaSettingsTimerModel,
    });
    // The screen controller reaches the other two through getScopeController with these keys, so
    // it can't work without them in the same scope.
    this.registerScopeControllers(scope, {
      POKER_WIDGET_TFA_SETTINGS_CONTROLLER: PokerWidgetTfaSettingsController,
      POKER_WIDGET_TFA_SETTINGS_SCREEN_CONTROLLER: PokerWidgetTfaSettingsScreenController,
      POKER_WIDGET_TFA_SETTINGS_TIMER_CONTROLLER: PokerWidgetTfaSettingsTimerController,
    });
  }

  override initPokerWidgetEmbedded(scope: string): void {
    super.initPokerWidgetEmbedded(scope);
    this.registerScopeParam(scope, "baseWidth", 640);
  }

  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScreenTypeOfDesign(scope);
  }

  /** The component of each page: a brand may name another one, or register its own under the same name. */
  getPages(): Record<TfaPageName, keyof Components> {
    // The Record type makes the compiler demand an entry for every page name, so a page added to
    // METHODS in flows.ts needs one here. Names instead of components let this map exist before
    // flow/part has arrived.
    return {
      [Page.ENABLE_PAGE]: "PokerWidgetTfaEnablePageContainer",
      [Page.ENABLE_SMS_ENTER_PHONE_PAGE]: "PokerWidgetTfaEnableSmsEnterPhonePageContainer",
      [Page.ENABLE_SMS_ENTER_CODE_PAGE]: "PokerWidgetTfaEnableSmsEnterCodePageContainer",
      [Page.ENABLE_SMS_COMPLETE_PAGE]: "PokerWidgetTfaEnableSmsCompletePageContainer",
      [Page.ENABLE_EMAIL_ENTER_ADDRESS_PAGE]: "PokerWidgetTfaEnableEmailEnterAddressPageContainer",
      [Page.ENABLE_EMAIL_ENTER_CODE_PAGE]: "PokerWidgetTfaEnableEmailEnterCodePageContainer",
      [Page.ENABLE_EMAIL_COMPLETE_PAGE]: "PokerWidgetTfaEnableEmailCompletePageContainer",
      [Page.ENABLE_GOOGLE_DOWNLOAD_APP_PAGE]: "PokerWidgetTfaEnableGoogleDownloadAppPageContainer",
      [Page.ENABLE_GOOGLE_SCAN_QR_PAGE]: "PokerWidgetTfaEnableGoogleScanQrPageContainer",
      [Page.ENABLE_GOOGLE_COMPLETE_PAGE]: "PokerWidgetTfaEnableGoogleCompletePageContainer",
      [Page.DISABLE_PAGE]: "PokerWidgetTfaDisablePageContainer",
      [Page.DISABLE_SMS_ENTER_PHONE_PAGE]: "PokerWidgetTfaDisableSmsEnterPhonePageContainer",
      [Page.DISABLE_SMS_COMPLETE_PAGE]: "PokerWidgetTfaDisableSmsCompletePageContainer",
      [Page.DISABLE_EMAIL_ENTER_ADDRESS_PAGE]: "PokerWidgetTfaDisableEmailEnterAddressPageContainer",
      [Page.DISABLE_EMAIL_COMPLETE_PAGE]: "PokerWidgetTfaDisableEmailCompletePageContainer",
      [Page.DISABLE_GOOGLE_COMPLETE_PAGE]: "PokerWidgetTfaDisableGoogleCompletePageContainer",
      [Page.OPERATIONS_VERIFY_CODE_PAGE]: "PokerWidgetTfaOperationsVerifyCodePageContainer",
    };
  }

  /** In the order in which players see them. */
  getTfaTypes(): readonly number[] {
    // The screen controller filters this list and keeps its order: without a phone number in the
    // account, SMS drops out and EMAIL comes first. A type that METHODS does not know could be
    // picked, but the main button would stay disabled for it.
    return [TfaType.SMS, TfaType.EMAIL, TfaType.GOOGLE_AUTHENTICATOR];
  }

  getAllowedOperations(): readonly TfaOperation[] {
    // Login alone by default, while getDefaultTfaOperations has a key for each value of
    // TfaOperation.
    return [TfaOperation.LOGIN];
  }

  getDefaultTfaOperations(): TfaOperations {
    // Gives an object with every operation set to false. It is not sent while
    // setDefaultTfaOperations is false, as it is by default; who turns that on will usually want
    // other values here.
    return Object.fromEntries(Object.values(TfaOperation).map((name) => [name, false]));
  }
}

export class BasePokerWidgetTfaSettingsInitializer extends PokerWidgetTfaSettingsInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // Only the sheets for the first pages and the shared forms; the one for the flow pages is part
    // of flow/part.
    addStyleSheets("widgets", { accountForms, tfaForms, tfaSettings: styles });
  }
}

/**
 * Adds nothing of its own, so it behaves exactly like its base class.
 */
export class ZorvekPokerWidgetTfaSettingsInitializer extends BasePokerWidgetTfaSettingsInitializer {}

export class QuillfenPokerWidgetTfaSettingsInitializer extends ZorvekPokerWidgetTfaSettingsInitializer {}

/**
 * Merges these keys into the shared Params interface, which is how getScopeParam knows their
 * types. It has no effect at run time: the values come from initPokerWidgetDefault.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    /** The second factors that players can choose from. */
    tfaTypes: readonly number[];
    /** Where players begin without a second factor, and with one. */
    defaultEnableTfaPage: TfaPageName;
    /**
     * The player also returns to this page after saving changed operations. If it names a page of
     * a flow, flow/part has to load before it can open.
     */
    defaultDisableTfaPage: TfaPageName;
    /** Whoever switches a second factor on begins with these operations protected, whatever the account has. */
    setDefaultTfaOperations: boolean;
    /**
     * Sent just before the method itself is switched on, and only once in a flow: a retry after a
     * failed switch does not send it again.
     */
    defaultTfaOperations: TfaOperations;
    /** Players can choose here what is protected. */
    displayTfaOperations: boolean;
    /** The pages can be left by a button. */
    allowCloseButtonTfaPage: boolean;
    /** Where players get an authenticator app. */
    gaAppStoreUrl: string;
    gaGooglePlayUrl: string;
  }
}
