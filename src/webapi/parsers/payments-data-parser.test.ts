/*
 * Feeds hand-made documents to `PaymentsDataParser` and compares what comes out. `createDocument`
 * wraps one method and links it to the resources given with it, and `preset` makes the choices
 * that can stand in its place. One parser serves the whole run, so a result may depend on nothing
 * but the document and the `fromPreset` passed in. Where a test uses `toEqual`, a key that is
 * undefined counts as absent; `toMatchObject` checks just the keys it names.
 */
import { beforeEach, expect, test } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import type { ApiDocument, Resource } from "../json-api";
import { PaymentsDataParser } from "./payments-data-parser";

const parser = new PaymentsDataParser();

/** A method with one related resource for each of the given ones. */
function createDocument(method: Partial<Resource>, included: Resource[] = []): ApiDocument {
  const relationships: NonNullable<Resource["relationships"]> = {};
  for (const { type, id } of included) {
    // Appends instead of assigning, since a type can occur more than once: the three limits of the
    // first test must all stay linked.
    relationships[type] = { data: [...((relationships[type]?.data ?? []) as Resource[]), { type, id }] };
  }
  // `method` is spread last, so it can replace the type and the id, but `relationships` passed in
  // it would drop the links built above.
  return { data: [{ type: "payment-methods", id: "visa", relationships, ...method }], included };
}

/**
 * The parameters inside `attributes` are values to fill in, read from their first group; the
 * `parameters` beside them change the method's form. Without the latter a preset takes over the
 * form as it is.
 */
const preset = (id: string, parameters?: Resource["parameters"]): Resource => ({
  type: "payment-gateway-preset",
  id,
  attributes: { label: `Pay by ${id}`, parameters: { astro: { bank: id, note: "" } } },
  parameters,
});

// `parseHistoryResultData` fetches this model to read its dates.
beforeEach(() => Facade.instance().registerParam("helperModel", new HelperModel()));

test("a method is put together from all that belongs to it", () => {
  const form = { action: "/pay", method: "post" };
  // The resource's id must win over the "x" among the attributes. "17-USDT-TRC20" gives
  // "USDT-TRC20" just because `moneyTypes` names that code; cut at the last dash it would be
  // "TRC20". "USD" has no dash and is taken whole.
  const document = createDocument({ attributes: { label: "Visa", id: "x", moneyTypes: ["USDT-TRC20"] } }, [
    { type: "payment-limits", id: "17-EUR", attributes: { type: 64, daily: "5000" } },
    { type: "payment-limits", id: "USD" },
    { type: "payment-limits", id: "17-USDT-TRC20", attributes: { limit: null } },
    { type: "depended-values", id: "1", attributes: { elementName: "country", possibleValues: { DE: { bank: "" } } } },
    { type: "redirect", id: "1", attributes: { location: "https://pay.com", code: 302 } },
    { type: "form", id: "1", attributes: form },
    { type: "bank-details", id: "1", attributes: { iban: "DE02" } },
  ]);
  // Pushed after the links are made, so no method refers to it: the text is found by its type
  // alone.
  document.included?.push({ type: "payment-text", id: "1", attributes: { text: "Only cards of your own" } });
  // What a limit gets when it says nothing. The amounts have no such default: a `limit` of null
  // has to come out as undefined, not as 0.
  const none = { type: 0, feeRate: 0, minFee: 0, lockPeriod: 0 };
  expect(parser.parsePaymentsData(document)).toEqual({
    paymentMethods: {
      visa: {
        id: "visa",
        originalId: "visa",
        label: "Visa",
        moneyTypes: ["USDT-TRC20"],
        limits: {
          EUR: { ...none, id: "17-EUR", type: 64, daily: 5000 },
          USD: { ...none, id: "USD" },
          "USDT-TRC20": { ...none, id: "17-USDT-TRC20" },
        },
        dependedValues: { country: { DE: { bank: "" } } },
        redirect: { location: "https://pay.com" },
        form,
        bankDetails: { iban: "DE02" },
        presets: {},
        isPreset: false,
        isFromPreset: false,
      },
    },
    paymentMethodsList: ["visa"],
    paymentText: { text: "Only cards of your own" },
  });
});

test("ids that are numbers are read as texts", () => {
  const document = createDocument({ id: 7 as never }, [{ type: "payment-gateway-preset", id: 8 as never }]);
  expect(parser.parsePaymentsData(document).paymentMethods).toMatchObject({ 8: { id: "8", originalId: "7" } });
});

test("a method's presets stand in its place, each with its own form", () => {
  const amount = { name: "amount", value: "" };
  const iban = { name: "iban", value: "", required: true };
  const moneyType = { name: "moneyType", value: "", multiOptions: { EUR: "Euro", USD: "Dollar" } };
  const document = createDocument({ attributes: { moneyTypes: ["GBP"] }, parameters: { amount } }, [
    preset("sepa", { moneyType, sepa: { iban } }),
    preset("pix"),
  ]);
  // Both presets build on the same parsed form, so this copy shows at the end that merging has not
  // written into the document.
  const before = structuredClone(document);
  const { paymentMethods, paymentMethodsList } = parser.parsePaymentsData(document);
  expect(paymentMethodsList).toEqual(["sepa", "pix"]);
  expect(paymentMethods).toMatchObject({
    sepa: { id: "sepa", originalId: "visa", label: "Pay by sepa", isPreset: true, moneyTypes: ["EUR", "USD"] },
    pix: { id: "pix", originalId: "visa", label: "Pay by pix", isPreset: true, moneyTypes: ["GBP"] },
  });
  // `pix` brings no changes, so a field of `sepa` turning up here would mean that one choice leaks
  // into another.
  const own = { amount: { ...amount, pointer: "amount" } };
  expect(paymentMethods.pix?.parameters).toEqual(own);
  expect(paymentMethods.sepa?.parameters).toEqual({
    ...own,
    moneyType: { ...moneyType, pointer: "moneyType" },
    "sepa/iban": { ...iban, pointer: "sepa/iban" },
  });
  const inputs = { bank: { id: "bank", value: "pix" }, note: { id: "note", value: "" } };
  expect(paymentMethods.sepa?.presets.pix).toEqual({ id: "pix", label: "Pay by pix", inputs });
  expect(document).toEqual(before);
});

test("a preset tells its own fields from groups, also when they have no value", () => {
  const amount = { name: "amount", value: "" };
  // `amount` holds nothing but a record and would pass for a group; it is a field because the
  // method's own form already has it. `iban` is one because its name is a text, while `sepa` holds
  // only records and is a group.
  const changes = { amount: { multiOptions: { 5: "5" } }, iban: { name: "iban" }, sepa: { bic: { name: "bic" } } };
  const document = createDocument({ parameters: { amount } }, [preset("sepa", changes)]);
  expect(Object.keys(parser.parsePaymentsData(document).paymentMethods.sepa?.parameters ?? {})).toEqual([
    "amount",
    "iban",
    "sepa/bic",
  ]);
});

test("what a preset has filled in is not asked for again", () => {
  // The first pass yields the choice as a list would; the second asks for the method through it,
  // with no presets related.
  const { paymentMethods: list } = parser.parsePaymentsData(createDocument({}, [preset("pix")]));
  const fromPreset = list.pix?.presets.pix;
  const field = { type: "text", value: "" };
  const told = { ...field, required: "0", read_only: "1" };
  // `bank` stands both alone and in a group: the choice fills in the grouped one only. `note` was
  // filled in with an empty text, which counts as nothing, so it stays visible.
  const parameters = { bank: told, astro: { bank: field, note: told, name: field } };
  const { paymentMethods, paymentMethodsList } = parser.parsePaymentsData(createDocument({ parameters }), fromPreset);
  expect(paymentMethodsList).toEqual(["pix"]);
  expect(paymentMethods.pix).toMatchObject({
    id: "pix",
    originalId: "visa",
    label: "Pay by pix",
    isPreset: false,
    isFromPreset: true,
    fromPreset,
  });
  expect(paymentMethods.pix?.parameters).toEqual({
    bank: { ...field, required: false, read_only: true, pointer: "bank" },
    "astro/bank": { type: "hidden", value: "pix", pointer: "astro/bank" },
    "astro/note": { ...field, required: false, read_only: true, pointer: "astro/note" },
    "astro/name": { ...field, pointer: "astro/name" },
  });
});

test("names that mean something to JavaScript are names like all others", () => {
  // `JSON.parse` makes "__proto__" an ordinary key; in an object literal it would set the
  // prototype instead.
  const parameters = JSON.parse(
    '{ "__proto__": { "polluted": { "name": "a" } }, "constructor": { "prototype": { "name": "b" } } }',
  );
  const document = createDocument({ id: "__proto__", parameters }, [
    { type: "payment-limits", id: "1-__proto__", attributes: { polluted: 1 } },
    { type: "depended-values", id: "1", attributes: { elementName: "__proto__", possibleValues: { polluted: 1 } } },
  ]);
  const fromPreset = { id: "pix", label: "", inputs: {} };
  const { paymentMethods, paymentMethodsList } = parser.parsePaymentsData(document, fromPreset);
  expect(paymentMethodsList).toEqual(["pix"]);
  // Both names are inherited by every plain object, so looking for known fields with `in` instead
  // of `Object.hasOwn` would take these groups for fields.
  expect(Object.keys(paymentMethods.pix?.parameters ?? {})).toEqual(["__proto__/polluted", "constructor/prototype"]);
  expect(Object.keys(parser.parsePaymentsData(document).paymentMethods)).toEqual(["__proto__"]);
  expect("polluted" in {}).toBe(false);
});

test("a payment goes on as the first resource with attributes says", () => {
  const result = (type: string, attributes?: object): Resource => ({ type, id: "1", attributes });
  // The form comes first but has no attributes, so the redirect decides.
  expect(parser.parseDoPaymentData({ data: [result("form"), result("redirect", { location: "/x" })] })).toEqual({
    resultType: "redirect",
    location: "/x",
  });
  const included = [
    result("razorpay-options", { key: "k" }),
    result("rbk-money-invoice-access-token", { payload: "token" }),
  ];
  // Empty attributes are still attributes, so the invoice is chosen, and its id is passed on.
  expect(parser.parseDoPaymentData({ data: result("rbk-money-invoice", {}), included })).toEqual({
    resultType: "rbk-money-invoice",
    id: "1",
    razorpayOptions: { key: "k" },
    rbkMoneyInvoiceAccessToken: "token",
  });
  const parameters = { gate: { code: { name: "code", value: "" } } };
  // The same document is read a second time as a list of methods, with the gateway itself as the
  // method "visa".
  const gateway = createDocument({ type: "payment-deposit-gateway", attributes: { label: "Gate" }, parameters });
  expect(parser.parseDoPaymentData(gateway)).toMatchObject({
    resultType: "payment-deposit-gateway",
    paymentGateway: {
      paymentMethodsList: ["visa"],
      paymentMethods: { visa: { parameters: { "gate/code": { pointer: "gate/code" } } } },
    },
  });
});

test("a transaction knows the players it was between", () => {
  const ann = { id: 5, nick: "ann" };
  const reference = (id: string) => ({ type: "player", id });
  // The player is found under the 5 of its attributes, not the 105 of its resource. Nobody is
  // included for 6, which leaves undefined in its place.
  const document: ApiDocument = {
    data: [
      {
        type: "money-transaction",
        id: "1",
        attributes: { id: 1, stamp: "2024-01-05 08:03:02" },
        relationships: { player: { data: [reference("5"), reference("6")] } },
      },
      { type: "money-transaction", id: "2", attributes: { id: 2, stamp: null } },
    ],
    included: [{ type: "player", id: "105", attributes: ann }],
    meta: { pageCount: 1 },
  };
  // The stamp is read as local time, and months count from 0 here, so January is 0.
  expect(parser.parseHistoryResultData(document)).toEqual({
    list: [
      { id: 1, stamp: new Date(2024, 0, 5, 8, 3, 2), players: { 5: ann, 6: undefined } },
      { id: 2, stamp: undefined, players: {} },
    ],
    pageInfo: { pageCount: 1 },
  });
  // Errors are thrown before any data is read, so this document needs none.
  expect(() => parser.parseCancelPaymentTransaction({ errors: [{ title: "Too late" }] })).toThrow("Too late");
});
