import { getGatewaySession } from "../web-api/accounts";
import { inCurrency } from "../web-api/data/currencies";
import type { Order, ReceivedPayment, World } from "../web-api/world";
import { decide, receivePayment } from "./payments";

/** What the page sends for a payment. The fields of the method's form stand beside these. */
interface ProcessRequest {
  /** With the currency that is paid in: "5f0c_EUR". */
  sessionId?: string;
  userId?: string;
  amount?: string;
  /** The account's currency, and the method. */
  attributes?: { mt?: string; psp?: string };
  [field: string]: unknown;
}

interface Reply {
  success: boolean;
  errors?: { field?: string; msg: string; status?: number }[];
  redirectOutput?: { container: string; url: string; method?: string; parameters?: Record<string, string> };
  messages?: { keys: string[]; label: string; value: string }[];
}

/** Methods that go on at their provider's, by where their page is shown. All others are paid at once. */
const CONTAINERS: Record<string, string> = {
  creditcard: "iframe",
  sirenpay: "iframe",
  skrill: "window",
  skrillqco: "window",
  neteller: "redirect",
  directa24: "redirect",
  help2pay: "redirect",
  bankdeposit: "redirect",
  sticpay: "redirect",
  coinspaid: "iframe",
};

const refuse = (msg: string, field?: string): Reply => ({ success: false, errors: [{ msg, ...(field && { field }) }] });

/** Answers that are hard to come by, by the amount that asks for them. */
const BY_AMOUNT: Record<string, Reply> = {
  11: refuse("The provider is closed for today."),
  12: { success: false },
  13: { success: true },
  14: {
    success: true,
    messages: [
      { keys: ["reference"], label: "Reference", value: "7" },
      { keys: ["info"], label: "Your deposit is pending.", value: "" },
    ],
  },
  17: { success: true, messages: [{ keys: ["reference"], label: "Reference", value: "7" }] },
  15: {
    success: false,
    errors: [
      { field: "amount", msg: "Please choose another amount." },
      { field: "unheardOf", msg: "Something unheard of is missing." },
    ],
  },
  16: { success: false, errors: [{ status: 401, msg: "The provider wants another password of us." }] },
};

/** The card number is encrypted, but for its last digits. */
const BLOCKED_CARD = /0002$/;

const BANKS: Record<string, { code: string; name: string }[]> = {
  AR: [
    { code: "SU", name: "Banco del Sur" },
    { code: "RO", name: "Banco Rosario" },
  ],
  BR: [{ code: "VE", name: "Banco Verde" }],
  CN: [],
  IN: [
    { code: "MB", name: "Monsoon Bank" },
    { code: "GS", name: "Ganges Savings" },
    { code: "UP", name: "Direct payment" },
  ],
};

export function getBanks({ countryCode }: Record<string, unknown>): object {
  return BANKS[String(countryCode)] ?? { description: "There are no banks for your country." };
}

const findProblem = ({ encCreditcardNumber, email }: ProcessRequest): Reply | false =>
  (BLOCKED_CARD.test(String(encCreditcardNumber)) && refuse("This card is blocked.", "encCreditcardNumber")) ||
  (email !== undefined && !String(email).includes("@") && refuse("This is not an address.", "email"));

/** What arrives in the account, or leaves it, for an amount in the currency that is paid in. */
function getAccountAmount({ data }: World, amount: string, paidIn: string, account: string, isDeposit: boolean) {
  if (paidIn === account) {
    return amount;
  }
  const [from, to] = isDeposit ? [paidIn, account] : [account, paidIn];
  const rate = data.exchangeRates.find(({ currencyFrom, currencyTo }) => currencyFrom === from && currencyTo === to);
  const factor = (rate?.exchangeRate ?? 0) / 10 ** (rate?.precision ?? 0);
  const { precision = 0 } = data.currencies.find(({ isoCode }) => isoCode === account) ?? {};
  return (isDeposit ? Number(amount) * factor : Number(amount) / factor).toFixed(precision);
}

/** Carries out a payment that the page has sent to the gateway. `address` is where the providers have their pages. */
export function process(world: World, direction: string, request: ProcessRequest, address: string): Reply {
  const {
    sessionId = "",
    userId = "",
    amount = "",
    attributes: { mt: currency = "", psp: method = "" } = {},
  } = request;
  const [session, paidIn = ""] = sessionId.split("_");
  const player = world.data.players[Number(userId)];
  const isDeposit = direction === "deposit";
  const order: Order = {
    player: userId,
    direction: isDeposit ? "deposits" : "withdrawals",
    // A voucher is worth what it is worth.
    amount: method === "aircashVoucherDeposit" ? "25" : getAccountAmount(world, amount, paidIn, currency, isDeposit),
    currency,
    label: `Gateway: ${method}`,
  };
  const payment = receivePayment(world, method, request, order);
  const refusal =
    ((!player || getGatewaySession(player) !== session) &&
      refuse("Your session is over. Please choose the method again.")) ||
    (Number(order.amount) < inCurrency(10, currency) / 100 && refuse("This is too little.", "amount")) ||
    findProblem(request);
  const reply = refusal || BY_AMOUNT[Number(amount)] || accept(payment, address);
  if (!reply.redirectOutput) {
    decide(world, payment, reply.success);
  }
  return reply;
}

function accept({ id, provider, order }: ReceivedPayment, address: string): Reply {
  const { direction, amount = "", currency = "" } = order;
  const container = CONTAINERS[provider];
  if (direction === "withdrawals" || !container) {
    const messages = [
      { keys: ["receiptDepositAmount", "receiptWithdrawalAmount"], label: "Amount", value: `${amount} ${currency}` },
      { keys: ["receiptNote"], label: "It takes one or two working days.", value: "" },
    ];
    return { success: true, messages };
  }
  const url = `${address}/page`;
  // A page in a window of its own needs no form when its address says all.
  const redirectOutput: Reply["redirectOutput"] =
    container === "window"
      ? { container, url: `${url}?payment=${id}` }
      : { container, url, method: "POST", parameters: { payment: String(id) } };
  return { success: true, redirectOutput };
}
