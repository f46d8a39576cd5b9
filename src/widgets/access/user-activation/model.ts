import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";
import { resendModel } from "../../shared/resend-countdown";

/** What the lobby options call the way by which accounts are activated. Every other word means the phone, too. */
export const UserActivationType = { EMAIL: "email", PHONE: "phone" } as const;

export const UserActivationState = {
  SEND_CODE: "send-code",
  VALIDATE_CODE: "validate-code",
  ACTIVATION_COMPLETE: "activation-complete",
} as const;

export interface ActivationFields {
  /** Null until the lobby options are there, and for a site that has none. */
  activationType: string | null;
  screenState: (typeof UserActivationState)[keyof typeof UserActivationState];
  phoneCode: string;
}

export class PokerWidgetUserActivationScreenModel extends accountFormModel(
  "POKER_WIDGET_USER_ACTIVATION_SCREEN_MODEL",
  (): ActivationFields => ({
    activationType: null,
    screenState: UserActivationState.SEND_CODE,
    phoneCode: "",
  }),
) {}

export class PokerWidgetUserActivationModel extends dataModel("POKER_WIDGET_USER_ACTIVATION_MODEL", () => ({
  /** Whose account it is. */
  nick: "",
  sendCodeRequested: false,
  resendEmailRequested: false,
  validateCodeRequested: false,
})) {}

export class PokerWidgetUserActivationTimerModel extends resendModel("POKER_WIDGET_USER_ACTIVATION_TIMER_MODEL") {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_USER_ACTIVATION_MODEL: PokerWidgetUserActivationModel;
    POKER_WIDGET_USER_ACTIVATION_SCREEN_MODEL: PokerWidgetUserActivationScreenModel;
    POKER_WIDGET_USER_ACTIVATION_TIMER_MODEL: PokerWidgetUserActivationTimerModel;
  }
}
