import type { InputFieldProps } from "../../../../ui/controls/text-fields/input-field";

type Hints = Pick<InputFieldProps, "autoComplete" | "inputMode" | "autoCapitalize" | "spellCheck">;

/** Nobody's language: the keyboard must neither mend it nor begin it with a capital letter. */
const CODE: Hints = { autoCapitalize: "none", spellCheck: false };

/** What fields hold, by a part of their names. The first one counts. */
const KINDS: readonly [name: RegExp, hints: Hints][] = [
  [/tfa-?code|^otp/i, { ...CODE, autoComplete: "one-time-code" }],
  [/e-?mail/i, { ...CODE, autoComplete: "email", inputMode: "email" }],
  [/phone|mobile/i, { autoComplete: "tel", inputMode: "tel" }],
  [/card-?number/i, { autoComplete: "cc-number", inputMode: "numeric" }],
  [/card-?holder/i, { autoComplete: "cc-name", spellCheck: false }],
  [/cvv|cvc/i, { autoComplete: "cc-csc", inputMode: "numeric" }],
  [/first-?name/i, { autoComplete: "given-name", spellCheck: false }],
  [/last-?name|surname/i, { autoComplete: "family-name", spellCheck: false }],
  [/zip|post(al)?-?code/i, { ...CODE, autoComplete: "postal-code" }],
  [/street/i, { autoComplete: "street-address", spellCheck: false }],
  [/city/i, { autoComplete: "address-level2", spellCheck: false }],
  [/user-?name/i, { ...CODE, autoComplete: "username" }],
  [/owner|beneficiary-?name/i, { autoComplete: "name", spellCheck: false }],
  [/code|number|account|address|iban|bic|voucher|reference|(^|[a-z])id$/i, { ...CODE, autoComplete: "off" }],
];

/** What helps the player to fill in a field of which only the name is known. */
export const getHints = (name: string): Hints => KINDS.find(([pattern]) => pattern.test(name))?.[1] ?? {};
