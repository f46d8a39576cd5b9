import type { FormProgress } from "../../../runtime/enums/form-progress";
import type { ProviderName } from "../../../runtime/enums/identity-provider";
import { dataModel } from "../../../runtime/models/data-model";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** With what a player who has begun to register before can go on. */
export interface Credentials {
  login: string | null;
  password: string | null;
  /** An account elsewhere, and the token that it has given for the player. */
  identityProvider: ProviderName | null;
  accessToken: string | null;
}

export interface RegistrationSettings {
  reCaptchaSiteKey: string | null;
  /** What is known of the player. */
  defaultValues: { email?: string } | null;
}

/** What the native client says of a player. */
export class WidgetRegistrationRootModel extends entryRootModel(
  (): { [K in keyof Credentials]: string | null } & RegistrationSettings => ({
    login: null,
    password: null,
    reCaptchaSiteKey: null,
    identityProvider: null,
    accessToken: null,
    defaultValues: null,
  }),
) {}

export interface RegistrationFields extends Credentials, RegistrationSettings {
  /** The token that a login has brought. */
  auth: string | null;
  authRequested: boolean;
  referralCode: string;
  affiliate: string;
  /** How far the form has come. */
  registrationState: FormProgress | null;
  /** It is known what the form begins with. */
  readyForRegistration: boolean;
  /** A login has succeeded: the form goes on where the player has stopped. */
  continueRegistration: boolean;
  /** Raised when another form begins: nothing of the former one stays. */
  formCount: number;
  /** The selector of languages is here. */
  hasLanguageSelector: boolean;
}

export class WidgetRegistrationModel extends widgetScreenModel(
  "WIDGET_REGISTRATION_MODEL",
  (): RegistrationFields => ({
    login: null,
    password: null,
    auth: null,
    reCaptchaSiteKey: null,
    identityProvider: null,
    accessToken: null,
    defaultValues: null,
    authRequested: false,
    referralCode: "",
    affiliate: "",
    registrationState: null,
    readyForRegistration: false,
    continueRegistration: false,
    formCount: 0,
    hasLanguageSelector: false,
  }),
) {}

export interface TokenTime {
  /** When the token came; 0 while there is none to be renewed. */
  receiveTokenTime: number;
  /** The seconds that it lives. */
  tokenLifeTime: number;
}

export class WidgetRegistrationTimerModel extends dataModel(
  "WIDGET_REGISTRATION_TIMER_MODEL",
  (): TokenTime => ({ receiveTokenTime: 0, tokenLifeTime: 0 }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_REGISTRATION_MODEL: WidgetRegistrationModel;
    WIDGET_REGISTRATION_TIMER_MODEL: WidgetRegistrationTimerModel;
  }
}
