/*
 * Tests how `GameStarter` asks the casino for a session and what becomes of the answers: what is
 * sent, which of several overlapping starts wins, and what the player reads when one fails.
 * `openCasino` replaces the service's `send`, so that each request stays open until a test
 * resolves its entry in `answers`. A request may go out later than the call that wants it, so the
 * tests wait with `whenAsked` or a pause before they answer.
 */
import { expect, test, vi } from "vitest";
import { getModel, openSession } from "../../../../tests/open-session";
import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { SessionOverError } from "../../../runtime/errors";
import { wait } from "../../../runtime/timing";
import { NoAnswerError } from "../../../webapi/base-web-service";
import type { ApiDocument } from "../../../webapi/json-api";
import { CasinoWebService } from "../../../webapi/services/casino-web-service";
import { GameStarter, type WantedGame } from "./game-starter";
import { texts } from "./texts";

const GAME: WantedGame = { id: "7", isDemo: false, currency: "EUR" };
const ADDRESS = "https://games.example/7";
const session = (options: object) =>
  ({ data: [{ id: "1", type: "session", attributes: { "launch-options": options } }] }) as ApiDocument;

/** A page whose casino answers when the test wants it to. */
async function openCasino(playerId = 1) {
  const page = await openSession();
  page.send("change-locale", { locale: "en" });
  if (playerId) {
    page.signIn(playerId);
  }
  registerCasinoServices("PokerWidgets");
  page.send("change-converters", texts.getLocales().en);
  // One entry for each request, in the order of sending. Resolving one with a rejected promise
  // makes that request fail.
  const answers: Array<(answer: ApiDocument | Promise<never>) => void> = [];
  const sending = vi.spyOn(CasinoWebService.prototype, "send");
  sending.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const shown: unknown[] = [];
  const widget = new PokerWidgetBaseController("PokerWidgets--template--0", "WIDGET_CASINO_GAME_SCREEN_CONTROLLER");
  // The bar marks the end of each call, so that a call with an empty list can be seen, too.
  const starter = new GameStarter(widget, (ids) => shown.push(...ids, "|"));
  return {
    ...page,
    starter,
    shown,
    answers,
    // Auth counts as used unless the request turns it off with an explicit false.
    sent: () => sending.mock.calls.map(([action, data, options]) => [action, data, options?.useAuth !== false]),
    // Counts all requests since the casino was opened, not only the new ones.
    whenAsked: (count = 1) => vi.waitFor(() => expect(answers).toHaveLength(count)),
    /** How a start has ended: with the address of the game, or with what the player reads. */
    outcome: async (start: Promise<{ game_url: string }>) =>
      start.then(
        ({ game_url }) => game_url,
        (error) => (error instanceof SessionOverError ? "over" : error.message),
      ),
  };
}

test("each game is asked for as its player may play it", async () => {
  const { starter, sent, answers, whenAsked, signIn, send } = await openCasino();
  const games: WantedGame[] = [
    GAME,
    { ...GAME, currency: -1 },
    { ...GAME, currency: undefined },
    { ...GAME, isDemo: true },
    { id: 0, key: "sportsbook", isDemo: true, currency: "EUR" },
  ];
  const start = async (game: WantedGame) => {
    const count = answers.length + 1;
    const starting = starter.createSession(game);
    await whenAsked(count);
    answers.at(-1)?.(session({ "game-url": ADDRESS }));
    // An answer with one address gives it to phones and desktops as well. The empty strategy lets
    // the widget's default decide.
    expect(await starting).toEqual({ strategy: "", game_url: ADDRESS, mobile_url: ADDRESS, desktop_url: ADDRESS });
  };
  for (const game of games) {
    await start(game);
  }
  // Player 0 is a guest: the sportsbook, which a signed-in player got as a real session despite
  // `isDemo`, now becomes a demo.
  signIn(0);
  send("change-locale", { locale: "ge" });
  await start(games[4]!);
  const [common, georgian] = ["en", "ka"].map((locale) => ({ locale, deviceType: "desktop" }));
  // A demo goes without a currency. The sportsbook has its key in the path and keeps auth even as
  // a demo, while that of game 7 is sent without.
  expect(sent()).toEqual([
    ["v2/casino/games/7/session", { ...common, currency: "EUR" }, true],
    ["v2/casino/games/7/session", { ...common, currency: -1 }, true],
    ["v2/casino/games/7/session", common, true],
    ["v2/casino/games/7/session-demo", common, false],
    ["v2/casino/games/sportsbook/session", { ...common, currency: "EUR", gameId: 0 }, true],
    ["v2/casino/games/sportsbook/session-demo", { ...georgian, gameId: 0 }, true],
  ]);
});

test("the newest start alone opens its game, for whoever plays then", async () => {
  const { starter, outcome, answers, whenAsked, shown, send } = await openCasino();
  const first = outcome(starter.createSession(GAME));
  const second = outcome(starter.createSession({ ...GAME }));
  // The same game wanted twice is asked for once: the repeated start ends at once, and the first
  // one goes on until game 8 replaces it.
  expect(await second).toBe("over");
  await whenAsked(1);
  const other = outcome(starter.createSession({ ...GAME, id: "8" }));
  await whenAsked(2);
  answers[0]?.(session({ "game-url": "https://games.example/former" }));
  answers[1]?.(session({ "game-url": ADDRESS }));
  expect(await Promise.all([first, other])).toEqual(["over", ADDRESS]);
  // Four calls, with the ids 7, none, 8 and none: the repeated start has added no 7 of its own.
  expect(shown).toEqual(["7", "|", "|", "8", "|", "|"]);

  // After `stop` the same game is no repetition. The two starts send one request between them, the
  // third in all, and it belongs to the later one.
  const stopped = outcome(starter.createSession(GAME));
  starter.stop();
  const again = outcome(starter.createSession({ ...GAME }));
  await wait(100);
  expect(answers).toHaveLength(3);
  answers[2]?.(session({ "game-url": ADDRESS }));
  expect(await Promise.all([stopped, again])).toEqual(["over", ADDRESS]);

  const former = outcome(starter.createSession(GAME));
  await whenAsked(4);
  // The token comes after its player: only then is the game asked for.
  await wait(1100);
  send("change-player-id", { playerId: 2 });
  // The same game for another player is a new start, too. It sends nothing until the new token has
  // come, so the count stays at 4 and then becomes 5.
  const next = outcome(starter.createSession(GAME));
  await wait(100);
  expect(answers).toHaveLength(4);
  send("change-auth", { auth: "session-2" });
  await whenAsked(5);
  answers.slice(3).forEach((answer) => answer(session({ "game-url": ADDRESS })));
  expect(await Promise.all([former, next])).toEqual(["over", ADDRESS]);
});

test("a game that cannot be opened always says why", async () => {
  const { starter, outcome, answers, whenAsked } = await openCasino();
  // The first text is for a request that brought no answer, the second for an answer that neither
  // explains itself nor has usable addresses. One bad address is enough, even beside a good
  // `game-url`.
  const [noSession, noGame] = ["Could not create session", "Could not launch game"];
  const cases: Array<[answer: ApiDocument | Promise<never>, text: string]> = [
    [{ errors: [{ title: "Refused", detail: "Not in your country" }] }, "Not in your country"],
    [{ errors: [{}] }, noGame],
    [{ message: "Closed today" }, "Closed today"],
    [{}, noGame],
    [session({ strategy: "iframe" }), noGame],
    [session({ "game-url": "javascript:alert(1)" }), noGame],
    [session({ "game-url": ADDRESS, "mobile-url": "poker://on-close" }), noGame],
    [Promise.reject(new NoAnswerError("Any")), noSession],
  ];
  // Each case sends exactly one request, so its index also finds its answer.
  for (const [index, [answer, text]] of cases.entries()) {
    const start = outcome(starter.createSession(GAME));
    await whenAsked(index + 1);
    answers[index]?.(answer);
    expect(await start).toBe(text);
  }

  // Silence is an answer, too: what comes later opens nothing.
  vi.useFakeTimers();
  const silent = outcome(starter.createSession(GAME));
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  // Thirty seconds of silence fail the start, but the player stays signed in.
  expect([await silent, getModel("POKER_WIDGET_CLIENT_MODEL").getPlayerId()]).toEqual([noSession, 1]);
});
