import type { PageHelper } from "../../../runtime/helper/page-helper";
import type { InputFieldProps } from "../../../ui/controls/text-fields/input-field";
import type { ResourceAttributes } from "../../../webapi/json-api";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";

type InputSettings = Pick<InputFieldProps, "inputMode" | "autoComplete" | "autoCapitalize" | "latinDigits">;

export interface FieldDescription {
  kind: "text" | "date" | "country" | "file" | "rules";
  /** What the widget's settings begin with. A field without a pattern takes everything. */
  required?: boolean;
  pattern?: string;
  /** What the account calls it, if it has another name there. */
  account?: string;
  /** How it is typed, and what the browser fills it in with. */
  input?: InputSettings;
}

const PUNCTUATION = '!"#$%&()*+,-./:;<=>?@[]^_`{|}~';

const DIGITS = "0123456789";

/** Takes letters, blanks, apostrophes and what is named. What a text has besides, the player is told when they send it. */
function lettersAnd(taken: string): string {
  const refused = [...PUNCTUATION, ...DIGITS].filter((character) => !taken.includes(character));
  return `^[^${refused.join("").replace(/[\]^-]/g, "\\$&")}]+$`;
}

const NAME = lettersAnd("-.");
const PLACE = lettersAnd("-./");
const NUMBER = lettersAnd(`${DIGITS}-./`);
const ADDRESS = lettersAnd(`${DIGITS}-./,`);
const EMAIL = lettersAnd(`${DIGITS}-._+@`);

const CODE: InputSettings = { autoComplete: "off", autoCapitalize: "characters", latinDigits: true };

/** All that a form can ask for. An operator says which of it, and in which order. */
export const FIELDS = {
  passportNum: { kind: "text", required: true, pattern: NUMBER, account: "passportNumber", input: CODE },
  email: {
    kind: "text",
    required: true,
    pattern: EMAIL,
    input: { inputMode: "email", autoComplete: "email", autoCapitalize: "none" },
  },
  firstName: { kind: "text", required: true, pattern: NAME, input: { autoComplete: "given-name" } },
  familyName: { kind: "text", required: true, pattern: NAME, input: { autoComplete: "family-name" } },
  middleName: { kind: "text", required: false, pattern: NAME, input: { autoComplete: "additional-name" } },
  birthDate: { kind: "date", required: true, pattern: "" },
  country: { kind: "country", required: true, pattern: NAME, account: "countryId" },
  city: { kind: "text", required: true, pattern: PLACE, input: { autoComplete: "address-level2" } },
  playerState: {
    kind: "text",
    required: true,
    pattern: PLACE,
    account: "state",
    input: { autoComplete: "address-level1" },
  },
  address: { kind: "text", required: true, pattern: ADDRESS, input: { autoComplete: "street-address" } },
  zipCode: { kind: "text", required: true, pattern: NUMBER, input: { ...CODE, autoComplete: "postal-code" } },
  phoneNumber: { kind: "text", input: { inputMode: "tel", autoComplete: "tel" } },
  passportFile: { kind: "file", required: true, pattern: "" },
  registrationFile: { kind: "file", required: false, pattern: "" },
  utilityBillFile: { kind: "file", required: false, pattern: "" },
  otherFile: { kind: "file", required: false, pattern: "" },
  bankAccountNumber: { kind: "text", required: true, pattern: NUMBER, input: CODE },
  confirmBankAccountNumber: { kind: "text", account: "bankAccountNumber", input: CODE },
  ifscCode: { kind: "text", required: true, pattern: NUMBER, input: CODE },
  accountHolderName: { kind: "text", required: true, pattern: NUMBER, input: { autoComplete: "name" } },
  rulesConfirm: { kind: "rules" },
} as const satisfies Record<string, FieldDescription>;

export type VerificationFieldName = keyof typeof FIELDS;

type NamesOf<K extends FieldDescription["kind"]> = {
  [N in VerificationFieldName]: (typeof FIELDS)[N] extends { kind: K } ? N : never;
}[VerificationFieldName];

export type DocumentName = NamesOf<"file">;

export const FIELD_NAMES = Object.keys(FIELDS) as VerificationFieldName[];

/** Operators may list fields of their own: these are plain texts. */
export const getField = (name: string): FieldDescription =>
  Object.hasOwn(FIELDS, name) ? FIELDS[name as VerificationFieldName] : { kind: "text" };

export const isDocument = (name: string): name is DocumentName => getField(name).kind === "file";

export const DOCUMENT_NAMES = FIELD_NAMES.filter(isDocument);

/** What stands in a field of each kind. */
interface Values {
  text: string;
  /** "1990-05-01", or "" for none. */
  date: string;
  /** An id; 0 for none. */
  country: number;
  /** The name of a document that is there, or true when it has none. */
  file: string | boolean;
  rules: boolean;
}

export type FieldValues = { [N in VerificationFieldName]: Values[(typeof FIELDS)[N]["kind"]] };

const EMPTY: Values = { text: "", date: "", country: 0, file: "", rules: false };

export const createValue = (name: string) => EMPTY[getField(name).kind];

/** What the account has of a field. */
export function readAccountValue(
  name: string,
  details: UserDetails | null | undefined,
  helper: Pick<PageHelper, "convertDateToString">,
): Values[keyof Values] {
  const { kind, account = name } = getField(name);
  const value = (details as ResourceAttributes | null | undefined)?.[account];
  return (kind === "date" ? helper.convertDateToString(value) : value) || EMPTY[kind];
}

/** Texts and dates that the account has are for the operator alone to change. */
export const isFixed = (
  name: string,
  ...account: [UserDetails | null | undefined, Parameters<typeof readAccountValue>[2]]
) => ["text", "date"].includes(getField(name).kind) && Boolean(readAccountValue(name, ...account));
