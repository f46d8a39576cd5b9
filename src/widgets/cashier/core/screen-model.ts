import { widgetScreenModel } from "../../shared/screen-model";
import type { CashierPageName } from "./pages";

export interface CashierScreenData {
  /** The pages that the player is offered, in the order of the tabs. */
  tabs: CashierPageName[];
  currentTab: CashierPageName | null;
  /** What the native client remembers of the last visit: whether it has answered, is being asked, and its answer or the page seen since. */
  storageTabReceived: boolean;
  storageTabRequested: boolean;
  storageTab: CashierPageName | null;
  /** The page that the native client has asked for last, or the one that the cashier has begun with. */
  defaultPage: CashierPageName | null;
  /** The pages that have arrived, and the one that could not be fetched. */
  arrivedPages: CashierPageName[];
  missingPage: CashierPageName | null;
}

/** Which page of the cashier the player sees. */
export class PokerWidgetCashierScreenModel extends widgetScreenModel(
  "POKER_WIDGET_CASHIER_SCREEN_MODEL",
  (): CashierScreenData => ({
    tabs: [],
    currentTab: null,
    storageTabReceived: false,
    storageTabRequested: false,
    storageTab: null,
    defaultPage: null,
    arrivedPages: [],
    missingPage: null,
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_SCREEN_MODEL: PokerWidgetCashierScreenModel;
  }
}
