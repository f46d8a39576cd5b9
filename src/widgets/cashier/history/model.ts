import type { PagedListData } from "../../shared/paged-list";
import { pageScreenModel } from "../../shared/screen-model";
import type { CashierHistoryColumn, Transaction } from "./transaction";

export interface HistoryPageInfo {
  currentPage: number;
  pageCount: number;
}

export interface HistoryData extends PagedListData<CashierHistoryColumn> {
  /** The money types that the player can choose between; "" stands for all of them. */
  historyMoneyTypes: number[];
  moneyType: number | "" | null;
  /** A `TransactionType`. "" and -1, also as a text, stand for all that are offered. */
  transactionType: string | -1 | null;
  /** What a closed row shows on a phone. */
  currentColumn: CashierHistoryColumn | "" | null;
  pageInfo: HistoryPageInfo | null;
  /** The page that was answered last, by its number. */
  pages: Record<number, Transaction[]> | null;
  /** On a phone the choices are out of sight until the player wants them. */
  filterVisible: boolean;
  /** The ids of the rows that are open on a phone. */
  expandedAccordionItems: Transaction["id"][];
}

export class PokerWidgetCashierHistoryScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_HISTORY_SCREEN_MODEL",
  (): HistoryData => ({
    historyMoneyTypes: [],
    moneyType: null,
    transactionType: null,
    startDate: null,
    endDate: null,
    minDate: null,
    currentColumn: null,
    pageInfo: null,
    pages: null,
    activePage: 0,
    activePageRequested: false,
    sortField: -1,
    sortOrder: -1,
    filterVisible: false,
    expandedAccordionItems: [],
  }),
  { alwaysAnnounced: ["historyMoneyTypes", "pageInfo", "pages", "expandedAccordionItems"] },
) {
  toggleExpandedAccordionItem(id: Transaction["id"]): void {
    const items = this.getExpandedAccordionItems();
    this.setExpandedAccordionItems(items.includes(id) ? items.filter((item) => item !== id) : [...items, id]);
  }
}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_HISTORY_SCREEN_MODEL: PokerWidgetCashierHistoryScreenModel;
  }
}
