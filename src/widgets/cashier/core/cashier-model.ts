import { dataModel } from "../../../runtime/models/data-model";
import type { TransferInfo } from "../../../webapi/parsers/currencies-data-parser";
import type { LevelData } from "../../../webapi/parsers/levels-data-parser";
import type { CurrencyBalance } from "../../../webapi/parsers/users-data-parser";

/** The states of a ticket in the web API's codes. */
export const TicketStatus = {
  UNKNOWN: 95,
  STATUS_T: 84,
  ACTIVE: 65,
  STATUS_C: 67,
  STATUS_M: 77,
  STATUS_E: 69,
} as const;

/** Something that a player can use in place of money, and perhaps turn into money. */
export interface Ticket {
  id: string;
  name: string;
  /** One of `TicketStatus`. */
  status: number;
  /** In the smallest unit of its currency. */
  amount: number;
  /** An ISO code. */
  currency: string;
  moneyType: number;
  /** It can be redeemed for money. */
  isConvertible: boolean;
  expirationDate: Date | null;
}

export interface CashierData {
  /** What the player has, by ISO code. */
  balance: Record<string, CurrencyBalance> | null;
  /** Money has moved since, or is about to: who opens a page with the balance waits for the new one. */
  balanceDue: boolean;
  /** ISO codes in the web API's order. */
  currencies: string[];
  levels: LevelData[] | null;
  /** The player's level as their details name it, and its record. */
  clientLevel: unknown;
  clientLevelInfo: LevelData | null;
  tickets: Ticket[];
  /** Whether they have arrived: a player may have none. */
  ticketsKnown: boolean;
  /** What the player may send to others, by ISO code. */
  transferInfo: Record<string, TransferInfo> | null;

  // True while a request is under way; lists hold what they are about.
  balanceRequested: boolean;
  levelsRequested: boolean;
  ticketsRequested: boolean;
  transferInfoRequested: boolean;
  useRedeemCodeRequested: boolean;
  exchangeRequested: boolean;
  transferRequested: boolean;
  addPlayMoneyRequested: boolean;
  /** The ids of the transactions that are being cancelled. */
  cancelTransactionRequests: (string | number)[];
  /** What is asked of the history. */
  historyRequests: object[];
}

/** Everything that the web API tells about the player, until another one comes. */
export const createCashierContent = () => ({
  balance: null,
  balanceDue: false,
  currencies: [],
  levels: null,
  clientLevel: null,
  clientLevelInfo: null,
  tickets: [],
  ticketsKnown: false,
  transferInfo: null,
});

/** What the pages of the cashier know in common. Its controller alone writes here. */
export class PokerWidgetCashierModel extends dataModel(
  "POKER_WIDGET_CASHIER_MODEL",
  (): CashierData => ({
    ...createCashierContent(),
    balanceRequested: false,
    levelsRequested: false,
    ticketsRequested: false,
    transferInfoRequested: false,
    useRedeemCodeRequested: false,
    exchangeRequested: false,
    transferRequested: false,
    addPlayMoneyRequested: false,
    cancelTransactionRequests: [],
    historyRequests: [],
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_MODEL: PokerWidgetCashierModel;
  }
}
