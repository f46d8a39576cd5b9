import type { RegistryAccess } from "../../../runtime/registry-access";
import { toLatinDigits } from "../../../ui/controls/latin-digits";

/** "2,500" is 2.5 to some and 2500 to others. */
const THOUSANDS = /^[1-9]\d{0,2}\.\d{3}$/;

/**
 * An amount as players type it, in the smallest unit of its money type. A comma is a point, and signs of currencies do not
 * count. Where money is sent nobody guesses: a text that is no number is 0, and so is one that looks like thousands in a
 * currency without thousandths. With `useCurrencyForShow` the player has typed it in the currency that they see amounts in.
 */
export function readTypedAmount(
  page: Pick<RegistryAccess, "getParam">,
  text: string,
  moneyType: number,
  useCurrencyForShow: boolean,
): number {
  const formatter = page.getParam("dataFormatter");
  const typedType = useCurrencyForShow ? page.getParam("currencyHelper").getMoneyTypeForShow(moneyType) : moneyType;
  const number = toLatinDigits(text)
    .replace(/[^\d,.٫+-]/g, "")
    .replace(/[,٫]+/g, ".");
  const isUnclear = THOUSANDS.test(number) && formatter.getFundsRatio(typedType) < 1000;
  return formatter.convertValueToFunds(isUnclear ? 0 : number, moneyType, { useCurrencyForShow });
}
