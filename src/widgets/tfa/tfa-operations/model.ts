import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";
import { resendModel } from "../../shared/resend-countdown";
import { createTfaAccount, type TfaFields } from "../model";

export const TfaOperationsWidgetState = { NONE: "none", VERIFY_CODE: "verify-code" } as const;

export interface OperationsFields extends TfaFields {
  /** The player chooses, or confirms the choice with a code. */
  widgetState: (typeof TfaOperationsWidgetState)[keyof typeof TfaOperationsWidgetState];
}

export class PokerWidgetTfaOperationsModel extends dataModel("POKER_WIDGET_TFA_OPERATIONS_MODEL", createTfaAccount) {}

export class PokerWidgetTfaOperationsScreenModel extends accountFormModel(
  "POKER_WIDGET_TFA_OPERATIONS_SCREEN_MODEL",
  (): OperationsFields => ({
    widgetState: TfaOperationsWidgetState.NONE,
    operations: {},
    code: "",
    codeWasSent: false,
  }),
) {}

export class PokerWidgetTfaOperationsTimerModel extends resendModel("POKER_WIDGET_TFA_OPERATIONS_TIMER_MODEL") {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_TFA_OPERATIONS_MODEL: PokerWidgetTfaOperationsModel;
    POKER_WIDGET_TFA_OPERATIONS_SCREEN_MODEL: PokerWidgetTfaOperationsScreenModel;
    POKER_WIDGET_TFA_OPERATIONS_TIMER_MODEL: PokerWidgetTfaOperationsTimerModel;
  }
}
