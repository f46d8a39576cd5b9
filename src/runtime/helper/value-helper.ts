import { isRecord } from "../deep-equal";
import { AddressHelper } from "./address-helper";

/** An address can have a record where a text should stand. */
const toText = (value: unknown) => ([value].flat(Infinity).some(isRecord) ? "" : String(value));

/** Without currency signs, blanks and letters; the digits around them join up. */
const numberText = (value: unknown) => toText(value).replace(/[^\d,.+-]/g, "");

/** Typed values out of loosely typed text. */
export class ValueHelper extends AddressHelper {
  parseInteger(value: unknown): number {
    return Number.parseInt(numberText(value), 10);
  }

  parseFloat(value: unknown): number {
    return Number.parseFloat(numberText(value).replace(/,+/g, "."));
  }

  parseString(value: unknown): string {
    return toText(value);
  }

  /** A param of the page's address as a text, however it is written there. */
  getPageParam(name: string): string | undefined {
    const value = this.parseQuery(location.search)[name];
    return value === undefined ? undefined : this.parseString(value);
  }

  parseBoolean(value: unknown): boolean {
    return value === true || value === "true";
  }

  parseJSON(text: string): unknown {
    return JSON.parse(text);
  }
}
