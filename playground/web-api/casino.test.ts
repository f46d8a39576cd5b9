/*
 * Asks the playground's casino over HTTP as a player or a guest would, and checks the answers,
 * mostly after the page's own parsers have read them. Each call of `open` makes a world of its
 * own, so favourites and session numbers of one test never reach another. Within a world the order
 * of calls counts, since starts are numbered and favourites stay changed. Expected names, ids and
 * totals follow from the formulas in data/casino.ts.
 */
import { beforeEach, expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument } from "../../src/webapi/json-api";
import { CasinoDataParser } from "../../src/webapi/parsers/casino-data-parser";
import { TournamentDataParser } from "../../src/webapi/parsers/tournament-data-parser";
import { WebApiWorld } from "./client";

const helper = new HelperModel();
beforeEach(() => Facade.instance().registerParamDefault("helperModel", helper));

/**
 * Created while the module loads, before the hook above has registered the helper, so the
 * constructor has to do without it.
 */
const parser = new CasinoDataParser();

/** The casino as the page sees it, for one player or, without a token, for a guest. */
function open(auth = "session-1") {
  const world = new WebApiWorld(inject("webApiUrl"));
  const ask = async (address: string, query = {}, method = "GET", fields?: Record<string, string>) => {
    // The query comes after `auth` and could replace it. A guest sends an empty `auth`, not none.
    const url = `${world.url}/${address}?${new URLSearchParams({ auth, ...query })}`;
    const response = await fetch(url, {
      method,
      cache: "no-store",
      ...(fields && { body: new URLSearchParams(fields) }),
    });
    // Refusals are returned like any other document, because the tests look at their errors.
    return (await response.json()) as ApiDocument;
  };
  return {
    world,
    ask,
    list: async (query = {}) =>
      parser.parseGameListData(helper.camelCaseKeysDeep(await ask("v2/casino/games", query))).list,
    /** Where a game is opened, or why it is not. */
    start: async (game: string, fields = {}, isDemo = false) => {
      const action = `v2/casino/games/${game}/${isDemo ? "session-demo" : "session"}`;
      const { errors, message, data } = await ask(action, {}, "POST", {
        locale: "en",
        deviceType: "mobile",
        ...fields,
      });
      // The order matters: a refusal comes first, then the game's own message, and the launch
      // options are read when there is neither.
      return (
        errors?.[0]?.detail ?? message ?? (data as never as [{ attributes: never }])[0].attributes["launch-options"]
      );
    },
  };
}

test("everybody sees the games, and players their favourites", async () => {
  const [player, guest] = [open(), open("")];
  const favorites = async () => (await player.list()).filter(({ isFavorite }) => isFavorite).map(({ id }) => id);
  expect(await guest.list()).toHaveLength(60);
  // The second game has index 1, which gives Secrets, Atlantis and Deluxe, and a Spanish title
  // because 1 is no multiple of 3.
  expect((await guest.list({ locale: "es" }))[1]?.title).toBe("Secretos de Atlantis Deluxe");
  expect((await guest.list()).some(({ isFavorite }) => isFavorite)).toBe(false);
  expect(await guest.list({ filter: '{"isMiniGame":1}' })).toHaveLength(6);
  const change = (method: string, id: string) =>
    player.ask("users/me/favorites", {}, method, { id, type: "casino_game" });
  await change("POST", "101");
  await change("DELETE", "105");
  // They come in the order of the games, not in that of being added: 101 was added last and stands
  // first.
  expect(await favorites()).toEqual(["101", "102", "109"]);
  expect(await change("POST", "7000")).toMatchObject({ errors: [{ detail: "There is no such game." }] });
  const { info } = parser.parseProvidersListData(helper.camelCaseKeysDeep(await guest.ask("v2/casino/providers")));
  expect(info).toMatchObject({ pragmaticplay: { isHidden: false }, backroom: { isHidden: true } });
});

test("every start is another session, for the player's own money or for fun", async () => {
  const { start } = open();
  const strategy = "iframe";
  // A new world has started no sessions, so this has to be the first start and the demo below the
  // second.
  expect(await start("2", { currency: "EUR" })).toEqual({
    strategy,
    "game-url": expect.stringMatching(/session=1&game=2&title=In\+a\+frame&currency=EUR&player=1&language=en$/),
  });
  expect(await start("2", {}, true)).toMatchObject({
    "game-url": expect.stringMatching(/session=2&game=2&title=In\+a\+frame&language=en$/),
  });
  expect(await start("5", { currency: "-1" })).toMatchObject({ "mobile-url": expect.stringMatching(/device=mobile$/) });
  expect(await start("sportsbook", { gameId: "3" })).toMatchObject({
    strategy: "",
    "game-url": expect.stringContaining("title=Horse"),
  });
  expect(await start("2", { currency: "PLAY" })).toBe("Nobody plays for PLAY here.");
  expect(await start("8")).toBe("This game is closed for today.");
  // This game's session has an empty address, which is left out of the launch options.
  expect(await start("9")).toEqual({ strategy });
  expect(await start("7000")).toBe("There is no such game.");
  expect(await open("").start("2")).toBe("There is no such session.");
});

test("the last day's winners of spin tournaments come in pages", async () => {
  const { ask } = open("");
  // Cuts "2030-01-02T03:04:05.678Z" down to "2030-01-02 03:04:05", in UTC.
  const since = new Date(Date.now() - 24 * 3_600_000).toISOString().slice(0, 19).replace("T", " ");
  const filter = { stamp: [{ value: since, operator: ">=" }], prize: [{ value: 0, operator: ">" }] };
  const read = async (query: object) => {
    const document = await ask("tournaments/spin/winners", query);
    return document.errors ?? new TournamentDataParser().parseSpinWinnersData(helper.camelCaseKeysDeep(document));
  };
  // Wins lie 0.3 hours apart. The 79th is 23.7 hours old and counts, the 80th has reached 24 hours
  // and does not. Three of the 79 have paid nothing, which leaves 76.
  expect(await read({ page: "4", filter: JSON.stringify(filter) })).toMatchObject({
    data: expect.any(Array),
    meta: { currentPage: 4, pageCount: 4, totalCount: 76 },
  });
  expect(await read({ filter: '{"nick":"river"}' })).toMatchObject([{ status: 400 }]);
});
