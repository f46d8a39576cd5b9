import { lazy } from "../../runtime/facade/params-manager";
import { CurrencyHelper } from "../../webapi/format/currency-helper";
import { DataFormatter } from "../../webapi/format/data-formatter";
import { MoneyFormatter } from "../../webapi/format/money-formatter";
import { NumberFormatter } from "../../webapi/format/number-formatter";
import type { ControlSet } from "./control-set";

/** What writes amounts, numbers, times and dates for the player, and converts between currencies. */
export const formatters: ControlSet = {
  params: {
    currencyHelper: lazy(() => new CurrencyHelper()),
    numberFormatter: lazy(() => new NumberFormatter()),
    moneyFormatter: lazy(() => new MoneyFormatter()),
    dataFormatter: lazy(() => new DataFormatter()),
  },
};
