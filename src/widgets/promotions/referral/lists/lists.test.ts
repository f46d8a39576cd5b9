/*
 * Drives the referral widget in a real browser through its two lists and checks what is asked of
 * the server against what is drawn. A test puts former choices into local storage and registers
 * its settings first, since both have to be there when `openList` opens the form. `openList` then
 * waits for the first answer and hands back helpers that read rows, press controls and turn
 * recorded requests into plain queries. Counts of requests run from the opening of the form, so
 * the first one is the list's own initial query.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import { openForm, pause } from "../../../../../tests/open-form";
import { getModel, notify } from "../../../../../tests/open-session";
import { PokerWidgetClientController } from "../../../../launcher/session/client-controller";
import { Facade } from "../../../../runtime/facade/facade";

/**
 * Requests are picked out by method and path, so these two strings tell the lists apart in the
 * recorded traffic.
 */
const INVITATIONS = "GET users/me/referral-programs/invitations";
const PAYOUTS = "GET v2/money/transactions";

const setTimezone = (timezoneId: string) => cdp().send("Emulation.setTimezoneOverride", { timezoneId });

// Choices outlive a form in local storage, so without this a search or a day from one test would
// narrow the list of the next.
beforeEach(() => localStorage.clear());
// An empty identifier lifts the override, which would otherwise move the days of the tests that
// follow.
afterEach(() => setTimezone(""));

/**
 * Keys begin with the player's number: `PayoutsStartDate` of player 1 is kept as
 * `1.WReferralPayoutsStartDate`. Values are written as JSON, so a number comes back as a number.
 */
const store = (values: Record<string, unknown>, playerId = 1) => {
  for (const [name, value] of Object.entries(values)) {
    localStorage.setItem(`${playerId}.WReferral${name}`, JSON.stringify(value));
  }
};

/**
 * The page has to be registered before `openForm`, because the form opens on it. The same name
 * also settles which of the two requests the helpers look at.
 */
async function openList(page: "invited-players" | "payouts", options: Parameters<typeof openForm>[1] = {}) {
  Facade.instance().registerParam("PokerWidgets--widget-referral[defaultPage]", page, 5);
  const referral = await openForm("referral", options);
  const { world, root, find, texts } = referral;
  const request = page === "payouts" ? PAYOUTS : INVITATIONS;
  const list = {
    ...referral,
    rows: (column: string) => texts(`.Table__body_item.${column}`),
    // The filter travels as JSON inside the query string and is parsed here, so that tests can
    // compare its fields and not its spelling.
    queries: async (count = 0) =>
      (await world.getRequests(request, count)).map(({ query }) => ({
        page: query.page,
        "per-page": query["per-page"],
        sort: query.sort,
        filter: JSON.parse(query.filter!),
      })),
    /** In which order and from which page rows were asked for. */
    asked: async (count: number) => (await list.queries(count)).map(({ page, sort }) => `${page} ${sort}`),
    // A list counts as answered when exactly one table is drawn and no spinner is left. The check
    // is repeated until it holds, as drawing follows the answer at some later moment.
    whenAnswered: () =>
      vi.waitFor(() =>
        expect([root.querySelectorAll(".Table").length, root.querySelector(".poker-widget-spinner")]).toEqual([
          1,
          null,
        ]),
      ),
    tapHead: (column: string) => userEvent.click(find(`.Table__head_item.${column}`)),
    choosePage: (number: number) => userEvent.click(list.page(number)),
    // Buttons are looked up by their number at each call, because the paginator may be drawn anew
    // between two presses.
    page: (number: number) =>
      [...root.querySelectorAll(".Paginator .TabButton")].find(({ textContent }) => textContent === String(number))!,
    openTab: (number: number) => userEvent.click(find(`.TabButtonsRow__items > :nth-child(${number})`)),
  };
  await list.whenAnswered();
  return list;
}

test("days are the player's own, and so are the times of what has come in", async () => {
  // The zone has to be set before the dates below are made, since `new Date(2024, 5, 8)` means
  // midnight in the zone of that moment.
  await setTimezone("Africa/Johannesburg");
  const days = { StartDate: +new Date(2024, 5, 8), EndDate: +new Date(2024, 5, 15) };
  store(
    Object.fromEntries(
      Object.entries(days).flatMap(([day, time]) => [
        [`InvitedPlayers${day}`, time],
        [`Payouts${day}`, time],
      ]),
    ),
  );
  const { queries, rows, openTab, world, whenAnswered } = await openList("payouts");
  // Midnight of 8 June at two hours ahead of UTC is 22:00 on 7 June. The last day counts in full:
  // 15 June is chosen, and the bound is the midnight that ends it, 22:00 UTC on the 15th.
  const bounds = [
    { operator: ">=", value: "2024-06-07 22:00:00" },
    { operator: "<=", value: "2024-06-15 22:00:00" },
  ];
  const moneyType = getModel("POKER_WIDGET_CLIENT_MODEL").getClientMoneyTypeList();
  expect(await queries(1)).toMatchObject([
    { page: "1", "per-page": "10", sort: "-stamp", filter: { type: [2002, 1400, 2001], moneyType, stamp: bounds } },
  ]);
  const { players } = await world.getData();
  const [payout] = players[1]!.transactions.filter(({ type }) => type === 1400);
  // The stamp is in UTC, so 11:05 has to appear as 13:05 in the player's zone. Only this one
  // payout is left, which lets the rows be compared as a whole.
  await world.change({ players: { 1: { transactions: [{ ...payout!, stamp: "2024-06-10 11:05:00" }] } } });
  // The third tab is the page that is already open; choosing it again reads the list anew and
  // brings in the changed payout.
  await openTab(3);
  await vi.waitFor(() => expect(rows("date")).toEqual(["10-06-2024 13:05"]));
  expect(rows("type")).toEqual(["Other"]);
  await openTab(2);
  await whenAnswered();
  const [invitations] = await world.getRequests(INVITATIONS, 1);
  expect(invitations?.query).toMatchObject({ page: "1", "per-page": "10", sort: "-inviteCreatedDate" });
  // Both lists were given the same two days, so the bounds must be equal although the field has
  // another name here.
  expect(JSON.parse(invitations!.query.filter!)).toEqual({ status: [0, 1, 2], inviteCreatedDate: bounds });
});

test("heads sort, fields narrow, and whatever asks begins with the first page", async () => {
  const { asked, queries, tapHead, choosePage, whenAnswered, find, root } = await openList("invited-players");
  await choosePage(2);
  await whenAnswered();
  // Three presses on one head go through ascending, descending and back to the usual order. The
  // head of the actions cannot sort, so four presses add three requests to the two before them.
  for (const column of ["name", "name", "name", "action"]) {
    await tapHead(column);
  }
  const usual = "-inviteCreatedDate";
  expect(await asked(5)).toEqual([`1 ${usual}`, `2 ${usual}`, "1 name", "1 -name", `1 ${usual}`]);

  // Who has pressed the button is on another page by the time that the pause would have been long enough.
  await userEvent.fill(find(".ReferralList__search input"), "example");
  // The button searches at once, which is the sixth request, and page 2 is the seventh. Typing has
  // also begun a pause of its own, and its end must not bring an eighth that throws the player
  // back to page 1.
  await userEvent.click(find(".ReferralList__search .SimpleButton"));
  await whenAnswered();
  await choosePage(2);
  // Real time has to pass here, because a request that must not come can only be ruled out after
  // the moment at which it would have come.
  await new Promise((resolve) => setTimeout(resolve, 1100));
  expect(await asked(7)).toHaveLength(7);
  // What is found has pages of its own.
  await userEvent.fill(find(".ReferralList__search input"), "ada");
  // Page 3 belongs to the former search. As "ada" is still waiting to be searched for, the press
  // has to end in page 1 of the new result.
  await choosePage(3);
  expect((await asked(8)).at(-1)).toBe(`1 ${usual}`);

  await userEvent.click(find(".ReferralList__filter .Select__button"));
  await pause();
  // The popup is looked for in the whole document, not under the widget's root.
  const choices = [...document.querySelectorAll<HTMLElement>(".Select__popup_item")];
  await userEvent.click(choices.find(({ textContent }) => textContent === "Invited")!);
  await userEvent.fill(find(".startDate"), "");
  // The first seven requests are dealt with above, so what is left is the search, the status and
  // the emptied day, in this order.
  const filters = (await queries(10)).slice(7).map(({ filter }) => filter);
  expect(filters.map(({ status, email, name }) => [status, email, name])).toEqual([
    [[0, 1, 2], "ada", "ada"],
    [[0], "ada", "ada"],
    [[0], "ada", "ada"],
  ]);
  // One emptied day takes the whole period out of the filter, even though the other day is still
  // set.
  expect(filters.at(-1).inviteCreatedDate).toBeUndefined();
  // Enter asks again even if the text is the same as before, hence the eleventh request.
  await userEvent.type(find(".ReferralList__search input"), "{Enter}");
  await queries(11);
  expect(root.querySelector(".poker-widget-screen-error")).toBeNull();
});

test("a day that is written in the system's own field is asked for once, when it stands there", async () => {
  Facade.instance().registerParam("useNativeDatePicker", true, 9);
  const { queries, find } = await openList("payouts");
  find<HTMLInputElement>(".startDate").focus();
  // The keys fill month, day and year in turn: 12, 24, 2025. While the year is being typed the
  // field passes through years such as 0002 and 0020, and none of them may reach the server.
  await userEvent.keyboard("12242025");
  expect((await queries(2)).map(({ filter }) => filter.stamp[0].value.slice(0, 4))).toEqual(["2026", "2025"]);
});

test("what a player has chosen is there on their next visit, and nobody else sees anything of it", async () => {
  // The status 0 is a real choice, so it must not be taken for "nothing chosen" when it is read
  // back.
  store({ InvitedPlayersFilterValue: 0, InvitedPlayersSearchValue: "ada" });
  const { queries, rows, signIn, world, find, whenAnswered } = await openList("invited-players");
  expect((await queries(1))[0]?.filter).toMatchObject({ status: [0], email: "ada" });
  await vi.waitFor(() => expect(new Set(rows("name"))).toEqual(new Set(["Ada Okafor"])));
  // The answer for the next player is held back, so the rows can only vanish because the list was
  // cleared, not because new ones replaced them.
  await world.setTroubles({ kind: "held", request: INVITATIONS });
  signIn(2);
  await vi.waitFor(() => expect(rows("name")).toEqual([]));
  expect((await queries(2))[1]?.filter).toMatchObject({ status: [0, 1, 2] });
  expect(find<HTMLInputElement>(".ReferralList__search input").value).toBe("");
  await world.setTroubles();
  await world.release();
  await whenAnswered();
});

test("payouts are asked for again in other currencies alone, and only while they are seen", async () => {
  const { queries, find, openTab, world, whenAnswered, sent } = await openList("payouts");
  const getMoneyTypes = () => getModel("POKER_WIDGET_CLIENT_MODEL").getClientMoneyTypeList();
  const all = getMoneyTypes();
  const dropCurrency = async () => {
    const model = getModel("POKER_WIDGET_CURRENCIES_MODEL");
    const count = getMoneyTypes().length;
    // Takes away the last currency that the client offers, then waits until its list is one
    // shorter, as the client's list follows the currencies model with a delay.
    model.setCurrencyList(model.getCurrencyList()!.filter(({ moneyType }) => moneyType !== getMoneyTypes().at(-1)));
    await vi.waitFor(() => expect(getMoneyTypes()).toHaveLength(count - 1));
  };
  const asked = async (count: number) => (await queries(count)).map(({ filter }) => filter.moneyType.length);
  // None of these notices changes which currencies there are, so none may lead to a request. The
  // count below would show it.
  for (const news of ["WA_CURRENCIES_CHANGED", "WA_USER_DETAILS_CHANGED", "PW_CURRENCIES_CHANGED"]) {
    notify(news);
  }
  // A field that was emptied shows its day again.
  await userEvent.fill(find(".endDate"), "");
  await dropCurrency();
  expect(await asked(2)).toEqual([all.length, all.length - 1]);
  await openTab(2);
  await whenAnswered();
  // The payouts are out of sight now, so this second loss leaves their count at two. It shows up
  // in the third request, once their tab is opened: two currencies fewer than at first.
  await dropCurrency();
  await world.getRequests(INVITATIONS, 1);
  expect(await asked(2)).toHaveLength(2);
  await openTab(3);
  expect((await asked(3)).at(-1)).toBe(all.length - 2);
  // How long the page takes is told of the first visit alone.
  expect(sent.filter((command) => command.includes("timingLabel=referral:payouts"))).toHaveLength(1);
});

test("players without any currency see their payouts, too", async () => {
  // Refusing every currency leaves the client with an empty list. The spy sits on the prototype
  // and has to be there before the form makes its controller.
  const offer = vi.spyOn(PokerWidgetClientController.prototype, "filterClientCurrency").mockReturnValue(false);
  onTestFinished(() => offer.mockRestore());
  const { queries } = await openList("payouts", { details: { preferedCurrencyId: 0 } });
  // An empty list of currencies is left out of the filter altogether; the types and the period
  // remain.
  expect(Object.keys((await queries(1))[0]?.filter)).toEqual(["type", "stamp"]);
});

test("a list that cannot be had is told of in its place and can be asked for again", async () => {
  const { world, find, tapHead, press, whenAnswered, alerts } = await openList("invited-players");
  await world.setTroubles({ kind: "broken", request: INVITATIONS });
  await tapHead("name");
  await vi.waitFor(() => expect(find(".ReferralList__content .poker-widget-screen-error")).toBeTruthy());
  // The trouble has to be lifted before the button is pressed, or the second attempt would fail
  // like the first.
  await world.setTroubles();
  await press(".refresh-widget-button");
  await whenAnswered();
  // The failure was shown inside the list, so no alert may repeat it.
  expect(alerts()).toEqual([]);
});

test("each friend is reminded once, however hurried the player, who reads why it cannot be done", async () => {
  const { world, root, alerts, rows, find } = await openList("invited-players");
  await vi.waitFor(() => expect(rows("name")).toHaveLength(10));
  const getReminders = async () =>
    (await world.getRequests()).filter(({ path }) => path.endsWith("/send-notification"));
  const getButtons = () => [...root.querySelectorAll<HTMLElement>(".actions .SimpleButton")];
  const isLocked = (button: Element) => button.classList.contains("disable");
  // Answers are held so that the buttons stay in the state between press and answer for as long as
  // the test looks at them.
  await world.setTroubles({ kind: "held" });
  await userEvent.dblClick(getButtons()[0]!);
  await pause();
  // A forced click skips the browser driver's own check that the button can be pressed, so it is
  // the widget that has to ignore it.
  await userEvent.click(getButtons()[0]!, { force: true });
  await userEvent.click(getButtons()[1]!);
  await vi.waitFor(async () => expect(await getReminders()).toHaveLength(2));
  // Each button is locked for itself: the two that wait for an answer are, the other two are not.
  expect(getButtons().map(isLocked)).toEqual([true, true, false, false]);
  await world.release();
  const done = "poker://alert/Your invitation has been sent again.//Information";
  await vi.waitFor(() => expect(alerts()).toEqual([done, done]));

  // Of several errors the first one's detail is what the player reads. An error with a title alone
  // falls back to the general text.
  const errors = [{ title: "Later", detail: "Once a day is enough." }, { title: "Nothing else" }];
  const refusal = { kind: "error", times: 1 } as const;
  // Each refusal serves one request, so the three presses below meet them in turn: a detail, a
  // bare title, and a broken answer, after which nobody can tell whether the invitation went out.
  await world.setTroubles({ ...refusal, errors }, { ...refusal, errors: [{ title: "No" }] }, { kind: "broken" });
  // The counts include the two alerts of success from before, so the first failure is the third
  // alert.
  for (const count of [3, 4, 5]) {
    await pause();
    await userEvent.click(find(".actions .SimpleButton"));
    await vi.waitFor(() => expect(alerts()).toHaveLength(count));
  }
  expect(alerts().slice(2)).toEqual([
    "poker://alert/Once a day is enough.//Error",
    expect.stringContaining("could not be sent again"),
    expect.stringContaining("may have been carried out"),
  ]);
  // A failure has to unlock the button as well, or the player could not try again.
  expect(getButtons().some(isLocked)).toBe(false);
});

test("who comes back reads the same rows anew, whatever they have typed and not searched for yet", async () => {
  // With this delay at 0 the typed text is expected to stay unsent until the player searches for
  // it.
  Facade.instance().registerParam("PokerWidgets--widget-referral[debounceInputDelay]", 0, 5);
  const { find, choosePage, whenAnswered, queries } = await openList("invited-players");
  await choosePage(2);
  await whenAnswered();
  await userEvent.fill(find(".ReferralList__search input"), "ada");
  // Time stands two minutes ahead from here on, so the list takes its rows for old when the page
  // reports that it is visible.
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + 120_000);
  onTestFinished(() => void clock.mockRestore());
  document.dispatchEvent(new Event("visibilitychange"));
  // The third request has to repeat the second, page 2 included and without "ada".
  const [, before, now] = await queries(3);
  expect(now).toEqual(before);
});

test("on a phone choices of a former visit that narrow the list are in sight, and an empty one says so", async () => {
  Facade.instance().registerParam("PokerWidgets--design", "phone", 9);
  // The search finds nobody and so empties the first list. The payouts get only a day, which does
  // not count as a reason to open their filters.
  store({ InvitedPlayersSearchValue: "nobody at all", PayoutsStartDate: +new Date(2020, 1, 1) });
  const { find, texts, openTab, whenAnswered } = await openList("invited-players");
  await vi.waitFor(() => expect(texts(".ReferralList__empty")).toEqual(["Nothing found"]));
  expect(find(".ToggledContent").className).not.toContain("collapsed");
  await openTab(3);
  await whenAnswered();
  expect(find(".WidgetReferralPayoutsContainer .ToggledContent, .ToggledContent").className).toContain("collapsed");
});

test("on a phone a list is sorted by a choice, and choices are out of sight until they are wanted", async () => {
  Facade.instance().registerParam("PokerWidgets--design", "phone", 9);
  const { asked, find, texts, whenAnswered } = await openList("invited-players");
  expect(find(".ToggledContent_toggled_block").clientHeight).toBe(0);
  await userEvent.click(find(".ToggledContent__toggle_button"));
  const chooseName = async () => {
    await pause();
    // The third filter on a phone is the choice of the order, which stands in for the heads of the
    // table.
    await userEvent.click(find(".ReferralList__filter:nth-of-type(3) .Select__button"));
    await pause();
    const choices = [...document.querySelectorAll<HTMLElement>(".Select__popup_item")];
    await userEvent.click(choices[0]!);
    await whenAnswered();
    return choices.map(({ textContent }) => textContent);
  };
  expect(await chooseName()).toEqual(["Name", "E-mail", "Nickname", "Joined", "Invited", "Status"]);
  // Choosing the same column a second time turns the order round, from `name` to `-name`.
  await chooseName();
  expect(await asked(3)).toEqual(["1 -inviteCreatedDate", "1 name", "1 -name"]);
  expect(texts(".Table__head_item")).toEqual([]);
});
