import { MoneyTransactionPendedState as State } from "../../../src/runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType as Type } from "../../../src/runtime/enums/money-transaction-type";
import type { ApiDocument, Resource } from "../../../src/webapi/json-api";
import { available, book, isAmount, TOO_MUCH } from "../accounts";
import { inCurrency } from "../data/currencies";
import { isField, type Method } from "../data/payments";
import { Refusal, refuseFields, resource } from "../documents";
import type { Call, Endpoints } from "./endpoint";

/** In dollars. */
const [MINIMUM, MAXIMUM] = [10, 2_000];

const toReferences = (resources: Resource[]) => ({ data: resources.map(({ type, id }) => ({ type, id })) });

/** A list does without the forms, and a single method without the choices: the player has made one by then. */
function describeMethods(methods: Method[], isSingle: boolean): ApiDocument {
  const included: Resource[] = [];
  const data = methods.map(({ id, attributes, parameters, presets = [] }) => {
    const limits = attributes.moneyTypes.map((code) => {
      const limit = inCurrency(MAXIMUM, code);
      return resource("payment-limits", { type: 0, limit, daily: limit }, `${id}-${code}`);
    });
    const choices = isSingle ? [] : presets.map(({ id, ...preset }) => resource("payment-gateway-preset", preset, id));
    included.push(...limits, ...choices);
    const minAmount = Object.fromEntries(attributes.moneyTypes.map((code) => [code, inCurrency(MINIMUM, code)]));
    return {
      ...resource("payment-method", { ...attributes, minAmount }, id),
      ...(isSingle && { parameters }),
      relationships: { "payment-limits": toReferences(limits), "payment-gateway-preset": toReferences(choices) },
    };
  });
  return { data, included };
}

function findMethod(methods: Method[], { ids }: Call): Method {
  const method = methods.find(({ id }) => id === ids[0]);
  if (!method) {
    throw new Refusal({ status: 404, title: "Not found", detail: "There is no such payment method." });
  }
  return method;
}

/** The fields that the player has left empty, by the places that they have in the method. */
function findEmpty({ parameters }: Method, fields: Record<string, string>): Record<string, string> {
  const all = Object.entries(parameters).flatMap(([name, parameter]) =>
    isField(parameter)
      ? [{ ...parameter, pointer: name }]
      : Object.entries(parameter).map(([input, field]) => ({ ...field, pointer: `${name}/${input}` })),
  );
  const empty = all.filter(({ name, required }) => required && !fields[name]?.trim());
  return Object.fromEntries(empty.map(({ pointer }) => [pointer, "Please fill this in."]));
}

/** The money comes or goes at once, but a cash-out can still be cancelled. */
function pay(call: Call, method: Method, isDeposit: boolean): ApiDocument {
  const { player, fields, data } = call;
  const { moneyType: currency = "" } = fields;
  const { precision = 0 } = data.currencies.find(({ isoCode }) => isoCode === currency) ?? {};
  // Written as the player has typed it.
  const amount = Number((Number(fields.amount) * 10 ** precision).toPrecision(12));
  const { label, moneyTypes } = method.attributes;
  refuseFields(
    {
      ...findEmpty(method, fields),
      ...(!moneyTypes.includes(currency) && { moneyType: "Please choose a currency." }),
      amount:
        (!isAmount(amount) && "Please enter an amount.") ||
        (amount < inCurrency(MINIMUM, currency) && "This is too little.") ||
        (amount > inCurrency(MAXIMUM, currency) && "This is more than can be paid at a time.") ||
        (!isDeposit && amount > available(player, currency) && TOO_MUCH),
    },
    (pointer) => `data/attributes/${pointer}`,
  );
  const payment = { currency, paramNotes: label };
  if (isDeposit) {
    book(data.players, player, { ...payment, type: Type.DEPOSIT, value: amount });
  } else {
    book(data.players, player, {
      ...payment,
      type: Type.WITHDRAWAL,
      value: -amount,
      pended: State.CANCELLABLE_PENDING,
    });
  }
  return { data: resource("status-result", { success: true, description: [] }, 1) };
}

const createEndpoints = (direction: "deposits" | "withdrawals"): Endpoints => ({
  [`GET payments/${direction}`]: ({ query, data }) => {
    const { data: methods, included = [] } = describeMethods(data.payments[direction], false);
    const text = resource("payment-text", { text: "Please use accounts and cards in your own name." }, 1);
    return { data: methods, included: query.include === "payment-strings" ? [...included, text] : included };
  },
  [`GET payments/${direction}/:id`]: (call) => describeMethods([findMethod(call.data.payments[direction], call)], true),
  [`POST payments/${direction}/:id`]: (call) =>
    pay(call, findMethod(call.data.payments[direction], call), direction === "deposits"),
});

export const payments: Endpoints = { ...createEndpoints("deposits"), ...createEndpoints("withdrawals") };
