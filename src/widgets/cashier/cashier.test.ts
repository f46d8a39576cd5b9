/*
 * Runs the whole cashier in a browser against a simulated web API and client, and checks what the
 * player sees, what is sent to the client and how often the web API is asked. Most tests hold,
 * break or refuse chosen requests, act while these are pending, and then let them go. The order of
 * those steps is the point of a test: waiting for a request before acting proves that it was
 * already on its way. Tests on page loading put their own loader in place of a page's part.
 */
import { render } from "preact";
import { describe, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openCashier } from "../../../tests/open-cashier";
import { pause } from "../../../tests/open-form";
import { notify } from "../../../tests/open-session";
import { Facade } from "../../runtime/facade/facade";
import { wait } from "../../runtime/timing";
import type { MoneyWebService } from "../../webapi/services/money-web-service";
import type { PokerWidgetCashierController } from "./core/cashier-controller";
import { redeemCodes } from "./redeem-codes/part";

/**
 * These names serve two uses: to find requests that were made and to choose the ones that get into
 * trouble.
 */
const REDEEM = "POST promotions/confirm-membership";
const TICKETS = "GET v2/users/me/tickets";
const BALANCE = "GET v2/users/me/balance";
/**
 * Goes along with commands of the client to say which widget they are meant for.
 */
const CASHIER = { widgetType: "cashier" };

/** The tabs, with a mark at the current one. */
const readTabs = (root: HTMLElement) =>
  [...root.querySelectorAll(".cashier-tab")].map((tab) => `${tab.textContent}${tab.matches(".selected") ? "*" : ""}`);

// A remembered page counts only if this player has its tab: player 2 has no codes, so
// "redeem-codes" gives way to the status page.
test.each([
  { remembers: undefined, playerId: 1, tabs: ["Status*", "History", "Codes"] },
  { remembers: "redeem-codes", playerId: 1, tabs: ["Status", "History", "Codes*"] },
  // Another build of the page offers it.
  { remembers: "deposit", playerId: 1, tabs: ["Status*", "History", "Codes"] },
  { remembers: "redeem-codes", playerId: 2, tabs: ["Status*", "History"] },
] as const)(
  "player $playerId, whose client remembers $remembers, sees $tabs",
  async ({ remembers, playerId, tabs }) => {
    const { root, sent } = await openCashier({ page: remembers, playerId });
    await vi.waitFor(() => expect(readTabs(root)).toEqual(tabs));
    // The mark on the first tab is enough to tell the page, since the rows open on either the
    // status or the codes.
    const opened = tabs[0] === "Status*" ? "status" : "redeem-codes";
    // The exact list also shows that a fallback is stored: after "deposit" the client is told to
    // remember "status".
    expect(sent.filter((command) => /screenview|storage-set/.test(command))).toEqual([
      `poker://analytics-send/?key=screenview&screenName=cashier/${opened}`,
      `poker://storage-set/?key=cashier-tab&value=${opened}&protect=true`,
    ]);
  },
);

// The page in a frame has a name of its own, yet it is the ordinary history tab that carries the
// mark.
test("the cashier opens on a page in a frame where the player was last", async () => {
  const { root, hear } = await openCashier({ page: "history-iframe", params: { openCashierHistoryInIFrame: true } });
  // Waiting for the page to be stored makes it certain that it was chosen, so the tabs can be read
  // at once.
  await hear("storage-set/?key=cashier-tab&value=history-iframe");
  expect(readTabs(root)).toEqual(["Status", "History*", "Codes"]);
});

test("the page that the client asks for while the cashier is opening is the one that it opens on", async () => {
  // With the permissions held the cashier cannot settle on a page, which leaves time for the
  // client's wish.
  const trouble = { kind: "held", request: "GET v2/users/permissions" } as const;
  const { root, sent, send, hear, world } = await openCashier({ page: "status", trouble });
  await hear("storage-get");
  await new Promise((resolve) => setTimeout(resolve, 100));
  // Marks where the list stands, so that only commands sent from here on are compared.
  const before = sent.length;
  // The remembered page is "status", so a marked history tab can only come from this command.
  send("change-page", { ...CASHIER, data: { page: "history" } });
  send("refresh", CASHIER);
  // It arrives meanwhile, and asks the session for what it needs as soon as it is chosen.
  await new Promise((resolve) => setTimeout(resolve, 500));
  await world.release();
  await vi.waitFor(() => expect(readTabs(root)).toEqual(["Status", "History*", "Codes"]));
  const toldOnce = [
    "poker://analytics-send/?key=screenview&screenName=cashier/history",
    "poker://storage-set/?key=cashier-tab&value=history&protect=true",
  ];
  const told = sent.slice(before).filter((command) => /screenview|storage-set/.test(command));
  // The pair is expected twice and in this order; a different count or a mention of "status" fails
  // the test.
  expect(told).toEqual([...toldOnce, ...toldOnce]);
});

test("a cashier that does not hear what the player may do says so, and can be asked again", async () => {
  const { root, find, world } = await openCashier({ trouble: { kind: "error", request: "GET v2/users/permissions" } });
  await vi.waitFor(() => expect(root.querySelector(".poker-widget-screen-error")).toBeTruthy());
  // Called with nothing, this ends the trouble, so the press below meets a web API that answers.
  await world.setTroubles();
  find<HTMLElement>(".poker-widget-screen-error [role=button]").click();
  await vi.waitFor(() => expect(readTabs(root)).toHaveLength(3));
});

// Begins with nobody signed in, so that the first request of player 1 is already made with the
// outdated token.
test("whoever comes with an old token sees no error while the client gets another one", async () => {
  const { root, whenOpen, world, signIn, send, hear } = await openCashier({ playerId: 0 });
  // The renewal has to come before signIn, as it is what makes the token of the player an old one.
  const auth = await world.renewToken(1);
  signIn(1);
  await hear("unauthorized-error");
  await pause();
  // The pause before this gives an error the time to show up, without which its absence would
  // prove little.
  expect(root.querySelector(".poker-widget-screen-error")).toBeNull();
  send("change-auth", { auth });
  await whenOpen("status");
});

/**
 * The literal type that "as const" keeps lets this be passed as a trouble and spread into others.
 */
const PERMISSIONS = { kind: "held", request: "GET v2/users/permissions" } as const;
const LEVELS = "GET levels";

// Being asked beside the permissions matters for speed: the six requests do not wait for the
// answer that decides on the tabs.
test("what the cashier opens with is asked for beside the permissions, and once", async () => {
  const { root, whenOpen, world } = await openCashier({ trouble: PERMISSIONS });
  const names = [BALANCE, TICKETS, LEVELS, "GET users/me", "GET v2/money/currencies", "GET lobby/options"];
  const count = () => Promise.all(names.map(async (name) => (await world.getRequests(name, 1)).length));
  // This first count is a wait: it ends only when each request has been made, while the
  // permissions are still held.
  await count();
  await pause();
  // No tab may be drawn before it is known what the player may do.
  expect(readTabs(root)).toEqual([]);
  await world.release();
  await whenOpen("status");
  // After opening the count must still be six times 1, so the page used the early answers and did
  // not ask again.
  expect(await count()).toEqual(names.map(() => 1));
});

type Cashier = Awaited<ReturnType<typeof openCashier>>;
/**
 * Amounts are in hundredths, so 700 is shown as "7 €".
 */
const change = ({ world }: Cashier, playerId: number) =>
  world.change({ players: { [playerId]: { balance: { EUR: { available: 700 } } } } });

// Two cases here and two below make four tests. In the second case the levels are held too, so the
// page is still short of something when the player changes or returns.
describe.each([
  ["has", []],
  ["still waits for", [{ kind: "held", request: LEVELS } as const]],
])("while the cashier opens and its page %s all that it needs", (_what, others) => {
  // The first player stays the same and only comes back; the second is another one, whose own
  // balance is changed before signing in.
  test.each<[string, (cashier: Cashier) => unknown]>([
    ["is back from elsewhere", (cashier) => change(cashier, 1).then(() => notify("POKER_WIDGET_SEEN_AGAIN"))],
    ["is the next one", (cashier) => change(cashier, 2).then(() => cashier.signIn(2))],
  ])("a player who %s sees the money that there is now", async (_who, act) => {
    const cashier = await openCashier({ trouble: [PERMISSIONS, ...others] });
    const { whenOpen, texts, world } = cashier;
    // The old balance must be asked for before the change, or the test would pass without anything
    // being asked anew.
    await world.getRequests(BALANCE, 1);
    await pause();
    await act(cashier);
    await pause();
    // New requests must go through from here, so the troubles end before the held ones are
    // released.
    await world.setTroubles();
    await world.release();
    await whenOpen("status");
    expect(texts(".EUR .cell")[1]).toBe("7 €");
  });
});

// Both the permissions and the tickets are held, so the ticket is spent while the first list is
// still pending.
test("a ticket that is used at the tables while the cashier asks for the tickets is gone", async () => {
  const { texts, send, whenOpen, world } = await openCashier({
    trouble: [PERMISSIONS, { ...PERMISSIONS, request: TICKETS }],
  });
  // Without this wait the ticket might be spent before the first request, and there would be no
  // outdated list to guard against.
  await world.getRequests(TICKETS, 1);
  const { players } = await world.getData();
  const ticket = players[1]!.tickets[0]!;
  await world.spendTicket(1, Number(ticket.id), false);
  send("update-tickets", CASHIER);
  // The command must lead to a second request even though the first has no answer yet.
  await world.getRequests(TICKETS, 2);
  await world.release();
  await whenOpen("status");
  // Both answers have been let go by now; the name must be gone whichever of them was the first to
  // arrive.
  await vi.waitFor(() => expect(texts(".pw-cashier-status").join()).not.toContain(ticket.name));
});

// In both rows the balance fetched early is no longer good enough: money has moved, or 1.5 seconds
// have gone by. The cashier then has to ask a second time and show a spinner until it hears.
test.each<[string, (cashier: Cashier) => unknown, string]>([
  ["has moved money", () => notify("cashier--PW_CASHIER_CANCEL_TRANSACTION_REQUEST", { id: 71040 }), "1.344,56 €"],
  ["waits for long", (cashier) => wait(1500).then(() => change(cashier, 1)), "7 €"],
])("who %s while the cashier opens sees no money until it is counted", async (_who, act, money) => {
  const cashier = await openCashier({ trouble: PERMISSIONS });
  const { find, texts, world } = cashier;
  await world.getRequests(BALANCE, 1);
  await pause();
  // The first balance is already answered; this holds the next one, so the state in between can be
  // looked at.
  await world.setTroubles({ kind: "held", request: BALANCE });
  await act(cashier);
  // Only the permissions are let go, by their id. Releasing everything would free the balance too
  // and the spinner might be missed.
  const [permissions] = await world.getRequests(PERMISSIONS.request);
  await world.release(permissions?.id);
  await world.getRequests(BALANCE, 2);
  await vi.waitFor(() => find(".pw-cashier-status"));
  await pause();
  // The page is there but must not show the early amount as if it were current.
  expect(find(".pw-cashier-status").className).toContain("spinner-showed");
  await world.setTroubles();
  await world.release();
  await vi.waitFor(() => expect(texts(".EUR .cell")[1]).toBe(money));
});

// The lobby options fail while the permissions are still held, so the failure happens before there
// is a page to show it.
test("what could not be had while the cashier opened is told by its page alone, to those who see that", async () => {
  const broken = { kind: "broken", request: "GET lobby/options" } as const;
  const { find, whenOpen, world, alerts, press } = await openCashier({ trouble: [PERMISSIONS, broken] });
  await world.getRequests(broken.request, 1);
  await pause();
  await world.release();
  await vi.waitFor(() => expect(find(".pw-cashier-status .poker-widget-screen-error")).toBeTruthy());
  // No alert and a single request: the page takes over the failure that is known and does not try
  // again by itself.
  expect([alerts(), (await world.getRequests(broken.request)).length]).toEqual([[], 1]);
  await world.setTroubles();
  // Trying again is left to the player, and works once the trouble is over.
  await press(".refresh-widget-button");
  await whenOpen("status");
});

test("a cashier that is closed and opened again shows its page", async () => {
  const { root, whenOpen } = await openCashier();
  await whenOpen("status");
  // Rendering null takes the tree out of the root, so the next render mounts the cashier anew
  // while the session lives on.
  render(null, root);
  render(globalThis.pokerWidgets.render?.("cashier") ?? null, root);
  await whenOpen("status");
});

// The page is left as soon as its tickets are asked for, which is before it had what it needs to
// be drawn.
test("a page that the player leaves before it is drawn begins anew when they come back", async () => {
  const { find, whenOpen, world } = await openCashier({ page: "redeem-codes" });
  await whenOpen("redeem-codes");
  const choose = (page: string) => find<HTMLElement>(`.cashier-tab.${page}`).click();
  choose("status");
  // Makes sure that the status page had begun its work before the player goes back to the codes.
  await world.getRequests(TICKETS, 1);
  choose("redeem-codes");
  await whenOpen("redeem-codes");
  choose("status");
  await whenOpen("status");
  // One request from the visit that was cut short and one from the next: the return starts over
  // and does so once.
  expect(await world.getRequests(TICKETS)).toHaveLength(2);
});

test("a code is redeemed once, however often the player presses", async () => {
  const { whenOpen, fill, press, heard, control, texts, world, send } = await openCashier({ page: "redeem-codes" });
  await whenOpen("redeem-codes");
  // The field is still empty here; the list of requests at the end shows that this sent nothing.
  send("ok", CASHIER);
  await fill("joinCode", "NOSUCH");
  // Two presses in a row must give one request, as "NOSUCH" is found only once below.
  await userEvent.keyboard("{Enter}{Enter}");
  await vi.waitFor(() => expect(texts(".error")).toEqual(["There is no such code."]));
  await fill("joinCode", "LUCKY");
  // Typing again takes the old error away at once, before anything is sent.
  expect(texts(".error")).toEqual([]);
  await new Promise((resolve) => setTimeout(resolve, 300));
  await press(".use-button");
  // The button and the client's command both submit "LUCKY", and only one of them may reach the
  // web API.
  send("ok", CASHIER);
  await vi.waitFor(() => expect(control("joinCode").value).toBe(""));
  expect((await world.getRequests(REDEEM)).map(({ fields }) => fields.joinCode)).toEqual(["NOSUCH", "LUCKY"]);
  // Joining is told once, for the good code; the refused one leaves no command here.
  expect(heard().filter((command) => !command.includes("storage"))).toEqual(["poker://on-joined-promotions"]);
});

// The code does reach the web API, and only the answer is lost. That is why the second try hears
// that it has been used.
test("who does not know whether a code was redeemed finds out by trying it again", async () => {
  const { whenOpen, fill, press, alerts, texts, world } = await openCashier({ page: "redeem-codes" });
  await whenOpen("redeem-codes");
  await fill("joinCode", "LUCKY");
  await world.setTroubles({ kind: "broken", request: REDEEM });
  await press(".use-button");
  // The outcome is unknown at this point, so the player is asked to try again and not told that
  // the code failed.
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("Please try it again")]));
  await world.setTroubles();
  await pause();
  await press(".use-button");
  await vi.waitFor(() => expect(texts(".error")).toEqual(["This code has already been used."]));
});

// Two changes are compared: a new token for the same player keeps the typed code, a new player
// clears it.
test("what was typed outlives the token, but not the player, who is told nothing of the former one's code", async () => {
  const { whenOpen, fill, press, control, world, send, signIn, heard } = await openCashier({ page: "redeem-codes" });
  await whenOpen("redeem-codes");
  await fill("joinCode", "LUCKY");
  send("change-auth", { auth: await world.renewToken(1) });
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(control("joinCode").value).toBe("LUCKY");
  // Held so that the answer for the first player comes only after another has signed in.
  await world.setTroubles({ kind: "held", request: REDEEM });
  await press(".use-button");
  await world.getRequests(REDEEM, 1);
  const { details } = await world.addPlayer();
  signIn(details.id);
  // The code is now redeemed for the former player, and the one at the screen must not be told of
  // it.
  await world.release();
  await whenOpen("redeem-codes");
  expect(control("joinCode").value).toBe("");
  expect(heard().filter((command) => command.includes("joined"))).toEqual([]);
});

// Each renewal by the test ends the token in use, as a session opened elsewhere would.
test("a session that has ended elsewhere costs one new token, which brings the page back", async () => {
  const { root, whenOpen, find, world, send } = await openCashier({ page: "status" });
  await whenOpen("status");
  let renewals = 0;
  // The original is kept and still called, so that the other helpers go on recording commands.
  const tell = globalThis.PokerInterface!.sendPokerCommand!;
  globalThis.PokerInterface!.sendPokerCommand = async (command) => {
    tell(command);
    if (command === "poker://unauthorized-error") {
      renewals++;
      // Each new one ends the one before.
      send("change-auth", { auth: await world.renewToken(1) });
    }
  };
  for (const page of ["history", "status"] as const) {
    // Renewed without telling the cashier, so the next page meets a refusal.
    await world.renewToken(1);
    find<HTMLElement>(`.cashier-tab.${page}`).click();
    // One more renewal per round, 1 after the history and 2 after the status; several refused
    // requests must not each ask for a token.
    await vi.waitFor(() => expect(renewals).toBe(page === "history" ? 1 : 2));
    await new Promise((resolve) => setTimeout(resolve, 300));
    expect(root.querySelector(".poker-widget-screen-error")).toBeNull();
    await whenOpen(page);
  }
  // Counted again after the last page is open, in case its loading asked for another token.
  expect(renewals).toBe(2);
});

test("a page that could not be fetched can be fetched again", async () => {
  let isOffline = true;
  // The flag is read at each call, so the same loader fails first and succeeds after it is turned.
  const load = async () => {
    if (isOffline) {
      throw new Error("offline");
    }
    return redeemCodes;
  };
  // The failure is expected, so its report is kept out of the test output.
  vi.spyOn(console, "error").mockImplementation(() => undefined);
  const { whenOpen, press, find } = await openCashier({
    page: "redeem-codes",
    params: { cashierPageParts: { "redeem-codes": load } },
  });
  await vi.waitFor(() => expect(find(".tab-holder .poker-widget-screen-error")).toBeTruthy());
  isOffline = false;
  // The button fetches the missing part itself and not just the data of a page.
  await press(".refresh-widget-button");
  await whenOpen("redeem-codes");
});

// A load that fails while the app is hidden is taken up again without any press by the player.
test("a page that was on its way when the player left the app arrives when they are back", async () => {
  const hidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
  // Only the first call is refused; later ones return the part.
  const load = vi.fn(async () => redeemCodes).mockRejectedValueOnce(new Error("cut"));
  const { whenOpen } = await openCashier({
    page: "redeem-codes",
    params: { cashierPageParts: { "redeem-codes": load } },
  });
  await vi.waitFor(() => expect(load).toHaveBeenCalled());
  // Must come before the event, since whoever hears it reads document.hidden and has to find the
  // page visible.
  hidden.mockRestore();
  document.dispatchEvent(new Event("visibilitychange"));
  await whenOpen("redeem-codes");
});

// The answer arrives in good order but says success false, with no reason. The controller has to
// turn that into a rejection, or the caller would take the transaction for cancelled.
test("a transaction that the web API does not cancel without saying why", async () => {
  await openCashier();
  const service = Facade.instance().getParam("PokerWidgets--moneyWebService") as MoneyWebService;
  vi.spyOn(service, "cancelTransaction").mockResolvedValue({
    data: { type: "", id: "", attributes: { success: false } },
  });
  const cashier = Facade.instance().getController("PokerWidgets--cashier--POKER_WIDGET_CASHIER_CONTROLLER");
  const end = (cashier as PokerWidgetCashierController).cancelTransaction(5);
  await expect(end).rejects.toThrow("could not be taken back");
});

test("a page that is long in coming is told to be missing, and shown when it comes", async () => {
  // Taken before the spy is set, as the replacement would otherwise call itself without end.
  const { setTimeout } = window;
  // Only a delay of exactly 30 seconds is cut to 0.7; other timers keep theirs, so the rest of the
  // cashier runs as usual.
  vi.spyOn(window, "setTimeout").mockImplementation(((run: () => void, delay = 0) =>
    setTimeout(run, delay === 30_000 ? 700 : delay)) as typeof setTimeout);
  // A promise runs its function at once, so this is assigned before it is used; the "!" tells the
  // compiler so.
  let arrive!: (part: typeof redeemCodes) => void;
  const part = new Promise<typeof redeemCodes>((resolve) => {
    arrive = resolve;
  });
  const { whenOpen, find } = await openCashier({
    page: "redeem-codes",
    params: { cashierPageParts: { "redeem-codes": () => part } },
  });
  await vi.waitFor(() => expect(find(".tab-holder .poker-widget-screen-error")).toBeTruthy());
  // The part comes after the error is shown, and must replace it with no new request from the
  // player.
  arrive(redeemCodes);
  await whenOpen("redeem-codes");
});

test("a payment page tells how the payment has ended", async () => {
  const { alerts } = await openCashier();
  const events = [
    { eventName: "PAYMENT_CONFIRMED" },
    { eventName: "PAYMENT_STARTED" },
    { eventName: "PAYMENT_DECLINED" },
  ];
  // Five messages go in: three events as JSON, a text that is no JSON, and an event as an object.
  for (const message of [...events.map((event) => JSON.stringify(event)), "eventName", events[0]]) {
    Facade.instance().sendNotification("WINDOW_MESSAGE", message);
  }
  // Two alerts come out. The started payment, the plain text and the object stay silent; had the
  // object counted, "confirmed" would appear twice.
  expect(alerts()).toEqual([expect.stringContaining("confirmed"), expect.stringContaining("declined")]);
});
