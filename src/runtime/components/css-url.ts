/**
 * An address as a value of a style. Quoted and escaped, since blanks, brackets or quotes in it would end the value
 * and let the rest of the address become style of its own.
 */
export function cssUrl(address: string): string {
  return `url("${address.replace(/["\\\n\r\f]/g, (sign) => `\\${sign.charCodeAt(0).toString(16)} `)}")`;
}

/** Pictures come from the web, from beside the page, or with the server's answer itself. */
const PICTURE_ADDRESS = /^(https?:|data:image\/|(?![a-z][a-z\d+.-]*:))/i;

/** The style of an element that shows a picture whose address comes from a server; none for any other address. */
export const pictureStyle = (address: unknown): { backgroundImage?: string } =>
  typeof address === "string" && address && PICTURE_ADDRESS.test(address) ? { backgroundImage: cssUrl(address) } : {};
