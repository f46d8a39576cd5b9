/**
 * A text as it is compared in a search, on both sides. Phones add a blank to each word that they suggest, and a Turkish "İ" in
 * small letters is an "i" with a dot of its own.
 */
export const toSearchText = (text: unknown): string =>
  String(text ?? "")
    .trim()
    .toLowerCase()
    .replace(/i\u0307|ı/g, "i");
