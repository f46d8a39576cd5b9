/*
 * Opens the spin winners widget in a test page and checks what the player sees against what the
 * web API was asked. Some tests use the simulated web API with its own data and troubles; others
 * replace the service method to set each page exactly. The helpers must be used in that order:
 * answers first, then openWinners, since the first page is asked for on opening.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { MoneyType } from "../../../runtime/enums/money-type";
import type { ApiDocument } from "../../../webapi/json-api";
import { TournamentWebService } from "../../../webapi/services/tournament-web-service";

/**
 * Names the request both when counting calls and when making it fail.
 */
const LIST = "GET tournaments/spin/winners";

/** Opens the list and hands it to somebody who reads it. */
async function openWinners(trouble?: Trouble) {
  const page = await openForm("spin-top-winners", { playerId: 0, trouble });
  const winners = {
    ...page,
    names: () => page.texts(".won-info-name"),
    // Reads `winners` only when called, by which time the constant is set.
    whenShown: (count: number) => vi.waitFor(() => expect(winners.names()).toHaveLength(count)),
    // Does nothing while there is no list, so it can be repeated inside waitFor.
    scrollTo: (top: number) => page.root.querySelector(".top-list-container")?.scrollTo({ top }),
    asked: async () => (await page.world.getRequests(LIST)).map(({ query }) => query),
  };
  return winners;
}

/** A web API that answers with these pages, one after another. */
function answerWith(pages: ApiDocument[]) {
  const asking = vi.spyOn(TournamentWebService.prototype, "getSpinTopWinners");
  onTestFinished(() => asking.mockRestore());
  for (const page of pages) {
    asking.mockResolvedValueOnce(page);
  }
  return asking;
}

/**
 * The id is also the nick, so the names on the screen tell which wins have come: page([1, 2])
 * shows "1" and "2".
 */
const page = (ids: number[], meta?: object): ApiDocument => ({
  data: ids.map((id) => ({ id: String(id), type: "spin-winner", attributes: { nick: id, stamp: "" } })),
  meta,
});

test("a player reads the wins of a day to their end, and a new session changes nothing", async () => {
  const winners = await openWinners();
  // The list must be there before the sign-in: the controller keeps its place only once the screen
  // is ready.
  await vi.waitFor(() => expect(winners.names().length).toBeGreaterThan(0));
  const list = winners.root.querySelector(".top-list-container");
  winners.signIn(1);
  const { casino } = await winners.world.getData();
  const [first] = await winners.asked();
  const filter = JSON.parse(first!.filter!);
  // The controller cuts an ISO time to whole seconds: 2026-03-07T19:40:00.000Z becomes 2026-03-07
  // 19:40:00.
  const bound = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
  expect(filter).toEqual({ stamp: [{ value: bound, operator: ">=" }], prize: [{ value: 0, operator: ">" }] });
  // Stamps can be compared as strings, because year, month, day and time stand in that order with
  // fixed widths.
  const wins = casino.spinWins.filter(({ stamp, prize }) => stamp >= filter.stamp[0].value && prize > 0);
  // Every attempt scrolls down again, since each new page puts the end of the list further away.
  await vi.waitFor(() => {
    winners.scrollTo(1e6);
    expect(winners.names()).toEqual(wins.map(({ nick }) => nick));
  });
  // Another one would begin at its top.
  expect(list?.isConnected).toBe(true);
  const asked = await winners.asked();
  // The pages asked for are 1, 2, 3 and so on: none is skipped and none is asked for twice.
  expect(asked.map(({ page }) => page)).toEqual(asked.map((_, index) => String(index + 1)));
  // The filter stays the same because the model keeps the time at which reading began. No request
  // carries the player's auth, even after the sign-in.
  expect(asked.every((query) => query.filter === first!.filter && !query.auth)).toBe(true);
});

// In the first case page 2 adds only win 3 and page 3 adds nothing, so the fourth page is never
// asked for although pageCount is 4. In the second, an answer without meta counts as page 1 of 1.
// In the third, 1 < 0 is false, so nothing follows.
test.each<[about: string, pages: ApiDocument[], shown: number[]]>([
  [
    "a short list goes on by itself, and shows a win once that comes again",
    [
      page([1, 2], { currentPage: 1, pageCount: 4 }),
      page([2, 3], { currentPage: 2, pageCount: 4 }),
      page([3], { currentPage: 3, pageCount: 4 }),
    ],
    [1, 2, 3],
  ],
  ["an answer that says nothing of pages is the only one", [page([1])], [1]],
  ["without wins there is the title", [page([], { currentPage: 1, pageCount: 0 })], []],
])("%s", async (_, pages, shown) => {
  const asking = answerWith(pages);
  const winners = await openWinners();
  await winners.whenReady();
  await winners.whenShown(shown.length);
  // Leaves time for a request too many, which the count below would then show.
  await pause();
  expect([winners.names(), asking.mock.calls.length]).toEqual([shown.map(String), pages.length]);
  expect(winners.root.textContent).toContain("Top Win");
});

test("a win says who, how much and when, by the player's own clock", async () => {
  const now = new Date().toISOString();
  const attributes = {
    nick: "river",
    spinPrizePool: 100_000,
    buyIn: 950,
    entryFee: "50",
    moneyType: MoneyType.MONEY_01,
  };
  // The first stamp has no time zone and must be read as UTC, as `day` below expects. The second
  // keeps its Z.
  const wins = ["2026-03-07 19:40:00", now.replace("T", " ")].map((stamp, id) => ({ ...attributes, stamp, id }));
  answerWith([{ data: wins.map(({ id, ...win }) => ({ id: String(id), type: "spin-winner", attributes: win })) }]);
  const winners = await openWinners();
  await winners.whenShown(2);
  const [text] = winners.texts(".won-info");
  // Amounts are in hundredths: 100,000 gives $1,000. The buy-in is 950 plus a fee that comes as
  // the string "50", so it must be added as a number: 1,000, shown as $10.
  expect(text).toBe("river $1,000 SPIN Tournament $10 Buy in");
  const clock = (date: Date) => date.toLocaleTimeString("en-GB", { hour: "2-digit", minute: "2-digit" });
  const day = new Date("2026-03-07T19:40:00Z");
  // An earlier day is shown with its date, without leading zeros; a win of today has the time
  // alone.
  expect(winners.texts(".time-info")).toEqual([
    `${clock(day)} ${day.getDate()}/${day.getMonth() + 1}/2026`,
    clock(new Date(now)),
  ]);
  winners.send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(winners.texts(".won-info-tournament")).toEqual(["Torneo", "Torneo"]));
});

test("without any wins a failure leads to a retry; later it is told once, and the list goes on from there", async () => {
  const winners = await openWinners({ kind: "broken", request: LIST });
  await vi.waitFor(() => expect(winners.root.querySelector(".poker-widget-screen-error")).toBeTruthy());
  // Called without a trouble, this lets requests succeed again.
  await winners.world.setTroubles();
  winners.find<HTMLElement>(".poker-widget-screen-error .simple-button").click();
  await vi.waitFor(() => expect(winners.names().length).toBeGreaterThan(0));
  // The first failure was told by the error screen alone, not by an alert as well.
  expect(winners.alerts()).toEqual([]);

  // Lets pages still on their way arrive, so that the length is settled before requests fail.
  await pause();
  const { length } = winners.names();
  await winners.world.setTroubles({ kind: "broken", request: LIST });
  winners.scrollTo(1e6);
  // With wins on the screen the failure is an alert. The failure gives no reason of its own, so
  // the widget's own text is used.
  await vi.waitFor(() => expect(winners.alerts()).toEqual(["poker://alert/Service Error//Error"]));
  // Another scroll at the end of the list must bring no second alert.
  winners.scrollTo(1e6 - 1);
  await pause();
  expect([winners.names().length, winners.alerts().length]).toEqual([length, 1]);
  await winners.world.setTroubles();
  // Up and down again, however slowly the page follows.
  let top = 1e6;
  // Switches between 0 and 1e6, beginning with 0, so the list leaves its end and comes back to it
  // until the next page is there.
  await vi.waitFor(() => {
    top = 1e6 - top;
    winners.scrollTo(top);
    expect(winners.names().length).toBeGreaterThan(length);
  });
});
