/*
 * Checks how a payment turns into a request to the gateway: what is sent and under which name,
 * which empty field is reported first, and which path a method takes. `createPayment` builds the
 * payments from short field lists, so each test states only what matters to it. The tests share no
 * state.
 */
import { expect, test } from "vitest";
import type { PaymentParameter } from "../../../../webapi/parsers/payment-method";
import { directions } from "../direction";
import { createPaymentFields } from "../screen/model";
import { phoneNumberWithPlus } from "./method-fields";
import { createProcessRequest, findEmptyField, type GatewayMethod, getProviderPath } from "./request";

/** A payment in baht, with the given fields and what was entered in them. */
function createPayment(name: string, fields: Record<string, Partial<PaymentParameter>>, values: object) {
  // Parameters and entered values must use the same pointers, such as
  // "bambora-help2pay/service_THB", or no value would be found for its field.
  const id = `bambora-${name}`;
  const toPointer = (name: string) => `${id}/${name}`;
  const parameters = Object.entries(fields).map(([name, field]) => {
    const pointer = toPointer(name);
    // A test can override the type and `required`, but not the name and pointer, which come after
    // the spread.
    return [pointer, { type: "text", required: true, ...field, name, pointer }];
  });
  const entered = Object.entries(values).map(([name, value]) => [toPointer(name), value]);
  const method = { id, sessionId: "s", userId: "7", merchantId: "100", parameters: Object.fromEntries(parameters) };
  return {
    ...createPaymentFields(),
    method: method as GatewayMethod,
    currentCurrency: "EUR",
    billCurrency: "THB",
    values: { [id]: Object.fromEntries(entered) },
  };
}

/**
 * The postfix lets `getSentName` cut "service_THB" down to "service", while the dependency ties
 * the field to the same billing currency.
 */
const onlyFor = (currency: string) => ({
  postfix: currency,
  dependencies: { depends_on: "billCurrency", show_on_value: currency },
});

// The bill is in THB, so `service_MYR` is neither missed nor sent. `country` drops out through
// `notSend`, and `countryId` by its name.
test("the gateway gets the fields that are wanted, by its own names and in its own way", () => {
  const fields = {
    service_MYR: onlyFor("MYR"),
    service_THB: onlyFor("THB"),
    country: { notSend: true },
    phoneNumber: { processBeforeSent: phoneNumberWithPlus },
    countryId: { type: "hidden" },
  } as const;
  const payment = createPayment("help2pay", fields, { service_THB: "KKR", country: 7, phoneNumber: "(66) 1-2" });
  const { method } = payment;
  expect(findEmptyField(payment)).toBeUndefined();
  expect(createProcessRequest(payment, { name: "help2pay", method, amount: "20" })).toEqual({
    sessionId: "s_THB",
    userId: "7",
    merchantId: "100",
    amount: "20",
    attributes: { mt: "EUR", psp: "help2pay" },
    service: "KKR",
    phoneNumber: "+6612",
  });
  // The form stays that of help2pay; only the name changes, which alone decides the fixed amount
  // and the extra currency.
  const send = (name: string) => createProcessRequest(payment, { name, method, amount: "20" });
  expect([send("aircashVoucherDeposit").amount, send("coinspaid").cryptoCurrency]).toEqual(["1", "THB"]);
});

// `note` is optional and `bank` holds 0, so the search goes on to `branch`.
test("a field that must be filled in may hold 0, but not nothing", () => {
  const fields = { note: { required: false }, bank: {}, branch: {} };
  expect(findEmptyField(createPayment("bankintl", fields, { bank: 0, branch: "" }))?.name).toBe("branch");
});

// Each pair lists the deposit first. AstroPayCard has no entry in the paths, so its name in small
// letters is used.
test("some methods go another way for each direction", () => {
  const getPaths = (name: string) => Object.values(directions).map((direction) => getProviderPath(name, direction));
  expect([getPaths("directa24"), getPaths("luqapay"), getPaths("AstroPayCard")]).toEqual([
    ["bank", "astropaybank"],
    ["bestpay", "bestpay"],
    ["astropaycard", "astropaycard"],
  ]);
});
