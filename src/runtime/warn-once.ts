const warnings = new Set<string>();

/** Warns once in the life of the page, however many say the same. */
export function warnOnce(text: string): void {
  if (!warnings.has(text)) {
    warnings.add(text);
    console.warn(text);
  }
}
