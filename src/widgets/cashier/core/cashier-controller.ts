import { operator } from "#operator";
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import type { HideScreenRequest } from "../../../runtime/entries/screen-stack-model";
import { HandledError, SessionOverError } from "../../../runtime/errors";
import { isInside, type MessageSender } from "../../../runtime/facade/own-window";
import type { PageMessageType } from "../../../runtime/names/host-messages";
import type { NotificationName } from "../../../runtime/names/notifications";
import { readFlag } from "../../../runtime/records/attributes";
import {
  type ApiDocument,
  type ResourceAttributes,
  toList,
  withFlags,
  withId,
  withNumbers,
} from "../../../webapi/json-api";
import type { TransferInfo } from "../../../webapi/parsers/currencies-data-parser";
import type { LevelData } from "../../../webapi/parsers/levels-data-parser";
import type { TransactionsPage } from "../../../webapi/parsers/payments-data-parser";
import type { Balance } from "../../../webapi/parsers/users-data-parser";
import { AnswerError, type LoadOptions, load, type RequestFailure, type RequestResult } from "../../../webapi/request";
import type { ListQuery } from "../../shared/paged-list";
import { getOpener } from "../../shared/window-opener";
import { type CashierData, createCashierContent, type PokerWidgetCashierModel, type Ticket } from "./cashier-model";
import { formatCash } from "./format-cash";
import { getLostText } from "./lost-answer";
import { sendMoney } from "./money-marks";

/** Money for another player. */
export interface TransferData {
  nick: string;
  /** An ISO code. */
  currency: string;
  /** In the smallest unit of the currency. */
  amount: number;
  notes: string;
  tfaCode: string;
}

export interface ExchangeData {
  /** ISO codes. */
  currencyFrom: string;
  currencyTo: string;
  /** In the smallest unit of the currency that is given. */
  exchangeAmount: number;
  /** The rate that the player has agreed to: the web API refuses another one. */
  acceptExchangeRate: number;
  acceptPrecision: number;
}

export interface HistoryQuery extends ListQuery {
  include: string;
}

type TransactionId = string | number;

type Flag = {
  [F in keyof CashierData]: CashierData[F] extends boolean ? F : never;
}[keyof CashierData];

interface WriteOptions<T> extends Pick<LoadOptions<T>, "call" | "parse" | "success" | "failed"> {
  /** The page from which it moves money. */
  from?: "transfer" | "exchange";
  flag: Flag;
  lostText: string;
}

/** What the web API says of something that it did, or did not do. */
export interface ApiResult {
  success?: boolean;
  message?: string;
}

/** A transaction that was cancelled, as it is now; null when the web API does not say. */
export interface CancelledTransaction {
  transactionId: TransactionId;
  transaction: ResourceAttributes | null;
}

/** Money has moved other than by an answer on a page of payments. A failed request may have been carried out. */
export const MOVED_MONEY = [
  "PW_CASHIER_TRANSFER_SUCCESS",
  "PW_CASHIER_TRANSFER_FAILED",
  "PW_CASHIER_EXCHANGE_SUCCESS",
  "PW_CASHIER_EXCHANGE_FAILED",
  "PW_CASHIER_CANCEL_TRANSACTION_SUCCESS",
  "PW_CASHIER_CANCEL_TRANSACTION_FAILED",
  "PW_CASHIER_GET_PLAY_MONEY_FAILED",
  "PW_CASHIER_PAYMENT_CONFIRMED",
] as const;

/** What the native client is told without further ado. */
const CLIENT_MESSAGES = {
  PW_CASHIER_SEND_CLOSE: "on-close",
  PW_CASHIER_VERIFY: "show-verification",
  PW_CASHIER_OPEN_DEPOSIT_WINDOW: "opendepositwindow",
  PW_CASHIER_OPEN_CASHOUT_WINDOW: "opencashoutwindow",
  PW_CASHIER_MADE_DEPOSIT: "made-deposit",
  PW_CASHIER_MADE_CASH_OUT: "made-cashout",
} as const satisfies Partial<Record<NotificationName, PageMessageType>>;

/** The frames of payment pages that are loaded by their address, and of those that answer a form. */
const PAGE_FRAME = ".PokerWidgetCashierIFrameContainer__iframe";
const FORM_FRAME = ".PokerWidgetCashierAutoSendingFormIFrameContainer__iframe";

/** Whether a message comes from a payment page in this frame, or from our own page. */
function isFromOpenPayment({ source }: Partial<MessageSender> = {}, selector: string): boolean {
  const frame = document.querySelector<HTMLIFrameElement>(selector);
  return source === window || (!!frame && isInside(source ?? null, frame.contentWindow));
}

/** Whether a message comes from a page that the player has opened from here in a window of its own. */
const isFromOpenedWindow = ({ source }: Partial<MessageSender> = {}): boolean =>
  source !== window && (source as Window | null | undefined)?.opener === getOpener();

/** So many milliseconds after its last report a payment page is not heard again: one could bury the player under alerts. */
const REPORT_PAUSE = 2000;

/** Asks the web API for whatever the pages of the cashier need, and does there what the player wants. */
export class PokerWidgetCashierController extends PokerWidgetBaseController {
  /** When each window last told how its payment has ended, by what it said. */
  private readonly reportTimes = new WeakMap<MessageEventSource, Record<string, number>>();

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_CONTROLLER");
    this.setScopeNoteHandler("PW_GET_BALANCE_REQUEST", (query) => this.getBalance(query));
    this.setScopeNoteHandler("PW_GET_TICKETS_REQUEST", (query) => this.getTickets(query));
    this.setScopeNoteHandler("PW_GET_LEVELS_REQUEST", (query) => this.getLevels(query));
    this.setScopeNoteHandler("PW_GET_TRANSFER_INFO_REQUEST", () => this.getTransferInfo());
    this.setScopeNoteHandler("PW_CASHIER_GET_PLAY_MONEY_REQUEST", () => this.getPlayMoney());
    this.setScopeNoteHandler("PW_CASHIER_TRANSFER_REQUEST", (data) => this.transfer(data));
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE_REQUEST", (data) => this.exchange(data));
    this.setScopeNoteHandler("PW_CASHIER_HISTORY_REQUEST", (query) => this.getHistory(query));
    this.setScopeNoteHandler("PW_CASHIER_CANCEL_TRANSACTION_REQUEST", ({ id }) => this.cancelTransaction(id));
    this.setScopeNoteHandler("PW_CASHIER_USE_REDEEM_CODE_REQUEST", (data) => this.useRedeemCode(data));
    this.setScopeNoteHandler("PW_CASHIER_RESET", () => this.clearModel());
    this.setScopeNoteHandler("PW_CASHIER_CLEAR_MODEL", () => this.clearModel());
    this.setScopeNoteHandler("PW_CASHIER_TICKET_USE", (ticket) => this.sendTicket("use-ticket", ticket));
    this.setScopeNoteHandler("PW_CASHIER_TICKET_REDEEM", (ticket) => this.redeemTicket(ticket));
    this.setWidgetsScopeNoteHandler("WA_USER_DETAILS_CHANGED", () => this.updateClientLevel());
    this.setNoteHandler("WINDOW_MESSAGE", (message, sender) => this.handleWindowMessage(message, sender));
    // It may have been read while the money was still on its way.
    for (const name of MOVED_MONEY) {
      this.setScopeNoteHandler(name, () => this.model.setBalanceDue(true));
    }
    for (const [name, message] of Object.entries(CLIENT_MESSAGES)) {
      this.setScopeNoteHandler(name as keyof typeof CLIENT_MESSAGES, () => this.pokerWidgetSend(message));
    }
  }

  get model(): PokerWidgetCashierModel {
    return this.getScopeModel("POKER_WIDGET_CASHIER_MODEL")!;
  }

  clearModel(): void {
    this.model.setParams(createCashierContent());
  }

  // What the player has. It is asked for `anew` when it has surely changed: an answer that is under way may be an old one.

  getBalance(query?: object, anew = false): Promise<Balance> {
    return load(this, {
      kind: "read",
      anew,
      flag: [this.model, "balanceRequested"],
      call: () => this.getWidgetsScopeParam("userWebService").getBalance(query),
      parse: (document) => this.getParam("usersDataParser").parseBalanceData(document),
      store: (balance) => {
        this.model.setParams({ balance: balance.info, balanceDue: false, currencies: balance.list });
        this.sendScopeNotification("PW_CASHIER_BALANCE_CHANGED", balance);
      },
      success: "PW_GET_BALANCE_SUCCESS",
      failed: "PW_GET_BALANCE_FAILED",
    });
  }

  getTickets(query?: object, anew = false): Promise<Ticket[]> {
    return load(this, {
      kind: "read",
      anew,
      flag: [this.model, "ticketsRequested"],
      call: () => this.getWidgetsScopeParam("userWebService").getTickets(query),
      parse: (document) => this.parseTickets(document),
      store: (tickets) => {
        this.model.setParams({ tickets, ticketsKnown: true });
        this.sendScopeNotification("TICKETS_CHANGED", tickets);
      },
      success: "PW_GET_TICKETS_SUCCESS",
      failed: "PW_GET_TICKETS_FAILED",
    });
  }

  private parseTickets({ data }: ApiDocument): Ticket[] {
    const helper = this.getParam("helperModel");
    return toList(data)
      .filter(({ attributes }) => attributes)
      .map((ticket) => {
        const fields = withNumbers(withFlags(withId(ticket), "isConvertible"), "status", "amount", "moneyType");
        return { ...fields, expirationDate: helper.parseDate(fields.expirationDate) } as Ticket;
      });
  }

  getLevels(query?: object): Promise<LevelData[]> {
    return load(this, {
      kind: "shared",
      flag: [this.model, "levelsRequested"],
      call: () => this.getWidgetsScopeParam("levelsWebService").getLevels(query),
      parse: (document) => this.getParam("levelsDataParser").parseLevels(document),
      store: (levels) => {
        this.model.batch(() => {
          this.model.setLevels(levels);
          this.updateClientLevel();
        });
        this.sendScopeNotification("LEVELS_CHANGED", levels);
      },
      success: "PW_GET_LEVELS_SUCCESS",
      failed: "PW_GET_LEVELS_FAILED",
    });
  }

  updateClientLevel(): void {
    const level = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getUserDetails()?.playerLevel ?? null;
    const info = level !== null && this.model.getLevels()?.find(({ id }) => id === level);
    this.model.setParams({ clientLevel: level, ...(info && { clientLevelInfo: info }) });
  }

  /** Nobody can send money while it is under way, unless it `isQuiet`. */
  getTransferInfo(isQuiet = false): Promise<Record<string, TransferInfo>> {
    return load(this, {
      kind: "read",
      flag: isQuiet ? undefined : [this.model, "transferInfoRequested"],
      call: () => this.getWidgetsScopeParam("moneyWebService").getTransferInfo({ include: "transfer-auto-limits" }),
      parse: (document) => this.getParam("currenciesDataParser").parseTransferInfoData(document),
      store: (info) => this.model.setTransferInfo(info),
      success: "PW_CASHIER_GET_TRANSFER_INFO_SUCCESS",
      failed: "PW_CASHIER_GET_TRANSFER_INFO_FAILED",
    });
  }

  getHistory(query: HistoryQuery): Promise<TransactionsPage> {
    return load(this, {
      kind: "read",
      flag: [this.model, "historyRequests"],
      key: query,
      call: () => this.getWidgetsScopeParam("moneyWebService").getHistory(query),
      parse: (document) => this.getParam("paymentsDataParser").parseHistoryResultData(document),
      success: "PW_CASHIER_HISTORY_SUCCESS",
      failed: "PW_CASHIER_HISTORY_FAILED",
    });
  }

  // What the player does

  getPlayMoney(): Promise<ApiResult> {
    const lostText = this.getLocalizedString("pw-cashier-look-at-balance");
    return this.writeOnce({
      flag: "addPlayMoneyRequested",
      lostText,
      call: () => this.getWidgetsScopeParam("moneyWebService").addPlayMoney(),
      parse: (document) => this.parseResult(document, lostText),
      success: "PW_CASHIER_GET_PLAY_MONEY_SUCCESS",
      failed: "PW_CASHIER_GET_PLAY_MONEY_FAILED",
    });
  }

  transfer(data: TransferData): Promise<ApiResult> {
    const lostText = getLostText(this, "transfer");
    return this.writeOnce({
      from: "transfer",
      flag: "transferRequested",
      lostText,
      call: () => this.getWidgetsScopeParam("moneyWebService").transferMoney(data),
      // The answer to a transfer may describe it instead of saying that it was done.
      parse: (document) => this.parseResult(document, lostText, { success: document.data !== null }),
      success: "PW_CASHIER_TRANSFER_SUCCESS",
      failed: "PW_CASHIER_TRANSFER_FAILED",
    });
  }

  exchange(data: ExchangeData): Promise<ApiResult> {
    const lostText = getLostText(this, "exchange");
    return this.writeOnce({
      from: "exchange",
      flag: "exchangeRequested",
      lostText,
      call: () => this.getWidgetsScopeParam("moneyWebService").exchangeMoney(data),
      parse: (document) => this.parseResult(document, lostText),
      success: "PW_CASHIER_EXCHANGE_SUCCESS",
      failed: "PW_CASHIER_EXCHANGE_FAILED",
    });
  }

  /** Gives the promotions that the player has joined with it. */
  useRedeemCode(data: { joinCode: string }): Promise<ResourceAttributes[]> {
    const options = { urlData: { include: "promotion" } };
    return this.writeOnce({
      flag: "useRedeemCodeRequested",
      lostText: this.getLocalizedString("pw-redeem-codes-lost"),
      call: () => this.getWidgetsScopeParam("promotionsWebService").confirmMembership(data, options),
      parse: (document) => this.getParam("promotionsDataParser").parseConfirmMembershipData(document),
      success: "PW_CASHIER_USE_REDEEM_CODE_SUCCESS",
      failed: "PW_CASHIER_USE_REDEEM_CODE_FAILED",
    });
  }

  /** One thing of a kind at a time: nobody means to send more, whatever stands in the form by then. */
  private writeOnce<T>({ from, flag, ...others }: WriteOptions<T>): Promise<T> {
    if (this.model.getParam(flag)) {
      return Promise.reject(new SessionOverError());
    }
    this.model.setBalanceDue(true);
    const options = { ...others, kind: "write", flag: [this.model, flag], key: null } as const;
    return from ? sendMoney(this, from, options) : load(this, options);
  }

  /**
   * What the web API has refused to do fails with its message, also when its "false" is a text. `assumed` is what an answer
   * need not say.
   */
  private parseResult(document: ApiDocument, lostText: string, assumed: ApiResult = {}): ApiResult {
    const result: ApiResult = { ...assumed, ...this.getParam("paymentsDataParser").parseApiResultData(document) };
    if (readFlag(result.success)) {
      return result;
    }
    throw result.message && typeof result.message === "string"
      ? new HandledError(result.message)
      : new AnswerError(document, lostText);
  }

  /** Several transactions can be cancelled side by side. */
  cancelTransaction(transactionId: TransactionId): Promise<CancelledTransaction> {
    this.model.setBalanceDue(true);
    return load(this, {
      kind: "write",
      flag: [this.model, "cancelTransactionRequests"],
      key: transactionId,
      call: () => this.getWidgetsScopeParam("moneyWebService").cancelTransaction(transactionId),
      parse: (document) => this.parseCancelledTransaction(document, transactionId),
      success: "PW_CASHIER_CANCEL_TRANSACTION_SUCCESS",
      failed: "PW_CASHIER_CANCEL_TRANSACTION_FAILED",
    });
  }

  private parseCancelledTransaction(document: ApiDocument, transactionId: TransactionId): CancelledTransaction {
    const message = this.getLocalizedString("pw-transaction-cancel-transaction-failed");
    this.parseResult(document, message, { message });
    const { list } = this.getParam("paymentsDataParser").parseHistoryResultData({ data: document.included ?? [] });
    return { transactionId, transaction: list[0] ?? null };
  }

  /**
   * A payment page tells how the payment has ended, and is no longer needed then. The one in the frame may be that of another
   * payment.
   */
  private handleWindowMessage(message: unknown, sender?: MessageSender): void {
    if (typeof message !== "string" || !message.includes("eventName")) {
      return;
    }
    let eventName: unknown;
    try {
      eventName = JSON.parse(message)?.eventName;
    } catch (error) {
      logger.error("pw:cashier", String(error));
    }
    const { confirmed, declined } = operator.paymentEvents ?? {};
    if (
      eventName !== undefined &&
      [confirmed, declined].includes(eventName as string) &&
      this.isFirstReport(String(eventName), sender)
    ) {
      const isFromPayment = this.closePaymentPage(sender);
      if (eventName === confirmed && isFromPayment) {
        this.sendScopeNotification("PW_CASHIER_PAYMENT_CONFIRMED");
      }
      const text = this.getLocalizedString(eventName === confirmed ? "pw-payment-confirmed" : "pw-payment-declined");
      this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
    }
  }

  /** Closes what the player would otherwise still see of a payment that has ended. Gives whether it was opened from here. */
  private closePaymentPage(sender?: MessageSender): boolean {
    const isPage = isFromOpenPayment(sender, PAGE_FRAME);
    const isForm = isFromOpenPayment(sender, FORM_FRAME);
    const isWindow = isFromOpenedWindow(sender);
    if (isPage) {
      this.sendScopeNotification("PW_CASHIER_HIDE_IFRAME_PAYMENT_SCREEN");
    }
    if (isForm) {
      this.sendScopeNotification("PW_CASHIER_HIDE_AUTO_SENDING_FORM_IFRAME_SCREEN");
    }
    const isFromPayment = isPage || isForm || isWindow;
    if (isFromPayment) {
      this.getScopeController("POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_CONTROLLER")?.endPayment();
    }
    return isFromPayment;
  }

  private isFirstReport(eventName: string, { source }: Partial<MessageSender> = {}): boolean {
    const times = (source && this.reportTimes.get(source)) ?? {};
    if (source) {
      this.reportTimes.set(source, { ...times, [eventName]: performance.now() });
    }
    return performance.now() - (times[eventName] ?? Number.NEGATIVE_INFINITY) >= REPORT_PAUSE;
  }

  // Tickets are the native client's to use

  private sendTicket(type: "use-ticket" | "redeem-ticket", ticket: Ticket): void {
    const { id, name, expirationDate, status, amount, moneyType, isConvertible } = ticket;
    const date = this.getParam("helperModel").stringifyDate(expirationDate);
    this.pokerWidgetSend(type, {
      widgetType: "cashier",
      data: { id, name, expirationDate: date, status, amount, moneyType, isConvertible },
    });
  }

  redeemTicket(ticket: Ticket): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CONFIRM", {
      title: "",
      content: this.getLocalizedString("pw-cashier-redeem-ticket-confirmation", [
        // What the player gets, in whatever currency they see amounts.
        formatCash(this, ticket.amount, ticket.currency, false),
        ticket.currency,
      ]),
      confirmText: this.getLocalizedString("pw-confirm-yes"),
      cancelText: this.getLocalizedString("pw-confirm-cancel"),
      about: `ticket ${ticket.id}`,
      confirm: () => this.sendTicket("redeem-ticket", ticket),
    });
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_CONTROLLER: PokerWidgetCashierController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PW_GET_TICKETS_REQUEST: object | undefined;
    PW_GET_TRANSFER_INFO_REQUEST: undefined;
    PW_CASHIER_GET_PLAY_MONEY_REQUEST: undefined;
    PW_CASHIER_TRANSFER_REQUEST: TransferData;
    PW_CASHIER_EXCHANGE_REQUEST: ExchangeData;
    PW_CASHIER_HISTORY_REQUEST: HistoryQuery;
    PW_CASHIER_CANCEL_TRANSACTION_REQUEST: { id: TransactionId };
    PW_CASHIER_USE_REDEEM_CODE_REQUEST: { joinCode: string };
    /** The cashier forgets what it knows of the player; with the first of them its pages do, too. */
    PW_CASHIER_RESET: undefined;
    PW_CASHIER_CLEAR_MODEL: undefined;
    PW_CASHIER_TICKET_USE: Ticket;
    PW_CASHIER_TICKET_REDEEM: Ticket;
    PW_CASHIER_SEND_CLOSE: undefined;
    PW_CASHIER_VERIFY: undefined;
    PW_CASHIER_OPEN_DEPOSIT_WINDOW: undefined;
    PW_CASHIER_OPEN_CASHOUT_WINDOW: undefined;
    /** Closes the payment page in its frame. */
    PW_CASHIER_HIDE_IFRAME_PAYMENT_SCREEN: HideScreenRequest | undefined;
    /** By the payment page that the player has before them. */
    PW_CASHIER_PAYMENT_CONFIRMED: undefined;
    PW_CASHIER_MADE_DEPOSIT: unknown;
    PW_CASHIER_MADE_CASH_OUT: unknown;

    PW_CASHIER_BALANCE_CHANGED: Balance;
    TICKETS_CHANGED: Ticket[];
    PW_GET_TICKETS_SUCCESS: RequestResult<Ticket[]>;
    PW_GET_TICKETS_FAILED: RequestFailure;
    PW_CASHIER_GET_TRANSFER_INFO_SUCCESS: RequestResult<Record<string, TransferInfo>>;
    PW_CASHIER_GET_TRANSFER_INFO_FAILED: RequestFailure;
    PW_CASHIER_GET_PLAY_MONEY_SUCCESS: RequestResult<ApiResult>;
    PW_CASHIER_GET_PLAY_MONEY_FAILED: RequestFailure;
    PW_CASHIER_TRANSFER_SUCCESS: RequestResult<ApiResult>;
    PW_CASHIER_TRANSFER_FAILED: RequestFailure;
    PW_CASHIER_EXCHANGE_SUCCESS: RequestResult<ApiResult>;
    PW_CASHIER_EXCHANGE_FAILED: RequestFailure;
    PW_CASHIER_HISTORY_SUCCESS: RequestResult<TransactionsPage>;
    PW_CASHIER_HISTORY_FAILED: RequestFailure;
    PW_CASHIER_CANCEL_TRANSACTION_SUCCESS: RequestResult<CancelledTransaction>;
    PW_CASHIER_CANCEL_TRANSACTION_FAILED: RequestFailure;
    PW_CASHIER_USE_REDEEM_CODE_SUCCESS: RequestResult<ResourceAttributes[]>;
    PW_CASHIER_USE_REDEEM_CODE_FAILED: RequestFailure;
  }
}
