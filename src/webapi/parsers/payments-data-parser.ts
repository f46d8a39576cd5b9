import { isRecord } from "../../runtime/deep-equal";
import type { PaymentResultType } from "../../runtime/enums/payment-result-type";
import {
  type ApiDocument,
  type Resource,
  type ResourceAttributes,
  toList,
  withFlags,
  withId,
  withNumbers,
} from "../json-api";
import { BaseDataParser } from "./base-data-parser";
import type { PaymentLimit, PaymentMethod, PaymentMethods, PaymentParameter, PaymentPreset } from "./payment-method";

/** How a payment goes on. What it says besides depends on the type. */
export interface PaymentResult {
  resultType?: PaymentResultType;
  /** Where a "redirect" leads, and the page of an "iframe". */
  location?: string;
  src?: string;
  rbkMoneyInvoiceAccessToken?: string;
  razorpayOptions?: ResourceAttributes;
  /** The methods of a "payment-deposit-gateway". */
  paymentGateway?: PaymentMethods;
  /** It is the answer of somebody who must not get the session's token, nor say who gets it. So is all that follows from it. */
  isForeign?: boolean;
}

export interface TransactionsPage {
  list: ResourceAttributes[];
  pageInfo: ResourceAttributes;
}

export class PaymentsDataParser extends BaseDataParser {
  /** `fromPreset` is the choice through which a single method was asked for, if there was one. */
  parsePaymentsData({ data, included = [] }: ApiDocument, fromPreset?: PaymentPreset): PaymentMethods {
    const resources = new Map(
      included.map(withTextId).map((resource) => [`${resource.type} ${resource.id}`, resource]),
    );
    const methods = toList(data)
      .map(withTextId)
      .flatMap((method) =>
        readMethods(
          method,
          (type) =>
            toList(method.relationships?.[type]?.data).flatMap(({ id }) => resources.get(`${type} ${id}`) ?? []),
          fromPreset,
        ),
      );
    return {
      paymentMethods: Object.fromEntries(methods.map((method) => [method.id, method])),
      paymentMethodsList: methods.map(({ id }) => id),
      paymentText: findAttributes(included, "payment-text") ?? {},
    };
  }

  parseDoPaymentData(document: ApiDocument): PaymentResult {
    const { included = [] } = document;
    const resources = toList(document.data);
    const result = resources.find(({ attributes }) => attributes) ?? resources[0];
    return {
      // All that an invoice has to say may be its number.
      ...(result?.type === "rbk-money-invoice" && { id: result.id }),
      ...result?.attributes,
      resultType: result?.type as PaymentResultType,
      rbkMoneyInvoiceAccessToken: findAttributes(included, "rbk-money-invoice-access-token")?.payload,
      razorpayOptions: findAttributes(included, "razorpay-options"),
      isForeign: document.isForeign,
      ...(resources[0]?.type === "payment-deposit-gateway" && { paymentGateway: this.parsePaymentsData(document) }),
    };
  }

  /** What became of a request for play money, or for an exchange. */
  parseApiResultData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseHistoryResultData({ data, included = [], meta }: ApiDocument): TransactionsPage {
    const helper = this.getParam("helperModel");
    const players = new Map(
      included
        .filter(({ type }) => type === "player")
        .map(withId)
        .map((player) => [String(player.id), player]),
    );
    const list = toList(data).map((transaction) => ({
      ...withNumbers(withId(transaction), "type", "pended", "value"),
      stamp: helper.parseDate(transaction.attributes?.stamp),
      players: Object.fromEntries(
        toList(transaction.relationships?.player?.data).map(({ id }) => [id, players.get(String(id))]),
      ),
    }));
    return { list, pageInfo: meta };
  }

  parseCancelPaymentTransaction(document: ApiDocument): ResourceAttributes {
    this.parseAndThrowErrors(document);
    return this.parseData(document);
  }
}

/** Some payment systems write their ids as numbers. */
const withTextId = (resource: Resource): Resource => ({ ...resource, id: String(resource.id) });

function findAttributes(resources: Resource[], type: string): ResourceAttributes | undefined {
  return resources.filter((resource) => resource.type === type).at(-1)?.attributes;
}

/** A method, or the operator's choices in its place. */
function readMethods(
  { id, attributes, parameters }: Resource,
  getRelated: (type: string) => Resource[],
  fromPreset?: PaymentPreset,
): PaymentMethod[] {
  const presets = getRelated("payment-gateway-preset");
  const redirect = getRelated("redirect").at(-1)?.attributes;
  const codes = [...toList(attributes?.moneyTypes), ...Object.keys(parameters?.moneyType?.multiOptions ?? {})];
  const method: PaymentMethod = {
    ...attributes,
    id,
    originalId: id,
    limits: Object.fromEntries(
      getRelated("payment-limits").map((limit) => [getCurrency(limit, codes), readLimit(limit)]),
    ),
    dependedValues: Object.fromEntries(
      getRelated("depended-values").map(({ attributes }) => [attributes?.elementName, attributes?.possibleValues]),
    ),
    redirect: redirect && { location: redirect.location },
    form: getRelated("form").at(-1)?.attributes,
    bankDetails: getRelated("bank-details").at(-1)?.attributes,
    presets: Object.fromEntries(presets.map((preset) => [preset.id, readPreset(preset)])),
    isPreset: false,
    isFromPreset: false,
    ...(parameters && { parameters: readParameters(parameters, fromPreset) }),
  };
  if (presets.length > 0) {
    return presets.map((preset) => {
      // Each choice changes the method's own form: what another one has changed does not concern it.
      const changed = parameters && preset.parameters;
      const currencies = changed?.moneyType?.multiOptions;
      return {
        ...method,
        id: preset.id,
        label: method.presets[preset.id]?.label,
        isPreset: true,
        ...(changed && {
          parameters: { ...method.parameters, ...readParameters(changed, fromPreset, method.parameters) },
        }),
        ...(currencies && { moneyTypes: Object.keys(currencies) }),
      };
    });
  }
  return [
    fromPreset ? { ...method, id: fromPreset.id, label: fromPreset.label, isFromPreset: true, fromPreset } : method,
  ];
}

/** "12-EUR" gives "EUR". Some codes have a dash of their own, such as "USDT-TRC20". */
function getCurrency({ id }: Resource, codes: readonly string[]): string {
  const [code] = codes.filter((code) => id.endsWith(`-${code}`)).sort((one, other) => other.length - one.length);
  return code ?? id.slice(id.lastIndexOf("-") + 1);
}

const LIMIT_NUMBERS = ["type", "limit", "daily", "weekly", "monthly", "feeRate", "minFee", "lockPeriod"];

function readLimit({ id, attributes: told }: Resource): PaymentLimit {
  const attributes = withNumbers(told, ...LIMIT_NUMBERS);
  return {
    id,
    type: attributes.type ?? 0,
    limit: attributes.limit,
    daily: attributes.daily,
    weekly: attributes.weekly,
    monthly: attributes.monthly,
    feeRate: attributes.feeRate ?? 0,
    minFee: attributes.minFee ?? 0,
    lockPeriod: attributes.lockPeriod ?? 0,
  };
}

/** The values of a preset are those of its first group. */
function readPreset({ id, attributes }: Resource): PaymentPreset {
  const [values] = Object.values(attributes?.parameters ?? {});
  const inputs = isRecord(values) ? Object.entries(values).map(([id, value]) => [id, { id, value }]) : [];
  return { id, label: attributes?.label ?? "", inputs: Object.fromEntries(inputs) };
}

const readField = (field: ResourceAttributes, pointer: string) =>
  ({ ...withFlags(field, "required", "read_only", "copy_button", "showMonthYearPicker"), pointer }) as PaymentParameter;

/**
 * The fields of a form by pointer. What the player's choice has filled in is sent without being shown. A field need not say
 * much about itself when it changes one that is `known`.
 */
function readParameters(
  parameters: ResourceAttributes,
  fromPreset?: PaymentPreset,
  known: Record<string, PaymentParameter> = {},
): Record<string, PaymentParameter> {
  const isField = (name: string, parameter: ResourceAttributes) =>
    "value" in parameter || Object.hasOwn(known, name) || !Object.values(parameter).every(isRecord);
  const fields = Object.entries(parameters).flatMap(([name, parameter]): PaymentParameter[] =>
    isField(name, parameter)
      ? [readField(parameter, name)]
      : Object.entries<PaymentParameter>(parameter).map(([input, field]) => {
          const value = fromPreset?.inputs[input]?.value ?? "";
          return {
            ...readField(field, `${name}/${input}`),
            ...(value !== "" && { value, type: "hidden" }),
          };
        }),
  );
  return Object.fromEntries(fields.map((field) => [field.pointer, field]));
}

declare module "../../runtime/names/params" {
  interface Params {
    paymentsDataParser: PaymentsDataParser;
  }
}
