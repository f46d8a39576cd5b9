/*
 * Names the numeric codes of money movements, which the table in transaction-type.ts gathers into
 * the kinds of a player's history. A code added here without an entry there is shown as
 * "tt-other".
 */
import { BaseEnum } from "./base-enum";

/** What moved a player's money, by the codes of the web API. It knows more codes: those of no kind have no name here. */
export class MoneyTransactionType extends BaseEnum {
  static readonly UNKNOWN = 95;
  static readonly DEPOSIT = 68;
  /**
   * Names that end in a number are further codes of the same kind: 68, 73, 74 and 605 all lead to
   * "tt-deposit".
   */
  static readonly DEPOSIT_73 = 73;
  static readonly DEPOSIT_74 = 74;
  static readonly DEPOSIT_605 = 605;
  static readonly WITHDRAWAL = 87;
  static readonly TO_PLAYER = 77;
  static readonly FROM_PLAYER = 79;
  static readonly RAKEBACK = 1021;
  static readonly AFFILIATE_PAYMENT = 1102;
  static readonly SYSTEM_ADJUSTMENT = 550;
  static readonly SYSTEM_ADJUSTMENT_REV = 551;
  /**
   * Three kinds list this code, but a transaction with 66 counts as a buy-in, since that kind
   * comes first.
   */
  static readonly BUY_IN = 66;
  static readonly BUY_IN_67 = 67;
  static readonly PRIZE = 80;
  static readonly BOUNTY = 594;
  static readonly PRO_BOUNTY = 595;
  static readonly KNOCKOUT = 592;
  static readonly ADD_ON = 82;
  static readonly RE_BUY = 49;
  static readonly JACKPOT = 90;
  static readonly TO_TABLE = 84;
  static readonly FROM_TABLE = 70;
  static readonly BONUS_DEPOSIT = 1012;
  static readonly PROMO_REWARD = 2001;
  static readonly REFERRER_FEE = 2002;
  /**
   * Like UNKNOWN, this code is in no kind's list, so 1400 gives "tt-other".
   */
  static readonly REFERRAL_PAYOUT = 1400;
  static readonly TO_AGENT = 1202;
  static readonly FROM_AGENT = 1203;
  static readonly PLAY_MONEY_BONUS_COMPENSATION = 1005;
  static readonly PLAYER_AFFILIATE_BENEFIT = 1019;
  static readonly PLAYER_AFFILIATE_BENEFIT_1020 = 1020;
  static readonly PROMO_BONUS_TO_MONEY = 2003;
  static readonly PROMO_RESET_BONUS_BALANCE = 2004;
  static readonly REDEEM_CODE_BONUS = 2007;
  static readonly CONVERT_IN = 78;
  static readonly CONVERT_OUT = 85;

  isCashout(code: number): boolean {
    return code === MoneyTransactionType.WITHDRAWAL;
  }
}

declare module "../names/params" {
  interface Params {
    moneyTransactionTypeEnum: MoneyTransactionType;
  }
}
