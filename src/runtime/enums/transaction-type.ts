/*
 * Translates between the web API's transaction codes and the kinds shown in a player's history.
 * One ordered table serves both ways: a code takes the first kind that lists it, and a kind gives
 * its whole list as a filter. The table reads the static names of the class, so it has to stand
 * after the class, while the methods read it only when they are called.
 */
import { BaseEnum } from "./base-enum";
import { MoneyTransactionType as Code } from "./money-transaction-type";

/** The kinds of transaction that a player's history tells apart. Each is also the text key of its name. */
export class TransactionType extends BaseEnum {
  static readonly DEPOSIT = "tt-deposit";
  static readonly CASHOUT = "tt-cashout";
  static readonly TRANSFER = "tt-transfer";
  static readonly RAKEBACK = "tt-rakeback";
  static readonly AFFILIATE_PAYMENT = "tt-affiliate-payment";
  static readonly SYSTEM_ADJUSTMENT = "tt-system-adjustment";
  static readonly SYSTEM_ADJUSTMENT_REV = "tt-system-adjustment-rev";
  static readonly BUY_IN = "tt-buy-in";
  static readonly PRIZE = "tt-prize";
  static readonly BOUNTY = "tt-bounty";
  static readonly PRO_BOUNTY = "tt-pro-bounty";
  static readonly KNOCKOUT = "tt-knockout";
  static readonly RE_BUY = "tt-re-buy";
  /**
   * This kind and "tt-add-on-fee" have no row in the table, so asking for their codes gives an
   * empty list.
   */
  static readonly RE_BUY_FEE = "tt-re-buy-fee";
  /**
   * Serves as a filter only: it asks for 66, but a transaction with 66 comes back as "tt-buy-in".
   * The same holds for "tt-redeemed-ticket".
   */
  static readonly RE_ENTRY = "tt-re-entry";
  /**
   * Asks for 82, which a transaction shows as "tt-re-buy", because that row comes earlier and
   * lists 82 beside 49.
   */
  static readonly ADD_ON = "tt-add-on";
  static readonly ADD_ON_FEE = "tt-add-on-fee";
  static readonly REDEEMED_TICKET = "tt-redeemed-ticket";
  static readonly JACKPOT = "tt-jackpot";
  static readonly TO_TABLE = "tt-to-table";
  static readonly FROM_TABLE = "tt-from-table";
  /**
   * Joins 84 and 70 for filtering; each of them has its own kind in an earlier row.
   */
  static readonly CASH_GAMES = "tt-cash-games";
  static readonly BONUS_DEPOSIT = "tt-bonus-deposit";
  static readonly PROMO_REWARD = "tt-promo-reward";
  static readonly REFERRER_FEE = "tt-referrer-fee";
  static readonly TO_AGENT = "tt-to-agent";
  static readonly FROM_AGENT = "tt-from-agent";
  static readonly PLAY_MONEY_BONUS_COMPENSATION = "tt-play-money-bonus-compensation";
  static readonly PLAYER_AFFILIATE_BENEFIT = "tt-player-affiliate-benefit";
  static readonly PROMO_BONUS_TO_MONEY = "tt-promo-bonus-to-money";
  static readonly PROMO_RESET_BONUS_BALANCE = "tt-promo-reset-bonus-balance";
  static readonly REDEEM_CODE_BONUS = "tt-redeem-code-bonus";
  static readonly CONVERT_IN = "tt-convert-in";
  static readonly CONVERT_OUT = "tt-convert-out";
  /**
   * The answer for codes that no row lists, such as 95 or 1400. It has no row itself, so as a
   * filter it gives no codes.
   */
  static readonly OTHER = "tt-other";

  /** The kind of a transaction by its `MoneyTransactionType`. */
  byMoneyTransactionType(code: number): string {
    // The search stops at the first match, so moving a row can change the kind of a code. Without
    // a match, the empty array leaves `type` undefined instead of failing on the destructuring.
    const [type] = CODES.find(([, codes]) => this.containsMoneyTransaction(code, codes)) ?? [];
    return type ?? TransactionType.OTHER;
  }

  /** What to ask the web API for when a player wants to see one kind; nothing for a value that is no kind. */
  moneyTransactionsByTransactionType(type: string | number): readonly number[] {
    // Compares names strictly along the rows, so "constructor", "" and -1 find nothing and give an
    // empty list. A found list is the table's own array, not a copy, and must not be changed.
    return CODES.find(([name]) => name === type)?.[1] ?? [];
  }

  containsMoneyTransaction(code: number, codes: readonly number[]): boolean {
    return codes.includes(code);
  }
}

/** The first kind that lists a code is the code's own. The later ones only serve as filters. */
const CODES: ReadonlyArray<[type: string, codes: readonly number[]]> = [
  [TransactionType.DEPOSIT, [Code.DEPOSIT, Code.DEPOSIT_605, Code.DEPOSIT_73, Code.DEPOSIT_74]],
  [TransactionType.CASHOUT, [Code.WITHDRAWAL]],
  [TransactionType.TRANSFER, [Code.FROM_PLAYER, Code.TO_PLAYER]],
  [TransactionType.RAKEBACK, [Code.RAKEBACK]],
  [TransactionType.AFFILIATE_PAYMENT, [Code.AFFILIATE_PAYMENT]],
  [TransactionType.SYSTEM_ADJUSTMENT, [Code.SYSTEM_ADJUSTMENT]],
  [TransactionType.SYSTEM_ADJUSTMENT_REV, [Code.SYSTEM_ADJUSTMENT_REV]],
  [TransactionType.BUY_IN, [Code.BUY_IN, Code.BUY_IN_67]],
  [TransactionType.PRIZE, [Code.PRIZE]],
  [TransactionType.BOUNTY, [Code.BOUNTY]],
  [TransactionType.PRO_BOUNTY, [Code.PRO_BOUNTY]],
  [TransactionType.KNOCKOUT, [Code.KNOCKOUT]],
  [TransactionType.RE_BUY, [Code.ADD_ON, Code.RE_BUY]],
  [TransactionType.RE_ENTRY, [Code.BUY_IN]],
  [TransactionType.ADD_ON, [Code.ADD_ON]],
  [TransactionType.REDEEMED_TICKET, [Code.BUY_IN]],
  [TransactionType.JACKPOT, [Code.JACKPOT]],
  [TransactionType.TO_TABLE, [Code.TO_TABLE]],
  [TransactionType.FROM_TABLE, [Code.FROM_TABLE]],
  [TransactionType.CASH_GAMES, [Code.TO_TABLE, Code.FROM_TABLE]],
  [TransactionType.BONUS_DEPOSIT, [Code.BONUS_DEPOSIT]],
  [TransactionType.PROMO_REWARD, [Code.PROMO_REWARD]],
  [TransactionType.REFERRER_FEE, [Code.REFERRER_FEE]],
  [TransactionType.TO_AGENT, [Code.TO_AGENT]],
  [TransactionType.FROM_AGENT, [Code.FROM_AGENT]],
  [TransactionType.PLAY_MONEY_BONUS_COMPENSATION, [Code.PLAY_MONEY_BONUS_COMPENSATION]],
  [TransactionType.PLAYER_AFFILIATE_BENEFIT, [Code.PLAYER_AFFILIATE_BENEFIT, Code.PLAYER_AFFILIATE_BENEFIT_1020]],
  [TransactionType.PROMO_BONUS_TO_MONEY, [Code.PROMO_BONUS_TO_MONEY]],
  [TransactionType.PROMO_RESET_BONUS_BALANCE, [Code.PROMO_RESET_BONUS_BALANCE]],
  [TransactionType.REDEEM_CODE_BONUS, [Code.REDEEM_CODE_BONUS]],
  [TransactionType.CONVERT_IN, [Code.CONVERT_IN]],
  [TransactionType.CONVERT_OUT, [Code.CONVERT_OUT]],
];

/**
 * Only a type: it adds the key to Params and creates no instance.
 */
declare module "../names/params" {
  interface Params {
    transactionTypeEnum: TransactionType;
  }
}
