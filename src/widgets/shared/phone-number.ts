/** A number as the web API takes it, out of one that is written for people. */
export const toPlainNumber = (text: string) => text.replace(/[^\d+]/g, "");
