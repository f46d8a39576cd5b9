import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";
import { resendModel } from "../../shared/resend-countdown";

/** First the new number, then the codes that have come to both. */
export const ChangePhoneState = { CPS_CHANGE_PHONE: "change-phone", VALIDATE_CODES: "validate-codes" } as const;

export interface PhoneFields {
  state: (typeof ChangePhoneState)[keyof typeof ChangePhoneState];
  currentNumber: string;
  /** As the field shows it: places that are left to fill hold a "_". */
  newNumber: string;
  oldPhoneCode: string;
  newPhoneCode: string;
  /** Whose numbers the new one is written like; 0 for none. */
  countryId: number;
}

export class PokerWidgetChangePhoneScreenModel extends accountFormModel(
  "POKER_WIDGET_CHANGE_PHONE_SCREEN_MODEL",
  (): PhoneFields => ({
    state: ChangePhoneState.CPS_CHANGE_PHONE,
    currentNumber: "",
    newNumber: "",
    oldPhoneCode: "",
    newPhoneCode: "",
    countryId: 0,
  }),
) {}

export class PokerWidgetChangePhoneModel extends dataModel("POKER_WIDGET_CHANGE_PHONE_MODEL", () => ({
  changePhoneRequested: false,
  validateCodesRequested: false,
})) {}

export class PokerWidgetChangePhoneTimerModel extends resendModel("POKER_WIDGET_CHANGE_PHONE_TIMER_MODEL") {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CHANGE_PHONE_MODEL: PokerWidgetChangePhoneModel;
    POKER_WIDGET_CHANGE_PHONE_SCREEN_MODEL: PokerWidgetChangePhoneScreenModel;
    POKER_WIDGET_CHANGE_PHONE_TIMER_MODEL: PokerWidgetChangePhoneTimerModel;
  }
}
