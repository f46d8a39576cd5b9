import { currencies, lobbyOptions, type Need, userDetails } from "../../../launcher/session/needs";
import { deepEqual } from "../../../runtime/deep-equal";
import type { Screen } from "../../../runtime/entries/screen-stack-model";
import { type SortOrder, UNSORTED } from "../../../runtime/enums/sort-order";
import { SessionOverError } from "../../../runtime/errors";
import type { NotificationHandler, NotificationName } from "../../../runtime/names/notifications";
import { wait } from "../../../runtime/timing";
import { ignoreHastyTaps } from "../../../ui/controls/second-tap";
import { sayDone } from "../../../ui/say";
import type { ResourceAttributes } from "../../../webapi/json-api";
import type { TransactionsPage } from "../../../webapi/parsers/payments-data-parser";
import { TIME_TO_TAKE_EFFECT } from "../../../webapi/request";
import { getReason } from "../../shared/get-reason";
import { type ListFilter, PagedList } from "../../shared/paged-list";
import type { CancelledTransaction } from "../core/cashier-controller";
import { takeMarks } from "../core/money-marks";
import type { CashierPageName } from "../core/pages";
import { getCashier, getCashierModel, PokerWidgetCashierTabScreenBaseController } from "../core/tab-controller";
import { getHistoryMoneyTypes, historyMoneyTypes } from "./money-types";
import type { CashierHistoryColumn, Transaction } from "./transaction";

const POPUP = "PokerWidgetsTransactionViewPopupContainer";

/** How many days a player sees who has not chosen any. */
const DAYS = 30;

/** The player's transactions, a page at a time. */
export class PokerWidgetCashierHistoryScreenController extends PokerWidgetCashierTabScreenBaseController {
  private readonly filterDelay = 1000 * this.getScopeParam("debounceHistoryFilterChangeDelay");
  private readonly list = new PagedList<CashierHistoryColumn, TransactionsPage>(this, {
    getModel: () => this.screenModel,
    dayKeys: { startDate: "PWCashierHistoryStartDate", endDate: "PWCashierHistoryEndDate" },
    days: DAYS,
    getUnsorted: () => ({
      sortField: this.getScopeParam("historyUnsortedFilterSortField"),
      sortOrder: this.getScopeParam("historyUnsortedFilterSortOrder"),
    }),
    wireNames: { date: "stamp", status: "pended", comment: "paramNotes" },
    getItemsPerPage: () => this.getScopeParam("historyItemsPerPage"),
    getFilter: (): ListFilter => ({
      type: this.getQueryTransactionTypes(),
      currency: this.getQueryMoneyTypes(),
      stamp: this.list.getPeriod(),
    }),
    ask: (query) => getCashier(this).getHistory({ ...query, include: "player" }),
    show: (answer, query) => this.showTransactions(answer, query.page),
  });

  private readonly rows: Need = {
    owner: "player",
    renewed: "on-return",
    isThere: () => true,
    ask: () => this.renewRows(),
  };

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_HISTORY_SCREEN_CONTROLLER");
    this.handle("CASHIER_HISTORY_CHANGE_MONEY_TYPE", (text) => this.changeMoneyType(text));
    this.handle("CASHIER_HISTORY_CHANGE_TRANSACTION_TYPE", (text) => this.changeTransactionType(text));
    this.handle("CASHIER_HISTORY_CHANGE_START_DATE", (choice) => this.changeDay("startDate", choice));
    this.handle("CASHIER_HISTORY_CHANGE_END_DATE", (choice) => this.changeDay("endDate", choice));
    this.handle("PW_CASHIER_HISTORY_CHANGE_HISTORY_COLUMN", (column) => this.changeColumn(column));
    this.handle("PW_CASHIER_HISTORY_TOGGLE_SORT_FIELD", (column) => this.toggleSortField(column));
    this.handle("PW_CASHIER_HISTORY_CHANGE_SORT_ORDER", (order) => this.changeSortOrder(order));
    this.handle("PW_CASHIER_HISTORY_CHANGE_PAGE", (page) => this.showPage(page));
    this.handle("PW_CASHIER_HISTORY_TOGGLE_FILTER_VISIBILITY", () =>
      this.screenModel.setFilterVisible(!this.screenModel.getFilterVisible()),
    );
    this.handle("PW_CASHIER_HISTORY_TOGGLE_ACCORDION_ITEM", (id) => this.screenModel.toggleExpandedAccordionItem(id));
    this.handle("PW_CASHIER_HISTORY_SHOW_TRANSACTION_INFO", (transaction) => this.showTransactionInfo(transaction));
    this.handle("PW_CASHIER_HISTORY_CANCEL_TRANSACTION", (transaction) => this.askToCancel(transaction));
    this.setWidgetsScopeNoteHandler("PW_CURRENCIES_CHANGED", () => this.updateMoneyTypes());
    // What was sent from another page may have been done when the player is here already. Payments ask for the new balance.
    for (const name of [
      "PW_GET_BALANCE_REQUEST",
      "PW_CASHIER_PAYMENT_CONFIRMED",
      "PW_CASHIER_TRANSFER_SUCCESS",
    ] as const) {
      this.setScopeNoteHandler(name, () => this.showNews());
    }
  }

  /** What the player does counts only while they can see the list. */
  private handle<N extends NotificationName>(name: N, handler: NotificationHandler<N>): void {
    this.setScopeNoteHandler(name, (data) => this.canBeUsed() && handler(data));
  }

  private canBeUsed(): boolean {
    return this.isOpen() && this.screenModel.getScreenReady();
  }

  getPageName(): CashierPageName {
    return "history";
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_HISTORY_SCREEN_MODEL")!;
  }

  // The life of the page

  protected override getNeeds(): readonly Need[] {
    return [userDetails, currencies, lobbyOptions, historyMoneyTypes, this.rows];
  }

  private async showNews(): Promise<void> {
    await wait(TIME_TO_TAKE_EFFECT);
    if (this.canBeUsed() && takeMarks(this, "moved").length > 0) {
      this.chooseNewest();
      this.showPage(1, false);
    } else {
      this.handleReturn();
    }
  }

  /** Whoever has just moved money looks for that, whatever they have chosen before. */
  private chooseNewest(): void {
    this.screenModel.setParams({
      moneyType: "",
      transactionType: "-1",
      sortField: "date",
      sortOrder: "sort-descending",
    });
    this.list.restoreDays(this.getScopeParam("historyShowLastNDay"), true);
  }

  /** A tap on the row that was there must not take back the one that has come in its place. */
  private async renewRows(): Promise<void> {
    const former = this.getRowIds();
    await this.list.renew();
    if (this.canBeUsed() && !deepEqual(former, this.getRowIds())) {
      ignoreHastyTaps();
    }
  }

  /** None when the cashier has been closed meanwhile. */
  private getRowIds(): unknown[] {
    return Object.values(this.screenModel?.getPages() ?? {}).flatMap((rows) => rows.map(({ id }) => id));
  }

  protected override onReady(): void {
    const moneyTypes = getHistoryMoneyTypes(this);
    this.screenModel.setParams({
      historyMoneyTypes: moneyTypes,
      moneyType: this.getDefaultMoneyType(moneyTypes),
      transactionType: this.getDefaultTransactionType(),
    });
    this.list.restoreDays(this.getScopeParam("historyShowLastNDay"));
    const hasNews = takeMarks(this, "moved").length > 0;
    if (hasNews) {
      this.chooseNewest();
    }
    this.showPage(1);
    if (hasNews) {
      void this.showNews();
    }
  }

  protected override clear(): void {
    this.list.clear();
    this.screenModel.setParams({
      moneyType: null,
      transactionType: null,
      currentColumn: this.getScopeParam("historyDefaultColumn"),
      sortField: this.getScopeParam("historyDefaultSortField"),
      sortOrder: this.getScopeParam("historyDefaultSortOrder"),
      pageInfo: null,
      pages: null,
      filterVisible: false,
      expandedAccordionItems: [],
    });
    this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", { prototype: POPUP });
  }

  // What the player wants to see

  private getDefaultMoneyType(moneyTypes: readonly number[]): number | "" {
    const isOffered = (value: unknown): value is number | "" => value === "" || moneyTypes.includes(value as number);
    const preferred = this.getScopeParam("defaultHistoryCurrency");
    const wanted = preferred && this.getParam("currencyHelper").getMoneyTypeByIsoCode(preferred);
    return (
      this.list.getStored("PWCashierHistoryMoneyType", isOffered) ??
      (wanted && isOffered(wanted) ? wanted : (moneyTypes[0] ?? ""))
    );
  }

  private getDefaultTransactionType(): string | -1 {
    const types = this.getScopeParam("transactionTypes");
    const usual = this.getScopeParam("historyDefaultTransactionType");
    const isType = (value: unknown): value is string => typeof value === "string" && value !== "";
    return (
      this.list.getStored("PWCashierHistoryTransactionType", isType) ??
      (types.includes(usual) ? usual : (types[0] ?? ""))
    );
  }

  /** The player's currencies may change at any time; a choice that is not offered any more is made anew. */
  private updateMoneyTypes(): void {
    const moneyTypes = getHistoryMoneyTypes(this);
    const moneyType = this.screenModel.getMoneyType();
    if (!this.canBeUsed() || moneyTypes.length === 0) {
      return;
    }
    this.screenModel.setHistoryMoneyTypes(moneyTypes);
    if (moneyType && !moneyTypes.includes(moneyType)) {
      this.screenModel.setMoneyType(this.getDefaultMoneyType(moneyTypes));
      this.showPage(1, false);
    }
  }

  private changeMoneyType(text: string): void {
    const moneyType = text && Number(text);
    this.screenModel.setMoneyType(moneyType);
    this.list.store("PWCashierHistoryMoneyType", moneyType);
    this.showPage(1);
  }

  private changeTransactionType(text: string): void {
    this.screenModel.setTransactionType(text);
    this.list.store("PWCashierHistoryTransactionType", text);
    this.showPage(1);
  }

  /** A field that was emptied shows its day again. In the system's own field a day may change with each key. */
  private changeDay(day: "startDate" | "endDate", { useNativeInput, date }: DayChoice): void {
    if (date) {
      this.list.changeDay(day, date);
    }
    if (useNativeInput) {
      this.screenModel.setExpandedAccordionItems([]);
      void this.list.showFirstPageSoon(this.filterDelay);
    } else {
      this.showPage(1);
    }
  }

  private changeColumn(column: CashierHistoryColumn | ""): void {
    this.screenModel.setParams({ currentColumn: column, sortField: column });
    this.showPage(1);
  }

  private toggleSortField(column: CashierHistoryColumn): void {
    this.list.toggleSort(column, UNSORTED);
    void this.list.reload();
  }

  private changeSortOrder(order: SortOrder | ""): void {
    this.screenModel.setSortOrder(order);
    void this.list.reload();
  }

  // Pages

  private showPage(page: number, isChosen = true): void {
    this.screenModel.setExpandedAccordionItems([]);
    this.list.showPage(page, isChosen);
  }

  private getQueryTransactionTypes(): number[] {
    const type = this.screenModel.getTransactionType();
    const types = type && Number(type) !== -1 ? [type] : this.getScopeParam("transactionTypes");
    return types.flatMap((name) => this.getParam("transactionTypeEnum").moneyTransactionsByTransactionType(name));
  }

  private getQueryMoneyTypes(): string[] {
    const moneyType = this.screenModel.getMoneyType();
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
    const moneyTypes = moneyType ? [moneyType] : session.getClientMoneyTypeList();
    return moneyTypes.map((type) => this.getParam("currencyHelper").getIsoCodeByMoneyType(type) ?? "");
  }

  /** An answer that says nothing of pages is the one that was asked for, and there are no others. */
  private showTransactions({ list, pageInfo }: TransactionsPage, page: number): void {
    const info = { currentPage: page, pageCount: 1, ...pageInfo };
    this.screenModel.setParams({ pageInfo: info, pages: { [info.currentPage]: list as Transaction[] } });
  }

  // A single transaction

  private showTransactionInfo(transactionInfo: Transaction): void {
    const scope = this.getScopeName();
    const popup: Screen = { scopeName: scope, containerScopeName: scope, widgetScope: scope, prototype: POPUP };
    this.sendWidgetsScopeNotification("PW_SHOW_SCREEN", {
      ...popup,
      data: { transactionInfo },
      modal: true,
      unique: true,
    });
  }

  private askToCancel({ id }: Transaction): void {
    if (getCashierModel(this).getCancelTransactionRequests().includes(id)) {
      return;
    }
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CONFIRM", {
      title: "",
      content: this.getLocalizedString("pw-transaction-cancel-transaction-confirmation"),
      confirmText: this.getLocalizedString("pw-confirm-yes"),
      cancelText: this.getLocalizedString("pw-confirm-no"),
      about: `transaction ${id}`,
      confirm: () => this.cancel(id),
    });
  }

  private async cancel(id: Transaction["id"]): Promise<void> {
    try {
      const cancelled = await getCashier(this).cancelTransaction(id);
      this.replaceTransactionInfo(cancelled);
      sayDone(this);
      if (!this.getParam("moneyTransactionPendedStateEnum").isDeclined(cancelled.transaction?.pended)) {
        await this.readAgain();
      }
    } catch (error) {
      this.showError(getReason(error));
      // The row may be another one by now, above all if only the answer was lost.
      if (!(error instanceof SessionOverError)) {
        await this.readAgain();
      }
    }
  }

  /** The web API has not said what the transaction is now, and may still be writing it down. */
  private async readAgain(): Promise<void> {
    await wait(TIME_TO_TAKE_EFFECT);
    if (this.canBeUsed()) {
      void this.list.reload(false);
    }
  }

  /** The answer may leave out what the list knows already. */
  private replaceTransactionInfo({ transactionId, transaction }: CancelledTransaction): void {
    const pages = this.screenModel.getPages();
    if (!transaction || !pages) {
      return;
    }
    const replace = (old: Transaction): Transaction =>
      old.id === transactionId
        ? { ...old, ...getKnown(transaction), players: { ...old.players, ...getKnown(transaction.players) } }
        : old;
    this.screenModel.setPages(
      Object.fromEntries(Object.entries(pages).map(([page, list]) => [page, list.map(replace)])),
    );
  }
}

const getKnown = (fields: ResourceAttributes) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

interface DayChoice {
  /** It comes from the system's own field. */
  useNativeInput: boolean;
  date: Date | null;
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_HISTORY_SCREEN_CONTROLLER: PokerWidgetCashierHistoryScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The values of the lists of choices, as texts. */
    CASHIER_HISTORY_CHANGE_MONEY_TYPE: string;
    CASHIER_HISTORY_CHANGE_TRANSACTION_TYPE: string;
    CASHIER_HISTORY_CHANGE_START_DATE: DayChoice;
    CASHIER_HISTORY_CHANGE_END_DATE: DayChoice;
    PW_CASHIER_HISTORY_CHANGE_HISTORY_COLUMN: CashierHistoryColumn | "";
    PW_CASHIER_HISTORY_TOGGLE_SORT_FIELD: CashierHistoryColumn;
    PW_CASHIER_HISTORY_CHANGE_SORT_ORDER: SortOrder | "";
    /** Counted from 1. */
    PW_CASHIER_HISTORY_CHANGE_PAGE: number;
    PW_CASHIER_HISTORY_TOGGLE_FILTER_VISIBILITY: undefined;
    PW_CASHIER_HISTORY_TOGGLE_ACCORDION_ITEM: Transaction["id"];
    PW_CASHIER_HISTORY_SHOW_TRANSACTION_INFO: Transaction;
    PW_CASHIER_HISTORY_CANCEL_TRANSACTION: Transaction;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    historyItemsPerPage: number;
    /** The kinds that players can choose between; -1 stands for all of them. */
    transactionTypes: (string | -1)[];
    historyDefaultTransactionType: string | -1;
    historyColumns: CashierHistoryColumn[];
    /** What the list begins with; -1 and null stand for nothing chosen. */
    historyDefaultColumn: CashierHistoryColumn | null;
    historyDefaultSortField: CashierHistoryColumn | -1;
    historyDefaultSortOrder: SortOrder | -1;
    /** What a closed row shows on a phone while the player has chosen nothing. */
    historyEmptyColumn: CashierHistoryColumn;
    /** The order while the player has chosen none. */
    historyUnsortedFilterSortField: CashierHistoryColumn;
    historyUnsortedFilterSortOrder: SortOrder;
    /** How many seconds a player may pause in a date of the system's own field. */
    debounceHistoryFilterChangeDelay: number;
    /** How many days the history goes back; 0 for all. */
    historyShowLastNDay: number;
    /** An ISO code. */
    defaultHistoryCurrency: string | null;
    allowTransactionCancellations: boolean;
  }
}
