import { createLatePages, type LatePagesData } from "../../shared/late-pages";
import { widgetScreenModel } from "../../shared/screen-model";
import type { CashierPageName } from "./pages";

export interface CashierScreenData extends LatePagesData<CashierPageName> {
  /** The pages that the player is offered, in the order of the tabs. */
  tabs: CashierPageName[];
  /** What the native client remembers of the last visit: whether it has answered, is being asked, and its answer or the page seen since. */
  storageTabReceived: boolean;
  storageTabRequested: boolean;
  storageTab: CashierPageName | null;
  /** The page that the native client has asked for last, or the one that the cashier has begun with. */
  defaultPage: CashierPageName | null;
}

/** Which page of the cashier the player sees. */
export class PokerWidgetCashierScreenModel extends widgetScreenModel(
  "POKER_WIDGET_CASHIER_SCREEN_MODEL",
  (): CashierScreenData => ({
    tabs: [],
    storageTabReceived: false,
    storageTabRequested: false,
    storageTab: null,
    defaultPage: null,
    ...createLatePages(),
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_SCREEN_MODEL: PokerWidgetCashierScreenModel;
  }
}
