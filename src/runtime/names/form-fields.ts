/** What a field holds, which decides on its control. */
export type FieldValueType =
  | "string"
  | "password"
  | "email"
  | "tel"
  | "number"
  | "integer"
  | "float"
  | "date"
  /** Plain text; some forms show it to be read only. */
  | "text"
  | "image"
  | "boolean"
  | "checkbox"
  | "select"
  | "radio"
  | "file"
  | "captcha"
  | "hidden"
  /** An agreement: the player has to read it to its end. */
  | "document"
  /** A group of fields. */
  | "array"
  /** Anything, kept as it is. */
  | "object";

/** Fields with a part of their own in a form. */
export type FieldSubtype =
  | "login"
  | "activationCode"
  | "rulesConfirmation"
  /** Drawn as one box for each character. */
  | "splitInputs"
  // Filled in from what the page knows.
  | "accessToken"
  | "referralCode"
  | "bonusCode"
  | "queryStringData"
  | "cookieData"
  // Sent with a value of the page's own, whatever stands in the field.
  | "skinKey"
  | "notificationLang"
  | "sendInfoNotifications"
  | "sendSystemNotifications";

/** The text keys of what is wrong with a field; "{0}" in the texts is the field's label. */
export type FormErrorKey =
  | "pw-fe-required-error"
  | "pw-fe-unformat-error"
  | "pw-fe-captcha-error"
  | "pw-fe-password-unconfirm-error"
  | "pw-fe-rules-unconfirm-error"
  | "pw-bank-account-number-unconfirm-error";

export interface FieldOption {
  value: string | number;
  label: string;
  selected?: boolean;
}

/** Another field has a say in this one's value, or in one of its attributes. */
export interface FieldDependency {
  /** The other field. */
  name: string;
  /** What is set here, and what is read there: the value unless an attribute is named. */
  place?: FieldAttribute;
  origin?: FieldAttribute;
  /** With a condition, what is set is whether it holds. */
  condition?: "equally" | "unequal" | null;
  value?: unknown;
}

/** A field of a form as the web API describes it. Widgets describe fields of their own in the same words. */
export interface FieldDescription {
  /** Its key among the values and errors of the form. */
  name: string;
  type?: FieldValueType;
  subtype?: FieldSubtype;
  label?: string;
  placeholder?: string;
  description?: string;
  /** What it starts with. */
  value?: unknown;
  required?: boolean;
  hidden?: boolean;
  disabled?: boolean;
  /** Neither checked nor sent. */
  unUse?: boolean;
  /** Wants a second field, named `<name>_confirm`, with the same value; that one names this one as its `confirmField`. */
  confirm?: boolean;
  confirmField?: string;
  /** The options of a select or radio field, or the name of the list that they come from. */
  multiOptions?: FieldOption[];
  resourceType?: string;
  /** The query param or the cookie that "queryStringData" and "cookieData" are read from. */
  origin?: string;
  depends?: readonly FieldDependency[];
  /** The value stays when another field changes one of the attributes. */
  dontResetDependsValue?: boolean;
  /** The id of the country whose phone numbers it takes. */
  telMask?: number | string;
  mask?: string;
  /** Stands in the mask for what is still to be typed. */
  maskChar?: string;
  maskPlaceholder?: string;
  /** The characters of the mask and what they let through, as JSON. */
  maskFormatChars?: string;
  // How the boxes of "splitInputs" behave.
  showSplitChar?: boolean;
  showSplitTextAsChar?: boolean;
  returnMaskSplit?: boolean;
  splitTextUnLimitLength?: boolean;
}

/** A button of a form. */
export interface ButtonDescription {
  name: string;
  type?: string;
  /** Its text. */
  value?: string;
  disabled?: boolean;
  /** Where it sends to, and how; the form's own address and method unless it says so. */
  action?: string;
  method?: string;
  /** What it sends besides. */
  parameters?: object[];
  /** Seconds until it can be pressed again. */
  resendWaitTime?: number;
}

export type FieldAttribute = keyof FieldDescription | keyof ButtonDescription;
