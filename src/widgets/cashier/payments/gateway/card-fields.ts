import type { PaymentMethod, PaymentParameter } from "../../../../webapi/parsers/payment-method";

/** The card of these is entered at the gateway's own page, in a frame of ours. */
export const isCardMethod = ({ id }: PaymentMethod) => ["bambora-creditcard", "bambora-sirenpay"].includes(id);

/** What the gateway's page tells of a card. Number and code are encrypted there. */
export interface CardData {
  encCreditcardNumber?: string;
  encCvv?: string;
  expiryMonth?: string;
  expiryYear?: string;
  ccname?: string;
}

/** How the gateway's page draws one of its fields. */
export interface HostedField {
  type: "card-number" | "expiry" | "cvv" | "text";
  id: string;
  name: string;
  label: string;
  /** Stands in the field while it is empty. */
  helpKey: string;
  /** What the player reads when it is wrong. */
  error: string;
  visible: boolean;
  required: boolean;
  /** The page writes numbers as people do by itself. */
  noValueFormattingByAttribute: boolean;
  autocomplete: string;
}

/** By the names of the method's parameters. */
const TYPES: Record<string, HostedField["type"]> = {
  encCreditcardNumber: "card-number",
  customExpiryDate: "expiry",
  encCvv: "cvv",
  cardHolder: "text",
};

export const isCardField = (method: PaymentMethod, { name }: PaymentParameter) =>
  isCardMethod(method) && Object.hasOwn(TYPES, name);

export const getCardFields = (method: PaymentMethod) =>
  Object.values(method.parameters ?? {}).filter((parameter) => isCardField(method, parameter));

/** What the gateway's page calls a field. */
export const getHostedName = ({ name }: PaymentParameter) => (name === "cardHolder" ? "ccname" : name);

export function getCardValue({ expiryMonth, expiryYear, ...card }: CardData, name: string): string | undefined {
  switch (name) {
    case "customExpiryDate":
      return expiryMonth && expiryYear;
    case "cardHolder":
      return card.ccname;
    default:
      return card[name as keyof typeof card];
  }
}

/** The fields that the gateway's page is to show, by the names under which it tells what is in them. */
export function describeCardFields(
  method: PaymentMethod,
  getLabel: (parameter: PaymentParameter) => string,
  getError: (label: string) => string,
): Record<string, HostedField> {
  return Object.fromEntries(
    getCardFields(method).map((parameter) => {
      const { name, type, label = "", required = false } = parameter;
      const hostedName = getHostedName(parameter);
      const field: HostedField = {
        type: TYPES[name]!,
        id: name,
        name: hostedName,
        label: "",
        helpKey: getLabel(parameter),
        error: getError(label),
        visible: type !== "hidden",
        required,
        noValueFormattingByAttribute: true,
        autocomplete: name,
      };
      return [hostedName, field];
    }),
  );
}
