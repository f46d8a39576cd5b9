/*
 * Checks which fields a payment method has once `BamboraUtils` has decorated it, by direction,
 * currency and country. Each test builds bare methods, decorates them with the shared `utils` and
 * looks at the parameters that come back. Texts, countries and the player's details come from
 * models that are registered afresh before each test, so a test that needs the session to know
 * something tells it so itself, before it decorates or calls `updateChoices`.
 */
import { beforeEach, expect, test } from "vitest";
import { PokerWidgetLocalizationModel } from "../../../../launcher/localization/localization-model";
import { PokerWidgetLocalizationProxyModel } from "../../../../launcher/localization/localization-proxy-model";
import { PokerWidgetClientModel } from "../../../../launcher/session/client-model";
import { Facade } from "../../../../runtime/facade/facade";
import { createCountryInfoData } from "../../../../runtime/records/country-info-data";
import type { PaymentMethod, PaymentParameter } from "../../../../webapi/parsers/payment-method";
import type { PaymentType } from "../direction";
import { paymentTexts } from "../texts";
import { BamboraUtils } from "./bambora-utils";
import { methodFields } from "./method-fields";
import { services } from "./service-names";

const SCOPE = "PokerWidgets--cashier";
const DIRECTIONS: readonly PaymentType[] = ["deposit", "withdrawal"];
/**
 * One object serves all tests: it looks its models up at each use, so it can be created before
 * `beforeEach` has registered them.
 */
const utils = new BamboraUtils(SCOPE);
let session: PokerWidgetClientModel;

beforeEach(() => {
  const facade = Facade.instance();
  session = new PokerWidgetClientModel("PokerWidgets");
  const texts = new PokerWidgetLocalizationModel("PokerWidgets", { currentLocale: "en" });
  texts.addLocales(paymentTexts.getLocales());
  facade.registerModel("PokerWidgets--POKER_WIDGET_CLIENT_MODEL", session);
  facade.registerModel("PokerWidgets--POKER_WIDGET_LOCALIZATION_MODEL", texts);
  facade.registerModel("POKER_WIDGET_LOCALIZATION_PROXY_MODEL", new PokerWidgetLocalizationProxyModel());
  // `utils` reads these lists with `getScopeParam`, so they are registered under its own scope,
  // unlike the models.
  for (const [name, codes] of Object.entries(services)) {
    facade.registerParam(`${SCOPE}--${name}`, codes);
  }
});

/**
 * Empty `parameters` still count as a form, whereas `undefined` ends the decorating early.
 * `method` is spread last, so it can replace a default even with `undefined`.
 */
const createMethod = (id: string, method: Partial<PaymentMethod> = {}): PaymentMethod => ({
  id,
  originalId: "bambora",
  gateway: "bambora",
  limits: {},
  dependedValues: {},
  presets: { [id]: { id, label: "", inputs: {} } },
  isPreset: true,
  isFromPreset: true,
  parameters: {},
  ...method,
});

/**
 * What comes back is the very object that was passed in, changed in place.
 */
const decorate = (direction: PaymentType, method: PaymentMethod) =>
  utils.decorateMethods(direction, { [method.id]: method })[method.id]!;

const getFields = (direction: PaymentType, name: string) =>
  decorate(direction, createMethod(`bambora-${name}`)).parameters as Record<string, PaymentParameter>;

const getNames = (direction: PaymentType, name: string) =>
  Object.values(getFields(direction, name)).map(({ name, required }) => `${name}${required ? "" : "?"}`);

const countOptions = (parameter?: PaymentParameter) => Object.keys(parameter?.multiOptions ?? {}).length;

test("every field and every choice of every method is called something", () => {
  for (const direction of DIRECTIONS) {
    for (const method of new Set(Object.values(methodFields).flatMap((methods) => Object.keys(methods)))) {
      const shown = Object.values(getFields(direction, method)).filter(({ type }) => type !== "hidden");
      const texts = shown.flatMap(({ label, multiOptions }) => [label, ...Object.values(multiOptions ?? {})]);
      // A text that is missing comes back as its key, which starts with "pw-", so a failure lists
      // the keys that lack a text.
      expect(texts.filter((text) => !text || text.startsWith("pw-"))).toEqual([]);
    }
  }
});

test("a method gets the fields of its direction, after those that it has", () => {
  const amount = "amount";
  const own = { moneyType: { name: "moneyType", pointer: "moneyType" } };
  const method = createMethod("bambora-neosurfvoucher", { parameters: own });
  expect(decorate("deposit", method)).toMatchObject({ isPreset: false, isFromPreset: false, presets: {} });
  // Read from `method` itself, since decorating changes its argument. `own` keeps its one key
  // because the parameters are copied before fields are added.
  expect(Object.keys(method.parameters ?? {})).toEqual(["moneyType", amount, "bambora-neosurfvoucher/voucherNumber"]);
  expect(Object.keys(own)).toEqual(["moneyType"]);

  expect(getNames("withdrawal", "interac")).toEqual([amount, "email?", "mobile?"]);
  expect(getNames("deposit", "interac")).toEqual([amount]);
  expect(getNames("deposit", "creditcard")).toEqual(getNames("withdrawal", "sirenpay"));
  // All but the digits is dropped and a plus put in front: "(0) 1-2" becomes "012", then "+012".
  expect(getFields("withdrawal", "luqapay")["bambora-luqapay/accountNumber"]?.processBeforeSent?.("(0) 1-2")).toBe(
    "+012",
  );
  session.setUserDetails({ email: "river@example.com" });
  expect(getFields("deposit", "pay4fun")["bambora-pay4fun/email"]?.value).toBe("river@example.com");
});

test("banks are chosen by the currency, and services by the direction", () => {
  // The amount is added before the method's own fields, so it comes first and is skipped here.
  const [, ...banks] = Object.values(getFields("deposit", "help2pay"));
  expect(banks.map((bank) => [bank.name, bank.value, countOptions(bank)])).toEqual([
    ["service_MYR", "MBB", 7],
    ["service_THB", "KKR", 10],
    ["service_VND", "TCB", 8],
    ["service_IDR", "BCA", 5],
    ["service_PHP", "BDO", 2],
  ]);
  expect(banks[0]).toMatchObject({
    postfix: "MYR",
    dependencies: { depends_on: "billCurrency", show_on_value: "MYR" },
    multiOptions: { MBB: "Maybank" },
  });
  const apco = DIRECTIONS.map((direction) => getFields(direction, "apco")["bambora-apco/service"]);
  // Both counts come from one list of 26 codes: one is left out for deposits, which gives 25, and
  // five for withdrawals, which gives 21. The value is the first code that remains, so it differs
  // as well.
  expect(apco.map((field) => [countOptions(field), field?.value])).toEqual([
    [25, "PAYKASA"],
    [21, "NT"],
  ]);
});

test("methods without a form are left as they are, but for where they are offered", () => {
  const { allowedCountries } = decorate("deposit", createMethod("bambora-directa24", { parameters: undefined }));
  expect([allowedCountries?.length, allowedCountries?.[0]]).toEqual([13, "br"]);
  const other = createMethod("bambora-skrill", { gateway: "another" });
  // A clone is decorated, because a change made in place would otherwise show up on both sides of
  // the comparison.
  expect(decorate("deposit", structuredClone(other))).toEqual(other);
});

test("a phone number has the countries to choose from, also when they arrive after its method", () => {
  const arrive = () => {
    session.setCountries([createCountryInfoData({ id: 7, name: "Ireland" })]);
    session.setUserCountryId(7);
  };
  const country = "bambora-AstroPayCard/country";
  const early = decorate("withdrawal", createMethod("bambora-AstroPayCard"));
  const skrill = decorate("withdrawal", createMethod("bambora-skrill"));
  arrive();
  const late = getFields("withdrawal", "AstroPayCard");
  // `early` was decorated while there were no countries. `updateChoices` builds new objects and
  // leaves `early` alone, so its result is compared.
  const updated = utils.updateChoices({ [early.id]: early, [skrill.id]: skrill });
  expect(updated[early.id]?.parameters).toEqual(late);
  // With no country field to fill in, the same object is handed back, not a copy.
  expect(updated[skrill.id]).toBe(skrill);
  expect(late[country]).toMatchObject({ value: 7, multiOptions: { 7: "Ireland" }, notSend: true });
  expect(late["bambora-AstroPayCard/phoneNumber"]).toMatchObject({
    type: "tel",
    dependencies: { depends_on: country },
  });
});
