/*
 * Lists casino games, categories, providers and recent wins, opens game sessions and keeps each
 * player's favourites. Opening a session picks the game, checks the currency, and builds the
 * address to launch with the details of the session in its query. Guests can list games and play
 * for fun; playing for money and favourites need a player.
 */
import type { ApiDocument } from "../../../src/webapi/json-api";
import type { CasinoGame } from "../data/casino";
import { Refusal, resource, resources, result } from "../documents";
import type { Call, Endpoints } from "./endpoint";
import { findPage } from "./lists";

const refuse = (detail: string) => new Refusal({ status: 422, title: "Not possible", detail });

function findGame({ data }: Call, id: unknown): CasinoGame {
  // The id from a request is text, so the game's id is turned into text for the comparison.
  const game = data.casino.games.find((candidate) => String(candidate.id) === id);
  if (!game) {
    throw refuse("There is no such game.");
  }
  return game;
}

/** Guests see games, too. */
function describeGames(call: Call): ApiDocument {
  const { data, query, addresses } = call;
  // isMiniGame is the one filter known here. Any other name is refused rather than ignored.
  const { isMiniGame, ...others } = JSON.parse(query.filter ?? "{}");
  if (Object.keys(others).length > 0) {
    throw refuse(`There is no such filter: ${query.filter}`);
  }
  // call.player throws for guests, so it is read only when the request has a token.
  const favorites = new Set(query.auth ? call.player.favoriteGames : []);
  const { games } = data.casino;
  // A false isMiniGame does not narrow the list: it shows all games, like no filter.
  const shown = isMiniGame ? games.filter((game) => game.isMiniGame) : games;
  // Translations are spread after the game's own texts and so replace them. The session's settings
  // are taken out and not sent. A game with id 12 and no image gets "games/12.svg" under the
  // site's address.
  return {
    data: resources(
      "casino-game",
      shown.map(({ session: _session, translations, image = "{site}/games/{id}.svg", ...game }) => ({
        ...game,
        ...translations?.[call.language],
        image: image.replace("{site}", addresses.site).replace("{id}", String(game.id)),
        isFavorite: favorites.has(game.id),
      })),
    ),
  };
}

/** What is opened in the sportsbook: one of its games, or all of it. */
function findSportsbookGame({ data, fields }: Call): Pick<CasinoGame, "id" | "title" | "session"> {
  // No gameId means 0, which stands for the whole sportsbook.
  const id = Number(fields.gameId ?? 0);
  const game = id === 0 ? { id, title: "Sportsbook" } : data.casino.sportsbookGames.find((other) => other.id === id);
  if (!game) {
    throw refuse("There is no such game.");
  }
  // This replaces the game's own session, and since a strategy is given, the fallbacks in
  // openSession are not used.
  return { ...game, session: { strategy: "" } };
}

/** A new one each time, for money or for fun. */
function openSession(call: Call, isDemo: boolean): ApiDocument {
  const { data, fields, addresses } = call;
  const isSportsbook = call.ids[0] === "sportsbook";
  const game: Pick<CasinoGame, "id" | "title" | "launchOptions" | "session"> = isSportsbook
    ? findSportsbookGame(call)
    : findGame(call, call.ids[0]);
  // call.player is not touched for a demo, so guests are let through. For money, it refuses them.
  const player = isDemo ? undefined : call.player;
  // The page's way to say that it is up to the game.
  const currency = fields.currency === "-1" ? undefined : fields.currency;
  const isPlayed = data.currencies.some(({ isoCode, useForCasino }) => isoCode === currency && useForCasino);
  // Demos and requests without a currency skip this check.
  if (player && currency !== undefined && !isPlayed) {
    throw refuse(`Nobody plays for ${currency} here.`);
  }
  // The session's strategy comes first, then that of the launch options, then "detect". The outer
  // default lets games without a session be read in the same way.
  const { session: { message, strategy = game.launchOptions?.strategy ?? "detect", gameUrl } = {} } = game;
  // A game with a message ends here, before the counter is raised, so it uses up no session
  // number.
  if (message) {
    return { message };
  }
  const id = ++data.casino.sessions;
  // The currency and the player are left out when there are none, instead of being sent as the
  // text "undefined".
  const place = new URLSearchParams({
    session: String(id),
    game: String(game.id),
    title: game.title ?? "",
    ...(currency && { currency }),
    ...(player && { player: String(player.details.id) }),
    language: fields.locale ?? "",
  });
  const address = (gameUrl ?? "{providers}/game").replace(/\{(\w+)\}/, (_, name) => addresses[name as "providers"]);
  // Only a web address gets the session's details, and they replace any query that it had. Other
  // addresses go out unchanged, and an empty one leaves gameUrl out below.
  const url = address.startsWith("http") ? Object.assign(new URL(address), { search: place }).href : address;
  // The device can be added with "&" because the address has its query by then.
  const launchOptions = {
    strategy,
    ...(url && { gameUrl: url }),
    ...(strategy === "detect_device" && { mobileUrl: `${url}&device=mobile`, desktopUrl: `${url}&device=desktop` }),
  };
  return { data: [resource("casino-game-session", { launchOptions }, id)] };
}

function changeFavorites(call: Call, change: (ids: number[], id: number) => number[]): ApiDocument {
  const { player, fields } = call;
  if (fields.type !== "casino_game") {
    throw refuse("There are no such favourites.");
  }
  // `change` returns a new list. The game is looked up first, so an unknown id is refused for
  // removing as well as for adding.
  player.favoriteGames = change(player.favoriteGames, findGame(call, fields.id).id);
  return result();
}

/**
 * Rules for findPage: newest wins first. Prizes can be filtered by but not sorted by, since they
 * are missing from the columns.
 */
const WINS = {
  sort: "-stamp",
  columns: { stamp: ({ stamp }: { stamp: string }) => stamp },
  filters: {
    stamp: ({ stamp }: { stamp: string }) => stamp,
    prize: ({ prize }: { prize: number }) => prize,
  },
};

/**
 * Adding a favourite goes through a Set, so adding it twice leaves one entry.
 */
export const casino: Endpoints = {
  "GET v2/casino/games": describeGames,

  "GET v2/casino/categories": ({ data, language }) => ({
    data: resources(
      "casino-category",
      data.casino.categories.map(({ translations, ...category }) => ({
        ...category,
        ...translations?.[language],
      })),
    ),
  }),

  "GET v2/casino/providers": ({ data, addresses }) => ({
    data: resources(
      "casino-provider",
      data.casino.providers.map((provider) => ({
        ...provider,
        image: provider.image.replace("{site}", addresses.site),
      })),
    ),
  }),

  "GET v2/casino/sportsbook-games": ({ data, addresses }) => ({
    data: resources(
      "sportsbook-game",
      data.casino.sportsbookGames.map((game) => ({ ...game, image: `${addresses.site}/sports/${game.id}.svg` })),
    ),
  }),

  "POST v2/casino/games/:id/session": (call) => openSession(call, false),
  "POST v2/casino/games/:id/session-demo": (call) => openSession(call, true),

  "POST users/me/favorites": (call) => changeFavorites(call, (ids, id) => [...new Set([...ids, id])]),
  "DELETE users/me/favorites": (call) => changeFavorites(call, (ids, id) => ids.filter((other) => other !== id)),

  "GET tournaments/spin/winners": (call) => {
    const { shown, meta } = findPage(call, call.data.casino.spinWins, WINS);
    return { data: resources("spin-winner", shown), meta };
  },
};
