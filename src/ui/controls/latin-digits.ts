/** Keyboards of many languages have digits of their own, which nobody accepts who reads a number or a code. */
export function toLatinDigits(text: string): string {
  return text.replace(/\p{Nd}/gu, toLatinDigit);
}

function toLatinDigit(digit: string): string {
  // Those for formulas stand in one row, bold behind plain ones.
  const code = digit.normalize("NFKC").codePointAt(0) as number;
  // The digits of a script stand in a row.
  let value = 0;
  while (value < 9 && /\p{Nd}/u.test(String.fromCodePoint(code - value - 1))) {
    value++;
  }
  return String(value);
}
