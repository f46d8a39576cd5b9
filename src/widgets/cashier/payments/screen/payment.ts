import type { ApiErrorObject } from "../../../../runtime/errors";
import type { PaymentMethod, PaymentParameter } from "../../../../webapi/parsers/payment-method";
import { getPointer } from "../../../shared/field-errors";
import { joinDigits } from "../../../shared/join-digits";
import type { Direction } from "../direction";
import { isCardField } from "../gateway/card-fields";
import type { FieldValues, PaymentFields } from "./model";

/** Parameters that have controls of their own on the page. */
export const OWN_CONTROLS: readonly string[] = ["amount", "moneyType", "billCurrency", "exchangeRateId", "tfaCode"];

/** Methods that show the player an address to which they send coins by themselves. */
const CRYPTO = ["bitcoin", "litecoin", "dogecoin"];

export const isCrypto = (id: string | null) => CRYPTO.includes(id ?? "");

/** What a form says: all that decides which of its fields are wanted. */
export type FormState = Pick<PaymentFields, "values" | "currentCurrency" | "billCurrency" | "useBillCurrencySelector">;

/** A payment as the player has ordered it. What changes on the page from then on changes nothing about it. */
export interface Payment extends PaymentFields {
  method: PaymentMethod;
}

export function getFieldValue(method: PaymentMethod, form: FormState, key: string): unknown {
  if (key === "moneyType") {
    return form.currentCurrency;
  }
  return key === "billCurrency" ? form.billCurrency : form.values[method.id]?.[key];
}

/** Keyboards and pasted texts bring spaces along. Only in a password they may be meant. */
export const trimValues = ({ parameters = {} }: PaymentMethod, values: FieldValues = {}): FieldValues =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => {
      if (typeof value !== "string" || parameters[key]?.type === "password") {
        return [key, value];
      }
      return [key, key === "tfaCode" ? joinDigits(value) : value.trim()];
    }),
  );

/** Some fields are only wanted while another one has a certain value. */
export function isWanted(method: PaymentMethod, form: FormState, { dependencies }: PaymentParameter): boolean {
  const { depends_on = "", show_on_value: wanted } = dependencies ?? {};
  if (!wanted) {
    return true;
  }
  const value = getFieldValue(method, form, depends_on);
  return Array.isArray(wanted) ? wanted.includes(value) : value === wanted;
}

/** What a field can be. Of any other type nothing is shown. */
const FIELD_TYPES = ["text", "password", "tel", "date", "select", "datalist", "note", "image", "mask"] as const;
export type FieldType = (typeof FIELD_TYPES)[number];

/** The form of this method knows the banks of each country, and no other kinds of field. */
const ASTRO_PAY_TYPES: readonly FieldType[] = ["text", "password", "select"];

const hasOwnControl = ({ originalId }: PaymentMethod, { pointer, required }: PaymentParameter) =>
  // This method's code stands on a card, and is wanted from the beginning.
  OWN_CONTROLS.includes(pointer) && !(originalId === "algocharge" && pointer === "tfaCode" && required);

/** The parameters that stand on the page as fields, in their order. */
export function getShownFields(method: PaymentMethod, form: FormState): PaymentParameter[] {
  const types: readonly string[] = method.originalId === "astro-pay" ? ASTRO_PAY_TYPES : FIELD_TYPES;
  return Object.values(method.parameters ?? {}).filter(
    (parameter) =>
      parameter.pointer &&
      !hasOwnControl(method, parameter) &&
      types.includes(parameter.type ?? "") &&
      !isCardField(method, parameter) &&
      isWanted(method, form, parameter),
  );
}

/** Whether the player sees a field for the code of the second factor. */
export const hasCodeField = (method: PaymentMethod, form: PaymentFields) =>
  form.showTfaCode || getShownFields(method, form).some(({ pointer }) => pointer === "tfaCode");

/** The pointer of the field that an error of the web API belongs to. */
export const getErrorKey = (error: ApiErrorObject) => getPointer(error).replace(/^data\/attributes\//, "");

/** What the web API gets of a payment: texts by the names that it has given to the fields. */
export function createPaymentData(payment: Payment): Record<string, string> {
  const { method, billCurrency, currentCurrency, useBillCurrencySelector } = payment;
  const data: Record<string, string> = {};
  for (const [key, parameter] of Object.entries(method.parameters ?? {})) {
    if (key === "exchangeRateId") {
      if (useBillCurrencySelector && billCurrency !== currentCurrency) {
        data.exchangeRateId = payment.exchangeRateId === -1 ? "" : String(payment.exchangeRateId);
      }
    } else if (!["note", "image"].includes(parameter.type ?? "") && isWanted(method, payment, parameter)) {
      data[parameter.name] = String(payment.values[method.id]?.[key] || "");
    }
  }
  const moneyType = payment.paymentCurrencies.find((code) => code === currentCurrency) ?? "";
  const charged = useBillCurrencySelector ? billCurrency : moneyType;
  return {
    ...data,
    // Asked for by the answer to the first try, whether or not the method's form knows of it.
    ...(payment.showTfaCode && { tfaCode: String(payment.values[method.id]?.tfaCode || "") }),
    amount: payment.amountString,
    moneyType,
    ...(charged && payment.paymentBillCurrencies.includes(charged) && { billCurrency: charged }),
  };
}

/** Whether there is something to press: some methods only tell the player what to do, and a limit may be in the way. */
export function isPayable(direction: Direction, method: PaymentMethod, form: PaymentFields): boolean {
  const { currentCurrency, paymentLimitErrors } = form;
  const hasButton =
    direction.type === "deposit" ? !isCrypto(method.id) && !isInformation(direction, method) : hasAmount(method);
  return hasButton && currentCurrency !== null && !paymentLimitErrors[currentCurrency];
}

export const hasAmount = ({ parameters = {} }: PaymentMethod) => "amount" in parameters;

/** The method is no form, but a text that says how to pay. What can be cashed out has a form, whatever is said besides. */
export const isInformation = ({ type }: Direction, method: PaymentMethod) =>
  "textInfo" in method && (type === "deposit" || !hasAmount(method));

/** Some methods are only offered to players of certain countries. */
export const isAllowedIn = (method: PaymentMethod | undefined, country: string | null = "") =>
  method !== undefined && (method.allowedCountries?.includes((country ?? "").toLowerCase()) ?? true);
