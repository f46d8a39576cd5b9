import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { IdentityProvider } from "../../../runtime/enums/identity-provider";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetRegistrationController, WidgetRegistrationRootController } from "./controller";
import { WidgetRegistrationModel, WidgetRegistrationRootModel, WidgetRegistrationTimerModel } from "./model";
import { texts } from "./texts";
import { WidgetRegistrationTimerController } from "./timer-controller";
import { WidgetRegistrationContainer } from "./view";
import styles from "./view.scss?inline";

/** New players open their account here. The form itself is a widget inside this one. */
export class WidgetRegistrationInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.REGISTRATION_FORM,
      initializer: "WIDGET_REGISTRATION_INITIALIZER",
      contentContainerType: "WIDGET_REGISTRATION_CONTAINER",
      widgetScreenModel: "WIDGET_REGISTRATION_MODEL",
      widgetScreenController: "WIDGET_REGISTRATION_CONTROLLER",
      screenType: "POPUP",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    this.registerParamDefault("identityProviderEnum", new IdentityProvider());
    this.registerScopeParamDefaults(scope, {
      login: null,
      password: null,
      reCaptchaSiteKey: null,
      identityProvider: null,
      accessToken: null,
      defaultValues: null,
      referralCode: "",
      affiliate: "",
      sendSystemNotificationsDefault: true,
      sendInfoNotificationsDefault: true,
      supportChangeLocale: false,
      storeUserDate: false,
      storePassword: false,
      readOnlyAffiliateCodeIfCodeFromGetParams: false,
    });
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      formWidgetKey: "registration",
      WIDGET_REGISTRATION_CONTAINER: withThemeContext(withCommonContext(WidgetRegistrationContainer)),
    });
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetRegistrationRootModel,
      WIDGET_REGISTRATION_MODEL: WidgetRegistrationModel,
      WIDGET_REGISTRATION_TIMER_MODEL: WidgetRegistrationTimerModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetRegistrationRootController,
      WIDGET_REGISTRATION_CONTROLLER: WidgetRegistrationController,
      WIDGET_REGISTRATION_TIMER_CONTROLLER: WidgetRegistrationTimerController,
    });
  }

  override initEntryWidgetQtMobile(scope: string): void {
    super.initEntryWidgetQtMobile(scope);
    this.registerScopeParam(scope, "baseWidth", 450);
  }
}

export class BaseWidgetRegistrationInitializer extends WidgetRegistrationInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { registration: styles });
  }
}

export class ZorvekWidgetRegistrationInitializer extends BaseWidgetRegistrationInitializer {}

declare module "../../../runtime/names/params" {
  interface Params {
    password: string | null;
    /** An account elsewhere, and the token that it has given for the player. */
    identityProvider: string | null;
    accessToken: string | null;
    /** The key of the form inside the registration. */
    formWidgetKey: string;
    /** Codes that stand in the form from the start: of the friend, and of the site, that have sent the player. */
    referralCode: string;
    affiliate: string;
    /** The player cannot change the second one. */
    readOnlyAffiliateCodeIfCodeFromGetParams: boolean;
    /** What the form says when it does not ask: whether the player gets messages about their account, and news. */
    sendSystemNotificationsDefault: boolean;
    sendInfoNotificationsDefault: boolean;
    /** Players can choose their language on the first step. */
    supportChangeLocale: boolean;
    /** The page remembers the login of whoever registers. */
    storeUserDate: boolean;
    /** Has no effect: the page never keeps passwords. */
    storePassword: boolean;
  }
}
