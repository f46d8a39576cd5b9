/*
 * Answers the payment pages for deposits and withdrawals: the list of methods, one method with its
 * form, the payment itself and its confirmation. createEndpoints builds the same four routes for
 * both directions, and withMethod finds the method before pay or confirmOnce runs. Both collect
 * their messages by field and hand them to refuse before an ending is chosen. Descriptions are
 * built without the player's own data, which complete puts in last. Between requests, a code waits
 * in player.paymentCode and answers to confirmed payments are kept in a map for that player.
 */
import type { ApiDocument, Resource } from "../../../src/webapi/json-api";
import { available, getGatewaySession, isAmount, readAmount, TOO_MUCH } from "../accounts";
import { inCurrency } from "../data/currencies";
import type { Method } from "../data/payments/method";
import { Refusal, refuseFields, resource } from "../documents";
import { type Call, createCode, type Endpoints, fillIn } from "./endpoint";
import { endings, type Payment } from "./payment-endings";
import { findProblems } from "./payment-fields";

/** In dollars. */
const [MINIMUM, MAXIMUM, WEEKLY, MONTHLY] = [10, 2_000, 6_000, 20_000];

/**
 * Also the key into data.payments and the last part of the routes, so the values have to match
 * there.
 */
type Direction = Payment["direction"];

/** Web APIs begin the place of an error with a "/", or without. */
const refuse = (problems: Record<string, string | false>, start = "") =>
  refuseFields(problems, (place) => `${start}data/attributes/${place}`);

const toReferences = (resources: Resource[]) => ({ data: resources.map(({ type, id }) => ({ type, id })) });

/**
 * The method's own limits are spread last and override the general ones entry by entry. A type
 * above 0 can only come from there, and it makes pay refuse the method in that currency.
 */
const getLimit = ({ limits }: Method, code: string) => {
  const limit = inCurrency(MAXIMUM, code);
  const further = { weekly: inCurrency(WEEKLY, code), monthly: inCurrency(MONTHLY, code) };
  return { type: 0, limit, daily: limit, ...further, ...limits?.[code] };
};

/** What belongs to a method, by its type. */
function getRelated(method: Method, isSingle: boolean): Record<string, Resource[]> {
  // Ids of limits join method and currency, such as "5-EUR", because one method has several of
  // them.
  const { id, attributes, presets = [], redirect, dependedValues = {} } = method;
  return {
    "payment-limits": attributes.moneyTypes.map((code) =>
      resource("payment-limits", getLimit(method, code), `${id}-${code}`),
    ),
    "payment-gateway-preset": isSingle
      ? []
      : presets.map(({ id, label, parameters }) => resource("payment-gateway-preset", { label, parameters }, id)),
    redirect: redirect && isSingle ? [resource("redirect", { location: redirect }, id)] : [],
    "depended-values": Object.entries(dependedValues).map(([elementName, possibleValues]) =>
      resource("depended-values", { elementName, possibleValues }, `${id}-${elementName}`),
    ),
  };
}

/** A list does without the forms, and a single method without the choices: the player has made one by then. */
function describeMethods(methods: Method[], isSingle: boolean, type = "payment-method"): ApiDocument {
  const included: Resource[] = [];
  const data = methods.map((method) => {
    const { id, attributes, parameters } = method;
    const related = getRelated(method, isSingle);
    // The same lists fill included and the relationships below, so a reference made here has its
    // resource in the document.
    included.push(...Object.values(related).flat());
    const minAmount = Object.fromEntries(attributes.moneyTypes.map((code) => [code, inCurrency(MINIMUM, code)]));
    return {
      ...resource(type, { ...attributes, minAmount }, id),
      ...(isSingle && { parameters }),
      relationships: Object.fromEntries(Object.entries(related).map(([type, list]) => [type, toReferences(list)])),
    };
  });
  return { data, included };
}

/** The method that an address names, with its form as the operator's choice has it that the player made. */
function findMethod(methods: Method[], { ids, query }: Call): Method {
  const method = methods.find(({ id }) => id === ids[0]);
  if (!method) {
    throw new Refusal({ status: 404, title: "Not found", detail: "There is no such payment method." });
  }
  // A preset fits when all values in all its groups equal those of the query. The first fit wins,
  // and its changes replace whole parameters by name in a copy, so the shared method stays as it
  // is.
  const isChosen = (values: Record<string, string>) =>
    Object.entries(values).every(([name, value]) => query[name] === value);
  const preset = method.presets?.find(({ parameters }) => Object.values(parameters).every(isChosen));
  return { ...method, parameters: { ...method.parameters, ...preset?.changes } };
}

function pay(call: Call, method: Method, direction: Direction): ApiDocument {
  const { player, fields, data } = call;
  const { moneyType: currency = "" } = fields;
  const value = readAmount(fields.amount, currency, data.currencies);
  const { label, moneyTypes } = method.attributes;
  // The amount comes last and takes the place of whatever findProblems said about a field at that
  // place. Its checks stop at the first message; isAmount has to lead, since the others compare
  // the value as a number.
  refuse({
    ...findProblems(method, call),
    ...(!moneyTypes.includes(currency) && { moneyType: "Please choose a currency." }),
    amount:
      (!isAmount(value) && "Please enter an amount.") ||
      (value < inCurrency(MINIMUM, currency) && "This is too little.") ||
      (value > inCurrency(MAXIMUM, currency) && "This is more than can be paid at a time.") ||
      (getLimit(method, currency).type > 0 && "You cannot pay in this way now.") ||
      (direction === "withdrawals" && value > available(player, currency) && TOO_MUCH),
  });
  // The rate goes before the code because checkCode uses the code up: were the rate refused
  // afterwards, the player would need another code.
  checkRate(call, method, direction);
  if (method.wantsCode) {
    checkCode(call);
  }
  const { ending = { type: "done" } } = method;
  // Nothing is paid on this way. The answer is the form of the step that the ending names, and an
  // id that fits no step gives an empty list.
  if (ending.type === "gateway") {
    const steps = data.payments[direction].filter(({ id }) => id === ending.step);
    return describeMethods(steps, true, "payment-deposit-gateway");
  }
  return endings[ending.type]({ call, direction, methodId: method.id, label, currency, value }, ending);
}

/** Who pays in another currency than that of the account has agreed to a rate, which may be out of date by now. */
function checkRate(call: Call, { parameters, hasOldRate }: Method, direction: Direction): void {
  const { moneyType, billCurrency, exchangeRateId } = call.fields;
  // No rate is needed if the method does not ask for a billing currency, none was sent, or it is
  // that of the account.
  if (!parameters.billCurrency || !billCurrency || billCurrency === moneyType) {
    return;
  }
  // Renewal has to come before the lookup below, which then judges the sent id by the list as
  // renewRates leaves it.
  if (hasOldRate && call.data.exchangeRates.some(({ id }) => id === 1)) {
    call.renewRates();
  }
  // With an account in EUR and a bill in USD, a deposit needs the rate from USD to EUR, and a
  // withdrawal the one from EUR to USD.
  const [from, to] = direction === "deposits" ? [billCurrency, moneyType] : [moneyType, billCurrency];
  const rate = call.data.exchangeRates.find(({ id }) => id === Number(exchangeRateId));
  // An id that is not found is refused here as well, because the billing currency is not empty and
  // so differs from undefined.
  if (rate?.currencyFrom !== from || rate?.currencyTo !== to) {
    const detail = "The exchange rate is out of date.";
    const source = { pointer: "data/attributes/exchangeRateId" };
    throw new Refusal({ status: 422, code: "notValid", title: detail, detail, source });
  }
}

/** Without a code, one is sent to the player's phone. */
function checkCode(call: Call): void {
  const { player, fields } = call;
  // Another request without a code replaces the one before, so only the latest code counts.
  if (!fields.tfaCode) {
    player.paymentCode = createCode();
    call.sendTextMessage(player.details.phoneNumber, `Code for your payment: ${player.paymentCode}`);
  }
  const tfaCode =
    fields.tfaCode !== player.paymentCode &&
    (fields.tfaCode ? "This code is wrong." : "Please enter the code that we have sent to your phone.");
  refuse({ tfaCode }, "/");
  // Reached with the right code only, provided that refuse throws on a message. Clearing it keeps
  // the code from serving a second payment.
  player.paymentCode = undefined;
}

/** What each player was answered to the payments that a checkout has taken, by their ids there. */
const confirmed = new WeakMap<Call["player"], Map<string, ApiDocument>>();

/** The page tells of a checkout's payment until it is answered: the second time is answered like the first. */
function confirmOnce(call: Call, method: Method, direction: Direction): ApiDocument {
  // Without an id nothing is remembered, and such requests are confirmed anew. If confirm throws,
  // nothing is stored either, so the same id can be tried again.
  const id = call.fields.razorpay_payment_id;
  const known = confirmed.get(call.player) ?? new Map<string, ApiDocument>();
  const answer = known.get(id ?? "") ?? confirm(call, method, direction);
  if (id) {
    confirmed.set(call.player, known.set(id, answer));
  }
  return answer;
}

/** A form that a payment has led to, and that the page has sent on. */
function confirm(call: Call, method: Method, direction: Direction): ApiDocument {
  const { moneyType: currency = "", amount, speed } = call.fields;
  const value = readAmount(amount, currency, call.data.currencies);
  refuse({
    ...findProblems(method, call),
    amount: !isAmount(value) && "There is no such payment.",
    speed: speed === "closed" && "The bank is closed at night.",
    pigeon: speed === "unknown" && "There is no pigeon.",
  });
  const payment = { call, direction, methodId: method.id, label: method.attributes.label, currency, value };
  // The speeds "closed" and "unknown" have been given messages above; of the others, only "page"
  // leads to a redirect.
  const type = speed === "page" ? "redirect" : "done";
  return endings[type](payment, { type });
}

/** A method's description is the same for all players: what is their own is put in when they are told. */
const complete = (call: Call, direction: Direction, document: ApiDocument): ApiDocument =>
  fillIn(document, {
    ...call.addresses,
    direction,
    player: String(call.player.details.id),
    session: getGatewaySession(call.player),
  });

function createEndpoints(direction: Direction): Endpoints {
  const listMethods = ({ data, query }: Call) => {
    // Steps are left out of the list, but withMethod searches all methods, so a step can still be
    // reached by its id.
    const listed = data.payments[direction].filter(({ isStep }) => !isStep);
    const { data: methods, included = [] } = describeMethods(listed, false);
    const text = resource("payment-text", { text: "Please use accounts and cards in your own name." }, 1);
    return { data: methods, included: query.include === "payment-strings" ? [...included, text] : included };
  };
  const withMethod =
    (act: (call: Call, method: Method, direction: Direction) => ApiDocument) =>
    (call: Call): ApiDocument =>
      act(call, findMethod(call.data.payments[direction], call), direction);
  const answers: Endpoints = {
    [`GET payments/${direction}`]: listMethods,
    [`GET payments/${direction}/:id`]: withMethod((_call, method) => describeMethods([method], true)),
    [`POST payments/${direction}/:id`]: withMethod(pay),
    [`POST payments/${direction}/:id/confirm`]: withMethod(confirmOnce),
  };
  // Wrapping the answers here means that no handler has to call complete itself. A remembered
  // confirmation is stored before this, and filled in whenever it is told.
  return Object.fromEntries(
    Object.entries(answers).map(([address, answer]) => [address, (call) => complete(call, direction, answer(call))]),
  );
}

/**
 * The direction is part of every address, so neither set overwrites the other.
 */
export const payments: Endpoints = { ...createEndpoints("deposits"), ...createEndpoints("withdrawals") };
