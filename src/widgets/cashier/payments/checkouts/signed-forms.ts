import { canAsk } from "../../../../launcher/session/needs";
import { SessionOverError } from "../../../../runtime/errors";
import type { ScopeAccess } from "../../../../runtime/registry-access";
import { wait, withPatience } from "../../../../runtime/timing";
import { HttpStatusCode, NoAnswerError } from "../../../../webapi/base-web-service";
import type { ApiDocument } from "../../../../webapi/json-api";
import { AnswerError, isDenial, whenSessionSure } from "../../../../webapi/request";
import type { PaymentForm } from "../frames/server-form";

/** For so many milliseconds a form is sent again and again, with longer and longer pauses. */
const PATIENCE = 40_000;
const FIRST_PAUSE = 2000;
/** The last one has to have a chance, too. */
const LAST_PATIENCE = 5000;

/** Stands in a form where the session's token was. */
const TOKEN = "session-token";

/** The web API itself has said whose token it is, and more than a link says whose web API. */
export function isSessionSure(access: ScopeAccess): boolean {
  const session = access.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
  const controller = access.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")!;
  const details = session.getUserDetails();
  if (!canAsk({ owner: "player" }, session) || !controller.isWebApiTrusted()) {
    return false;
  }
  if (!details) {
    // Not every page asks for them. They are announced when they come.
    controller.updateUserDetails().catch(() => undefined);
  }
  return Number(details?.id) === session.getPlayerId();
}

const changeToken = (form: PaymentForm, from: string, to: string): PaymentForm => ({
  ...form,
  action: form.action?.replace(`=${encodeURIComponent(from)}`, `=${encodeURIComponent(to)}`),
  elements: Object.fromEntries(
    Object.entries(form.elements ?? {}).map(([key, element]) => [
      key,
      element.value === from ? { ...element, value: to } : element,
    ]),
  ),
});

/** A form as the device may keep it. */
export const withoutToken = (form: PaymentForm, auth: string): PaymentForm =>
  auth ? changeToken(form, auth, TOKEN) : form;

/** The form as it goes out: with the token that there is by then. */
export const withToken = (form: PaymentForm, auth: string): PaymentForm => changeToken(form, TOKEN, auth);

/**
 * Sends what a checkout has signed, or asks about a pending payment, until somebody has answered: the player's money is gone by
 * then, and the site knows a payment that it is told of twice. After a form that may have arrived a refusal says nothing.
 */
export async function sendUntilAnswered(
  access: ScopeAccess,
  send: () => Promise<ApiDocument>,
  { isRepeated = false, isTold, onAnswer }: { isRepeated?: boolean; isTold?: boolean; onAnswer?(): void } = {},
): Promise<ApiDocument> {
  const session = access.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
  const playerId = session.getPlayerId();
  const checkPlayer = () => {
    if (playerId !== session.getPlayerId()) {
      throw new SessionOverError();
    }
  };
  // Who has read that nobody answers can soon pay again.
  const end = performance.now() + (isTold ? 0 : PATIENCE);
  let mayBeKnown = isRepeated;
  let refusedAuth: string | undefined;
  for (let pause = FIRST_PAUSE; ; pause *= 2) {
    const auth = session.getAuth();
    const coming = withPatience(send(), new NoAnswerError(), Math.max(end - performance.now(), LAST_PATIENCE));
    const answer: ApiDocument = await coming.catch(() => ({}));
    checkPlayer();
    const isDenied = isDenial(new AnswerError(answer, ""));
    if (answer.data || isDenied) {
      onAnswer?.();
      if (isDenied && mayBeKnown) {
        throw new NoAnswerError();
      }
      return answer;
    }
    const status = Number(answer.errors?.[0]?.status);
    if (status !== HttpStatusCode.UNAUTHORIZED) {
      mayBeKnown = true;
    } else if (!answer.isForeign && auth !== refusedAuth && auth === session.getAuth()) {
      refusedAuth = auth;
      access.sendWidgetsScopeNotification("POKER_WIDGET_UNAUTHORIZED_ERROR");
    }
    const timeLeft = end - performance.now();
    if (timeLeft <= 0) {
      throw new NoAnswerError();
    }
    await wait(Math.min(pause, timeLeft));
    await whenSessionSure(access);
    // The next one's token would book it for them.
    checkPlayer();
  }
}
