import { toLatinDigits } from "../../../ui/controls/latin-digits";

/**
 * The number that a player has typed, or is still typing: "1,5", "1." and ".5" count as well. What stands behind a second
 * point does not count, and a text that is no number is 0.
 */
export function readTypedNumber(text: string): number {
  const typed = toLatinDigits(text.trim());
  const [whole = "", decimals = ""] = (typed.includes(".") ? typed : typed.replace(/[,٫]/, ".")).split(".");
  return /^\d*$/.test(whole + decimals) ? Number(`0${whole}.${decimals}0`) : 0;
}
