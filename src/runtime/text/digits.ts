/** The text without trailing zeros after its last separator, and without a separator that nothing follows. */
export function removeTrailingZeros(text: string, separator = "."): string {
  const end = text.lastIndexOf(separator);
  if (end < 0) {
    return text;
  }
  const fraction = text.slice(end + separator.length).replace(/0+$/, "");
  return fraction ? text.slice(0, end) + separator + fraction : text.slice(0, end);
}

export function repeatChar(text: string, n: number): string {
  return text.repeat(n);
}
