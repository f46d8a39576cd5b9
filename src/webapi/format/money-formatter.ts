import { DigitGroupingType } from "../../runtime/enums/digit-grouping-type";
import { MoneyType } from "../../runtime/enums/money-type";
import { RoundingType } from "../../runtime/enums/rounding-type";
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import { fill } from "../../runtime/text/fill";
import { BaseFormatter } from "./base-formatter";
import type { NumberDigitOptions, NumberShortOptions } from "./number-formatter";

interface ValueOptions {
  /** Codes of `RoundingType`. */
  roundingType?: number;
  roundingTypeForShow?: number;
  precision?: number;
  precisionForShow?: number;
}

export interface MoneyOptions extends ValueOptions, NumberDigitOptions, NumberShortOptions {
  /** The key of a template to use instead of the money type's own. */
  format?: string;
}

export interface MoneyTypeOptions {
  fullName?: boolean;
  isoCode?: boolean;
}

const PLAIN_NUMBER: MoneyOptions = {
  trailingZeros: false,
  decimalSeparator: ".",
  digitGroupingType: DigitGroupingType.NONE,
};

const GROUPED = { digitGroupSeparator: ",", digitGroupingType: DigitGroupingType.THOUSANDS };

/** A minus stands before the currency sign. */
const fillTemplate = (template: string, text: string): string =>
  text.startsWith("-") ? `-${fill(template, [text.slice(1)])}` : fill(template, [text]);

/**
 * Writes amounts as their currencies want it. An amount, `cash`, is a whole number of a currency's smallest unit; its
 * value is what people call it: 12.5 for 1250. The operations that are fields may be handed over as they are.
 */
export class MoneyFormatter extends BaseFormatter {
  /** $1,234.5 */
  readonly formatMoneyDigit = (cash: number, moneyType: number, options?: MoneyOptions): string =>
    this.write("formatNumberDigit", cash, moneyType, options);

  /** $1.23K */
  readonly formatMoneyShort = (cash: number, moneyType: number, options?: MoneyOptions): string =>
    this.write("formatNumberShort", cash, moneyType, options);

  /** $1234.5 */
  readonly formatMoney = (cash: number, moneyType: number): string =>
    this.write("formatNumberDigit", cash, moneyType, PLAIN_NUMBER);

  /** Puts a text into the money type's template, unless it stands there already. */
  readonly formatTextCash = (
    text: string | number | null | undefined,
    moneyType: number,
    { format }: Pick<MoneyOptions, "format"> = {},
  ): string => {
    const template = this.getTemplate(moneyType, format);
    const [before = "", after = ""] = template.split("{0}").map((part) => part.trim());
    const whole = String(text ?? "");
    const sign = whole.startsWith("-") ? "-" : "";
    const amount = whole.slice(sign.length);
    const start = amount.startsWith(before) ? before.length : 0;
    const end = amount.length - (amount.endsWith(after) ? after.length : 0);
    return fillTemplate(template, sign + amount.slice(start, end).trim());
  };

  readonly convertFundsToValue = (cash: number, moneyType: number, options: ValueOptions = {}): number => {
    const { roundingType, precision = this.getCurrency(moneyType)?.precision } = options;
    return this.getParam("numberFormatter").roundNumber(cash / this.getFundsRatio(moneyType), roundingType, precision);
  };

  /** The value with the decimals that players see. */
  readonly convertFundsToShowValue = (cash: number, moneyType: number, options: ValueOptions = {}): number => {
    const { roundingTypeForShow, precisionForShow = this.getCurrency(moneyType)?.precisionForShow } = options;
    const value = this.convertFundsToValue(cash, moneyType, options);
    return this.getParam("numberFormatter").roundNumber(value, roundingTypeForShow, precisionForShow);
  };

  /** A value with more decimals than the currency gives a fraction of the smallest unit. */
  readonly convertValueToFunds = (value: number | string, moneyType: number): number =>
    this.getParam("numberFormatter").strip(Number(value) * this.getFundsRatio(moneyType));

  /** The name of a money type. */
  formatMoneyType(moneyType: number, { fullName = false, isoCode = false }: MoneyTypeOptions = {}): string {
    const part = (isoCode && ".isoCode") || (fullName && ".fullName") || "";
    return this.formatTextString(this.getParam("moneyTypeEnum").toString(moneyType) + part);
  }

  /** 1 EUR = 1.08 USD */
  formatCurrencyExchangeRate(from: number, to: number, key = "Currency.exchange-rate"): string {
    const fromCurrency = this.getCurrency(from);
    const toCurrency = this.getCurrency(to);
    return this.formatTextString(key, {
      from: 1,
      to: this.formatRate(from, to),
      fromISO: fromCurrency?.isoCode ?? "",
      toISO: toCurrency?.isoCode ?? "",
      fromName: fromCurrency?.name ?? "",
      toName: toCurrency?.name ?? "",
    });
  }

  private formatRate(from: number, to: number): string {
    const rate = this.getCurrenciesModel().getExchangeRateByMoneyTypes(from, to);
    if (!rate) {
      return "-";
    }
    const { exchangeRate, precision } = rate;
    const write = (precisionForShow: number) =>
      this.getParam("numberFormatter").formatNumberDigit(exchangeRate / 10 ** precision, { precisionForShow });
    const digits = (this.getCurrency(from)?.precisionForShow ?? 0) + (this.getCurrency(to)?.precisionForShow ?? 0);
    const text = write(Math.min(precision, digits));
    // Nothing, or no difference at all, would be wrong: such a rate needs all its digits.
    return text === "0" || text === "1" ? write(precision) : text;
  }

  getFundsDivider(moneyType: number): number {
    return 10 ** (this.getCurrency(moneyType)?.precision ?? 0);
  }

  /** How many of the smallest units make one whole. */
  getFundsRatio(moneyType: number): number {
    return moneyType === MoneyType.TOURNAMENT ? 1 : this.getFundsDivider(moneyType);
  }

  /** A value as a player types it, with the currency's decimal separator. */
  formatFunds(value: number | string, moneyType: number): string {
    const currency = this.getCurrency(moneyType);
    return currency ? String(value).replaceAll(".", currency.decimalSeparator || ".") : String(Number(value) || 0);
  }

  /** The value that a player has typed; 0 for a text that is no number. */
  parseFunds(text: string, moneyType: number): number {
    const { digitGroupSeparator = "", decimalSeparator = "" } = this.getCurrency(moneyType) ?? {};
    return Number(text.replaceAll(digitGroupSeparator, "").replaceAll(decimalSeparator || ".", ".")) || 0;
  }

  /**
   * What the caller leaves open is the currency's. Each option is named: spreading them and laying others over them
   * takes longer than all the rest, and this runs for every row of every list.
   */
  getFormatMoneyOptions(moneyType: number, options: MoneyOptions = {}): MoneyOptions {
    const isTournament = moneyType === MoneyType.TOURNAMENT;
    const currency: Partial<CurrencyInfoData> | null =
      this.getCurrency(moneyType) ??
      (isTournament && this.getCommonModel().getClientSetting("useTournamentDigitGroupSeparator") ? GROUPED : null);
    return {
      trailingZerosForNullValue: options.trailingZerosForNullValue,
      digitsNumber: options.digitsNumber,
      roundingSuffix: options.roundingSuffix,
      wrapToRlm: options.wrapToRlm,
      trailingZeros:
        options.trailingZeros ??
        this.getParam(isTournament ? "trailingZerosForTournamentMoney" : "trailingZerosForMoney"),
      roundingType: options.roundingType ?? this.getRoundingType(moneyType),
      roundingTypeForShow: options.roundingTypeForShow ?? this.getRoundingTypeForShow(moneyType),
      precision: options.precision ?? currency?.precision,
      precisionForShow: options.precisionForShow ?? currency?.precisionForShow,
      decimalSeparator: options.decimalSeparator ?? (currency?.decimalSeparator || "."),
      digitGroupSeparator: options.digitGroupSeparator ?? currency?.digitGroupSeparator,
      digitGroupingType: options.digitGroupingType ?? currency?.digitGroupingType,
    };
  }

  getRoundingType(_moneyType: number): number {
    return RoundingType.ROUND;
  }

  getRoundingTypeForShow(_moneyType: number): number {
    return RoundingType.ROUND;
  }

  private write(
    format: "formatNumberDigit" | "formatNumberShort",
    cash: number,
    moneyType: number,
    options?: MoneyOptions,
  ): string {
    if (moneyType !== MoneyType.TOURNAMENT && !this.getCurrency(moneyType)) {
      // The site no longer lists it. Without its decimals the amount would be a hundred times too high.
      return "";
    }
    const complete = this.getFormatMoneyOptions(moneyType, options);
    const value = this.convertFundsToShowValue(cash, moneyType, complete);
    if (Number.isNaN(value)) {
      return "";
    }
    return fillTemplate(
      this.getTemplate(moneyType, options?.format),
      this.getParam("numberFormatter")[format](value, complete),
    );
  }

  /** A template without a place for the amount would hide it. */
  private getTemplate(moneyType: number, key = `${this.getParam("moneyTypeEnum").toString(moneyType)}.format`): string {
    const template = this.formatTextString(key);
    return template.includes("{0}") ? template : this.formatTextString("mt-money-default.format");
  }

  private getCurrency(moneyType: number): CurrencyInfoData | null {
    return this.getCurrencyHelper().getCurrencyByMoneyType(moneyType);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    moneyFormatter: MoneyFormatter;
    moneyFormatterForWidgets: MoneyFormatter;
    /** Whether amounts keep all their decimals: 12.50. */
    trailingZerosForMoney?: boolean;
    trailingZerosForTournamentMoney?: boolean;
  }
}
