/*
 * Tabulates which fields a payment form needs for each method, split into deposits, withdrawals
 * and methods whose fields are the same both ways. An entry is either a set of options that
 * departs from a plain text, or a function that puts the field into the form's `parameters`
 * itself, through the `utils` it is handed. Functions serve where a field depends on the form at
 * hand, such as its language, the player or the direction. The option constants are shared by many
 * entries, so changing one changes each field that uses it.
 */
import type { PaymentParameter } from "../../../../webapi/parsers/payment-method";
import type { PaymentType } from "../direction";
import type { BamboraUtils } from "./bambora-utils";

/** The methods of the gateway. With "bambora-" in front they are the ids under which the web API offers them. */
export type PaymentMethodId =
  | "creditcard"
  | "sirenpay"
  | "bankdomestic"
  | "bankintl"
  | "directa24"
  | "interac"
  | "luqapay"
  | "help2pay"
  | "paramountinterac"
  | "bankdeposit"
  | "aircash"
  | "aircashWalletDeposit"
  | "mifinity"
  | "muchbetter"
  | "neteller"
  | "skrill"
  | "skrillqco"
  | "venuspoint"
  | "pay4fun"
  | "sticpay"
  | "aircashVoucherDeposit"
  | "neosurfvoucher"
  | "paysafecard"
  | "AstroPayCard"
  | "apco"
  | "coinspaid"
  | "cryptocurrency";

/**
 * Partial, so that an entry names only what differs from a required text.
 */
export type ParameterOptions = Partial<PaymentParameter>;
export type MethodParameters = Record<string, PaymentParameter>;

/** The form that fields are added to, and the method's id. */
export interface MethodForm {
  utils: BamboraUtils;
  /**
   * The functions in the table write their fields into this record.
   */
  parameters: MethodParameters;
  id: string;
  /**
   * Entries under `both` have no direction of their own and must read it here, as `apco` does.
   */
  direction: PaymentType;
}

/** How a field differs from a text that must be entered, or what adds it. */
type Field = ParameterOptions | ((form: MethodForm, name: string) => void);

/**
 * Missing text becomes an empty string. "(66) 1-2" becomes "6612".
 */
export const onlyDigit = (text?: string) => (text ?? "").replace(/\D/g, "");
/**
 * Empty text stays empty instead of turning into a lone plus. A plus that was typed is dropped
 * with the other signs and put back once, so "+66 12" and "66 12" both give "+6612".
 */
export const phoneNumberWithPlus = (text?: string) => (text ? `+${onlyDigit(text)}` : "");

const text: ParameterOptions = {};
/**
 * `findEmptyField` passes over such a field when nothing was entered.
 */
const optional: ParameterOptions = { required: false };
/**
 * The entered text stays as typed; `processBeforeSent` runs only when `getFormValues` builds the
 * request.
 */
const digits: ParameterOptions = { processBeforeSent: onlyDigit };
const withPlus: ParameterOptions = { processBeforeSent: phoneNumberWithPlus };
/**
 * The field's name is passed on because the same list is called `service` for a deposit and
 * `bankName` for a withdrawal.
 */
const banks: Field = ({ utils, parameters, id }, name) => utils.addHelp2PayServiceParameter(parameters, id, name);

/**
 * Other code relies on these names: `setUp` loads the encrypter when it finds
 * `encCreditcardNumber` or `encCvv`, and `getFormValues` splits `customExpiryDate` into a month
 * and a year.
 */
const card: Record<string, Field> = {
  encCreditcardNumber: text,
  customExpiryDate: { type: "date", dateFormat: "MM/yy", showMonthYearPicker: true },
  encCvv: text,
  cardHolder: text,
};

/** What the gateway wants to know of a payment, by method and in the order of the form. The web API leaves it to us. */
export const methodFields: Record<PaymentType | "both", Partial<Record<PaymentMethodId, Record<string, Field>>>> = {
  deposit: {
    neosurfvoucher: { voucherNumber: text },
    luqapay: { service: text },
    muchbetter: { phoneNumber: digits },
    // The gateway has a use for the country, the player has none.
    directa24: { countryId: { type: "hidden", label: "" }, service: text, nationalId: text },
    help2pay: { service: banks },
    aircashVoucherDeposit: { couponCode: text },
  },
  withdrawal: {
    neosurfvoucher: { email: text },
    luqapay: { accountNumber: withPlus, swiftCode: text },
    muchbetter: { phoneNumber: digits },
    directa24: {
      nationalId: text,
      nationalIdType: optional,
      bankCode: text,
      bankBranch: text,
      bankAccount: text,
      // A function, since the labels need the localized strings of `utils`, which are at hand only
      // once a form is built.
      accountType: ({ utils, parameters, id }, name) => {
        const multiOptions = {
          C: utils.getLocalizedString("pw-cashier-bambora-directa24-accountType-C"),
          S: utils.getLocalizedString("pw-cashier-bambora-directa24-accountType-S"),
        };
        utils.addMethodParameter(parameters, id, name, { type: "select", value: "", multiOptions });
      },
    },
    help2pay: { accountNumber: text, beneficiaryName: text, bankName: banks },
    aircash: { phoneNumber: withPlus },
    mifinity: { destinationAccount: text },
    interac: { email: optional, mobile: { ...optional, ...digits } },
    paysafecard: { email: text, firstName: optional, lastName: optional },
    bankdomestic: { accountNumber: text, beneficiaryName: text },
    bankintl: {
      bic: text,
      accountNumber: text,
      beneficiaryName: optional,
      beneficiaryStreet: optional,
      beneficiaryZip: optional,
      beneficiaryCity: optional,
      beneficiaryState: optional,
      beneficiaryCountry: optional,
      bankName: optional,
      branchName: optional,
      branchAddress: optional,
      branchCode: optional,
    },
    AstroPayCard: {
      phoneNumber: ({ utils, parameters, id }, name) => utils.addPhoneNumberParameter(parameters, id, name),
    },
    paramountinterac: { securityQuestion: text, securityAnswer: text },
  },
  both: {
    creditcard: card,
    sirenpay: card,
    skrill: { email: text },
    skrillqco: { service: ({ utils, parameters, id }) => utils.addSkrillQCOServiceParameter(parameters, id) },
    apco: {
      service: ({ utils, parameters, id, direction }) =>
        utils.addApcoServiceParameter(parameters, id, direction, { required: false }),
    },
    venuspoint: { username: text, password: { type: "password" } },
    neteller: { account: text },
    pay4fun: {
      // The player's address is read when the form is built and stands in the field from the
      // start.
      email: ({ utils, parameters, id }, name) =>
        utils.addMethodParameter(parameters, id, name, { value: utils.getEmail() }),
    },
  },
};
