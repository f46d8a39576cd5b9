/*
 * Names the single bits of a number that describes a currency and offers a ready test for each.
 * The constants belong to the class, the tests to an instance, and every test goes through the
 * same comparison.
 */
import { BaseEnum } from "./base-enum";

/**
 * Comparing with `flag` instead of zero demands all its bits: for flags 1 and flag 9, 1 & 9 gives
 * 1, which is not 9, so the answer is false.
 */
const has = (flags: number, flag: number) => (flags & flag) === flag;
/**
 * The returned function keeps its flag and needs no `this`, so it can be passed around on its own.
 */
const tester = (flag: number) => (flags: number) => has(flags, flag);

/** The bits of a currency's `flags`, and a test for each of them. */
export class CurrencyFlag extends BaseEnum {
  /**
   * Each constant is a different power of two, so that they can be combined in one number and
   * still be told apart.
   */
  static readonly ACTIVE = 1;
  static readonly ALLOW_TABLE_CREATION = 2;
  static readonly ALLOW_TOURNAMENT_CREATION = 4;
  static readonly ALLOW_DEPOSIT = 8;
  static readonly ALLOW_P2P = 16;
  static readonly USE_FOR_RAKE = 32;
  static readonly USE_FOR_RATE_POINT = 64;
  static readonly USE_FOR_CASINO = 128;
  static readonly ACTIVE_FOR_AFFILIATE = 256;
  static readonly REAL_MONEY_TYPE = 512;
  static readonly ALLOWED_MONEY_TYPE = 1024;
  static readonly PLAY_MONEY_TYPE = 2048;
  static readonly CUSTOM_MONEY_TYPE = 4096;
  static readonly ALLOW_CONVERT_TO_PREFERRED = 8192;
  static readonly ALLOW_PLAYER_REJOIN_LIMITATION = 16384;
  static readonly SECOND_PRIZE_MONEY_TYPE = 32768;
  static readonly USE_SYSTEM_LOCALE = 65536;
  static readonly USE_AS_DEFAULT = 131072;
  /**
   * The bit before this one, 262144, has no constant here.
   */
  static readonly ONLY_FOR_EXCHANGE = 524288;
  static readonly DISPLAY_MONEY_TYPE = 1048576;
  static readonly ALLOW_AS_PREFERRED = 2097152;

  /** Whether every bit of `flag` is set. */
  readonly has = has;
  /**
   * With flags 9 this gives true, as does `allowDeposit`, while `allowP2P` gives false. A new
   * constant needs a tester here too: the test of this table expects exactly one for each.
   */
  readonly active = tester(CurrencyFlag.ACTIVE);
  readonly allowTableCreation = tester(CurrencyFlag.ALLOW_TABLE_CREATION);
  readonly allowTournamentCreation = tester(CurrencyFlag.ALLOW_TOURNAMENT_CREATION);
  readonly allowDeposit = tester(CurrencyFlag.ALLOW_DEPOSIT);
  readonly allowP2P = tester(CurrencyFlag.ALLOW_P2P);
  readonly useForRake = tester(CurrencyFlag.USE_FOR_RAKE);
  readonly useForRatePoint = tester(CurrencyFlag.USE_FOR_RATE_POINT);
  readonly useForCasino = tester(CurrencyFlag.USE_FOR_CASINO);
  readonly activeForAffiliate = tester(CurrencyFlag.ACTIVE_FOR_AFFILIATE);
  readonly isRealMoneyType = tester(CurrencyFlag.REAL_MONEY_TYPE);
  readonly isAllowedMoneyType = tester(CurrencyFlag.ALLOWED_MONEY_TYPE);
  readonly isDisplayMoneyType = tester(CurrencyFlag.DISPLAY_MONEY_TYPE);
  readonly isPlayMoneyType = tester(CurrencyFlag.PLAY_MONEY_TYPE);
  readonly isCustomMoneyType = tester(CurrencyFlag.CUSTOM_MONEY_TYPE);
  readonly allowConvertToPrefered = tester(CurrencyFlag.ALLOW_CONVERT_TO_PREFERRED);
  readonly allowPlayerRejoinLimitation = tester(CurrencyFlag.ALLOW_PLAYER_REJOIN_LIMITATION);
  readonly isSecondPrizeMoneyType = tester(CurrencyFlag.SECOND_PRIZE_MONEY_TYPE);
  readonly useSystemLocale = tester(CurrencyFlag.USE_SYSTEM_LOCALE);
  readonly useAsDefault = tester(CurrencyFlag.USE_AS_DEFAULT);
  readonly onlyForExchange = tester(CurrencyFlag.ONLY_FOR_EXCHANGE);
  readonly allowAsPreferred = tester(CurrencyFlag.ALLOW_AS_PREFERRED);
}

declare module "../names/params" {
  interface Params {
    /**
     * Holds an instance, which has the tests; the constants are reached through the class.
     */
    currencyFlagEnum: CurrencyFlag;
  }
}
