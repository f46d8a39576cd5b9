/**
 * An address as a value of a style. Quoted and escaped, since blanks, brackets or quotes in it would end the value
 * and let the rest of the address become style of its own.
 */
export function cssUrl(address: string): string {
  return `url("${address.replace(/["\\\n\r\f]/g, (sign) => `\\${sign.charCodeAt(0).toString(16)} `)}")`;
}
