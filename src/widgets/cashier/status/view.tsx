/*
 * Draws the status page from models that others fill: money in each currency, points with the
 * level they lead to, and tickets. Money goes from the offered currencies to rows of finished
 * texts, and from these to column widths, cells and tooltips, so columns, rows and widths have to
 * come from the same drawing. Tickets are filtered, filled up with empty slots and put in reading
 * direction before the strip gets them. Nothing is changed here: pressing a ticket's button sends
 * a notification in the page's scope. Params decide about blocks and some columns.
 */
import clsx from "clsx";
import type { ClientData } from "../../../launcher/session/client-model";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { View } from "../../../runtime/components/view";
import { ViewableMonitor } from "../../../runtime/components/viewable-monitor";
import { isRecord } from "../../../runtime/deep-equal";
import type { TextKey } from "../../../runtime/names/texts";
import type { ResourceAttributes } from "../../../webapi/json-api";
import { type Ticket, TicketStatus } from "../core/cashier-model";
import { getMoneyType } from "../core/format-cash";
import type { CashierPageName } from "../core/pages";
import { type CashierTabState, PokerWidgetCashierTabBaseContainer } from "../core/tab-container";
import type { EmptySlot } from "./ticket-item";
import { TicketStrip } from "./ticket-strip";

/** The columns of the money table by their classes, with the texts above them. */
const COLUMNS = {
  "money-type": "pw-cashier-status-table-money-type",
  available: "pw-cashier-status-table-available",
  "in-game": "pw-cashier-status-table-in-game",
  "rakeback-unpaid": "pw-cashier-status-table-rakeback-unpaid",
  "affiliate-profit-unpaid": "pw-cashier-status-table-affiliate-profit-unpaid",
  bonus: "pw-cashier-status-table-bonus",
  total: "pw-cashier-status-table-total",
} as const;

type Column = keyof typeof COLUMNS;

/** What stands there when the player has nothing of the kind. */
const NONE: { [C in Column]?: TextKey } = {
  "rakeback-unpaid": "pw-cashier-status-table-rakeback-none",
  "affiliate-profit-unpaid": "pw-cashier-status-table-affiliate-profit-unpaid-none",
};

/** A row of the money table. */
interface MoneyRow {
  /**
   * The number finds the currency's format, while the ISO code finds its amounts in the balance
   * and serves as a class of the row.
   */
  moneyType: number;
  isoCode: string;
  /**
   * These are finished texts, not amounts. An empty one means that there is nothing to show, which
   * cells and tooltip treat each in their own way.
   */
  values: Readonly<Record<Column, string>>;
}

/** Up to so many characters, columns are equally wide. */
const USUAL_LENGTH = 10;

interface State extends CashierTabState {
  /**
   * Null until there is a client model, so whatever is read from it needs a fallback.
   */
  clientModel: ClientData | null;
}

/** What the player has: money in each currency, points and tickets. */
export class PokerWidgetCashierStatusContainer extends PokerWidgetCashierTabBaseContainer<State> {
  getPageName(): CashierPageName {
    return "status";
  }

  override models(): ModelDeclarations {
    // The client and the currencies are looked up in the scope of the widgets, the cashier's own
    // models in that of the page.
    const scope = this.getWidgetsScopeName();
    return {
      screenModel: { model: "POKER_WIDGET_CASHIER_STATUS_SCREEN_MODEL", scope: true },
      cashierModel: {
        model: "POKER_WIDGET_CASHIER_MODEL",
        fields: ["balance", "balanceDue", "tickets", "clientLevel", "clientLevelInfo"],
        scope: true,
      },
      clientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["userDetails", "clientCurrencyList", "hasRakebackUnpaidInfo", "hasAffiliateProfitUnpaid"],
        scope,
      },
      // All amounts are written with them.
      currenciesModel: {
        model: "POKER_WIDGET_CURRENCIES_MODEL",
        fields: ["currencyList", "currencyExchangeRates", "currencyForShow"],
        scope,
      },
    };
  }

  // Money

  showInPlayColumn(): boolean {
    return true;
  }

  showRakebackUnpaidColumn(): boolean {
    // The param wins. Without it the column appears only once the client model reports that there
    // is such information.
    return this.getScopeParam("alwaysShowUnpaidRakeback") || Boolean(this.state.clientModel?.hasRakebackUnpaidInfo);
  }

  showAffiliateProfitUnpaidColumn(): boolean {
    const { clientModel } = this.state;
    return this.getScopeParam("alwaysShowAffiliateProfitUnpaid") || Boolean(clientModel?.hasAffiliateProfitUnpaid);
  }

  showBonusColumn(): boolean {
    return this.getScopeParam("showBonusColumn");
  }

  showTotalColumn(): boolean {
    return true;
  }

  private getColumns(): Column[] {
    // The record must name every column, so one that is added to COLUMNS does not compile until it
    // is decided here when it is shown.
    const isShown: Record<Column, boolean> = {
      "money-type": true,
      available: true,
      "in-game": this.showInPlayColumn(),
      "rakeback-unpaid": this.showRakebackUnpaidColumn(),
      "affiliate-profit-unpaid": this.showAffiliateProfitUnpaidColumn(),
      bonus: this.showBonusColumn(),
      total: this.showTotalColumn(),
    };
    // The order on the page is the order of the keys in COLUMNS, not that of the record above.
    return (Object.keys(COLUMNS) as Column[]).filter((column) => isShown[column]);
  }

  /** The money types that the player is offered, except those that are there to be exchanged alone. */
  getMoneyList(): number[] {
    // Keeps the order of the client's list and drops codes that the helper does not know as well
    // as currencies for exchange alone. From EUR, USD and an exchange-only CGP two money types
    // remain. Before the list has arrived there are no rows.
    return (this.state.clientModel?.clientCurrencyList ?? []).flatMap((isoCode) => {
      const currency = this.getParam("currencyHelper").getCurrencyByIsoCode(isoCode);
      return currency && !currency.onlyForExchange ? [currency.moneyType] : [];
    });
  }

  /** What stands in each column. Where nothing is unpaid there is no text. */
  private getValues(moneyType: number, isoCode: string): Record<Column, string> {
    const { balance, balanceDue } = this.state.cashierModel ?? {};
    // Beneath the spinner nobody should read that the money is still there.
    const isOld = balanceDue && !this.isReady();
    // A currency without an entry in the balance counts as zero throughout. The same happens to an
    // old balance while the page is not ready: its row shows zeros instead of amounts that may be
    // gone.
    const { available = 0, inPlay = 0, bonus = 0, total = 0 } = (!isOld && balance?.[isoCode]) || {};
    const { rakebackInfo, affiliateProfitUnpaid } = this.state.clientModel?.userDetails ?? {};
    const format = (amount: number) => this.formatMoneyDigit(amount, moneyType);
    // A missing amount is not greater than zero either, so currencies without unpaid money and
    // those without any record both give an empty text.
    const formatUnpaid = (amount: number) => (amount > 0 ? format(amount) : "");
    return {
      "money-type": this.formatMoneyType(moneyType),
      available: format(available),
      "in-game": format(inPlay),
      "rakeback-unpaid": formatUnpaid(rakebackInfo?.[isoCode]?.rakebackUnpaid),
      "affiliate-profit-unpaid": formatUnpaid(affiliateProfitUnpaid?.[isoCode]?.totalUnpaidProfit),
      bonus: format(bonus),
      total: format(total),
    };
  }

  /**
   * Makes one line per column that has a value, in the order of the table. For a row without
   * unpaid money the two unpaid columns vanish, as in "Currency: Dollar", "Available: $75", "In
   * play: $0" and "Total: $75".
   */
  getMoneyTooltipText(columns: readonly Column[], values: Readonly<Record<Column, string>>): string {
    return columns
      .filter((column) => values[column])
      .map((column) =>
        this.getLocalizedString("pw-cashier-status-money-tooltip-template", [
          this.getLocalizedString(COLUMNS[column]),
          values[column],
        ]),
      )
      .join("\n");
  }

  private getRows(): MoneyRow[] {
    return this.getMoneyList().map((moneyType) => {
      // The empty string keeps the type simple if no code is found. The row is then drawn with
      // zeros unless the balance has an entry under that key.
      const isoCode = this.getParam("currencyHelper").getIsoCodeByMoneyType(moneyType) ?? "";
      return { moneyType, isoCode, values: this.getValues(moneyType, isoCode) };
    });
  }

  /**
   * Long amounts take room from short ones, so that each stands on one line. Names can have more lines, but of whole words,
   * whose letters are wider than digits.
   */
  private getShares(columns: readonly Column[], rows: readonly MoneyRow[]): { "--share": number }[] {
    // Takes for each column the longest word of its name or the longest amount, but at least
    // USUAL_LENGTH. "Available" counts 9 + 1 = 10 and "1.234,56 €" has 10 characters, so the share
    // is 10. An amount such as "12.345.678,90 €" raises its column to 15.
    return columns.map((column, index) => {
      const words = this.getLocalizedString(COLUMNS[column]).split(" ");
      // Words get one more than their length to make up for wider letters. Amounts are not split,
      // since they have to stay on one line.
      const lengths = [...words.map(({ length }) => length + 1), ...rows.map(({ values }) => values[column].length)];
      // The first column has a fixed share of 12, whatever the currencies are called.
      return { "--share": index === 0 ? 12 : Math.max(USUAL_LENGTH, ...lengths) };
    });
  }

  /**
   * The style also decides about the role: headers without a width, such as those of points and
   * tickets, stand outside the table and must not be announced as its columns.
   */
  private renderHeaderCell(text: string, className: string, style?: { "--share": number }) {
    return (
      // Those of the money table have a width.
      <View key={className} className={clsx("header-cell", className)} role={style && "columnheader"} style={style}>
        <div class="header-cell-content">
          <div class="header-cell-content-text">{text}</div>
        </div>
      </View>
    );
  }

  /**
   * Columns and shares are matched by index, so both arrays have to be in the same order and of
   * the same length. The row's visibility is passed on to its tooltip, which is hidden once the
   * row is scrolled out of sight.
   */
  private renderMoneyRow(
    { moneyType, isoCode, values }: MoneyRow,
    columns: readonly Column[],
    shares: readonly { "--share": number }[],
  ) {
    const Panel = this.getComponent("Panel");
    return (
      <ViewableMonitor key={`wrapper_${moneyType}`}>
        {(isVisible) => (
          <Panel
            className={clsx("money-item", "scroll-prevent-default", isoCode)}
            role="row"
            tooltip={this.getMoneyTooltipText(columns, values)}
            tooltipPlace="bottom"
            tooltipAnchor={0}
            tooltipTargetAnchor={0}
            hideTooltip={!isVisible}
          >
            {columns.map((column, index) => (
              // Where there is no room for columns, each amount stands beside its name.
              <View
                key={column}
                className={clsx("cell", column, index === 0 && "first-item", !values[column] && "none")}
                role="cell"
                style={shares[index]}
                data-label={this.getLocalizedString(COLUMNS[column])}
              >
                <div class="cell-content">
                  <div class="cell-content-text">
                    {values[column] || (NONE[column] && this.getLocalizedString(NONE[column]))}
                  </div>
                </div>
              </View>
            ))}
          </Panel>
        )}
      </ViewableMonitor>
    );
  }

  protected renderMoneyTable() {
    const ScrollPanel = this.getComponent("ScrollPanel");
    const columns = this.getColumns();
    const rows = this.getRows();
    // Computed once from all rows and given to the header and to each row. Shares worked out row
    // by row would let the cells drift away from their headers.
    const shares = this.getShares(columns, rows);
    return (
      <View className="money-table" role="table">
        <View className="money-table-header" role="row">
          {columns.map((column, index) =>
            this.renderHeaderCell(
              this.getLocalizedString(COLUMNS[column]),
              clsx(column, index === 0 && "first-item"),
              shares[index],
            ),
          )}
        </View>
        <div class="money-table-list">
          <ScrollPanel>
            <div class="money-items">{rows.map((row) => this.renderMoneyRow(row, columns, shares))}</div>
          </ScrollPanel>
        </div>
      </View>
    );
  }

  // Player points

  getPlayerPointsMoneyType(): number {
    return getMoneyType(this, this.getScopeParam("playerPointsCurrency"));
  }

  /**
   * Points are kept in the balance like money, under the currency named by the param. The total
   * counts here, and a player without an entry has 0.
   */
  getPlayerPointsValue(): number {
    return this.state.cashierModel?.balance?.[this.getScopeParam("playerPointsCurrency")]?.total ?? 0;
  }

  /** The account names its level, or holds the whole record of it. */
  private getLevel(): ResourceAttributes | null {
    const { clientLevel = null, clientLevelInfo = null } = this.state.cashierModel ?? {};
    // A record with a level in it is used as it is. If clientLevel is anything else, such as a
    // mere name, the separate clientLevelInfo has to help out, and that may be null.
    return isRecord(clientLevel) && "level" in clientLevel ? clientLevel : clientLevelInfo;
  }

  protected renderPlayerPoints() {
    const level = this.getLevel();
    const points = this.getPlayerPointsValue();
    const format = (amount: number) => this.formatMoneyDigit(amount, this.getPlayerPointsMoneyType());
    // With 3,200 points and amountTo at 5,000 this gives 64, and 1,800 points are left. With 6,000
    // points it would be 120, which is cut to 100, while the points left stop at 0. Without a
    // level the bar gets no width and the text stays empty.
    const progress = level && Math.min(Math.max(0, (100 * points) / level.amountTo), 100);
    return (
      <div class="player-points-block">
        <div class="player-points-header">
          {this.renderHeaderCell(this.getLocalizedString("pw-cashier-status-player-points"), "first-item")}
          {this.renderHeaderCell(format(points), "player-points-value")}
        </div>
        <div class="c-text-field level">
          <div class="text-field-label">
            <div class="text-field-label-text">{this.getLocalizedString("pw-cashier-status-player-level")}</div>
          </div>
          <div class="text-field-value">
            <div class="text-field-value-text">{level?.level}</div>
          </div>
        </div>
        <div class="player-level-bar">
          <div class="player-level-bar-progress-holder">
            <div class="player-level-bar-progress" style={{ width: level ? `${progress}%` : undefined }} />
          </div>
          <div
            class="player-level-bar-points-left"
            data-label={this.getLocalizedString("pw-cashier-status-points-left")}
          >
            <div class="player-level-bar-points-left-text">{level && format(Math.max(level.amountTo - points, 0))}</div>
          </div>
        </div>
      </div>
    );
  }

  // Tickets

  private readonly onUse = (ticket: Ticket): void => this.sendScopeNotification("PW_CASHIER_TICKET_USE", ticket);
  /**
   * As a field it stays the same function through all drawings and keeps its this when the item
   * calls it. The event that the item passes along is dropped, so listeners get the ticket alone.
   */
  private readonly onRedeem = (ticket: Ticket): void => this.sendScopeNotification("PW_CASHIER_TICKET_REDEEM", ticket);

  /** Those that can be used, and empty places up to the usual number. Who reads from right to left begins at the end. */
  getTickets(): (Ticket | EmptySlot)[] {
    // Filtering makes a new array, so the reversal below does not touch the tickets in the model.
    const tickets = this.state.cashierModel?.tickets.filter(({ status }) => status === TicketStatus.ACTIVE) ?? [];
    // Four tickets with maxTickets at 5 leave one empty slot. Eight tickets leave none, and all
    // eight are still shown: the number is a minimum of places, not a limit.
    const free = Math.max(this.getScopeParam("maxTickets") - tickets.length, 0);
    const all = [...tickets, ...Array.from({ length: free }, (): EmptySlot => ({ id: -1 }))];
    // The slots are reversed along with the tickets: A, B and an empty place become an empty
    // place, B and A, so that A comes first for those who start at the right.
    return this.getParam("dataFormatter").isRtlDirection() ? all.reverse() : all;
  }

  protected renderTickets() {
    // The item is looked up by name in the scope, not imported as a class, so the scope decides
    // which component is drawn.
    const TicketItem = this.getScopePrototypeComponent("TicketItemContainer");
    const tickets = this.getTickets();
    return (
      <div class="player-tickets-block scroll-prevent-default">
        <div class="player-tickets-header">
          {this.renderHeaderCell(this.getLocalizedString("pw-cashier-status-tickets"), "first-item")}
        </div>
        <TicketStrip
          // In the other direction it begins anew, at its other end.
          key={String(this.getParam("dataFormatter").isRtlDirection())}
          itemClassName="ticket-item"
          items={tickets.map((ticket, index) => (
            <TicketItem
              // One that comes to lie where another one has been is new there: no press was meant for it yet.
              key={`${index}_${ticket.id}`}
              className={clsx("ticket-item", index === tickets.length - 1 && "last")}
              scopeName={this.getScopeName()}
              ticket={ticket}
              onUse={this.onUse}
              onRedeem={this.onRedeem}
            />
          ))}
        />
      </div>
    );
  }

  /**
   * Money and points can each be switched off by a param. Tickets are drawn in any case, if need
   * be as a row of empty places.
   */
  protected renderContent() {
    return (
      <div class="tab-content">
        {this.getScopeParam("allowMoneyBlock") && this.renderMoneyTable()}
        {this.getScopeParam("allowPlayerPoints") && this.renderPlayerPoints()}
        {this.renderTickets()}
      </div>
    );
  }
}

/**
 * Adds the page to the typed names of components. This is for the compiler alone and has no effect
 * at run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierStatusContainer: typeof PokerWidgetCashierStatusContainer;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /**
     * Switches the whole money table, whatever the params for its columns say.
     */
    allowMoneyBlock: boolean;
    allowPlayerPoints: boolean;
    /** The ISO code of the currency that player points are counted in. */
    playerPointsCurrency: string;
    /**
     * Decides alone about the bonus column, unlike the two params below, which only overrule what
     * the client model says.
     */
    showBonusColumn: boolean;
    /** Shows the column although no currency has anything of the kind. */
    alwaysShowUnpaidRakeback: boolean;
    /**
     * Works like the param above, for the column of unpaid affiliate profit.
     */
    alwaysShowAffiliateProfitUnpaid: boolean;
    /** So many places there are for tickets, even for a player who has none. */
    maxTickets: number;
  }
}
