import type { FieldValueType } from "../../runtime/names/form-fields";
import type { ResourceAttributes } from "../json-api";

/** A field of a method's form. */
export interface PaymentParameter {
  /** `<group>/<name>`, or the name alone: where the parameter stands in the method, and in the errors of a payment. */
  pointer: string;
  /** Its name in what is sent. */
  name: string;
  type?: FieldValueType | "datalist" | "mask" | "note";
  value?: unknown;
  label?: string;
  placeholder?: string;
  description?: string;
  required?: boolean;
  read_only?: boolean;
  copy_button?: boolean;
  mask?: string;
  pattern?: string;
  maxLength?: number;
  /** Texts by value. */
  multiOptions?: Record<string, string>;
  /** Only wanted while another field has a value, or one of several. */
  dependencies?: { depends_on?: string; show_on_value?: unknown };
  dateFormat?: string;
  showMonthYearPicker?: boolean;
  maxDate?: string;
  /** Several fields of which one is shown are sent under the same name: theirs without "_" and this. */
  postfix?: string;
  /** Only helps to fill in another field. */
  notSend?: boolean;
  /** Marks of the web API's own. */
  has_errors?: boolean;
  errors?: unknown[];
  /** Makes what is sent out of what the player has entered. */
  processBeforeSent?(value: string): string;
}

/** A choice that the operator offers in place of a method: the method with some of its form filled in. */
export interface PaymentPreset {
  id: string;
  label: string;
  /** What is filled in, by name. */
  inputs: Record<string, { id: string; value: unknown }>;
}

/** Amounts are in the smallest unit of the currency. */
export interface PaymentLimit {
  id: string;
  /** A code of `DepositLimitErrorCode`. */
  type: number;
  /** What is left of them now. There may be no limits. */
  limit?: number;
  daily?: number;
  weekly?: number;
  monthly?: number;
  /** Per cent. */
  feeRate: number;
  minFee: number;
  /** Seconds until the next cash-out. */
  lockPeriod: number;
}

/** A way to pay in or out; the rest of it is as the payment system has it. */
export interface PaymentMethod {
  /** The method's own id or, for a choice of the operator, that of the preset. */
  id: string;
  /** The method's own id, under which it is asked for. */
  originalId: string;
  label?: string;
  /** The address of a picture. */
  logo?: string;
  /** Both are markup; a method that is nothing but a text has the second one. */
  description?: string;
  textInfo?: string;
  /** Who carries the payment out in place of the operator's own payment system. */
  gateway?: string;
  /** ISO codes of countries in lower case: players elsewhere are not offered it. */
  allowedCountries?: string[];
  /** ISO codes of the currencies that it takes. */
  moneyTypes?: string[];
  /** By ISO code. */
  limits: Record<string, PaymentLimit>;
  /** The method's form by pointer. A list of methods does without the forms. */
  parameters?: Record<string, PaymentParameter>;
  /** What a value of a field, by the names of both, sets in other fields. */
  dependedValues: Record<string, Record<string, ResourceAttributes>>;
  form?: ResourceAttributes;
  bankDetails?: ResourceAttributes;
  /** The provider's own page in place of a form. */
  redirect?: { location: string };
  /** A page that a tap on the method opens. */
  redirectUrl?: string;
  /** The address of a script that the method cannot do without. */
  jsTag?: string;
  /** The least that can be paid, by ISO code. */
  minAmount?: Record<string, number>;
  /** Where coins are sent to, and a picture of it: a text, or one for each currency. */
  address?: unknown;
  qrCode?: unknown;
  /** Banks to choose from, by country. */
  banks?: unknown;
  /** The operator's choices, if the method is offered through them: then this is one of them. */
  presets: Record<string, PaymentPreset>;
  isPreset: boolean;
  /** The choice that the player made, when the method was asked for through it. */
  isFromPreset: boolean;
  fromPreset?: PaymentPreset;
}

export interface PaymentMethods {
  paymentMethods: Record<string, PaymentMethod>;
  /** The ids in the operator's order. */
  paymentMethodsList: string[];
  /** A notice above the list. */
  paymentText: { text?: string };
}
