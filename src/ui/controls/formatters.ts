import { lazy } from "../../runtime/facade/params-manager";
import { DataFormatter } from "../../webapi/format/data-formatter";
import { MoneyFormatter } from "../../webapi/format/money-formatter";
import { NumberFormatter } from "../../webapi/format/number-formatter";
import type { ControlSet } from "./control-set";

/** What writes amounts, numbers, times and dates for the player. */
export const formatters: ControlSet = {
  params: {
    numberFormatter: lazy(() => new NumberFormatter()),
    moneyFormatter: lazy(() => new MoneyFormatter()),
    dataFormatter: lazy(() => new DataFormatter()),
  },
};
