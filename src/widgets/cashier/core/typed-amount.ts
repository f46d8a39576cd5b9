import type { RegistryAccess } from "../../../runtime/registry-access";
import { toLatinDigits } from "../../../ui/controls/latin-digits";
import { AnswerError } from "../../../webapi/request";
import { toFieldError } from "../../shared/field-errors";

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

/** The number in the smallest unit of a money type, with no more decimals than players see of it. */
export function readShownAmount(page: Pick<RegistryAccess, "getParam">, text: string, moneyType: number): number {
  const formatter = page.getParam("dataFormatter");
  const options = { useCurrencyForShow: false };
  const cash = formatter.convertValueToFunds(readTypedNumber(text), moneyType, options);
  return formatter.convertValueToFunds(formatter.convertFundsToShowValue(cash, moneyType, options), moneyType, options);
}

const THOUSANDS = /^[1-9]\d{0,2}\.\d{3}$/;

/** "2,500" is 2.5 to some and 2500 to others, unless the currency has thousandths. "2,500.75" is no number at all. */
function isUnclearAmount(page: Pick<RegistryAccess, "getParam">, text: string, moneyType: number): boolean {
  const number = readNumber(text);
  const looksLikeThousands = THOUSANDS.test(number) && page.getParam("dataFormatter").getFundsRatio(moneyType) < 1000;
  return looksLikeThousands || number.split(".").length > 2;
}

/** The player reads at the field how to write it. */
export function checkAmount(
  page: Pick<RegistryAccess, "getParam" | "getLocalizedString">,
  text: string,
  moneyType: number,
): void {
  if (isUnclearAmount(page, text, moneyType)) {
    const error = page.getLocalizedString("pw-cashier-amount-unclear");
    throw new AnswerError({ errors: [toFieldError("amount", error)] }, error);
  }
}

/** The money type that amounts are typed in: with `useCurrencyForShow` the one that the player sees them in. */
export const getTypedMoneyType = (
  page: Pick<RegistryAccess, "getParam">,
  moneyType: number,
  useCurrencyForShow: boolean,
): number => (useCurrencyForShow ? page.getParam("currencyHelper").getMoneyTypeForShow(moneyType) : moneyType);

/**
 * What is to be sent, in the smallest unit of its money type. Here nobody guesses: an unclear amount is 0. But who types one
 * of the amounts `onPage` as it stands there means just that, whatever its rounding or the rate has made of it.
 */
export function readTypedAmount(
  page: Pick<RegistryAccess, "getParam">,
  text: string,
  moneyType: number,
  useCurrencyForShow: boolean,
  onPage: readonly number[] = [],
): number {
  const formatter = page.getParam("dataFormatter");
  const options = { useCurrencyForShow };
  const number = readNumber(text);
  const isUnclear = isUnclearAmount(page, text, getTypedMoneyType(page, moneyType, useCurrencyForShow));
  const value = isUnclear ? Number.NaN : Number(number);
  const isMeant = (cash: number) =>
    formatter.convertFundsToShowValue(cash, moneyType, options) === value ||
    readNumber(formatter.formatMoneyDigit(cash, moneyType, options)) === number;
  const meant = /[1-9]/.test(number) ? onPage.find(isMeant) : undefined;
  return meant ?? formatter.convertValueToFunds(value || 0, moneyType, options);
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
