import { pageScreenModel } from "../../shared/screen-model";

/** What the page shows stands in the cashier's own model: other pages know it, too. */
export class PokerWidgetCashierStatusScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_STATUS_SCREEN_MODEL",
  () => ({}),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_STATUS_SCREEN_MODEL: PokerWidgetCashierStatusScreenModel;
  }
}
