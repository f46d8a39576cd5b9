import { isRecord } from "../deep-equal";
import type { TextTable } from "../text/module-texts";
import { DateHelper } from "./date-helper";

const LETTERS_AND_DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

const ENTITIES: Record<string, string> = { "&": "amp", "<": "lt", ">": "gt", '"': "quot", "'": "#39" };

/** Names, texts and the formats in which the server writes them. */
export class TextHelper extends DateHelper {
  /** "first_name", "first-name" and "first.name" give "firstName". */
  camelCase(text: string): string {
    return text.replace(/[_.-](\w|$)/g, (_match, next: string) => next.toUpperCase());
  }

  /** "promotionTask" gives "promotion-task". */
  camelCaseToDash(text: string): string {
    return text.replace(/([a-zA-Z])(?=[A-Z])/g, "$1-").toLowerCase();
  }

  /**
   * A copy of plain data with the names of all records, however deep, in camel case. Codes in the place of names, such as
   * "USDT-TRC20", stay as they are.
   */
  camelCaseKeysDeep<T>(data: T): T {
    // The records of a list share their names: each is converted once.
    const names = new Map<string, string>();
    const convert = (value: unknown): unknown => {
      if (Array.isArray(value)) {
        return value.map(convert);
      }
      if (!isRecord(value)) {
        return value;
      }
      const copy: Record<string, unknown> = {};
      for (const key in value) {
        let name = names.get(key);
        if (name === undefined) {
          name = /[a-z]/.test(key) ? this.camelCase(key) : key;
          names.set(key, name);
        }
        if (name !== key && Object.hasOwn(value, name)) {
          throw new Error(`Camelcased key \`${name}\` would overwrite existing key of the given JSON object`);
        }
        // Set like any other field it would exchange the record's prototype.
        if (name !== "__proto__") {
          copy[name] = convert(value[key]);
        }
      }
      return copy;
    };
    return convert(data) as T;
  }

  /** The server's "%1" is our "{0}". */
  convertServerLocaleString(format: string): string {
    return format.replace(/%(\d+)/g, (_match, position: string) => `{${Number(position) - 1}}`);
  }

  /** Reads a document of texts that replace the page's own. Nothing is called back for any other document. */
  parseConvertersConfig(xml: string, callback: (texts: TextTable) => void): void {
    const page = new DOMParser().parseFromString(xml, "text/xml");
    if (page.documentElement.tagName !== "text-convertes" || page.querySelector("parsererror")) {
      return;
    }
    const texts: Array<[key: string, text: string]> = [];
    for (const item of page.querySelectorAll(":root > converter > item")) {
      const [key, text, format] = ["key", "text", "format"].map((name) => item.getAttribute(name));
      const name = key?.replaceAll(".", "-");
      if (name && text) {
        texts.push([name, text]);
      }
      if (name && format) {
        texts.push([`${name}.format`, this.convertServerLocaleString(format)]);
      }
    }
    callback(Object.fromEntries(texts));
  }

  /** Makes a text safe to be put into markup. */
  escapeXML(text: string, prefix = "&"): string {
    return text.replace(/[&<>"']/g, (character) => `${prefix}${ENTITIES[character]};`);
  }

  /** Leaves each letter at most so many of its accents. */
  removeDiacritics(text: string, kept = 0): string {
    return text.normalize("NFD").replace(/[\u0300-\u036f]+/g, (accents) => accents.slice(0, kept));
  }

  removeExtraSpaces(text: string): string {
    return text.replace(/\s{2,}|[\r\n]/g, " ");
  }

  /** Not for secrets: the source of chance can be guessed. */
  generateRandomString(length = 0, alphabet = LETTERS_AND_DIGITS): string {
    return Array.from({ length }, () => alphabet[this.randRange(0, alphabet.length - 1)]).join("");
  }

  /** A whole number, both ends included. */
  randRange(minimum: number, maximum: number): number {
    return minimum + Math.floor(Math.random() * (maximum + 1 - minimum));
  }

  /** The text of an address such as "data:text/plain;base64,...". */
  base64ToUTF8(dataAddress: string): string {
    const bytes = atob(dataAddress.slice(dataAddress.indexOf(",") + 1));
    return new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
  }

  /** "+. (...) ..." with the digits of a dial code in the first places and the fill character in the others. */
  getPhoneMask(format: string, digits: string | number, fillCharacter: string): string {
    const left = [...String(digits)];
    return format.replace(/\./g, () => left.shift() ?? fillCharacter);
  }

  /** Whether a telephone field holds no more than its mask. */
  phoneNumberEqualMask(phone: string, format: string, dialCode: string | number, fillCharacter: string): boolean {
    return phone === (format ? this.getPhoneMask(format, dialCode, fillCharacter) : "+");
  }
}
