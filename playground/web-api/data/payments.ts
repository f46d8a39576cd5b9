/** A field of a method's form. Its name comes back with what the player has written. */
interface Field {
  name: string;
  value: string;
  type: "text" | "select" | "hidden";
  label?: string;
  required?: boolean;
  multiOptions?: Record<string, string>;
}

/** A way to pay, in the payment system's own names. */
export interface Method {
  id: string;
  attributes: { label: string; moneyTypes: string[]; [name: string]: unknown };
  /** Fields, and groups of fields. */
  parameters: Record<string, Field | Record<string, Field>>;
  /** The operator's choices in place of the method, with what they fill into its groups. */
  presets?: { id: string; label: string; parameters: Record<string, Record<string, string>> }[];
}

export const isField = (parameter: Field | Record<string, Field>): parameter is Field =>
  typeof parameter.name === "string";

const text = (name: string, label: string): Field => ({ name, label, type: "text", value: "", required: true });

const select = (name: string, label: string, multiOptions: Record<string, string>): Field => ({
  ...text(name, label),
  type: "select",
  multiOptions,
});

const codes = (moneyTypes: string[]) => Object.fromEntries(moneyTypes.map((code) => [code, code]));

/** What every form begins with. */
const amount = (moneyTypes: string[]) => ({
  amount: text("amount", "Amount"),
  moneyType: select("moneyType", "Currency", codes(moneyTypes)),
});

const card: Method = {
  id: "card",
  attributes: { label: "Debit card", moneyTypes: ["EUR", "USD"] },
  parameters: {
    ...amount(["EUR", "USD"]),
    card: { number: text("cardNumber", "Card number"), holder: text("cardHolder", "Name on the card") },
  },
};

const bank: Method = {
  id: "bank",
  attributes: {
    label: "Bank transfer",
    moneyTypes: ["EUR", "USD", "INR"],
    description: "Use an account in your own name. It takes one or two working days.",
  },
  parameters: { ...amount(["EUR", "USD", "INR"]), bank: { account: text("account", "Account number") } },
};

const voucher: Method = {
  id: "vouchers",
  attributes: { label: "Vouchers", moneyTypes: ["EUR"] },
  parameters: {
    ...amount(["EUR"]),
    voucher: {
      shop: select("shop", "Shop", { kiosk: "Kiosk", post: "Post office" }),
      code: text("voucherCode", "Voucher code"),
    },
  },
  presets: [
    { id: "kiosk", label: "Voucher from a kiosk", parameters: { voucher: { shop: "kiosk" } } },
    { id: "post", label: "Voucher from the post office", parameters: { voucher: { shop: "post" } } },
  ],
};

/** Its methods add fields of their own, and are paid at the gateway's address. */
const gateway = (methods: Record<string, string>): Method => ({
  id: "bambora",
  attributes: {
    label: "Gateway",
    moneyTypes: ["EUR", "USD"],
    gateway: "bambora",
    endpoint: "https://gateway.example",
    merchantId: "100",
    sessionId: "gateway-session",
    userId: "gateway-player",
  },
  parameters: { ...amount(["EUR", "USD"]), billCurrency: select("billCurrency", "Pay in", codes(["EUR", "USD"])) },
  presets: Object.entries(methods).map(([method, label]) => ({
    id: `bambora-${method}`,
    label,
    parameters: { bambora: { method } },
  })),
});

export const payments = {
  deposits: [card, bank, voucher, gateway({ creditcard: "Credit card", skrill: "Skrill" })],
  withdrawals: [bank, gateway({ skrill: "Skrill", bankdomestic: "Bank account" })],
};
