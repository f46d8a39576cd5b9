import type { ApiErrorObject } from "../../../../src/runtime/errors";

/** A field of a method's form. Its name comes back with what the player has written. */
export interface Field {
  name: string;
  value: string;
  type: "text" | "password" | "tel" | "date" | "select" | "datalist" | "mask" | "note" | "image" | "hidden";
  label?: string;
  required?: boolean;
  read_only?: boolean;
  copy_button?: boolean;
  /** Texts by value. */
  multiOptions?: Record<string, string>;
  /** The place of another field: this one is only wanted for its value, or is a number of its country. */
  dependencies?: { depends_on: string; show_on_value?: string | string[] };
  /** A dot stands for a digit, a "?" for a letter and a "*" for either. */
  mask?: string;
  /** A regular expression for the whole value. */
  pattern?: string;
  /** The last day that can be chosen. */
  maxDate?: string;
  dateFormat?: string;
  showMonthYearPicker?: boolean;
}

export type Parameters = Record<string, Field | Record<string, Field>>;

/** How a payment goes on when its form is right. */
export interface Ending {
  type:
    | "done"
    | "refused"
    | "error"
    | "redirect"
    | "iframe"
    | "form"
    | "sent-form"
    | "gateway"
    | "invoice"
    | "order"
    | "unknown";
  /** What the player is told. */
  description?: string[];
  /** Where it goes on; on the provider's payment page when left out. */
  address?: string;
  /** For a form: whether it is the provider's or comes back to the web API. */
  target?: string;
  /** The method that a gateway goes on with. */
  step?: string;
  errors?: ApiErrorObject[];
}

/** What a limit says besides its amounts. */
export interface Limit {
  /** A code of `DepositLimitErrorCode`. */
  type?: number;
  limit?: number;
  feeRate?: number;
  minFee?: number;
  /** Seconds. */
  lockPeriod?: number;
}

/**
 * A way to pay, in the payment system's own names. In its texts "{providers}" and "{api}" stand for the addresses of the
 * payment providers and of the web API, "{direction}" for deposits or withdrawals, "{player}" for the player's id and
 * "{session}" for what the gateway calls their session.
 */
export interface Method {
  id: string;
  attributes: { label: string; moneyTypes: string[]; [name: string]: unknown };
  /** Fields, and groups of fields. */
  parameters: Parameters;
  /** The operator's choices in place of the method, with what they fill into its groups and change in its form. */
  presets?: { id: string; label: string; parameters: Record<string, Record<string, string>>; changes?: Parameters }[];
  /** By ISO code. */
  limits?: Record<string, Limit>;
  /** What a value of a field, by the names of both, sets in other fields. */
  dependedValues?: Record<string, Record<string, Record<string, string>>>;
  /** The provider's own page in place of sending the form. */
  redirect?: string;
  ending?: Ending;
  /** Only with a code from the player's phone. */
  wantsCode?: boolean;
  /** Its exchange rate is out of date the first time. */
  hasOldRate?: boolean;
  /** Not on the list: other methods lead to it. */
  isStep?: boolean;
}

export const isField = (parameter: Field | Record<string, Field>): parameter is Field =>
  typeof parameter.name === "string";

export const text = (name: string, label: string, changes: Partial<Field> = {}): Field => ({
  name,
  label,
  type: "text",
  value: "",
  required: true,
  ...changes,
});

export const select = (
  name: string,
  label: string,
  multiOptions: Record<string, string>,
  changes: Partial<Field> = {},
): Field => text(name, label, { type: "select", multiOptions, ...changes });

export const hidden = (name: string, value = ""): Field => ({ name, value, type: "hidden" });

const codes = (moneyTypes: string[]) => Object.fromEntries(moneyTypes.map((code) => [code, code]));

/** What every form begins with. */
export const amount = (moneyTypes: string[]) => ({
  amount: text("amount", "Amount"),
  moneyType: select("moneyType", "Currency", codes(moneyTypes)),
});

/** For a method that is paid in other currencies than those of the player's account. */
export const billCurrency = (moneyTypes: string[]) => select("billCurrency", "Pay in", codes(moneyTypes));

const toDataUrl = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/** A short text on a colour. */
export const createLogo = (text: string, colour: string) =>
  toDataUrl(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 60"><rect width="120" height="60" rx="8" fill="${colour}"/>
<text x="60" y="38" font-family="sans-serif" font-size="22" font-weight="bold" fill="#fff" text-anchor="middle">${text}</text></svg>`);

/** A square code, row by row: the dark places are the digits 1 of binary numbers, here written with the base 36. */
export function createQrCode(rows: string): string {
  const numbers = rows.split(" ").map((row) => Number.parseInt(row, 36));
  const size = numbers.length;
  const path = numbers.flatMap((number, y) =>
    [...number.toString(2).padStart(size, "0")].map((digit, x) => (digit === "1" ? `M${x} ${y}h1v1h-1z` : "")),
  );
  return toDataUrl(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-2 -2 ${size + 4} ${size + 4}"><path fill="#fff" d="M-2-2h99v99h-99z"/><path d="${path.join("")}"/></svg>`,
  );
}
