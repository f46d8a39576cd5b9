import { MoneyTransactionPendedState as State } from "../../../src/runtime/enums/money-transaction-pended-state";
import type { ApiDocument, ResourceAttributes } from "../../../src/webapi/json-api";
import { bookPayment } from "../accounts";
import { createLogo, type Ending } from "../data/payments/method";
import { Refusal, resource } from "../documents";
import type { Call } from "./endpoint";

/** A payment whose form is right. */
export interface Payment {
  call: Call;
  direction: "deposits" | "withdrawals";
  methodId: string;
  /** What the history calls it. */
  label: string;
  currency: string;
  /** In the smallest unit. */
  value: number;
}

const answer = (type: string, attributes: ResourceAttributes): ApiDocument => ({ data: resource(type, attributes, 1) });

/** What a provider has to know to ask for the money and to report it. */
const describe = ({ call, direction, label, currency }: Payment): Record<string, string> => ({
  player: String(call.player.details.id),
  direction,
  amount: call.fields.amount ?? "",
  currency,
  label,
});

/** Money that nobody else has to report: it comes at once, and a cash-out can still be cancelled. */
function bookNow({ call, direction, label, currency, value }: Payment): void {
  const { players } = call.data;
  const booking = { currency, paramNotes: label };
  if (direction === "deposits") {
    bookPayment(players, call.player, { ...booking, value });
  } else {
    bookPayment(players, call.player, { ...booking, value: -value, pended: State.CANCELLABLE_PENDING });
  }
}

const hiddenElements = (values: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, { name, value, type: "hidden", errors: [] }]),
  );

/** Where a form goes, with what the player need not see. One that comes back to the web API wants the session's token. */
function createForm(payment: Payment, { target = "_self", address }: Ending): ResourceAttributes {
  const { direction, methodId } = payment;
  const isOwn = target === "_self";
  return {
    action: address ?? (isOwn ? `{api}/payments/${direction}/${methodId}/confirm` : "{providers}/page"),
    method: "post",
    enctype: "application/x-www-form-urlencoded",
    target,
    elements: hiddenElements({
      ...describe(payment),
      ...(isOwn && { moneyType: payment.currency, auth: "", channel: "", clientId: "" }),
    }),
  };
}

/** What becomes of a form that is filled in, by the choice in it. */
const SPEEDS = {
  now: "At once",
  page: "On the bank's page",
  closed: "At night (the bank is closed)",
  unknown: "By pigeon (there is none)",
};

const element = (name: string, type: string, label: string, more: object) => ({
  [name]: { name, type, label, errors: [], ...more },
});

const visibleElements = {
  ...element("reference", "text", "Reference", { value: "PAY-2048-77", copy_button: true }),
  ...element("speed", "select", "When", { value: "now", multiOptions: SPEEDS, required: true }),
  ...element("sample", "image", "So it looks", { src: createLogo("sample", "#44506b"), value: "" }),
  ...element("hint", "note", "", { value: "Write the reference on your transfer." }),
  ...element("help", "button", "Help", { href: "https://example.com/help" }),
  ...element("later", "button", "Pay later", { value: "1" }),
};

/** A gateway's methods are described like all others. */
export const endings: Record<Exclude<Ending["type"], "gateway">, (payment: Payment, ending: Ending) => ApiDocument> = {
  done: (payment, { description = [] }) => {
    bookNow(payment);
    return answer("status-result", { success: true, description });
  },
  refused: (_payment, { description = [] }) => answer("status-result", { success: false, description }),
  error: (_payment, { errors = [] }) => {
    throw new Refusal(...errors);
  },
  redirect: (payment, { address }) => answer("redirect", { location: address ?? getPage(payment) }),
  iframe: (payment, { address }) => answer("iframe", { src: address ?? getPage(payment) }),
  form: (payment, ending) => {
    const { elements, ...form } = createForm(payment, ending);
    const description = "Please look at it once more.";
    return answer("form", { ...form, description, elements: { ...visibleElements, ...elements } });
  },
  "sent-form": (payment, ending) => answer("form", { ...createForm(payment, ending), autosubmit: true }),
  /** The number of an invoice stands beside its attributes. */
  invoice: (payment) => ({
    data: resource("rbk-money-invoice", describeOffer(payment), getOrder(payment)),
    included: [resource("rbk-money-invoice-access-token", { payload: "invoice-token" }, 1)],
  }),
  /** The form goes out with what the provider's checkout has signed. */
  order: (payment, ending) => {
    const { elements, ...form } = createForm(payment, ending);
    const signed = hiddenElements({ razorpay_payment_id: "", razorpay_signature: "" });
    return {
      ...answer("form", { ...form, elements: { ...elements, ...signed } }),
      included: [
        resource("razorpay-options", { ...describeOffer(payment), key: "key", order_id: getOrder(payment) }, 1),
      ],
    };
  },
  unknown: () => answer("unheard-of", {}),
};

/** The stand-ins of the checkouts know of a payment what its number says. */
const getOrder = (payment: Payment) => String(new URLSearchParams(describe(payment)));

const describeOffer = ({ call, currency }: Payment) => ({
  name: "Poker",
  description: `${call.fields.amount} ${currency} for your account`,
});

const getPage = (payment: Payment) => `{providers}/page?${getOrder(payment)}`;
