import { dates } from "../../../ui/controls/dates";
import { selectFields } from "../../../ui/controls/select/select-fields";
import { paginators } from "../../../ui/controls/tabs/paginators";
import { popups } from "../../../ui/screens/popups";
import { transactionTypes } from "../../shared/transaction-types/texts";
import type { WidgetPart } from "../../shared/widget-part";
import { PokerWidgetCashierHistoryScreenController } from "./controller";
import { PokerWidgetCashierHistoryScreenModel } from "./model";
import { texts } from "./texts";
import { PokerWidgetsTransactionViewContainer, PokerWidgetsTransactionViewPopupContainer } from "./transaction-view";
import { PokerWidgetCashierHistoryContainer } from "./view";
import styles from "./view.scss?inline";

/** Where the player's money went, and where it came from. */
export const history: WidgetPart = {
  controls: [paginators, dates, selectFields, popups],
  params: {
    PokerWidgetCashierHistoryContainer,
    PokerWidgetsTransactionViewContainer,
    PokerWidgetsTransactionViewPopupContainer,
    historyItemsPerPage: 10,
    transactionTypes: [-1, "tt-deposit", "tt-cashout", "tt-transfer", "tt-rakeback"],
    historyDefaultTransactionType: "tt-deposit",
    historyColumns: ["id", "date", "type", "from-player", "to-player", "status", "value", "comment", "action"],
    historyDefaultColumn: null,
    historyDefaultSortField: -1,
    historyDefaultSortOrder: -1,
    historyEmptyColumn: "type",
    historyUnsortedFilterSortField: "date",
    historyUnsortedFilterSortOrder: "sort-descending",
    debounceHistoryFilterChangeDelay: 1,
    historyShowLastNDay: 3650,
    defaultHistoryCurrency: null,
    allowTransactionCancellations: true,
  },
  models: { POKER_WIDGET_CASHIER_HISTORY_SCREEN_MODEL: PokerWidgetCashierHistoryScreenModel },
  controllers: { POKER_WIDGET_CASHIER_HISTORY_SCREEN_CONTROLLER: PokerWidgetCashierHistoryScreenController },
  styles: { cashierHistory: styles },
  texts: [texts, transactionTypes],
};
