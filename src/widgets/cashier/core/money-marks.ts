import { HandledError, SessionOverError } from "../../../runtime/errors";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { wait } from "../../../runtime/timing";
import { NoAnswerError } from "../../../webapi/base-web-service";
import { type LoadOptions, load, whenSessionSure } from "../../../webapi/request";
import type { PaymentForm } from "../payments/frames/server-form";
import { getLostText, showAllTransactions } from "./lost-answer";
import type { CashierPageName } from "./pages";

/**
 * What the device remembers of money while the player does not know what has become of it: a phone ends the page whenever it
 * needs the memory. Each payment has a mark of its own, without amounts and names.
 */
export interface MoneyMark {
  id: number;
  playerId: number;
  /**
   * "sent": nobody has read yet whether it was done. "left": it went on at a page of others. "moved": the history has yet to
   * show it. "signed": a checkout has taken the money, and the site has not answered to that.
   */
  about: "sent" | "left" | "moved" | "signed";
  /** From where the money went. */
  page: CashierPageName;
  time: number;
  /** What the checkout has signed, without the session's token. */
  form?: PaymentForm;
  /** The player has read that nobody has answered. */
  isTold?: boolean;
}

const KEY = "PWCashierMoney";

/** So many milliseconds after a payment has gone on elsewhere the player may still be in the middle of it. */
const NOTICE_TIME = 60 * 60_000;

/** After so many milliseconds a site has found out by itself what was paid at a checkout, or never will. */
const KEEPING_TIME = 24 * 60 * 60_000;

/** So many milliseconds a page may still run while another one takes its place. */
const LEAVING_TIME = 300;

/** Where the device keeps nothing, the page does as long as it lives. */
let unstored: MoneyMark[] | undefined;
/** The marks of what this page still waits for: it tells by itself what becomes of that. */
export const awaited = new Set<number>();

function readMarks(access: ScopeAccess): MoneyMark[] {
  const marks: unknown = unstored ?? access.getParam("store").getStoredValue(KEY);
  const isKept = ({ form, time }: MoneyMark) => !form || Date.now() - time < KEEPING_TIME;
  return Array.isArray(marks) ? marks.filter(isKept) : [];
}

function writeMarks(access: ScopeAccess, marks: MoneyMark[]): void {
  const store = access.getParam("store");
  store.removeStoredValue(KEY);
  unstored = marks.length === 0 || store.storeValue(KEY, marks) ? undefined : marks;
}

const getPlayerId = (access: ScopeAccess): number =>
  access.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId() ?? 0;

/** What is only shown, is shown of the last payment. */
export function addMark(
  access: ScopeAccess,
  about: MoneyMark["about"],
  page: CashierPageName,
  more: Partial<MoneyMark> = {},
): MoneyMark {
  const mark = { id: Math.random(), playerId: getPlayerId(access), about, page, time: Date.now(), ...more };
  if (about === "left" || about === "moved") {
    takeMarks(access, about, page);
  }
  writeMarks(access, [...readMarks(access), mark]);
  return mark;
}

export const markAsTold = (access: ScopeAccess, id: number): void =>
  writeMarks(
    access,
    readMarks(access).map((mark) => (mark.id === id ? { ...mark, isTold: true } : mark)),
  );

export const removeMarks = (access: ScopeAccess, ...ids: number[]): void =>
  writeMarks(
    access,
    readMarks(access).filter(({ id }) => !ids.includes(id)),
  );

/** The player's marks of a kind, perhaps those of one page alone. */
export function findMarks(access: ScopeAccess, about: MoneyMark["about"], page?: CashierPageName): MoneyMark[] {
  const playerId = getPlayerId(access);
  return readMarks(access).filter(
    (mark) =>
      mark.playerId === playerId && mark.about === about && (!page || mark.page === page) && !awaited.has(mark.id),
  );
}

/** Removes the marks that it gives, and all that is too old, whoever has left it. */
export function takeMarks(...[access, ...what]: Parameters<typeof findMarks>): MoneyMark[] {
  const marks = findMarks(access, ...what);
  removeMarks(access, ...marks.map(({ id }) => id));
  return marks;
}

/** Does with `load` what moves money. The mark stays until there is somebody who hears what has become of it. */
export async function sendMoney<T>(
  access: ScopeAccess,
  page: CashierPageName,
  options: Extract<LoadOptions<T>, { kind: "write" }>,
): Promise<T> {
  let mark = 0;
  const call = async () => {
    mark = addMark(access, "sent", page).id;
    awaited.add(mark);
    try {
      return await options.call();
    } catch (error) {
      if (error instanceof SessionOverError) {
        // It has not gone out.
        removeMarks(access, mark);
      }
      if (error instanceof NoAnswerError || !(error instanceof HandledError)) {
        // A page that is being left loses its answers first. What it still said nobody would read: the next one tells.
        await wait(LEAVING_TIME);
      }
      throw error;
    }
  };
  try {
    const sending = load(access, { ...options, call });
    void lock("shared", () => sending);
    const result = await sending;
    removeMarks(access, mark);
    if (page === "transfer" || page === "cashout") {
      addMark(access, "moved", page);
    }
    return result;
  } catch (error) {
    if (!(error instanceof SessionOverError)) {
      removeMarks(access, mark);
    }
    throw error;
  } finally {
    awaited.delete(mark);
  }
}

/** Whether the player may still be in the middle of a payment that has gone on elsewhere. They are told so once. */
export const takeNotice = (access: ScopeAccess, page: CashierPageName): boolean =>
  takeMarks(access, "left", page).some(({ time }) => Math.abs(Date.now() - time) < NOTICE_TIME);

/** The browser knows which pages live. Where it does not say, a second page may warn the player too early. */
const lock = (mode: LockMode, work: () => unknown): Promise<unknown> | undefined =>
  navigator.locks?.request(KEY, { mode }, work).catch(() => undefined);

/** What a page has sent that was ended before the player knew more is told by the next one, once. */
export async function tellSentMoney(access: ScopeAccess): Promise<void> {
  await whenSessionSure(access);
  // Another page that is still sending tells by itself what becomes of it.
  await lock("exclusive", () => undefined);
  const marks = takeMarks(access, "sent");
  if (marks.length > 0) {
    showAllTransactions(access);
  }
  for (const text of new Set(marks.map(({ page }) => getLostText(access, page)))) {
    access.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ERROR", { text });
  }
}
