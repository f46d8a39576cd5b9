/*
 * Builds the gateway's two entries in the lists of payment methods, one for deposits and one for
 * withdrawals. Both come from the same function and share id, attributes and form, and differ only
 * in their presets. Each preset stands for one method of the gateway, and takes its label and,
 * where needed, its own currencies from the tables here.
 */
import type { PaymentMethodId } from "../../../../src/widgets/cashier/payments/gateway/method-fields";
import { amount, billCurrency, hidden, type Method } from "./method";

/**
 * Currencies of the player's account, and also those to pay in unless a method has its own.
 */
const ACCOUNTS = ["EUR", "USD"];

/**
 * The Record type demands a name for every id that the cashier widget knows, so a new id there
 * does not compile until it is named here.
 */
const NAMES: Record<PaymentMethodId, string> = {
  creditcard: "Credit card",
  sirenpay: "Credit card, second bank",
  skrill: "Skrill",
  skrillqco: "Quick checkout",
  neteller: "Neteller",
  muchbetter: "MuchBetter",
  neosurfvoucher: "Neosurf voucher",
  aircashVoucherDeposit: "Aircash voucher",
  aircashWalletDeposit: "Aircash wallet",
  aircash: "Aircash",
  AstroPayCard: "AstroPay card",
  mifinity: "MiFinity",
  paysafecard: "Paysafecard",
  bankdeposit: "Bank deposit",
  bankdomestic: "Bank account",
  bankintl: "Bank account abroad",
  interac: "Interac",
  paramountinterac: "Interac by question",
  luqapay: "LuqaPay",
  directa24: "Bank in your country",
  help2pay: "Bank in Asia",
  apco: "Local methods",
  venuspoint: "VenusPoint",
  pay4fun: "Pay4Fun",
  sticpay: "SticPay",
  coinspaid: "Bitcoin by CoinsPaid",
  cryptocurrency: "Cryptocurrency",
};

/** What these are paid in. The form of all others leaves the choice between dollars and euros. */
const BILL_CURRENCIES: Partial<Record<PaymentMethodId, string[]>> = {
  help2pay: ["IDR", "EUR"],
  coinspaid: ["BTC"],
  cryptocurrency: ["BTC", "EUR"],
  directa24: ["INR", "USD"],
  neosurfvoucher: ["EUR"],
};

/** Its methods add fields of their own, and are paid at the gateway's address. */
const createGateway = (methods: PaymentMethodId[]): Method => ({
  id: "bambora",
  attributes: {
    label: "Gateway",
    moneyTypes: ACCOUNTS,
    gateway: "bambora",
    endpoint: "{providers}/gateway",
    hostedfieldsurl: "{providers}/card-fields",
    merchantId: "100",
    sessionId: "{session}",
    userId: "{player}",
  },
  parameters: { ...amount(ACCOUNTS), billCurrency: billCurrency(ACCOUNTS), exchangeRateId: hidden("exchangeRateId") },
  presets: methods.map((method) => {
    // Undefined for methods that have no currencies of their own.
    const currencies = BILL_CURRENCIES[method];
    // Spreading undefined adds nothing, so "skrill" gets no changes and keeps the choice of EUR
    // and USD. "help2pay" becomes "bambora-help2pay", and its changes offer IDR and EUR in the
    // field billCurrency.
    return {
      id: `bambora-${method}`,
      label: NAMES[method],
      parameters: { bambora: { method } },
      ...(currencies && { changes: { billCurrency: billCurrency(currencies) } }),
    };
  }),
});

/**
 * The presets keep this order. An id that is not a PaymentMethodId does not compile.
 */
export const gatewayDeposits = createGateway([
  "creditcard",
  "skrill",
  "neteller",
  "muchbetter",
  "neosurfvoucher",
  "aircashVoucherDeposit",
  "aircashWalletDeposit",
  "directa24",
  "help2pay",
  "coinspaid",
  "cryptocurrency",
  "sirenpay",
  "skrillqco",
  "AstroPayCard",
  "paysafecard",
  "bankdeposit",
  "interac",
  "luqapay",
  "apco",
  "venuspoint",
  "pay4fun",
  "sticpay",
]);

/**
 * Has the same id as the gateway for deposits, so the id alone does not tell the two apart.
 */
export const gatewayWithdrawals = createGateway([
  "skrill",
  "bankdomestic",
  "creditcard",
  "neteller",
  "muchbetter",
  "bankintl",
  "neosurfvoucher",
  "aircash",
  "AstroPayCard",
  "mifinity",
  "paysafecard",
  "interac",
  "paramountinterac",
  "luqapay",
  "directa24",
  "help2pay",
  "apco",
  "venuspoint",
  "pay4fun",
  "sticpay",
  "coinspaid",
]);
