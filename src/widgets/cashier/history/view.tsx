/*
 * Draws the history tab of the cashier: the filters, the transactions, a note when there are none,
 * a spinner and the paginator. On a phone the filters fold away and the transactions are rows that
 * open; elsewhere they are a table whose heads sort. What is shown is read from the models in the
 * state, and the models are not written here: a choice, a tap or a turn of the page goes out as a
 * notification, and the screen follows once the models change. Small methods decide what may
 * appear, and the render methods ask them.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { View } from "../../../runtime/components/view";
import { MoneyTransactionPendedState } from "../../../runtime/enums/money-transaction-pended-state";
import { SORT_MARKS, type SortOrder } from "../../../runtime/enums/sort-order";
import { uncheckedTextKey } from "../../../runtime/names/texts";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { NothingFound } from "../../shared/nothing-found";
import type { CashierPageName } from "../core/pages";
import { type CashierTabState, PokerWidgetCashierTabBaseContainer } from "../core/tab-container";
import type { HistoryData } from "./model";
import { type CashierHistoryColumn, describeTransaction, type Transaction } from "./transaction";

interface State extends CashierTabState<HistoryData> {
  commonModel: { cashoutCancelAllowed: boolean } | null;
}

interface SelectOptions<T> {
  className: string;
  label: string;
  /** What it chooses, where the label says what is chosen. */
  name?: string;
  /** An empty one stands for no choice. */
  items: readonly T[];
  /**
   * Null and undefined both select the empty item.
   */
  value: T | null | undefined;
  getText(item: T): string;
  /**
   * Receives text even when the items are numbers, because a select element gives its value as a
   * string.
   */
  onChange(value: string): void;
}

/**
 * No order is offered as the empty item, so "sort-none" has no place among the choices.
 */
type ShownOrder = Exclude<SortOrder, "sort-none">;
type RowAction = "view" | "cancel";

/**
 * Shared by the heads of the table and the rows on a phone, so that both can be worked from the
 * keyboard.
 */
const KEYS = { clickButton: tapByKey };

/** Stands for the kinds of transactions that are offered, all together. */
const ALL_TYPES = -1;

/** What the player has chosen to see of their transactions, as a table or, on a phone, as rows that open. */
export class PokerWidgetCashierHistoryContainer extends PokerWidgetCashierTabBaseContainer<State> {
  getPageName(): CashierPageName {
    return "history";
  }

  /**
   * The declarations of the base class come first, so an entry of the same name here replaces the
   * inherited one. The common model is looked up in the widgets scope, the screen model in the
   * tab's own.
   */
  override models(): ModelDeclarations {
    return {
      ...super.models(),
      screenModel: { model: "POKER_WIDGET_CASHIER_HISTORY_SCREEN_MODEL", scope: true },
      commonModel: {
        model: "POKER_WIDGET_COMMON_MODEL",
        fields: ["cashoutCancelAllowed"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  // What there is to see. Phones have room for one thing after the other.

  allowFilterVisibilityBlock(): boolean {
    return this.isPhone();
  }

  /**
   * Away from phones the filters are in view whatever filterVisible says. On a phone they need it
   * to be true, so a missing model keeps them folded.
   */
  allowFilterBlock(): boolean {
    return !this.allowFilterVisibilityBlock() || Boolean(this.state.screenModel?.filterVisible);
  }

  allowAccordionHistoryList(): boolean {
    return this.isPhone();
  }

  /** In a table the heads sort. */
  allowColumnSelectBox(): boolean {
    return this.allowAccordionHistoryList();
  }

  allowSortOrderSelectBox(): boolean {
    return this.allowAccordionHistoryList();
  }

  /**
   * Decides two things: which heads of the table sort, and which columns a phone offers for the
   * closed row. Since it builds on displayColumnInTable, sender and receiver cannot be chosen
   * there either.
   */
  allowSort(column: CashierHistoryColumn): boolean {
    return column !== "action" && this.displayColumnInTable(column);
  }

  /** Who has sent money to whom is told on phones and in the details. */
  displayColumnInTable(column: CashierHistoryColumn): boolean {
    return column !== "from-player" && column !== "to-player";
  }

  /** A row that opens has it all. */
  allowTransactionViewButton(_transaction: Transaction): boolean {
    return !this.allowAccordionHistoryList();
  }

  /**
   * All four conditions must hold. Pending is not enough: the state must be exactly the
   * cancellable one, and the type must count as a cashout. Until the common model is there,
   * nothing can be cancelled.
   */
  allowTransactionCancelButton({ type, pended }: Transaction): boolean {
    return (
      Boolean(this.state.commonModel?.cashoutCancelAllowed) &&
      this.getScopeParam("allowTransactionCancellations") &&
      this.getParam("moneyTransactionTypeEnum").isCashout(type) &&
      pended === MoneyTransactionPendedState.CANCELLABLE_PENDING
    );
  }

  /**
   * True while the id is among the cancel requests of the cashier model. It disables whichever
   * buttons the row has, the one for the details included.
   */
  isBeingCancelled({ id }: Transaction): boolean {
    return Boolean(this.state.cashierModel?.cancelTransactionRequests.includes(id));
  }

  /**
   * Only the accordion asks this, by way of allowAccordionItemField. The view button is not
   * offered there, so the answer comes down to whether the transaction can be cancelled.
   */
  hasActions(transaction: Transaction): boolean {
    return this.allowTransactionViewButton(transaction) || this.allowTransactionCancelButton(transaction);
  }

  /** Not everything has a sender and a receiver. */
  allowAccordionItemField(transaction: Transaction, column: CashierHistoryColumn): boolean {
    // The columns that a table has stay even when they are empty. A transaction without a note
    // therefore keeps its comment field, which then says that there is none.
    return column === "action"
      ? this.hasActions(transaction)
      : this.displayColumnInTable(column) || describeTransaction(this, column, transaction) !== "";
  }

  /** Some currencies are for exchange alone. */
  getMoneyTypes(): number[] {
    // A money type whose currency the helper does not find is kept, since just a currency marked
    // onlyForExchange is dropped.
    const helper = this.getParam("currencyHelper");
    const moneyTypes = this.state.screenModel?.historyMoneyTypes ?? [];
    return moneyTypes.filter((moneyType) => !helper.getCurrencyByMoneyType(moneyType)?.onlyForExchange);
  }

  /**
   * With the param set, a choice needs two money types or more: one type hides the select, two
   * show it. Without the param it is shown even when the list is empty.
   */
  showMoneyTypeSelection(): boolean {
    return !this.getScopeParam("hideCurrenciesSelectionIfNoItems") || this.getMoneyTypes().length > 1;
  }

  /**
   * The `||` matters: the player's empty choice is "", which must fall back to the param just as
   * null does. With "type" as the param, "" gives "type".
   */
  getCurrentColumn(): CashierHistoryColumn {
    return this.state.screenModel?.currentColumn || this.getScopeParam("historyEmptyColumn");
  }

  /**
   * Undefined means that the page has not been answered, an empty array that it was answered with
   * nothing. renderHistory relies on that difference. Pages are keyed from 1, so the model's first
   * activePage of 0 finds no rows in them.
   */
  private getTransactions(): readonly Transaction[] | undefined {
    const { pages, activePage = 0 } = this.state.screenModel ?? {};
    return pages?.[activePage];
  }

  private getHeader(column: CashierHistoryColumn): string {
    return this.getLocalizedString(`pw-history-header-${column}`);
  }

  // Choices

  private readonly onFilterButton = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("PW_CASHIER_HISTORY_TOGGLE_FILTER_VISIBILITY"));

  /** The second of two taps must not undo what the first one has done. */
  private press(event: MouseEvent | undefined, action: () => void): void {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    action();
  }

  /**
   * The same answer sets the look of the button, its aria-expanded state and whether the filters
   * are drawn, so the three cannot drift apart.
   */
  private renderFilterButton() {
    const Button = this.getComponent("Button");
    return (
      <div class={clsx("filter-visibility-block", this.allowFilterBlock() && "active")}>
        <div class="filter-visibility-block-content">
          <Button
            className="filter-visibility-button"
            states={{ "aria-expanded": this.allowFilterBlock() }}
            tabIndex={0}
            onTouchTap={this.onFilterButton}
          >
            <div class="button-text">{this.getLocalizedString("pw-history-filter-button")}</div>
            <div class="button-ico" />
          </Button>
        </div>
      </div>
    );
  }

  private renderFilter(className: string, content: ComponentChildren) {
    return (
      <div class={clsx("filter-block", className)}>
        <div class="filter-value">
          <div class="filter-value-content">{content}</div>
        </div>
      </div>
    );
  }

  /**
   * Common frame of the four selects. The label doubles as the placeholder and, unless a name is
   * given, as what a screen reader says.
   */
  private renderSelect<T extends string | number>({
    className,
    label,
    name = label,
    items,
    value,
    getText,
    onChange,
  }: SelectOptions<T>) {
    // Only null and undefined become "", so -1 stays a value of its own and can select the item
    // for all types.
    const SelectField = this.getComponent("SelectField");
    return this.renderFilter(
      `selectbox-filter ${className}`,
      <SelectField
        className="filter-component"
        value={value ?? ""}
        items={items}
        formatItemText={(item: T) => getText(item)}
        placeholder={label}
        aria-label={name}
        tabIndex={0}
        onChange={({ target }) => onChange((target as HTMLSelectElement).value)}
      />,
    );
  }

  /**
   * The empty item comes first and stands for all money types; it reads as the label.
   */
  private renderMoneyTypeSelect() {
    const label = this.getLocalizedString("pw-history-filter-money-type");
    return this.renderSelect<number | "">({
      className: "money-type",
      label,
      name: this.getLocalizedString("pw-cashier-status-table-money-type"),
      items: ["", ...this.getMoneyTypes()],
      value: this.state.screenModel?.moneyType,
      getText: (moneyType) => (moneyType ? this.formatMoneyType(moneyType) : label),
      // The money type goes out as text, "2" and not 2, so the receiver has to convert it.
      onChange: (text) => this.sendScopeNotification("CASHIER_HISTORY_CHANGE_MONEY_TYPE", text),
    });
  }

  /**
   * An empty item is added only when the param has no -1, which already stands for all. [-1,
   * "tt-deposit"] stays as it is, while ["tt-deposit"] becomes ["", "tt-deposit"].
   */
  private renderTransactionTypeSelect() {
    const types = this.getScopeParam("transactionTypes");
    return this.renderSelect<string | number>({
      className: "transaction-type",
      label: this.getLocalizedString("pw-history-filter-transaction-type"),
      items: types.includes(ALL_TYPES) ? types : ["", ...types],
      value: this.state.screenModel?.transactionType,
      // -1 is truthy and so reaches the text for all types; the empty item has no text.
      getText: (type) =>
        type ? this.getLocalizedString(type === ALL_TYPES ? "tt-all" : uncheckedTextKey(`${type}`)) : "",
      // The choice of all types arrives as the text "-1", no longer as the number in the param.
      onChange: (text) => this.sendScopeNotification("CASHIER_HISTORY_CHANGE_TRANSACTION_TYPE", text),
    });
  }

  /**
   * Chooses what a closed row shows. The items keep the order of historyColumns, without the
   * columns that allowSort turns down.
   */
  private renderColumnSelect() {
    const label = this.getLocalizedString("pw-history-filter-column");
    return this.renderSelect<CashierHistoryColumn | "">({
      className: "column-filter",
      label,
      items: ["", ...this.getScopeParam("historyColumns").filter((column) => this.allowSort(column))],
      value: this.state.screenModel?.currentColumn,
      getText: (column) => (column ? this.getHeader(column) : label),
      onChange: (column) =>
        this.sendScopeNotification("PW_CASHIER_HISTORY_CHANGE_HISTORY_COLUMN", column as CashierHistoryColumn | ""),
    });
  }

  private renderSortOrderSelect() {
    const label = this.getLocalizedString("pw-history-filter-sort-order");
    // In the model -1 stands for no order. It is not among the items, so it is turned into "" here
    // and selects the empty one.
    const { sortOrder = -1 } = this.state.screenModel ?? {};
    return this.renderSelect<ShownOrder | "">({
      className: "sort-order-filter",
      label,
      items: ["", "sort-descending", "sort-ascending"],
      value: sortOrder === -1 ? "" : (sortOrder as ShownOrder | ""),
      getText: (order) => (order ? this.getLocalizedString(order) : label),
      onChange: (order) => this.sendScopeNotification("PW_CASHIER_HISTORY_CHANGE_SORT_ORDER", order as ShownOrder | ""),
    });
  }

  /**
   * Serves both ends of the range. Each picker gets both dates and the same minDate, and the two
   * select flags tell which end it sets.
   */
  private renderDatePicker(day: "startDate" | "endDate") {
    const { startDate, endDate, minDate } = this.state.screenModel ?? {};
    const useNativeInput = this.getParam("useNativeDatePicker");
    const isStart = day === "startDate";
    // The start and the end have their own notifications. Both carry the date together with
    // useNativeInput, so the receiver knows which kind of picker it came from.
    const note = isStart ? "CASHIER_HISTORY_CHANGE_START_DATE" : "CASHIER_HISTORY_CHANGE_END_DATE";
    const DatePicker = this.getComponent("DatePickerComponent");
    return this.renderFilter(
      `datepicker-filter ${isStart ? "start-date" : "end-date"}`,
      <DatePicker
        className="filter-component"
        calendarClassName="cashier-history-calendar"
        popupPlacement="bottom-end"
        placeholder={this.getLocalizedString("pw-history-filter-date")}
        aria-label={this.getLocalizedString(`pw-history-filter-${day}`)}
        value={isStart ? startDate : endDate}
        selectsStart={isStart}
        selectsEnd={!isStart}
        startDate={startDate}
        endDate={endDate}
        minDate={minDate}
        useNative={useNativeInput}
        tabIndex={0}
        onChange={(date) => this.sendScopeNotification(note, { useNativeInput, date })}
      />,
    );
  }

  /**
   * The selects for column and order appear on phones alone, where there are no heads to tap.
   */
  private renderFilters() {
    return (
      <div class="filters-block">
        <div class="filters-block-content">
          {this.showMoneyTypeSelection() && this.renderMoneyTypeSelect()}
          {this.renderTransactionTypeSelect()}
          {this.allowColumnSelectBox() && this.renderColumnSelect()}
          {this.allowSortOrderSelectBox() && this.renderSortOrderSelect()}
          <div class="date-block">
            {this.renderDatePicker("startDate")}
            <div class="date-dash">
              <div class="date-dash-content">-</div>
            </div>
            {this.renderDatePicker("endDate")}
          </div>
        </div>
      </div>
    );
  }

  // Transactions

  private renderText(column: CashierHistoryColumn, transaction: Transaction): ComponentChildren {
    // Actions are buttons, and describeTransaction has no text for them, so they must be caught
    // before it is asked.
    if (column === "action") {
      return this.renderActions(transaction);
    }
    // Only a comment gets words in place of an empty text; an unknown status, for one, stays
    // blank.
    const text = describeTransaction(this, column, transaction);
    return column === "comment" ? text || this.getLocalizedString("pw-history-no-comment") : text;
  }

  private renderActions(transaction: Transaction) {
    return (
      <>
        {this.allowTransactionViewButton(transaction) &&
          this.renderAction("view", transaction, "PW_CASHIER_HISTORY_SHOW_TRANSACTION_INFO")}
        {this.allowTransactionCancelButton(transaction) &&
          this.renderAction("cancel", transaction, "PW_CASHIER_HISTORY_CANCEL_TRANSACTION")}
      </>
    );
  }

  /**
   * The view and cancel buttons differ in their text, class and notification; both send the whole
   * transaction, not just its id.
   */
  private renderAction(
    action: RowAction,
    transaction: Transaction,
    note: "PW_CASHIER_HISTORY_SHOW_TRANSACTION_INFO" | "PW_CASHIER_HISTORY_CANCEL_TRANSACTION",
  ) {
    // On a phone the text is written on the button. Elsewhere there is an icon, and the text moves
    // to the tooltip; the aria-label carries it in both cases.
    const text = this.getLocalizedString(`pw-history-action-${action}`);
    const Button = this.getComponent("Button");
    return (
      <Button
        key={action}
        className={clsx(this.isPhone() ? "history-action" : "history-icon-action", action)}
        tooltip={this.isPhone() ? undefined : text}
        aria-label={text}
        tabIndex={0}
        disable={this.isBeingCancelled(transaction)}
        onTouchTap={(event) => this.press(event, () => this.sendScopeNotification(note, transaction))}
      >
        {this.isPhone() ? <div class="text">{text}</div> : <div class="icon" />}
      </Button>
    );
  }

  private readonly onHeader = (column: CashierHistoryColumn): void =>
    this.sendScopeNotification("PW_CASHIER_HISTORY_TOGGLE_SORT_FIELD", column);

  /**
   * Heads that cannot sort get no tab stop, keys, tap handler or aria-sort.
   */
  private renderHeader() {
    const { sortField, sortOrder } = this.state.screenModel ?? {};
    const Panel = this.getComponent("Panel");
    return (
      <View className="history-header" role="row">
        {this.getTableColumns().map((column) => {
          // A sortField of -1 matches no column, so no head is marked. The mark is a class name
          // and also the start of aria-sort, so it has to be "asc" or "desc" for "ending" to
          // complete the word.
          const mark = column === sortField && sortOrder ? SORT_MARKS[sortOrder] : undefined;
          return (
            <Panel
              key={column}
              className={clsx("header-cell", column, mark)}
              role="columnheader"
              {...(this.allowSort(column) && {
                states: { "aria-sort": mark ? `${mark}ending` : "none" },
                tabIndex: 0,
                hotKeysMap: this.getParam("buttonKeyMap"),
                hotKeysHandlers: KEYS,
                onTouchTap: bindCache(this, this.onHeader, column),
              })}
            >
              <div class="cell-content">
                <div class="cell-text">{this.getHeader(column)}</div>
                {this.allowSort(column) && <div class="cell-ico" />}
              </div>
            </Panel>
          );
        })}
      </View>
    );
  }

  /**
   * Used for the heads and for the cells, which keeps them in line. Of the nine columns in the
   * default param seven are left, as sender and receiver are taken out.
   */
  private getTableColumns(): CashierHistoryColumn[] {
    return this.getScopeParam("historyColumns").filter((column) => this.displayColumnInTable(column));
  }

  private renderTable() {
    const Panel = this.getComponent("Panel");
    const ScrollPanel = this.getComponent("ScrollPanel");
    return (
      <View role="table">
        {this.renderHeader()}
        <ScrollPanel className="history-list" options={{ click: false, tap: false }}>
          {this.getTransactions()?.map((transaction) => (
            <View key={transaction.id} className="history-item" role="row">
              {this.getTableColumns().map((column) => {
                // The cell may show the words for a missing comment, but the tooltip takes the
                // note itself, so a row without one has no tooltip.
                const text = this.renderText(column, transaction);
                return (
                  <Panel
                    key={column}
                    className={clsx("cell", column)}
                    role="cell"
                    tooltip={column === "comment" ? transaction.paramNotes : undefined}
                    tooltipPlace="center"
                  >
                    <div class="cell-content">
                      <div class="cell-text">{text}</div>
                    </div>
                  </Panel>
                );
              })}
            </View>
          ))}
        </ScrollPanel>
      </View>
    );
  }

  /**
   * The id comes before the event because it is bound in advance, when the row is drawn.
   */
  private readonly onRow = (id: Transaction["id"], event: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("PW_CASHIER_HISTORY_TOGGLE_ACCORDION_ITEM", id));

  private renderAccordionItem(transaction: Transaction) {
    const { id } = transaction;
    // The chosen column is the head of the row, so it is left out of the fields below. With "type"
    // chosen, the type is not repeated inside.
    const current = this.getCurrentColumn();
    // Undefined while there is no screen model, which is why aria-expanded turns it into a
    // boolean.
    const isExpanded = this.state.screenModel?.expandedAccordionItems.includes(id);
    const fields = this.getScopeParam("historyColumns").filter(
      (column) => column !== current && this.allowAccordionItemField(transaction, column),
    );
    const Panel = this.getComponent("Panel");
    // The fields are in the markup of a closed row too, and the class "expanded" tells the two
    // states apart. The summaries are taken out of an open row, where the fields tell the same.
    return (
      <div key={id} class={clsx("accordion-history-item", isExpanded && "expanded")}>
        <Panel
          className={clsx("accordion-item-button", current)}
          role="button"
          states={{ "aria-expanded": Boolean(isExpanded) }}
          tabIndex={0}
          hotKeysMap={this.getParam("buttonKeyMap")}
          hotKeysHandlers={KEYS}
          onTouchTap={bindCache(this, this.onRow, id)}
        >
          <div class="accordion-item-button-content">
            <div class="accordion-item-button-summary">
              <div class="accordion-item-button-text">{this.renderText(current, transaction)}</div>
              {!isExpanded && this.renderSummary("date", transaction)}
            </div>
            {!isExpanded && (
              <div class="accordion-item-button-outcome">
                {this.renderSummary("value", transaction)}
                {this.renderSummary("status", transaction)}
              </div>
            )}
            <div class="accordion-item-button-ico" aria-hidden>
              {isExpanded ? "−" : "+"}
            </div>
          </div>
        </Panel>
        <div class="accordion-item-content">
          {fields.map((column) => (
            <div key={column} class={clsx("accordion-item-content-field", column)}>
              <div class="field-label">
                <div class="field-label-content">
                  <div class="field-label-text">{this.getHeader(column)}</div>
                </div>
              </div>
              <div class="field-value">
                <div class="field-value-content">
                  <div class="field-value-text">{this.renderText(column, transaction)}</div>
                </div>
              </div>
            </div>
          ))}
        </div>
      </div>
    );
  }

  /** Many rows say the same in the column that the player has chosen, and money that was declined looks like any other. */
  private renderSummary(column: "date" | "value" | "status", transaction: Transaction) {
    // With "type" as the current column a closed row adds date, value and status. With "date" it
    // adds value and status only, since the date is already its head.
    return (
      column !== this.getCurrentColumn() && (
        <div class={`accordion-item-button-${column}`}>{this.renderText(column, transaction)}</div>
      )
    );
  }

  private renderHistory() {
    // The note for an empty list needs an answered page without rows and no request under way, so
    // it does not flash up while a page is loading. The spinner may stand below rows that are
    // still shown, and gives way when a screen error is allowed.
    const isRequested = this.state.screenModel?.activePageRequested;
    const transactions = this.getTransactions();
    return (
      <div class="history-block">
        {this.allowAccordionHistoryList() ? (
          <div class="accordion-history-list">
            {transactions?.map((transaction) => this.renderAccordionItem(transaction))}
          </div>
        ) : (
          this.renderTable()
        )}
        <NothingFound
          className="history-empty"
          isEmpty={transactions?.length === 0 && !isRequested}
          text={this.getLocalizedString("pw-history-empty")}
        />
        {isRequested && !this.allowScreenError() && (
          <div class="pw-list-spinner-holder">
            <div ref={this.tellWait} class="poker-widget-spinner" />
          </div>
        )}
      </div>
    );
  }

  /**
   * The paginator counts from 0 and the model from 1: index 2 asks for page 3.
   */
  private readonly onPage = (index: number): void =>
    this.sendScopeNotification("PW_CASHIER_HISTORY_CHANGE_PAGE", index + 1);

  /**
   * Nothing is drawn until pageInfo is there, as the number of pages comes from it. Page 3 of the
   * model is handed over as index 2, the reverse of the step in onPage.
   */
  private renderPaginator() {
    const { activePage = 1, pageInfo } = this.state.screenModel ?? {};
    const Paginator = this.getComponent("PaginatorComponent");
    return (
      pageInfo && (
        <div class="paginator-block">
          <Paginator
            currentPage={activePage - 1}
            pageCount={pageInfo.pageCount}
            maxItems={3}
            edges={this.isPhone() ? 0 : 4}
            onChange={this.onPage}
          />
        </div>
      )
    );
  }

  /**
   * The extra class lets the styles fill the room of the money type select when it is left out. It
   * asks the same method as renderFilters, so class and content agree.
   */
  protected renderContent() {
    return (
      <div class={clsx("tab-content", !this.showMoneyTypeSelection() && "without_currency_selection")}>
        {this.allowFilterVisibilityBlock() && this.renderFilterButton()}
        {this.allowFilterBlock() && this.renderFilters()}
        {this.renderHistory()}
        {this.renderPaginator()}
        <div class="buttons-holder" />
        {this.renderKeyboardSpace()}
      </div>
    );
  }
}

/**
 * Adds the container to the typed list of component names. This is for types alone; the class
 * itself is registered through the params of the widget part.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierHistoryContainer: typeof PokerWidgetCashierHistoryContainer;
  }
}
