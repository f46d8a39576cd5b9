/** A number as the web API takes it, out of one that is written for people. */
export const toPlainNumber = (text: string) => text.replace(/[^\d+]/g, "");

/** A number as its field shows it may end before its format does: not all numbers of a country are equally long. */
export const withoutFreePlaces = (text: string) => text.replace(/\D*_.*$/, "");
