/** Apps show their digits in two groups, and keyboards add a blank to what they offer. In a code of words blanks count. */
export function joinDigits(code: string): string {
  const joined = code.replace(/\s/g, "");
  return /^\d+$/.test(joined) ? joined : code.trim();
}
