import { SessionOverError } from "../../../runtime/errors";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { wait } from "../../../runtime/timing";
import { getSessionDelay, type LoadOptions, load } from "../../../webapi/request";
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
   * show it.
   */
  about: "sent" | "left" | "moved";
  /** From where the money went. */
  page: CashierPageName;
  time: number;
}

const KEY = "PWCashierMoney";

/** So many milliseconds after a payment has gone on elsewhere the player may still be in the middle of it. */
const NOTICE_TIME = 60 * 60_000;

/** Where the device keeps nothing, the page does as long as it lives. */
let unstored: MoneyMark[] | undefined;
/** The marks of what this page still waits for: it tells by itself what becomes of that. */
const awaited = new Set<number>();

function readMarks(access: ScopeAccess): MoneyMark[] {
  const marks = unstored ?? access.getParam("store").getStoredValue(KEY);
  return Array.isArray(marks) ? marks : [];
}

function writeMarks(access: ScopeAccess, marks: MoneyMark[]): void {
  const store = access.getParam("store");
  store.removeStoredValue(KEY);
  unstored = marks.length === 0 || store.storeValue(KEY, marks) ? undefined : marks;
}

const getPlayerId = (access: ScopeAccess): number =>
  access.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId() ?? 0;

/** Gives the mark's id. What is only shown, is shown of the last payment. */
export function addMark(access: ScopeAccess, about: MoneyMark["about"], page: CashierPageName): number {
  const mark = { id: Math.random(), playerId: getPlayerId(access), about, page, time: Date.now() };
  if (about !== "sent") {
    takeMarks(access, about, page);
  }
  writeMarks(access, [...readMarks(access), mark]);
  return mark.id;
}

const removeMark = (access: ScopeAccess, id: number): void =>
  writeMarks(
    access,
    readMarks(access).filter((mark) => mark.id !== id),
  );

/** Removes the player's marks of a kind, perhaps those of one page alone, and gives them. */
export function takeMarks(access: ScopeAccess, about: MoneyMark["about"], page?: CashierPageName): MoneyMark[] {
  const playerId = getPlayerId(access);
  const marks = readMarks(access).filter(
    (mark) =>
      mark.playerId === playerId && mark.about === about && (!page || mark.page === page) && !awaited.has(mark.id),
  );
  marks.forEach(({ id }) => removeMark(access, id));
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
    mark = addMark(access, "sent", page);
    awaited.add(mark);
    try {
      return await options.call();
    } catch (error) {
      if (error instanceof SessionOverError) {
        // It has not gone out.
        removeMark(access, mark);
      }
      throw error;
    }
  };
  try {
    const result = await load(access, { ...options, call });
    removeMark(access, mark);
    if (page === "transfer" || page === "cashout") {
      addMark(access, "moved", page);
    }
    return result;
  } catch (error) {
    if (!(error instanceof SessionOverError)) {
      removeMark(access, mark);
    }
    throw error;
  } finally {
    awaited.delete(mark);
  }
}

/** Whether the player may still be in the middle of a payment that has gone on elsewhere. They are told so once. */
export const takeNotice = (access: ScopeAccess, page: CashierPageName): boolean =>
  takeMarks(access, "left", page).some(({ time }) => Math.abs(Date.now() - time) < NOTICE_TIME);

/** What a page has sent that was ended before the player knew more is told by the next one, once. */
export async function tellSentMoney(access: ScopeAccess): Promise<void> {
  await wait(getSessionDelay(access));
  const marks = takeMarks(access, "sent");
  if (marks.length > 0) {
    showAllTransactions(access);
  }
  for (const text of new Set(marks.map(({ page }) => getLostText(access, page)))) {
    access.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ERROR", { text });
  }
}
