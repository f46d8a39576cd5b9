/*
 * Makes up a whole casino for the playground: categories, providers, games, sportsbook and the
 * winners of spin tournaments. Nothing is random: every property follows from an index by
 * remainders, so the same count gives the same casino and tests can name ids and titles.
 * `createGames` first makes the providers, then the odd games and mini games with fixed ids, and
 * fills up with generated ones. The exported `casino` puts it all together, with a counter of
 * started sessions that begins at 0. Parts in braces such as {site} are placeholders, left as they
 * are here.
 */
import { MoneyType } from "../../../src/runtime/enums/money-type";
import type { CasinoGameRecord } from "../../../src/webapi/parsers/casino-data-parser";
import { stampIn } from "./transactions";

interface GameTexts {
  title: string;
}

/**
 * Taken from the parser's own record type, so that the data cannot drift away from what the page
 * reads without a type error.
 */
type Described = "provider" | "providerGameId" | "categories" | "isNew" | "hasDemo" | "table";

export interface CasinoGame extends Pick<CasinoGameRecord, Described> {
  id: number;
  title: string;
  /** Without one there is a drawn picture; "" is none at all. */
  image?: string;
  /**
   * Absent for most generated games, which leaves the way of starting open.
   */
  launchOptions?: { strategy: string };
  isMiniGame?: boolean;
  /**
   * By language, such as "es". A game without any keeps its title in every language.
   */
  translations?: Record<string, GameTexts>;
  /** What a new session says besides the usual. */
  session?: {
    /** Why there is none. */
    message?: string;
    /** In place of the game's own page. */
    gameUrl?: string;
    /**
     * An empty text is a value of its own here and differs from leaving it out; one of the odd
     * games has it.
     */
    strategy?: string;
  };
}

export interface CasinoCategory {
  alias: string;
  name: string;
  isActive: boolean;
  isSystem: boolean;
  /** 0 or 1. */
  isHidden: number;
  /**
   * A number like `isHidden`. Fantasy sport is the one category that has 1.
   */
  openFirstGame: number;
  translations?: Record<string, { name: string }>;
}

export interface CasinoProvider {
  code: string;
  name: string;
  image: string;
  /**
   * A number here; the page's parser turns it into a boolean.
   */
  isHidden: number;
}

export interface SportsbookGame {
  id: number;
  title: string;
}

/** A win in a spin tournament. Amounts are in the smallest unit. */
export interface SpinWin {
  id: number;
  nick: string;
  stamp: string;
  /**
   * 0 for every 25th win, so that filters by prize have something to leave out.
   */
  prize: number;
  spinPrizePool: number;
  buyIn: number;
  entryFee: number;
  moneyType: number;
}

/** English and Spanish names by their keys. */
const CATEGORIES: [alias: string, name: string, es: string, rest?: Partial<CasinoCategory>][] = [
  ["slots", "Slots", "Tragaperras"],
  ["live_dealer", "Live casino", "Casino en vivo"],
  ["roulette", "Roulette", "Ruleta"],
  ["blackjack", "Blackjack", "Blackjack"],
  ["cards", "Card games", "Juegos de cartas"],
  ["poker", "Casino poker", "Póquer de casino"],
  ["video_poker", "Video poker", "Videopóquer"],
  ["casual", "Casual games", "Juegos casuales"],
  ["lottery", "Lottery", "Lotería"],
  ["fantasy_sport", "Fantasy sport", "Deporte de fantasía", { openFirstGame: 1 }],
  ["card", "Scratch cards", "Rasca y gana"],
  ["jackpots", "Jackpots", "Botes"],
  ["tests", "Tests of the operator", "Pruebas", { isHidden: 1 }],
  ["bingo", "Bingo", "Bingo", { isActive: false }],
];

/**
 * The rest comes last and so replaces the defaults: Bingo becomes inactive, the operator's tests
 * hidden.
 */
const categories: CasinoCategory[] = CATEGORIES.map(([alias, name, es, rest]) => ({
  alias,
  name,
  isActive: true,
  isSystem: true,
  isHidden: 0,
  openFirstGame: 0,
  translations: { es: { name: es } },
  ...rest,
}));

/**
 * Live tables are made separately in `createGame`, as they need seats and limits. Hidden and
 * inactive categories stay in, so some games belong to those.
 */
const WITHOUT_DEALER = categories.map(({ alias }) => alias).filter((alias) => alias !== "live_dealer");

/**
 * `getLiveTables` picks tables by this code, so games and feed have to share it.
 */
const LIVE_PROVIDER = "pragmaticplay";
/** Its live tables say themselves who sits there. */
const OTHER_LIVE_PROVIDER = "velvetroom";

/**
 * These come first so that even a small casino has them. The odd games and the live tables name
 * three of them by code.
 */
const FIRST_PROVIDERS: [code: string, name: string][] = [
  [LIVE_PROVIDER, "Pragmatic Play"],
  [OTHER_LIVE_PROVIDER, "Velvet Room"],
  ["odds", "Odd Ends"],
  ["backroom", "Back Room"],
];

const PLACES = ["North", "River", "Copper", "Night", "Salt", "Amber", "Paper", "Wild", "Stone", "Harbour"];
const TRADES = ["Reels", "Arcade", "Studio", "Works", "Games", "Lab", "Brothers and Daughters", "Foundry"];

function createProviders(count: number): CasinoProvider[] {
  // Ten places with eight trades give 80 different names. Place and trade move on together, so
  // neighbours share neither: North Reels, River Arcade, Copper Studio. The next round begins with
  // River Reels.
  const names = PLACES.flatMap((_, turn) =>
    TRADES.map((trade, index) => `${PLACES[(turn + index) % PLACES.length]} ${trade}`),
  );
  const others = names.map((name): [string, string] => [name.toLowerCase().replaceAll(" ", ""), name]);
  // With a count of 12 there are the four fixed providers and eight others, up to Wild Foundry. A
  // count below four would cut off fixed ones.
  return [...FIRST_PROVIDERS, ...others].slice(0, count).map(([code, name]) => ({
    code,
    name,
    image: `{site}/providers/${code}.svg`,
    isHidden: Number(code === "backroom"),
  }));
}

/** What a slot machine is about, in English and Spanish. */
const TREASURES: [en: string, es: string][] = [
  ["Gold", "Oro"],
  ["Secrets", "Secretos"],
  ["Queen", "Reina"],
  ["Legends", "Leyendas"],
  ["Wolves", "Lobos"],
  ["Fortune", "Fortuna"],
  ["Fruits", "Frutas"],
  ["Dragons", "Dragones"],
  ["Stars", "Estrellas"],
  ["Thieves", "Ladrones"],
  ["Book", "Libro"],
  ["Storms", "Tormentas"],
  ["Pearls", "Perlas"],
];

/**
 * 21 realms against 13 treasures. The numbers have no common divisor, so all 273 pairs occur
 * before one comes back; adding or removing entries can shorten that.
 */
const REALMS = [
  ...["Connemara", "Atlantis", "Samarkand", "El Dorado", "Thebes", "Kyoto", "Valhalla", "Cusco", "Marrakesh", "Avalon"],
  ...["Babylon", "Bombay", "Reykjavik", "Olympus", "Havana", "Tikal", "Troy", "Zanzibar", "Venice", "Yukon", "Petra"],
];

const EDITIONS = ["", "Deluxe", "Megaspin", "II", "Hold & Win", "Christmas Edition", "Classic", "Rush"];
/**
 * Begins with a space because it is put straight after the title. Index 8 is the first to get it.
 */
const LONG_TITLE = " and the Seven Lost Temples of the Very Last Emperor";

/** Neighbours have little in common, and no two of some thousands are the same. */
function nameSlot(index: number): GameTexts & Pick<CasinoGame, "translations"> {
  const [en, es] = TREASURES[index % TREASURES.length]!;
  const realm = REALMS[index % REALMS.length]!;
  const turn = Math.floor(index / (TREASURES.length * REALMS.length));
  const edition = EDITIONS[(index + turn) % EDITIONS.length]!;
  const year = turn < EDITIONS.length ? "" : ` ${2000 + turn}`;
  // An empty edition must not leave a space behind, hence the check.
  const end = (edition && ` ${edition}`) + year + (index % 29 === 8 ? LONG_TITLE : "");
  // Every third title has the other word order and no translation: index 3 is "El Dorado Legends
  // II" in all languages, index 1 "Secrets of Atlantis Deluxe" and in Spanish "Secretos de
  // Atlantis Deluxe".
  return index % 3 === 0
    ? { title: `${realm} ${en}${end}` }
    : { title: `${en} of ${realm}${end}`, translations: { es: { title: `${es} de ${realm}${end}` } } };
}

const LIVE_GAMES: [title: string, category: string][] = [
  ["Roulette", "roulette"],
  ["Blackjack", "blackjack"],
  ["Speed Baccarat", "cards"],
  ["VIP Roulette", "roulette"],
  ["Three Card Poker", "poker"],
];

/** Neither all strategies nor most of them are up to the page. */
const STRATEGIES = [undefined, undefined, undefined, "iframe", undefined, "redirect", undefined, "detect"];

function createGame(index: number, providers: readonly CasinoProvider[]): CasinoGame {
  // Generated ids begin above those of the odd games, from 1, and of the mini games, from 51.
  // Neither of these groups may grow beyond 50.
  const id = 101 + index;
  const strategy = STRATEGIES[index % STRATEGIES.length];
  const common = {
    id,
    providerGameId: `${id}`,
    isNew: index % 13 === 0,
    hasDemo: index % 4 !== 1,
    ...(strategy && { launchOptions: { strategy } }),
  };
  // Indexes 4, 14, 24 and so on are live tables. Index 14 is table 1: "Blackjack 2" of the second
  // live provider, with one seat taken and bets from 6 to 3,000 in EUR.
  if (index % 10 === 4) {
    const table = Math.floor(index / 10);
    const [title, category] = LIVE_GAMES[table % LIVE_GAMES.length]!;
    // One of 1, 6, 11, 16 and 21. It has the same period as the kinds of games, so tables of one
    // kind have equal limits.
    const least = 1 + (table % 5) * 5;
    return {
      ...common,
      title: `${title} ${table + 1}`,
      provider: table % 2 ? OTHER_LIVE_PROVIDER : LIVE_PROVIDER,
      categories: ["live_dealer", category],
      hasDemo: false,
      table: {
        availableSeats: 7,
        takenSeats: table % 8,
        limits: {
          EUR: { minBet: least, maxBet: least * 500 },
          USD: { minBet: least, maxBet: least * 500 },
          INR: { minBet: least * 100, maxBet: least * 50_000 },
        },
      },
    };
  }
  // Every other one is a slot machine, as everywhere.
  const alias = index % 2 ? "slots" : WITHOUT_DEALER[(index / 2) % WITHOUT_DEALER.length]!;
  // Index 3 is a slot machine with jackpots as well, index 6 has no picture at all, and index 12
  // has an address in place of a drawn one.
  return {
    ...common,
    ...nameSlot(index),
    provider: providers[index % providers.length]!.code,
    categories: alias === "slots" && index % 7 === 3 ? [alias, "jackpots"] : [alias],
    ...(index % 23 === 6 && { image: "" }),
    ...(index % 23 === 12 && { image: "{site}/games/none.svg" }),
  };
}

/** Each starts in a way of its own. Their ids are the same in every casino. */
export const oddGames: Pick<CasinoGame, "title" | "launchOptions" | "session">[] = [
  { title: "Up to the client" },
  { title: "In a frame", launchOptions: { strategy: "iframe" } },
  { title: "In a window", launchOptions: { strategy: "redirect" } },
  { title: "Where the device likes it", launchOptions: { strategy: "detect" } },
  { title: "At an address for each device", launchOptions: { strategy: "detect_device" } },
  { title: "By the aggregator's script", launchOptions: { strategy: "aggregator" } },
  { title: "With an empty strategy", session: { strategy: "" } },
  { title: "Closed for today", session: { message: "This game is closed for today." } },
  { title: "Without an address", launchOptions: { strategy: "iframe" }, session: { gameUrl: "" } },
  {
    title: "At an unsafe address",
    launchOptions: { strategy: "iframe" },
    session: { gameUrl: "javascript:document.body.textContent='Unsafe'" },
  },
  { title: "At a page of the site", launchOptions: { strategy: "iframe" }, session: { gameUrl: "{site}/../game" } },
  {
    title: "In a frame of its provider",
    launchOptions: { strategy: "iframe" },
    session: { gameUrl: "{providers}/shell" },
  },
  { title: "Refused by the aggregator's script", launchOptions: { strategy: "aggregator-refuses" } },
  { title: "Forgotten by the aggregator's script", launchOptions: { strategy: "aggregator-is-silent" } },
];

const MINI_GAMES = ["Coin Flip", "Hi-Lo", "Mines", "Wheel of Luck", "Dice Duel", "Keno Express"];

/** A casino with so many games. The more there are, the more providers they come from. */
export function createGames(count: number): { games: CasinoGame[]; providers: CasinoProvider[] } {
  // 60 games come from 12 providers; from 396 games on there are 80.
  const providers = createProviders(Math.min(80, Math.ceil(count / 5)));
  // Ids follow the position in the list, and tests start games by them, so new odd games belong at
  // its end.
  const odd = oddGames.map(
    (game, index): CasinoGame => ({
      id: index + 1,
      provider: "odds",
      providerGameId: `odd-${index + 1}`,
      categories: ["casual"],
      hasDemo: true,
      ...game,
    }),
  );
  // They belong to whichever provider is last, so that changes with the size of the casino.
  const mini = MINI_GAMES.map(
    (title, index): CasinoGame => ({
      id: 51 + index,
      title,
      provider: providers.at(-1)!.code,
      providerGameId: `mini-${index + 1}`,
      categories: ["casual"],
      isMiniGame: true,
      launchOptions: { strategy: "iframe" },
    }),
  );
  // Odd Ends has nothing but the odd games.
  const makers = providers.filter(({ code }) => code !== "odds");
  // The count includes the 20 fixed games: 60 leaves 40, with ids 101 to 140. Below 20 the length
  // is negative, which Array.from takes as 0, so there are never fewer than 20 games. Above 20
  // there are at least five providers, so `makers` is not empty.
  const others = Array.from({ length: count - odd.length - mini.length }, (_, index) => createGame(index, makers));
  return { games: [...others, ...mini, ...odd], providers };
}

/** What an operator's lobby options say of the live feed; see `browser/live-feed.ts`. */
export const liveFeed = {
  pragmaticPlayDgaScriptUrl: "{providers}/scripts/live-feed.js",
  pragmaticPlayDgaWsUri: "{providers}/live-tables",
  pragmaticPlayDgaCasinoId: "playground",
};

/** The provider's own ids of the tables that its feed knows. */
export const getLiveTables = (games: readonly CasinoGame[]): string[] =>
  games
    .filter(({ provider, categories }) => provider === LIVE_PROVIDER && categories?.includes("live_dealer"))
    .map(({ providerGameId }) => providerGameId ?? "");

const SPORTS = [
  ...["Football", "Tennis", "Horse racing", "Ice hockey", "Basketball", "Cricket", "Darts", "Boxing", "E-sports"],
  "Olympic winter games and other championships",
];

/**
 * Ids are positions here too: a test opens 3 and expects horse racing.
 */
export const sportsbookGames: SportsbookGame[] = SPORTS.map((title, index) => ({ id: index + 1, title }));

/**
 * Among them are a single letter, a very long name and one in Cyrillic, to try the page's layout
 * and fonts.
 */
const NICKS = ["river", "monsoon", "Everest", "pebble", "vault", "x", "TheVeryLuckyOneFromGalway", "ана"];

const CENTS = [500, 1_000, 2_500, 10_000];

/** One win every so many minutes; some are older than a day, and some have paid nothing. */
function createWins(count: number): SpinWin[] {
  // From the newest to the oldest, with falling ids: of 85 wins the first has id 85 and is 18
  // minutes old, the last has id 1 and is 25.5 hours old.
  return Array.from({ length: count }, (_, index) => {
    const cents = CENTS[index % CENTS.length]!;
    // Between 2 and 26 times the stake. Index 8 gives 500 * 26 = 13,000.
    const prize = cents * (2 + (index % 9) * 3);
    // Buy-in and fee add up to the stake: 475 and 25 make 500. The prize pool keeps its amount
    // even where the prize is 0.
    return {
      id: count - index,
      nick: NICKS[index % NICKS.length]!,
      stamp: stampIn(-0.3 * (index + 1)),
      prize: index % 25 === 24 ? 0 : prize,
      spinPrizePool: prize,
      buyIn: cents * 0.95,
      entryFee: cents * 0.05,
      moneyType: index % 5 ? MoneyType.MONEY_02 : MoneyType.MONEY_01,
    };
  });
}

/** Small, so that tests are fast; the playground has a large one. */
export const casino = {
  ...createGames(60),
  categories,
  sportsbookGames,
  spinWins: createWins(85),
  /** How many have been started. */
  sessions: 0,
};
