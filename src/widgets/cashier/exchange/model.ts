import type { FieldErrors } from "../../shared/field-errors";
import { pageScreenModel } from "../../shared/screen-model";

/** The money that is given stands on the "from" side, the money that the player gets for it on the "to" side. */
export interface ExchangeFields {
  fromMoneyType: number | null;
  toMoneyType: number | null;
  /** In the smallest unit of their money types. */
  valueFrom: number;
  valueTo: number;
  /** What the fields show: the player's own text while they write it, else the amount. */
  valueFromString: string;
  valueToString: string;
  errors: FieldErrors;
}

export const createAmounts = () => ({ valueFrom: 0, valueTo: 0, valueFromString: "", valueToString: "" });

export const createFields = (): ExchangeFields => ({
  fromMoneyType: null,
  toMoneyType: null,
  ...createAmounts(),
  errors: {},
});

/** Whether there is something to exchange. */
export function isExchange({ fromMoneyType, toMoneyType, valueFrom, valueTo }: ExchangeFields): boolean {
  return (
    valueFrom > 0 && valueTo > 0 && fromMoneyType !== null && toMoneyType !== null && fromMoneyType !== toMoneyType
  );
}

export class PokerWidgetCashierExchangeScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_MODEL",
  createFields,
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_MODEL: PokerWidgetCashierExchangeScreenModel;
  }
}
