/*
 * Provides payment methods that each show a rare case: odd fields, limits, fees, pages, scripts
 * and ways to end. Nearly all start from the same plain form of amount and currency, and state
 * only what differs. The cases that differ in their limit or ending alone are kept in lists of
 * their own and join the others in the exported list. Some endings lead on to steps, which are
 * methods in that list too and are tied to them by id.
 */
import { DepositLimitErrorCode as Code } from "../../../../src/runtime/enums/deposit-limit-error-code";
import { countries, countryId } from "../countries";
import { amount, billCurrency, createLogo, type Ending, hidden, type Limit, type Method, select, text } from "./method";

/**
 * The account currencies of every method here. Limits that apply everywhere are also spread over
 * these codes.
 */
const EUROPE = ["EUR", "USD"];

/** A plain method of which one thing is not as usual. */
const create = (id: string, label: string, { attributes, ...changes }: Partial<Method> = {}): Method => ({
  id,
  attributes: { label, moneyTypes: EUROPE, ...attributes },
  parameters: amount(EUROPE),
  ...changes,
});

/**
 * The place is the path of a field in the form: "card/number" becomes the pointer
 * "data/attributes/card/number". Without a place the source is undefined, and the error belongs to
 * the form as a whole. The same sentence serves as title and detail.
 */
const createError = (detail: string, place?: string, code?: string): Ending => ({
  type: "error",
  errors: [{ status: 422, code, title: detail, detail, source: place && { pointer: `data/attributes/${place}` } }],
});

/**
 * Each row becomes a method with the plain form, so only what follows the sending differs. The
 * step "terminal" has to match the id of the method below, and the address of "order" names the id
 * "razorpay" in its path. The "stray-error" points at a card number on purpose, as its own form
 * has only amount and currency. Redirects and frames without an address would go on to the
 * provider's payment page.
 */
const endings: [id: string, label: string, ending: Ending][] = [
  ["thanks", "Says thank you", { type: "done", description: ["Thank you! This was quick.", "Bye."] }],
  ["refused", "Says no", { type: "refused", description: ["Your bank has refused the payment."] }],
  ["speechless", "Says no without a word", { type: "refused" }],
  ["no-code", "Wants a code from elsewhere", createError("Please confirm by phone.", "tfaCode", "tfaRequired")],
  ["stray-error", "Error at a field of another method", createError("This card is too old.", "card/number")],
  ["plain-error", "Error at no field", createError("We do not take payments at night.")],
  ["form", "Form to fill in", { type: "form", target: "_self" }],
  ["window-form", "Form for a window", { type: "form", target: "_blank" }],
  ["sent-form", "Form that sends itself", { type: "sent-form", target: "_self" }],
  ["sent-window-form", "Form that opens a window", { type: "sent-form", target: "_blank" }],
  ["lost-form", "Form for nobody knows whom", { type: "sent-form", target: "elsewhere" }],
  ["terminals", "Leads to a gateway", { type: "gateway", step: "terminal" }],
  ["rbk-money", "RBK Money", { type: "invoice" }],
  ["order", "Razorpay", { type: "order", address: "{api}/payments/deposits/razorpay/confirm" }],
  ["unknown", "Unknown answer", { type: "unknown" }],
  ["bank-app", "Opens an app", { type: "redirect", address: "examplebank://pay?order=1" }],
  ["script-window", "Script for a window", { type: "redirect", address: "javascript:alert(document.domain)" }],
  ["script-frame", "Script for a frame", { type: "iframe", address: "javascript:alert(document.domain)" }],
];

/**
 * Reached through the ending of "terminals", whose step is this id; renaming one without the other
 * breaks the link. Although isStep keeps it from being offered, it still belongs in the exported
 * list. Its field has the place "terminal/number" but the name "terminalNumber".
 */
const terminal = create("terminal", "Terminal", {
  parameters: { ...amount(EUROPE), terminal: { number: text("terminalNumber", "Number of the terminal") } },
  isStep: true,
});

/** What the page hears of the provider's checkout comes back in a form. */
const razorpay = create("razorpay", "Razorpay", {
  parameters: { ...amount(EUROPE), razorpay_payment_id: text("razorpay_payment_id", "Payment") },
  isStep: true,
});

/**
 * Covers each type that a Field can have, both beside the amount and within a group. Fields made
 * by text or select are required unless told otherwise, so nearly all in the group switch that
 * off; the owner is the only required one there that starts empty, since the country is preset.
 * The phone number refers to the country by its place, "fields/country", not by its name alone.
 * The mask takes six digits, as in 12-34-56, and the pattern accepts 1234567A. Label and
 * moneyTypes are repeated because Partial makes the attributes optional as a whole, not the parts
 * they require.
 */
const everyField = create("every-field", "Every kind of field", {
  attributes: {
    label: "Every kind of field",
    moneyTypes: EUROPE,
    description: "Only the <b>owner</b> has to be named.",
  },
  parameters: {
    ...amount(EUROPE),
    reference: text("reference", "Reference", { value: "RF18 5390 0754 7034", read_only: true, copy_button: true }),
    fields: {
      owner: text("owner", "Owner of the account"),
      password: text("password", "Password", { type: "password", required: false }),
      country: select("country", "Country", Object.fromEntries(countries.map(({ id, name }) => [id, name])), {
        value: String(countryId("IE")),
      }),
      phone: text("phone", "Phone number", {
        type: "tel",
        required: false,
        dependencies: { depends_on: "fields/country" },
      }),
      birthday: text("birthday", "Birthday", { type: "date", required: false, maxDate: "2009-01-01" }),
      expiry: text("expiry", "Valid until", {
        type: "date",
        required: false,
        dateFormat: "MM/yy",
        showMonthYearPicker: true,
      }),
      bank: text("bank", "Bank", {
        type: "datalist",
        required: false,
        multiOptions: { 1: "Bank of Galway", 2: "Liffey Bank", 3: "Harbour Savings" },
      }),
      sortCode: text("sortCode", "Sort code", { type: "mask", required: false, mask: "..-..-.." }),
      taxNumber: text("taxNumber", "Tax number", { required: false, pattern: "\\d{7}[A-Z]{1,2}" }),
      notice: text("notice", "", { type: "note", value: "The bank may ask you for a code.", required: false }),
      picture: text("picture", "", { type: "image", value: createLogo("sample", "#44506b"), required: false }),
      terminal: hidden("terminal", "7"),
    },
  },
});

/** What is chosen in one field shows others, or fills them in. */
const dependent = create("dependent", "Fields that depend on others", {
  parameters: {
    ...amount(EUROPE),
    transfer: {
      speed: select("speed", "How fast", { 1: "Within a minute", 2: "Today", 3: "Within a week" }),
      reason: text("reason", "Why so fast?", {
        dependencies: { depends_on: "transfer/speed", show_on_value: ["1", "2"] },
      }),
      iban: text("iban", "IBAN", { dependencies: { depends_on: "moneyType", show_on_value: "EUR" } }),
      routing: text("routing", "Routing number", { dependencies: { depends_on: "moneyType", show_on_value: "USD" } }),
      branch: select("branch", "Branch", { galway: "Galway", dublin: "Dublin" }),
      city: text("city", "City"),
      zipCode: text("zipCode", "Postal code"),
    },
  },
  dependedValues: {
    branch: { galway: { city: "Galway", zipCode: "H91 X4P2" }, dublin: { city: "Dublin", zipCode: "D02 X285" } },
  },
});

/**
 * Parameters given to create replace the plain form and are not merged with it, so amount and
 * moneyType have to be repeated here. The account stays in EUR or USD while the bill can differ:
 * withBill(["INR"]) leaves rupees as the only choice to pay in.
 */
const withBill = (currencies: string[]) => ({
  ...amount(EUROPE),
  billCurrency: billCurrency(currencies),
  exchangeRateId: hidden("exchangeRateId"),
});

/**
 * Gives { EUR: limit, USD: limit }. Both codes hold the same object, so a change made through one
 * would show in the other.
 */
const inAll = (limit: Limit) => Object.fromEntries(EUROPE.map((code) => [code, limit]));

/**
 * Amounts such as 1_00 are the plain number 100, grouped to read as 1.00 in a currency with two
 * decimals. The lock of "locked" is 5 * 3600 + 40 * 60 = 20400 seconds, or 5 hours and 40 minutes.
 * "used-up" limits EUR alone, so the same method can still be tried in USD. "two-limits" adds two
 * codes into one number, which can be taken apart again only while each code is a bit of its own.
 * The type 8192 is written as a bare number because it is meant to be one that the page does not
 * know.
 */
const limited: Method[] = [
  create("unverified", "Only after verification", { limits: inAll({ type: Code.NOT_VERIFIED }) }),
  create("restricted", "Restricted", { limits: inAll({ type: Code.WITHDRAWAL_RESTRICTED }) }),
  create("locked", "Once a day", {
    limits: inAll({ type: Code.LIMIT_LAST_DEPOSIT_INTERVAL, limit: 0, lockPeriod: 5 * 3600 + 40 * 60 }),
  }),
  create("used-up", "Limit used up in euros", { limits: { EUR: { type: Code.LIMIT_DAILY, limit: 1_00 } } }),
  create("two-limits", "Two limits at once", {
    limits: inAll({ type: Code.LIMIT_WEEKLY + Code.LIMIT_PS_DAILY, limit: 1_00 }),
  }),
  create("new-limit", "A limit that the page does not know", { limits: inAll({ type: 8192, limit: 1_00 }) }),
];

/** For whoever builds the page: each of them has something that few real ones have. */
export const unusual: Method[] = [
  everyField,
  dependent,
  create("code", "With a code from the phone", {
    parameters: { ...amount(EUROPE), tfaCode: text("tfaCode", "Code", { required: false }) },
    wantsCode: true,
  }),
  create("exchange", "Paid in another currency", { parameters: withBill(["EUR", "USD", "INR", "JPY"]) }),
  create("old-rate", "Exchange rate runs out", { parameters: withBill(["INR"]), hasOldRate: true }),
  create("advice", "Text for deposits alone", {
    attributes: { label: "Text for deposits alone", moneyTypes: EUROPE, textInfo: "Ask at the desk of your club." },
  }),
  create("fee", "With a fee", { limits: inAll({ feeRate: 2.5, minFee: 1_00 }), parameters: withBill(["EUR", "USD"]) }),
  ...limited,
  create("page", "Page of the provider", {
    attributes: {
      label: "Page of the provider",
      moneyTypes: EUROPE,
      redirectUrl:
        "{providers}/page?player={player}&direction={direction}&amount=20&currency=EUR&label=Page+of+the+provider",
    },
  }),
  create("late-page", "Page in place of the form", {
    redirect:
      "{providers}/page?player={player}&direction={direction}&amount=20&currency=EUR&label=Page+in+place+of+the+form",
  }),
  create("script", "With a script of its own", {
    attributes: { label: "With a script of its own", moneyTypes: EUROPE, jsTag: "{providers}/scripts/method.js" },
  }),
  ...endings.map(([id, label, ending]) => create(id, label, { ending })),
  terminal,
  razorpay,
];
