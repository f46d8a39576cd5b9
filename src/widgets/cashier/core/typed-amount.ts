import { DigitGroupingType } from "../../../runtime/enums/digit-grouping-type";
import type { RegistryAccess } from "../../../runtime/registry-access";
import { toLatinDigits } from "../../../ui/controls/latin-digits";
import { AnswerError } from "../../../webapi/request";
import { toFieldError } from "../../shared/field-errors";

type Page = Pick<RegistryAccess, "getParam">;

// Amounts as players type them. A comma counts as a point, signs of currencies do not count, and a text that is no number,
// such as "2,500.75", is 0.

/** What may stand between the digits of one number. */
const GAP = /^[\s\p{Cf}'’٬.,٫]*$/u;

/** Between thousands there are three digits. "15 50" is no fifteen hundred and fifty. */
const BROKEN_THOUSANDS = /\d\p{Cf}*[\s'’٬][\s\p{Cf}'’٬]*(?!\d{3}(?!\d))\d/u;

/** Each script has its own. On Japanese keyboards the sign of a long vowel stands in their place. */
const MINUS = /[\p{Pd}˗⁒⁻₋−➖]|^\s*[ーｰ]/gu;

/** "20,-" and "500/-" say that there are no decimals, and "US-$" is a name. */
const NO_MINUS = /[.,٫/]-+(?!.*\d)|\p{L}-(?=[\p{L}\p{Sc}])/gu;

/** "1½" is more than one, and "5万" is fifty thousand. */
const OTHER_NUMERALS = /[\p{No}\p{Nl}十百千万萬億亿兆]/u;

/**
 * "12€50" and "20 or 30" are no numbers: joined up, their digits would be a hundred times as much. The point of "Rs. 500"
 * belongs to the letters: it makes no half a rupee of five hundred. Less than nothing is no amount, wherever the minus stands.
 */
export function readDigits(text: string): string {
  const typed = toLatinDigits(text).replace(MINUS, "-").replace(NO_MINUS, "");
  const gaps = typed.split(/\d+/).slice(1, -1);
  const isNumber = gaps.every((gap) => GAP.test(gap)) && !BROKEN_THOUSANDS.test(typed) && !OTHER_NUMERALS.test(typed);
  // No server reads "20," with the comma.
  return isNumber && !typed.includes("-")
    ? typed.replace(/[\p{L}\p{M}]+[./]+|[^\d.,٫]/gu, "").replace(/[.,٫]$/, "")
    : "";
}

/** With a point for its decimals. One between thousands makes it no number. */
const readNumber = (text: string) => readDigits(text).replace(/[,٫]+/g, ".");

/**
 * The number in a field that the player may still be writing: "1." and ".5" count, and what stands behind a second point does
 * not. Nobody has to guess what "2,500" means where the page says at once how it was read.
 */
export function readTypedNumber(text: string): number {
  const typed = readDigits(text);
  const [whole = "", decimals = ""] = (typed.includes(".") ? typed : typed.replace(/[,٫]/, ".")).split(".");
  return /^\d*$/.test(whole + decimals) ? Number(`0${whole}.${decimals}0`) : 0;
}

const toCash = (page: Page, value: number, moneyType: number): number =>
  page.getParam("dataFormatter").convertValueToFunds(value, moneyType, { useCurrencyForShow: false });

/** The same in the smallest unit of a money type. */
export const readWrittenAmount = (page: Page, text: string, moneyType: number): number =>
  Math.trunc(toCash(page, readTypedNumber(text), moneyType));

/** Nobody can pay half a cent. */
export const isTooFine = (page: Page, text: string, moneyType: number): boolean =>
  toCash(page, readTypedNumber(text), moneyType) % 1 > 0;

const THOUSANDS = /^[1-9]\d{0,2}([.,٫])\d{3}$/;

/** Whether the page itself writes 1500 of this money with such a separator. */
function isGroupedBy(page: Page, separator: string | undefined, moneyType: number): boolean {
  const currency = page.getParam("currencyHelper").getCurrencyByMoneyType(moneyType);
  return currency?.digitGroupingType !== DigitGroupingType.NONE && currency?.digitGroupSeparator === separator;
}

/**
 * "2,500" is 2.5 to some and 2500 to others, unless the currency has thousandths and other groups. "2,500.75" is no number at
 * all.
 */
function isUnclearAmount(page: Page, text: string, moneyType: number): boolean {
  const [isThousands, separator] = THOUSANDS.exec(readDigits(text)) ?? [];
  const hasThousandths = page.getParam("dataFormatter").getFundsRatio(moneyType) >= 1000;
  const looksLikeThousands = isThousands && (!hasThousandths || isGroupedBy(page, separator, moneyType));
  return Boolean(looksLikeThousands) || readNumber(text).split(".").length > 2;
}

/** The player reads at the field what is wrong with it. */
export function checkAmount(page: Page & Pick<RegistryAccess, "getLocalizedString">, text: string, moneyType: number) {
  const error =
    (isUnclearAmount(page, text, moneyType) && page.getLocalizedString("pw-cashier-amount-unclear")) ||
    (isTooFine(page, text, moneyType) && page.getLocalizedString("pw-fe-unformat-error", [text]));
  if (error) {
    throw new AnswerError({ errors: [toFieldError("amount", error)] }, error);
  }
}

/** The money type that amounts are typed in: with `useCurrencyForShow` the one that the player sees them in. */
export const getTypedMoneyType = (page: Page, moneyType: number, useCurrencyForShow: boolean): number =>
  useCurrencyForShow ? page.getParam("currencyHelper").getMoneyTypeForShow(moneyType) : moneyType;

/**
 * Who types one of the amounts `onPage` as it stands there means just that, whatever its rounding or the rate has made of it. Of
 * those that look the same the smallest one breaks no other limit.
 */
export function findShownAmount(
  page: Page,
  text: string,
  moneyType: number,
  useCurrencyForShow: boolean,
  onPage: readonly unknown[],
): number | undefined {
  const amounts = onPage
    .map(Number)
    .filter((cash) => cash > 0)
    .sort((one, other) => one - other);
  const formatter = page.getParam("dataFormatter");
  const options = { useCurrencyForShow };
  const number = readNumber(text);
  const isUnclear = isUnclearAmount(page, text, getTypedMoneyType(page, moneyType, useCurrencyForShow));
  const isMeant = (cash: number) =>
    isUnclear
      ? readDigits(formatter.formatMoneyDigit(cash, moneyType, options)) === readDigits(text)
      : formatter.convertFundsToShowValue(cash, moneyType, options) === Number(number);
  return /[1-9]/.test(number) ? amounts.find(isMeant) : undefined;
}

/** An amount as players could have typed it: digits and a point. */
export function writeAmount(
  page: Page,
  cash: number,
  moneyType: number,
  decimals: "precision" | "precisionForShow" = "precision",
): string {
  const formatter = page.getParam("dataFormatter");
  const currency = page.getParam("currencyHelper").getCurrencyByMoneyType(moneyType);
  const value = formatter.convertFundsToValue(cash, moneyType, { useCurrencyForShow: false });
  return formatter.formatNumberDigit(value, { precisionForShow: currency?.[decimals], wrapToRlm: false });
}

/**
 * What is to be sent, in the smallest unit of its money type. Here nobody guesses: an unclear amount is 0, and so is one that
 * nobody can pay.
 */
export function readTypedAmount(
  page: Page,
  text: string,
  moneyType: number,
  useCurrencyForShow: boolean,
  onPage: readonly unknown[] = [],
): number {
  const typedType = getTypedMoneyType(page, moneyType, useCurrencyForShow);
  const isWrong = isUnclearAmount(page, text, typedType) || isTooFine(page, text, typedType);
  const value = (!isWrong && Number(readNumber(text))) || 0;
  return (
    findShownAmount(page, text, moneyType, useCurrencyForShow, onPage) ??
    page.getParam("dataFormatter").convertValueToFunds(value, moneyType, { useCurrencyForShow })
  );
}

/**
 * The currency that the amount in a form was typed for. In another one it would be worth something else: it only stays if the
 * player has chosen that one beside it.
 */
export class AmountCurrency {
  private currency: string | number | null = null;

  /** The player has typed the amount, or chosen its currency. */
  choose(currency: string | number | null): void {
    this.currency = currency ?? this.currency;
  }

  /** The page or the native client has put another one in its place. As long as there is none, nothing can be sent. */
  isReplaced(currency: string | number | null): boolean {
    return currency !== null && currency !== this.currency;
  }
}
