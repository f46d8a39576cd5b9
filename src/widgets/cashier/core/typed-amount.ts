import type { RegistryAccess } from "../../../runtime/registry-access";
import { toLatinDigits } from "../../../ui/controls/latin-digits";

// Amounts as players type them. A comma counts as a point, signs of currencies do not count, and a text that is no number,
// such as "2,500.75", is 0.

/** What may stand between the digits of one number. */
const GAP = /^[\s\p{Cf}'’٬.,٫]*$/u;

/** Between thousands there are three digits. "15 50" is no fifteen hundred and fifty. */
const BROKEN_THOUSANDS = /\d\p{Cf}*[\s'’٬][\s\p{Cf}'’٬]*(?!\d{3}(?!\d))\d/u;

/** "20," and "20,-" are whole amounts, which no server reads with the comma. */
const EMPTY_DECIMALS = /[.,٫]-*$/;

/**
 * "12€50" and "20 or 30" are no numbers: joined up, their digits would be a hundred times as much. The point of "Rs. 500"
 * belongs to the letters: it makes no half a rupee of five hundred.
 */
export function readDigits(text: string): string {
  const typed = toLatinDigits(text);
  const gaps = typed.split(/\d+/).slice(1, -1);
  const isNumber = gaps.every((gap) => GAP.test(gap)) && !BROKEN_THOUSANDS.test(typed);
  return isNumber ? typed.replace(/[\p{L}\p{M}]+[./]+|[^\d.,٫+-]/gu, "").replace(EMPTY_DECIMALS, "") : "";
}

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
export function isUnclearAmount(page: Pick<RegistryAccess, "getParam">, text: string, moneyType: number): boolean {
  const number = readDigits(text).replace(/[,٫]+/g, ".");
  const looksLikeThousands = THOUSANDS.test(number) && page.getParam("dataFormatter").getFundsRatio(moneyType) < 1000;
  return looksLikeThousands || number.split(".").length > 2;
}

/**
 * What is to be sent, in the smallest unit of its money type. Here nobody guesses: an unclear amount is 0. With
 * `useCurrencyForShow` the player has typed it in the currency that they see amounts in.
 */
export function readTypedAmount(
  page: Pick<RegistryAccess, "getParam">,
  text: string,
  moneyType: number,
  useCurrencyForShow: boolean,
): number {
  const formatter = page.getParam("dataFormatter");
  const typedType = useCurrencyForShow ? page.getParam("currencyHelper").getMoneyTypeForShow(moneyType) : moneyType;
  const number = readDigits(text).replace(/[,٫]+/g, ".");
  const value = isUnclearAmount(page, text, typedType) ? 0 : number;
  return formatter.convertValueToFunds(value, moneyType, { useCurrencyForShow });
}
