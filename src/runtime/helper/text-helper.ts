import { isRecord } from "../deep-equal";
import { DateHelper } from "./date-helper";

/** Names, texts and the formats in which the server writes them. */
export class TextHelper extends DateHelper {
  /** "first_name", "first-name" and "first.name" give "firstName". */
  camelCase(text: string): string {
    return text.replace(/[_.-](\w|$)/g, (_match, next: string) => next.toUpperCase());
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
