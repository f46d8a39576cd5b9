import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";
import { resendModel } from "../../shared/resend-countdown";

/** How a password is restored: by a link in a mail, or by a code that comes to the phone. */
export const PasswordRestoreType = { EMAIL: "email", PHONE: "phone" } as const;

export const PasswordRestoreState = {
  SEND_VALUE: "send-value",
  VALIDATE_CODES: "validate-codes",
  CHANGE_PASSWORD: "change-password",
} as const;

export const ForgotPasswordMode = {
  NONE: 0,
  /** The operator wants a new password from the player, who has not forgotten the old one. */
  NEED_CHANGE_PASSWORD: 1,
} as const;

type ValueOf<T> = T[keyof T];

export interface PasswordFields {
  passwordRestoreType: ValueOf<typeof PasswordRestoreType> | null;
  state: ValueOf<typeof PasswordRestoreState>;
  email: string;
  /** As the field shows it: places that are left to fill hold a "_". */
  phone: string;
  /** Whose numbers the phone's is written like; 0 for none. */
  countryId: number;
  code: string;
  password: string;
  confirmPassword: string;
}

export class PokerWidgetForgotPasswordScreenModel extends accountFormModel(
  "POKER_WIDGET_FORGOT_PASSWORD_SCREEN_MODEL",
  (): PasswordFields => ({
    passwordRestoreType: null,
    state: PasswordRestoreState.SEND_VALUE,
    email: "",
    phone: "",
    countryId: 0,
    code: "",
    password: "",
    confirmPassword: "",
  }),
) {}

interface ForgotPasswordData {
  mode: ValueOf<typeof ForgotPasswordMode>;
  /** Who needs another password, as the first page calls them. */
  nick: string;
  forgotPasswordRequested: boolean;
  forgotPasswordValidateCodesRequested: boolean;
}

export class PokerWidgetForgotPasswordModel extends dataModel(
  "POKER_WIDGET_FORGOT_PASSWORD_MODEL",
  (): ForgotPasswordData => ({
    mode: ForgotPasswordMode.NONE,
    nick: "",
    forgotPasswordRequested: false,
    forgotPasswordValidateCodesRequested: false,
  }),
) {}

export class PokerWidgetForgotPasswordTimerModel extends resendModel("POKER_WIDGET_FORGOT_PASSWORD_TIMER_MODEL") {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_FORGOT_PASSWORD_MODEL: PokerWidgetForgotPasswordModel;
    POKER_WIDGET_FORGOT_PASSWORD_SCREEN_MODEL: PokerWidgetForgotPasswordScreenModel;
    POKER_WIDGET_FORGOT_PASSWORD_TIMER_MODEL: PokerWidgetForgotPasswordTimerModel;
  }
}
