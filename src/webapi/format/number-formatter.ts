import { DigitGroupingType } from "../../runtime/enums/digit-grouping-type";
import { RoundingType } from "../../runtime/enums/rounding-type";
import { withRegistry } from "../../runtime/registry-access";
import { ceil10, floor10, round10, trunc10 } from "../../runtime/rounding";
import { removeTrailingZeros } from "../../runtime/text/digits";

interface NumberOptions {
  /** A code of `RoundingType`. */
  roundingTypeForShow?: number;
  precisionForShow?: number;
  trailingZeros?: boolean;
  decimalSeparator?: string;
  /** Keeps the number together in a language that is written from right to left. */
  wrapToRlm?: boolean;
}

export interface NumberDigitOptions extends NumberOptions {
  trailingZerosForNullValue?: boolean;
  digitGroupSeparator?: string;
  /** A code of `DigitGroupingType`. */
  digitGroupingType?: number;
}

export interface NumberShortOptions extends NumberOptions {
  /** Decimals before a letter; `precisionForShow` counts for numbers without one. */
  digitsNumber?: number;
  /** The letter of the largest unit to use. */
  roundingSuffix?: string;
}

const ROUNDINGS: Record<number, (value: number, exponent: number) => number> = {
  [RoundingType.ROUND]: round10,
  [RoundingType.DOWN]: trunc10,
  [RoundingType.UP]: (value, exponent) => (value > 0 ? ceil10 : floor10)(value, exponent),
  [RoundingType.TRUNCATE]: trunc10,
};

/** The places in a whole number where a group begins. */
const GROUPS: Record<number, RegExp> = {
  [DigitGroupingType.THOUSANDS]: /\B(?=(\d{3})+$)/g,
  [DigitGroupingType.THREE_ONCE]: /\B(?=\d{3}$)/g,
  [DigitGroupingType.THREE_THEN_TWO]: /\B(?=(\d\d)*\d{3}$)/g,
};

const ABBREVIATIONS = [
  { suffix: "P", size: 1e18 },
  { suffix: "Q", size: 1e15 },
  { suffix: "T", size: 1e12 },
  { suffix: "B", size: 1e9 },
  { suffix: "M", size: 1e6 },
  { suffix: "K", size: 1e3 },
];

const wrap = (text: string, wrapToRlm: boolean) => (wrapToRlm ? `\u200e${text}\u200f` : text);

export class NumberFormatter extends withRegistry(Object) {
  /** 1,234.5 */
  formatNumberDigit(
    value: number,
    {
      roundingTypeForShow,
      precisionForShow = 0,
      trailingZeros = false,
      trailingZerosForNullValue = false,
      decimalSeparator = ".",
      digitGroupSeparator = ",",
      digitGroupingType = DigitGroupingType.NONE,
      wrapToRlm = false,
    }: NumberDigitOptions = {},
  ): string {
    const rounded = this.roundNumber(value, roundingTypeForShow, precisionForShow);
    const [whole = "", decimals = ""] = Math.abs(rounded).toFixed(precisionForShow).split(".");
    const keepsZeros = trailingZeros || (trailingZerosForNullValue && rounded === 0);
    const fraction = keepsZeros ? decimals : decimals.replace(/0+$/, "");
    const groups = GROUPS[digitGroupingType];
    const text =
      (rounded < 0 ? "-" : "") +
      (groups ? whole.replace(groups, digitGroupSeparator) : whole) +
      (fraction && decimalSeparator + fraction);
    return wrap(text, wrapToRlm);
  }

  /** 1.23K */
  formatNumberShort(
    value: number,
    {
      roundingTypeForShow,
      precisionForShow = 2,
      digitsNumber = 2,
      trailingZeros = false,
      decimalSeparator = ".",
      roundingSuffix = this.getParam("roundingSuffixForShortNumberFormat") ?? "P",
      wrapToRlm = false,
    }: NumberShortOptions = {},
  ): string {
    const round = (number: number, digits = digitsNumber) => this.roundNumber(number, roundingTypeForShow, digits);
    const rounded = round(value);
    let unit = this.findAbbreviation(Math.abs(rounded), roundingSuffix);
    if (unit) {
      // 999,999 rounds to 1000K, which is 1M.
      unit = this.findAbbreviation(Math.abs(round(rounded / unit.size) * unit.size), roundingSuffix) ?? unit;
    }
    const digits = unit ? digitsNumber : precisionForShow;
    const text = round(unit ? rounded / unit.size : value, digits).toFixed(digits);
    const number = (trailingZeros ? text : removeTrailingZeros(text)).replace(".", decimalSeparator);
    return wrap(number + (unit?.suffix ?? ""), wrapToRlm);
  }

  /** The largest unit, up to the one with the letter `roundingSuffix`, that a value reaches. */
  findAbbreviation(value: number, roundingSuffix: string): (typeof ABBREVIATIONS)[number] | undefined {
    const largest = ABBREVIATIONS.find(({ suffix }) => suffix === roundingSuffix)?.size ?? 0;
    return ABBREVIATIONS.find(({ size }) => size <= largest && size <= value);
  }

  /** Without the noise of binary fractions: 0.1 + 0.2 is 0.3. A text that is no number counts as 0. */
  strip(value: number | string): number {
    return Number(Number(value).toPrecision(15)) || 0;
  }

  roundNumber(value: number, roundingType: number = RoundingType.ROUND, digits = 0): number {
    return ROUNDINGS[roundingType]?.(value, -digits) ?? value;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    numberFormatter: NumberFormatter;
    /** The letter of the largest unit in short numbers: K, M, B, T, Q or P. */
    roundingSuffixForShortNumberFormat?: string;
  }
}
