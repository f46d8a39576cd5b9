import { deepEqual } from "../../../../runtime/deep-equal";
import type { ScopeAccess } from "../../../../runtime/registry-access";
import { wait } from "../../../../runtime/timing";
import { NoAnswerError } from "../../../../webapi/base-web-service";
import type { ApiDocument } from "../../../../webapi/json-api";
import { whenSessionSure } from "../../../../webapi/request";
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
    let sent = { action: form.action, values };
    let document = await send();
    for (let next = readNextForm(access, document); next; next = readNextForm(access, document)) {
      // Only before the pause: who has been in their bank's app for longer is back with the payment done, and one more question.
      if (Date.now() - start > PATIENCE) {
        throw new NoAnswerError();
      }
      const isPending = places.has(next.action) || places.size >= MAX_QUICK_PLACES;
      await wait(isPending ? PAUSE : 0);
      await whenSessionSure(access);
      if (session?.getPlayerId() !== playerId) {
        break;
      }
      const coming = { action: next.action, values: getFormValues(next) };
      // What has been answered with itself only asks. Another step may move money at the same address.
      const isQuestion = deepEqual(coming, sent);
      const sendNext = createCall(next, coming.values);
      const pending = document;
      // Players agree in their bank's app, and their phone may cut the line meanwhile: the question is asked again.
      document = await (isQuestion ? sendUntilAnswered(access, sendNext).catch(() => pending) : sendNext());
      sent = coming;
      places.add(next.action);
    }
    return document;
  };
}

/** One that goes off by itself, and whose answer is that of the payment. */
function readNextForm(access: ScopeAccess, document: ApiDocument): PaymentForm | undefined {
  const result = document.errors ? undefined : access.getParam("paymentsDataParser").parseDoPaymentData(document);
  const form = result?.resultType === "form" && !result.razorpayOptions ? (result as PaymentForm) : undefined;
  return form?.autosubmit && form.target === formTargets.self ? form : undefined;
}
