import type { ScopeAccess } from "../../../../runtime/registry-access";
import { wait } from "../../../../runtime/timing";
import { NoAnswerError } from "../../../../webapi/base-web-service";
import type { ApiDocument } from "../../../../webapi/json-api";
import { getSessionDelay } from "../../../../webapi/request";
import { sendUntilAnswered } from "../checkouts/signed-forms";
import { formTargets, getFormValues, type PaymentForm } from "./server-form";

/** The milliseconds between two forms that go to the same place, or that have been to so many places. */
const PAUSE = 2000;
const MAX_QUICK_PLACES = 10;
/** So many milliseconds later the player reads that nobody knows what has become of the payment. */
const PATIENCE = 15 * 60_000;

type Values = Readonly<Record<string, string>>;
type Call = () => Promise<ApiDocument>;

/**
 * Sends a form. While a payment is pending, it may be answered with itself. All of these are one thing that the player does:
 * nothing else is paid meanwhile, and what is read need not be read again after each of them.
 */
export function createPendingCall(
  access: ScopeAccess,
  form: PaymentForm,
  values: Values,
  createCall: (form: PaymentForm, values: Values) => Call,
): Call {
  const session = access.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  const send = createCall(form, values);
  return async () => {
    const playerId = session?.getPlayerId();
    const start = Date.now();
    const places = new Set([form.action]);
    let document = await send();
    for (let next = readNextForm(access, document); next; next = readNextForm(access, document)) {
      const isPending = places.has(next.action) || places.size >= MAX_QUICK_PLACES;
      await wait(Math.max(isPending ? PAUSE : 0, getSessionDelay(access)));
      if (session?.getPlayerId() !== playerId) {
        break;
      }
      if (Date.now() - start > PATIENCE) {
        throw new NoAnswerError();
      }
      const ask = createCall(next, getFormValues(next));
      // Players agree to it in their bank's app, and their phone may cut the line meanwhile.
      document = await (places.has(next.action) ? sendUntilAnswered(access, ask).catch(loseAnswer) : ask());
      places.add(next.action);
    }
    return document;
  };
}

/** Also for a player who has gone meanwhile: what they have paid has gone out, and they may want to know when they are back. */
function loseAnswer(): never {
  throw new NoAnswerError();
}

/** One that goes off by itself, and whose answer is that of the payment. */
function readNextForm(access: ScopeAccess, document: ApiDocument): PaymentForm | undefined {
  const result = document.errors ? undefined : access.getParam("paymentsDataParser").parseDoPaymentData(document);
  const form = result?.resultType === "form" && !result.razorpayOptions ? (result as PaymentForm) : undefined;
  return form?.autosubmit && form.target === formTargets.self ? form : undefined;
}
