import { toLatinDigits } from "../../../ui/controls/latin-digits";

/**
 * The number that a player has typed, or is still typing: "1,5", "1.", ".5" and "€ 1 000" count as well. What stands behind
 * a second point does not, and a text that is no number is 0. Nobody has to guess what "2,500" means: the other field and
 * the question before the exchange tell the player how it was read.
 */
export function readTypedNumber(text: string): number {
  const typed = toLatinDigits(text).replace(/[^\d.,٫+-]/g, "");
  const [whole = "", decimals = ""] = (typed.includes(".") ? typed : typed.replace(/[,٫]/, ".")).split(".");
  return /^\d*$/.test(whole + decimals) ? Number(`0${whole}.${decimals}0`) : 0;
}
