import type { InputFieldProps } from "../../../../ui/controls/text-fields/input-field";

type Hints = Pick<InputFieldProps, "autoComplete" | "inputMode" | "autoCapitalize" | "spellCheck" | "latinDigits">;

/** Nobody's language: the keyboard must neither mend it nor begin it with a capital letter. */
const CODE: Hints = { autoCapitalize: "none", spellCheck: false };

/** People write them with the digits of their own language. */
const NAME: Hints = { spellCheck: false, latinDigits: false };

/** What fields hold, by a part of their names. The first one counts. */
const KINDS: readonly [name: RegExp, hints: Hints][] = [
  [/tfa-?code|^otp/i, { ...CODE, autoComplete: "one-time-code" }],
  [/e-?mail/i, { ...CODE, autoComplete: "email", inputMode: "email" }],
  [/phone|mobile/i, { autoComplete: "tel", inputMode: "tel" }],
  [/card-?number/i, { autoComplete: "cc-number", inputMode: "numeric" }],
  [/card-?holder/i, { autoComplete: "cc-name", spellCheck: false }],
  [/cvv|cvc/i, { autoComplete: "cc-csc", inputMode: "numeric" }],
  [/first-?name/i, { ...NAME, autoComplete: "given-name" }],
  [/last-?name|surname/i, { ...NAME, autoComplete: "family-name" }],
  [/zip|post(al)?-?code/i, { ...CODE, autoComplete: "postal-code" }],
  // The number of an owner is no name.
  [/(number|code|iban|[a-z]id)$/i, { ...CODE, autoComplete: "off" }],
  [/street/i, { ...NAME, autoComplete: "street-address" }],
  [/city/i, { ...NAME, autoComplete: "address-level2" }],
  [/user-?name/i, { ...CODE, autoComplete: "username" }],
  [/owner|beneficiary-?name/i, { ...NAME, autoComplete: "name" }],
  [/note|remark|comment|message/i, { latinDigits: false }],
  [/code|number|account|address|iban|bic|voucher|reference|(^|[a-z])id$/i, { ...CODE, autoComplete: "off" }],
];

/** What helps the player to fill in a field of which only the name is known. */
export const getHints = (name: string): Hints => KINDS.find(([pattern]) => pattern.test(name))?.[1] ?? {};
