/*
 * Keeps the typed code and its field errors for the redeem-code page.
 */
import type { FieldErrors } from "../../shared/field-errors";
import { pageScreenModel } from "../../shared/screen-model";

export interface RedeemCodeFields {
  joinCode: string;
  errors: FieldErrors;
}

/**
 * Builds new objects on each call, so a reset shares no errors object with the former state.
 */
export const createFields = (): RedeemCodeFields => ({ joinCode: "", errors: {} });

export class PokerWidgetCashierRedeemCodesScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_MODEL",
  createFields,
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_MODEL: PokerWidgetCashierRedeemCodesScreenModel;
  }
}
