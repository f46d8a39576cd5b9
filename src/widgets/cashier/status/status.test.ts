/*
 * Plays the status page in a browser against a simulated world. openCashier returns helpers to
 * read and press the page, a world whose web API can be held, broken or changed, and the list of
 * commands sent to the native client. A scenario typically sets a trouble, changes the world,
 * sends a message that makes the page ask again, and then waits for the new picture, because
 * answers arrive later than the calls that cause them. What a player did is judged by the commands
 * in that list, what they see by the texts on the page.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openCashier } from "../../../../tests/open-cashier";
import { dragFinger } from "../../../../tests/pointer";
import { Facade } from "../../../runtime/facade/facade";

const CASHIER = { widgetType: "cashier" };
/**
 * The same string names a request when it is counted and when it is held or broken.
 */
const TICKETS = "GET v2/users/me/tickets";
const BALANCE = "GET v2/users/me/balance";

/**
 * Real time has to pass, because the ticket items compare presses by performance.now(). The waits
 * of 350 ms let the next press count, while the one of 10 ms only lets the buttons be drawn.
 */
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** What the native client has heard of tickets. */
const readTicketMessages = (sent: readonly string[]) =>
  sent.map((command) => command.split("?")[0]).filter((command) => /ticket|confirm/.test(command ?? ""));

test("a player sees each currency with what is theirs in it, and a place for each ticket", async () => {
  const { whenOpen, texts, find, world, sent } = await openCashier();
  await whenOpen("status");
  // Six columns belong to the money table, without the one for bonus, which its param leaves out
  // here. "Tickets" is the header of another block.
  expect(texts(".header-cell")).toEqual([
    ..."Currency,Available,In play,Unpaid rakeback,Unpaid affiliate profit,Total".split(","),
    "Tickets",
  ]);
  // Which currencies are the player's is worked out a moment later.
  await vi.waitFor(() =>
    expect(texts(".EUR .cell")).toEqual(["Euro", "1.234,56 €", "50 €", "12,5 €", "42,75 €", "1.284,56 €"]),
  );
  // Whoever only hears an amount hears the head of its column, too.
  expect(texts("[role=table] [role=columnheader], [role=table] .EUR[role=row] > [role=cell]")).toHaveLength(12);
  // Nothing unpaid gives an empty value, for which the cell shows the dash. An amount of zero is
  // still written out as "$0".
  expect(texts(".USD .cell")).toEqual(["Dollar", "$75", "$0", "–", "–", "$75"]);
  // Points are there to be exchanged, not to be played with.
  expect(texts(".CGP, .player-points-block")).toEqual([]);
  expect(texts(".ticket-item .name")).toHaveLength(4);
  // Four tickets and one empty slot make five places, since only as many slots are added as are
  // lacking up to maxTickets. Empty ones have no name, so the line above counts tickets alone.
  expect(texts(".ticket-item.empty")).toHaveLength(1);
  // Tooltips come after the first picture.
  await vi.waitFor(() => expect(Facade.instance().getParam("TooltipComponent")).toBeTruthy());
  // The mouse may still lie on another row.
  await userEvent.hover(find(".USD"));
  // The two unpaid columns are missing, because the tooltip skips columns with an empty value,
  // while "$0" is a text and stays.
  await vi.waitFor(() =>
    expect(document.querySelector(".tooltip-component")?.textContent).toBe(
      "Currency: Dollar\nAvailable: $75\nIn play: $0\nTotal: $75",
    ),
  );
  // One request for each must be enough to open the page, however often it is drawn again
  // meanwhile.
  expect([(await world.getRequests(BALANCE)).length, (await world.getRequests(TICKETS)).length]).toEqual([1, 1]);
  expect(sent.filter((command) => command.includes("cashier:status"))).toHaveLength(1);
});

test("a finger that shows what can be done with a ticket does none of it, and a double tap does it once", async () => {
  Facade.instance().registerParam("isTouchScreen", true, 5);
  const { whenOpen, find, root, sent, send, world } = await openCashier({ params: { useCurrencyForShow: true } });
  await whenOpen("status");
  send("change-currency-for-show", { data: { currency: "USD" } });
  // Twice, as fast as a finger can. The second tap meets what lies there by then.
  const tap = async (selector: string) => {
    // The place is measured before the tap, because the amount gives way to the buttons as soon as
    // the item is active.
    const { x, y, width, height } = find(selector).getBoundingClientRect();
    const place = [x + width * 0.75, y + height / 2] as const;
    const again = () => {
      const second = new MouseEvent("click", { bubbles: true, detail: 2 });
      setTimeout(() => document.elementFromPoint(...place)?.dispatchEvent(second), 50);
    };
    // The listener goes after one click. Otherwise the second click, which bubbles up to the
    // window as well, would start a third one and so on.
    addEventListener("click", again, { once: true });
    await dragFinger(place);
    // Outlasts the second click, which comes 50 ms after the first, and the time in which a
    // further press would be taken for hasty.
    await pause(350);
  };
  await pause(350);
  await tap(".ticket-item .amount");
  expect(find(".ticket-item.active .use")).toBeTruthy();
  // The second tap met the item when its buttons were already shown, and still no command went
  // out.
  expect(readTicketMessages(sent)).toEqual([]);
  await tap(".use");
  await tap(".redeem");
  // Two clicks on each button leave one command each. Redeeming asks first, so its command is the
  // question and not yet the redemption.
  expect(readTicketMessages(sent)).toEqual(["poker://use-ticket/", "poker://show-confirm/"]);
  // Whatever the player sees amounts in, the ticket is worth euros.
  expect(sent.find((command) => command.includes("show-confirm"))).toContain("for 4,6 € (EUR)");
  // A client that is slow to show the question is asked for another one.
  await tap(".redeem");
  send("confirm", { value: 1 });
  send("confirm", { value: 1 });
  // The first two commands are cut off. What remains is the repeated question and, for two
  // confirmations, a single redemption.
  expect(readTicketMessages(sent).slice(2)).toEqual(["poker://show-confirm/", "poker://redeem-ticket/"]);

  await world.setTroubles({ kind: "held", request: TICKETS });
  await world.spendTicket(1, 501, true);
  send("update-tickets", CASHIER);
  await world.getRequests(TICKETS, 2);
  // The answer is still held here, so this is the moment in which a spinner would be seen if the
  // renewal were not a quiet one.
  expect(root.querySelector(".spinner-showed")).toBeNull();
  // What is under way does not know of the next one yet.
  await world.spendTicket(1, 502, false);
  send("update-tickets", CASHIER);
  await world.setTroubles();
  await world.release();
  // One place was empty at the start and two tickets are spent, which makes three. With only the
  // held request taken into account there could be two.
  await vi.waitFor(() => expect(root.querySelectorAll(".ticket-item.empty")).toHaveLength(3));
  // The next ticket lies where the first one's buttons have been.
  expect(root.querySelector(".actions")).toBeNull();
});

test("a press for one ticket does not use the next one, which has come to lie under the mouse", async () => {
  const { whenOpen, find, sent, world, send } = await openCashier();
  await whenOpen("status");
  // The default click is created at the call, so its time stamp is fresh. A click handed in from
  // outside keeps the earlier time at which it was created.
  const press = async (click = new MouseEvent("click", { bubbles: true })) => {
    find(".ticket-item").dispatchEvent(new MouseEvent("mouseenter"));
    await pause(10);
    find(".use").dispatchEvent(click);
  };
  await pause(350);
  await press();
  // However late a busy page hears of it.
  const hasty = new MouseEvent("click", { bubbles: true });
  // The click above is older than this change, and so older than the item that will show the next
  // ticket.
  await world.spendTicket(1, 501, false);
  send("update-tickets", CASHIER);
  await vi.waitFor(() => expect(find(".ticket-item .name").textContent).toBe("Daily Turbo"));
  await press(hasty);
  // The hasty click reached the new item's button, yet the list still holds only the command of
  // the first press.
  expect(readTicketMessages(sent)).toEqual(["poker://use-ticket/"]);
  // A refused press starts the waiting time again, so the next one needs the full pause in order
  // to count.
  await pause(350);
  await press();
  expect(readTicketMessages(sent)).toHaveLength(2);
});

test("money that moves while the player looks at it is counted, even if only the web API knows that it has moved", async () => {
  const { whenOpen, texts, world } = await openCashier();
  await whenOpen("status");
  const request = "POST v2/money/transactions/71040/cancel";
  await world.setTroubles({ kind: "broken", request });
  // The old amount has to be seen first, or the later one would not prove that anything moved.
  await vi.waitFor(() => expect(texts(".EUR .cell")[1]).toBe("1.234,56 €"));
  Facade.instance().sendNotification("PokerWidgets--cashier--PW_CASHIER_CANCEL_TRANSACTION_REQUEST", { id: 71040 });
  // The cancelled transaction gives back 110 €, as 1.234,56 + 110 is 1.344,56, although the
  // request itself was set to break.
  await vi.waitFor(() => expect(texts(".EUR .cell")[1]).toBe("1.344,56 €"));
});

test("money that moves elsewhere while the first answer is on its way is counted, too", async () => {
  const { find, texts, send, world } = await openCashier({ trouble: { kind: "held", request: BALANCE, times: 1 } });
  await vi.waitFor(() => find(".pw-cashier-status"));
  await world.getRequests(BALANCE, 1);
  // Amounts are kept in cents here: 5_00 is shown as "5 €".
  await world.change({ players: { 1: { balance: { EUR: { available: 5_00 } } } } });
  send("update-tickets", CASHIER);
  await world.release();
  await vi.waitFor(() => expect(texts(".EUR .cell")[1]).toBe("5 €"));
});

test("points, level and the wishes of a brand", async () => {
  const params = { allowPlayerPoints: true, showBonusColumn: true, allowMoneyBlock: false, maxTickets: 7 };
  const { whenOpen, texts, find, send } = await openCashier({ params });
  await whenOpen("status");
  expect(texts(".money-table")).toEqual([]);
  // With 3,200 points at level 2 there are 1,800 left, so the level ends at 5,000.
  expect(texts(".player-points-value, .text-field-value, .player-level-bar-points-left")).toEqual([
    "3,200",
    "2",
    "1,800",
  ]);
  // 3,200 of 5,000 points are 64 percent.
  expect(find<HTMLElement>(".player-level-bar-progress").style.width).toBe("64%");
  expect(texts(".ticket-item")).toHaveLength(7);
  // Who reads from right to left finds the first ticket there.
  send("change-locale", { locale: "he" });
  await vi.waitFor(() => expect(texts(".ticket-item .name").at(-1)).toBe("Sunday Special"));
  // Four tickets and three empty slots are reversed as a whole, so the list now starts with an
  // empty one and ends with the first ticket.
  expect(find(".ticket-item").className).toContain("empty");
  const getEnd = (selector: string) => find(selector).getBoundingClientRect().right;
  // The last item has to lie within the visible list, which shows that the strip has moved to its
  // end by itself.
  await vi.waitFor(() => expect(getEnd(".ticket-item.last")).toBeLessThanOrEqual(getEnd(".player-tickets-list")));
});

test("what cannot be had ends in an error screen that helps", async () => {
  const { whenOpen, press, find, world, send, root } = await openCashier({
    trouble: { kind: "error", request: "GET levels" },
  });
  await vi.waitFor(() => expect(find(".pw-cashier-status .poker-widget-screen-error")).toBeTruthy());
  await world.setTroubles();
  await press(".refresh-widget-button");
  await whenOpen("status");
  await world.setTroubles({ kind: "broken", request: TICKETS });
  send("update-tickets", CASHIER);
  await world.getRequests(TICKETS, 3);
  // It comes with the line, and nobody has to know.
  await world.spendTicket(1, 501, true);
  await world.setTroubles();
  window.dispatchEvent(new Event("online"));
  await vi.waitFor(() => expect(find(".ticket-item .name").textContent).toBe("Daily Turbo"));
  // A renewal that fails while tickets are already shown must leave them there instead of putting
  // an error screen in their place.
  expect(root.querySelector(".poker-widget-screen-error")).toBeNull();
});
