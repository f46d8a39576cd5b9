/*
 * Joins the currency helper, the money formatter and the number formatter behind one interface. An
 * amount is first converted into the currency for show, then handed with its new money type to an
 * operation of the money formatter; typed values take the opposite path. Services are looked up on
 * each call, except for the cache helper, which is needed on construction. Cached methods depend
 * on models that are not among their arguments, so a change there shows only after the cache group
 * is cleared.
 */
import type { TextEnum } from "../../runtime/enums/base-enum";
import type { FormatterOptions } from "./base-formatter";
import type { MoneyFormatter, MoneyOptions, MoneyTypeOptions } from "./money-formatter";
import type { NumberDigitOptions, NumberShortOptions } from "./number-formatter";
import { TimeFormatter } from "./time-formatter";

interface CurrencyOptions {
  /** Show the amount in the currency that the player has chosen for it. */
  useCurrencyForShow?: boolean;
}

interface ConversionOptions extends CurrencyOptions {
  /** Convert by the rate from the chosen currency, the other way round. */
  byTo?: boolean;
}

/**
 * One object carries both the conversion switches and the options for writing: the former are read
 * here, and the whole object is passed on to the operation.
 */
type AmountOptions = ConversionOptions &
  Pick<
    MoneyOptions,
    | "format"
    | "trailingZeros"
    | "trailingZerosForNullValue"
    | "decimalSeparator"
    | "digitGroupSeparator"
    | "digitGroupingType"
    | "precisionForShow"
    | "wrapToRlm"
  >;

type ShortAmountOptions = ConversionOptions & Pick<MoneyOptions, "format" | "roundingSuffix" | "wrapToRlm">;

/**
 * The index is the power of 1024, so the order matters.
 */
const SIZES = ["Bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

/**
 * Turns amounts, numbers, times and dates into texts for the player, in their language and in the currency that they
 * have chosen. Lists and countdowns ask for the same texts on each draw, so the latest ones are kept; whoever changes
 * texts, currencies or rates clears them.
 */
export class DataFormatter extends TimeFormatter {
  constructor(options?: FormatterOptions) {
    super(options);
    // Has to be registered before a formatter is constructed, as the wrappers are made right here.
    const cache = this.getParam("cacheHelper");
    for (const name of [
      "formatMoneyShort",
      "formatMoneyDigit",
      "formatMoney",
      "formatMoneyType",
      "formatCurrencyExchangeRate",
    ] as const) {
      // The wrapper becomes a property of the instance and hides the method of the class, so calls
      // through `this` are cached too. Currency, rate and text direction are read inside the
      // cached method: changing them alone leaves old texts in place until MONEY_FORMAT is
      // cleared.
      Object.assign(this, { [name]: cache.memoizeGroup(this[name] as () => string, name, "MONEY_FORMAT", 50) });
    }
    // Times form a group of their own, so clearing the money texts leaves them alone.
    for (const name of ["formatClock", "formatClockWithDay", "formatTime"] as const) {
      Object.assign(this, { [name]: cache.memoizeGroup(this[name] as () => string, name, "TIME_FORMAT", 20) });
    }
  }

  getMoneyFormatter(): MoneyFormatter {
    return this.getParam(this.options.helperForWidgets ? "moneyFormatterForWidgets" : "moneyFormatter");
  }

  isRtlDirection(): boolean {
    return this.getParam("localeCodeEnum").isDirectionRtl(this.getLocalizationModel()?.getLocale() ?? "");
  }

  /** $1,234.5 */
  formatMoneyDigit(cash: number, moneyType: number, options?: AmountOptions): string {
    // Taken off its object and later called without it, so the money formatter's operations must
    // work without `this`. Reading it on each call picks up a formatter that was replaced
    // meanwhile.
    const { formatMoneyDigit } = this.getMoneyFormatter();
    return this.convertAndFormatMoneyByFunc(formatMoneyDigit, cash, moneyType, true, this.inDirection(options));
  }

  /** $1.23K */
  formatMoneyShort(cash: number, moneyType: number, options?: ShortAmountOptions): string {
    const { formatMoneyShort } = this.getMoneyFormatter();
    return this.convertAndFormatMoneyByFunc(formatMoneyShort, cash, moneyType, true, this.inDirection(options));
  }

  /** $1234.5 */
  formatMoney(cash: number, moneyType: number, options?: ConversionOptions): string {
    // Passes the options as they are: the text direction is not filled in here, unlike in the two
    // methods above.
    return this.convertAndFormatMoneyByFunc(this.getMoneyFormatter().formatMoney, cash, moneyType, true, options);
  }

  /** The amount itself, in smallest units, in the money type's template. */
  formatTextCash(cash: number, moneyType: number, options?: ConversionOptions): string {
    return this.convertAndFormatMoneyByFunc(this.getMoneyFormatter().formatTextCash, cash, moneyType, true, options);
  }

  convertFundsToShowValue(cash: number, moneyType: number, options?: ConversionOptions): number {
    const { convertFundsToShowValue } = this.getMoneyFormatter();
    return this.convertAndFormatMoneyByFunc(convertFundsToShowValue, cash, moneyType, true, options);
  }

  convertFundsToValue(cash: number, moneyType: number, options?: ConversionOptions): number {
    const { convertFundsToValue } = this.getMoneyFormatter();
    return this.convertAndFormatMoneyByFunc(convertFundsToValue, cash, moneyType, true, options);
  }

  /** Calls an operation with the amount in the currency for show or, without `toShow`, back from it. */
  convertAndFormatMoneyByFunc<O, R>(
    operation: (cash: number, moneyType: number, options?: O) => R,
    cash: number,
    moneyType: number,
    toShow: boolean,
    options?: O & ConversionOptions,
  ): R {
    // Conversion is the default; `byTo` has an effect only on the way to the currency for show.
    const { useCurrencyForShow = true, byTo = false } = options ?? {};
    const helper = this.getCurrencyHelper();
    let money = { cash, moneyType };
    if (useCurrencyForShow) {
      money = toShow
        ? helper.convertCashToMoneyTypeForShow(cash, moneyType, { byTo })
        : helper.convertCashFromMoneyTypeForShow(cash, moneyType);
    }
    // The operation gets the converted money type along with the amount, so that symbol and
    // decimals fit the currency. With euros shown in pounds, 300000 cents arrive as 150000 pence.
    return operation(money.cash, money.moneyType, options);
  }

  /** A typed value as an amount. One that shows like one of the `fixedValues` is that very amount. */
  convertValueToFunds(
    value: number | string,
    moneyType: number,
    { useCurrencyForShow = true, fixedValues = [] }: CurrencyOptions & { fixedValues?: readonly number[] } = {},
  ): number {
    const { convertValueToFunds } = this.getMoneyFormatter();
    if (!useCurrencyForShow) {
      return convertValueToFunds(value, moneyType);
    }
    const helper = this.getCurrencyHelper();
    // The player types in the currency they see, so the text is read with that currency's decimals
    // before it is converted back. With euros shown in pounds, "5.01" is 501 pence and then 1002
    // cents, or 1001 if that is among the fixed values.
    const cash = convertValueToFunds(value, helper.getMoneyTypeForShow(moneyType));
    return helper.convertCashFromMoneyTypeForShowWithCorrection(cash, moneyType, fixedValues).cash;
  }

  formatMoneyType(moneyType: number, options?: CurrencyOptions & MoneyTypeOptions): string {
    // Off unless asked for, whereas amounts are converted by default. A caller who puts this
    // beside a converted amount has to set the option.
    const shown = options?.useCurrencyForShow ? this.getCurrencyHelper().getMoneyTypeForShow(moneyType) : moneyType;
    return this.getMoneyFormatter().formatMoneyType(shown, options);
  }

  formatCurrencyExchangeRate(from: number, to: number, key?: string): string {
    return this.getMoneyFormatter().formatCurrencyExchangeRate(from, to, key);
  }

  /**
   * This and the plain delegates below work on the given money type and convert nothing.
   */
  getFundsDivider(moneyType: number): number {
    return this.getMoneyFormatter().getFundsDivider(moneyType);
  }

  getFundsRatio(moneyType: number): number {
    return this.getMoneyFormatter().getFundsRatio(moneyType);
  }

  formatFunds(value: number | string, moneyType: number): string {
    return this.getMoneyFormatter().formatFunds(value, moneyType);
  }

  parseFunds(text: string, moneyType: number): number {
    return this.getMoneyFormatter().parseFunds(text, moneyType);
  }

  getRoundingType(moneyType: number): number {
    return this.getMoneyFormatter().getRoundingType(moneyType);
  }

  getRoundingTypeForShow(moneyType: number): number {
    return this.getMoneyFormatter().getRoundingTypeForShow(moneyType);
  }

  formatNumberDigit(value: number, options?: NumberDigitOptions): string {
    return this.getParam("numberFormatter").formatNumberDigit(value, this.inDirection(options));
  }

  /**
   * Does not fill in the text direction, unlike `formatNumberDigit`.
   */
  formatNumberShort(value: number, options?: NumberShortOptions): string {
    return this.getParam("numberFormatter").formatNumberShort(value, options);
  }

  strip(value: number | string): number {
    return this.getParam("numberFormatter").strip(value);
  }

  roundNumber(value: number, roundingType?: number, digits?: number): number {
    return this.getParam("numberFormatter").roundNumber(value, roundingType, digits);
  }

  private inDirection<O extends { wrapToRlm?: boolean }>(options?: O): O & { wrapToRlm: boolean } {
    // Copies, so the caller's object stays untouched. An explicit `false` is kept; only a missing
    // value is derived from the locale.
    return { ...(options as O), wrapToRlm: options?.wrapToRlm ?? this.isRtlDirection() };
  }

  /** 1.5 KB */
  formatBytes(bytes: number, decimals = 2): string {
    // 1024 is 2 ** 10, so a tenth of the binary logarithm, rounded down, is the unit: 1536 gives
    // 1.058 and thus KB. Below 1 the logarithm would be negative, or -Infinity for 0, so those
    // stay in bytes.
    const unit = bytes >= 1 ? Math.floor(Math.log2(bytes) / 10) : 0;
    return `${this.roundNumber(bytes / 1024 ** unit, undefined, Math.max(0, decimals))} ${SIZES[unit]}`;
  }

  formatBites(bits: number, decimals?: number): string {
    return this.formatBytes(bits / 8, decimals);
  }

  /** 1st, 2nd, 3rd, 4th, 11th */
  ordinalSuffix(value: number): string {
    // The tens digit decides: 112 gives 11, whose last digit is 1, so it ends in "th" despite its
    // final 2.
    const isTeen = Math.floor(value / 10) % 10 === 1;
    // Final digits from 4 to 9 find no entry and take the last "th".
    return value + ((!isTeen && ["th", "st", "nd", "rd"][value % 10]) || "th");
  }

  /** The first candidate with the key of the value, else the value itself. */
  fixedValue<T>(value: T, keyOf: (value: T) => unknown, candidates: readonly T[] = []): T {
    // Keys are compared with ===, so `keyOf` should return a primitive, not a new object.
    const key = keyOf(value);
    return candidates.find((candidate) => keyOf(candidate) === key) ?? value;
  }

  createLongKey(key: string): string {
    return `${key}.long`;
  }

  createShortKey(key: string): string {
    return `${key}.short`;
  }

  formatGroupActivity(activity: string | number): string {
    return this.formatTextString(`group-activity-${activity}`);
  }

  formatPotType(potType: number, short = false): string {
    const form = this.getParam("potTypeEnum")?.toString(potType);
    // The long form is the default here, while `formatGameType` uses the bare key unless the short
    // one is wanted. Without a table the result is empty.
    return form ? this.formatTextString(short ? this.createShortKey(form) : this.createLongKey(form)) : "";
  }

  formatGameType(gameType: number, short = false): string {
    const form = this.getParam("gameTypeEnum")?.toString(gameType);
    return form ? this.formatTextString(short ? this.createShortKey(form) : form) : "";
  }

  formatDisplayName(nick: string, displayName: string): string {
    const showsDisplayName = Boolean(this.getCommonModel().getClientSetting("useDisplayNameInsteadOfNickInClient"));
    // An empty display name falls back to the nick even when the setting is on.
    return (showsDisplayName && displayName) || nick;
  }

  /** Stars in place of all but the first letters. */
  formatShieldingDisplayName(nick: string, displayName: string): string {
    const visible = this.getParam("numberVisibleLettersInPlayerNameWhenShielding") ?? 0;
    // Spreading splits by code points, so a character made of two UTF-16 units counts as one
    // letter and gets one star.
    return [...this.formatDisplayName(nick, displayName)]
      .map((letter, index) => (index < visible ? letter : "*"))
      .join("");
  }
}

/**
 * Merges into the shared interface, which lets `getParam` know the types of these names.
 */
declare module "../../runtime/names/params" {
  interface Params {
    dataFormatter: DataFormatter;
    /** Tables of the native client's lobby; the page has none. */
    potTypeEnum?: TextEnum;
    gameTypeEnum?: TextEnum;
    /**
     * Counts as 0 when absent, which hides the whole name.
     */
    numberVisibleLettersInPlayerNameWhenShielding?: number;
  }
}
