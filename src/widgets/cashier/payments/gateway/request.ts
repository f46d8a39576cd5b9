import type { PaymentMethod, PaymentParameter } from "../../../../webapi/parsers/payment-method";
import type { Direction, PaymentType } from "../direction";
import { getFieldValue, getShownFields, isWanted, OWN_CONTROLS, type Payment } from "../screen/payment";
import { type CardData, getCardFields, getCardValue, isCardField } from "./card-fields";

/** What the web API says of each of the gateway's methods. */
export interface GatewayMethod extends PaymentMethod {
  /** Where the gateway takes payments. */
  endpoint: string;
  merchantId: string;
  sessionId: string;
  userId: string;
  labelId?: string;
  /** The page with the fields of a card. */
  hostedfieldsurl?: string;
}

/** The names of providers in the gateway's addresses, where they are not those of the methods in small letters. */
const PATHS: Record<string, string | Record<PaymentType, string>> = {
  luqapay: "bestpay",
  aircash: "aircashwallet",
  aircashWalletDeposit: "aircashwallet",
  aircashVoucherDeposit: "aircashvoucher",
  coinspaid: "cryptocurrency",
  paramountinterac: "paramount",
  directa24: { deposit: "bank", withdrawal: "astropaybank" },
  bankdeposit: "bank",
  help2pay: { deposit: "bank", withdrawal: "bankdomestic" },
  sticpay: { deposit: "webredirect", withdrawal: "sticpay" },
};

export function getProviderPath(name: string, { type }: Direction): string {
  const path = PATHS[name] ?? name.toLowerCase();
  return typeof path === "string" ? path : path[type];
}

/** Several fields of which one is shown go out under the same name. */
const getSentName = ({ name, postfix }: PaymentParameter): string =>
  postfix && name.slice(name.lastIndexOf("_") + 1) === postfix ? name.slice(0, name.indexOf("_")) : name;

const getValue = (payment: Payment, card: CardData | undefined, parameter: PaymentParameter): unknown =>
  card && isCardField(payment.method, parameter)
    ? getCardValue(card, parameter.name)
    : getFieldValue(payment.method, payment, parameter.pointer);

/** The first field that the player has to fill in. What they cannot see is never in their way. */
export function findEmptyField(payment: Payment, card?: CardData): PaymentParameter | undefined {
  const { method } = payment;
  const cardFields = getCardFields(method).filter(({ type }) => type !== "hidden");
  return [...cardFields, ...getShownFields(method, payment)].find((parameter) => {
    const value = getValue(payment, card, parameter);
    return parameter.required && !value && value !== 0;
  });
}

/** What the method's form says, by the names that the gateway has for it. */
function getFormValues(payment: Payment, { parameters = {} }: PaymentMethod, card?: CardData) {
  const values: Record<string, unknown> = {};
  for (const parameter of Object.values(parameters)) {
    const { name, pointer, notSend } = parameter;
    if (
      OWN_CONTROLS.includes(pointer) ||
      notSend ||
      name === "countryId" ||
      !isWanted(payment.method, payment, parameter)
    ) {
      continue;
    }
    if (card && name === "customExpiryDate") {
      values.expiryMonth = Number(card.expiryMonth);
      values.expiryYear = Number(card.expiryYear);
    } else {
      const value = getValue(payment, card, parameter);
      values[getSentName(parameter)] = parameter.processBeforeSent?.(value as string) ?? value;
    }
  }
  return values;
}

/** What the gateway gets of a payment. `name` is the method's there, and `method` as the present session has it. */
export function createProcessRequest(
  payment: Payment,
  { name, method, amount, card }: { name: string; method: GatewayMethod; amount: string; card?: CardData },
) {
  const { currentCurrency, billCurrency } = payment;
  const { sessionId, userId, merchantId, labelId } = method;
  return {
    sessionId: `${sessionId}_${billCurrency}`,
    userId,
    merchantId,
    // A voucher is worth what it is worth.
    amount: name === "aircashVoucherDeposit" ? "1" : amount,
    attributes: { mt: currentCurrency, psp: name },
    ...(labelId && { labelId }),
    ...getFormValues(payment, method, card),
    ...(["coinspaid", "cryptocurrency"].includes(name) && { cryptoCurrency: billCurrency }),
  };
}

/** The pointer of the field that the gateway calls so. */
export function findPointer({ id, parameters = {} }: PaymentMethod, field: string): string {
  const parameter = Object.values(parameters).find((parameter) => getSentName(parameter) === field);
  return parameter?.pointer ?? `${id}/${field}`;
}
