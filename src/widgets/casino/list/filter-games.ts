import { toSearchText } from "../../../runtime/text/search";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { ANY, type FilterItem } from "./filters";

export interface GameFilter {
  search: string;
  categories: readonly FilterItem[];
  providers: readonly FilterItem[];
  currencies: readonly FilterItem[];
  onlyNew: boolean;
  onlyFavorites: boolean;
  /** Their games are never listed. */
  hiddenCategories: readonly string[];
}

type Counts = Record<string, number>;

export interface FilteredGames {
  filteredGames: readonly CasinoGameRecord[];
  providersCountGame: Counts;
  categoriesCountGame: Counts;
}

/** Nothing when any will do. */
const toSet = (items: readonly FilterItem[]) => (items.includes(ANY) ? undefined : new Set<unknown>(items));

/** Whether a game passes all but the search. */
export function createGameTest(filter: Omit<GameFilter, "search">): (game: CasinoGameRecord) => boolean {
  const { onlyNew, onlyFavorites, currencies } = filter;
  const [categories, providers] = [toSet(filter.categories), toSet(filter.providers)];
  const hidden = new Set(filter.hiddenCategories);
  const isAnyCurrency = currencies.includes(ANY);
  return (game) => {
    const own = game.categories ?? [];
    const limits = isAnyCurrency ? undefined : game.table?.limits;
    return (
      (!onlyNew || game.isNew === true) &&
      (!onlyFavorites || game.isFavorite === true) &&
      (!categories || own.some((key) => categories.has(key))) &&
      (!providers || providers.has(game.provider)) &&
      !own.some((key) => hidden.has(key)) &&
      (!limits || currencies.some((isoCode) => limits[isoCode]))
    );
  };
}

/** As they are compared, made once for each list: a player types letter after letter. */
const titles = new WeakMap<readonly CasinoGameRecord[], readonly string[]>();

function getTitles(games: readonly CasinoGameRecord[]): readonly string[] {
  const known = titles.get(games) ?? games.map(({ title }) => toSearchText(title));
  titles.set(games, known);
  return known;
}

/** The games that pass, and how many of them there are of each provider and category. There may be thousands. */
export function filterGames(games: readonly CasinoGameRecord[], filter: GameFilter): FilteredGames {
  const search = toSearchText(filter.search);
  const lowerTitles = getTitles(games);
  const passes = createGameTest(filter);
  const filteredGames: CasinoGameRecord[] = [];
  // Codes come from outside, "constructor" among them.
  const providersCountGame: Counts = Object.create(null);
  const categoriesCountGame: Counts = Object.create(null);
  games.forEach((game, index) => {
    if (lowerTitles[index]!.includes(search) && passes(game)) {
      filteredGames.push(game);
      count(providersCountGame, game.provider);
      for (const key of game.categories ?? []) {
        count(categoriesCountGame, key);
      }
    }
  });
  return { filteredGames, providersCountGame, categoriesCountGame };
}

function count(counts: Counts, name = ""): void {
  counts[name] = (counts[name] ?? 0) + 1;
}
