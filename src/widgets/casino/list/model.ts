import type { CasinoCategory, CasinoGameRecord, CasinoProvider } from "../../../webapi/parsers/casino-data-parser";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";
import type { CasinoCurrencyMode } from "../launch/options";
import type {
  ANY,
  CasinoFilterId,
  CasinoFilterItemsKey,
  CasinoGameListTab,
  FilterElements,
  FilterItem,
  FilterValue,
} from "./filters";

/** The code of a currency, or that none is chosen: an address or a client may write that as a text. */
export type CasinoCurrency = string | typeof ANY | null;

/** The props that the widget takes. */
export class WidgetCasinoGameListRootModel extends entryRootModel(() => ({
  selectedCurrency: null as CasinoCurrency,
  casinoCurrencyMode: "" as CasinoCurrencyMode | "",
  /** Where to begin: a tab, and what is chosen there. */
  page: null as CasinoGameListTab | null,
  provider: null as string | null,
  category: null as string | null,
})) {}

/** What the live feed tells of a table. */
export interface LiveTable {
  totalSeatedPlayers?: number;
  tableLimits?: { minBet?: number; maxBet?: number; maxPlayers?: number };
  currency?: string;
}

/**
 * What the player sees. Games are thousands, and none is ever changed in place: whoever shows them holds the list itself, and
 * knows by it whether anything is new.
 */
export interface CasinoGameListFields {
  /** Null until they have been read. */
  games: readonly CasinoGameRecord[] | null;
  gameListRequested: boolean;
  /** Those that pass the filters, in the same order. */
  filteredGames: readonly CasinoGameRecord[];
  /** The active ones. */
  categories: readonly CasinoCategory[] | null;
  categoriesRequested: boolean;
  /** Games of these are never listed. */
  hiddenCategories: readonly string[];
  providersList: readonly string[] | null;
  providersInfo: Readonly<Record<string, CasinoProvider>>;
  providersRequested: boolean;
  /** The providers of the chosen categories. */
  categoryProviders: readonly string[];
  /** How many of the filtered games there are of each. */
  providersCountGame: Readonly<Record<string, number>>;
  categoriesCountGame: Readonly<Record<string, number>>;

  tabs: readonly CasinoGameListTab[];
  /** The marked tab, with its search, title and way back. */
  currentTab: CasinoGameListTab | null;
  /** The screen that is shown. */
  page: CasinoGameListTab | null;

  elements: FilterElements;
  elementItems: Readonly<Partial<Record<CasinoFilterItemsKey, readonly FilterItem[]>>>;
  /** Chosen in the popup with the filters, and not applied yet. */
  temporaryElements: Readonly<Partial<Record<CasinoFilterId, FilterValue>>>;

  /** The currencies that can be used, and the one in force. */
  currencies: readonly string[];
  selectedCurrency: CasinoCurrency;

  /** The game that is pointed at or was tapped. */
  selectedGameId: string | null;
  /** Games that are being started. */
  createSessionGamesRequested: readonly string[];
  /** Games to which the page is leaving. */
  changeLocationGamesRequested: readonly string[];
  favoriteGameRequested: readonly string[];
  /** The address of the game that is played inside the list. */
  iframeInWidgetGameUrl: string | null;

  /** Live tables by the provider's own ids of their games. */
  dynamicGamesAccessTableInfo: Readonly<Record<string, LiveTable>>;
}

/** The id of the element around the frame of a game that is played inside the list. */
export const getGameFrameId = (scope: string): string => `${scope}--game`;

export class WidgetCasinoGameListScreenModel extends widgetScreenModel(
  "WIDGET_CASINO_GAME_LIST_SCREEN_MODEL",
  (): CasinoGameListFields => ({
    games: null,
    gameListRequested: false,
    filteredGames: [],
    categories: null,
    categoriesRequested: false,
    hiddenCategories: [],
    providersList: null,
    providersInfo: {},
    providersRequested: false,
    categoryProviders: [],
    providersCountGame: {},
    categoriesCountGame: {},
    tabs: [],
    currentTab: null,
    page: null,
    elements: {},
    elementItems: {},
    temporaryElements: {},
    currencies: [],
    selectedCurrency: null,
    selectedGameId: null,
    createSessionGamesRequested: [],
    changeLocationGamesRequested: [],
    favoriteGameRequested: [],
    iframeInWidgetGameUrl: null,
    dynamicGamesAccessTableInfo: {},
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_CASINO_GAME_LIST_SCREEN_MODEL: WidgetCasinoGameListScreenModel;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player wants to play for money, or for fun. */
    PW_SELECT_GAME: CasinoGameRecord;
    PW_SELECT_GAME_DEMO: CasinoGameRecord;
    /** The player points at a game or taps it; "" when they have left it. */
    PICK_CASINO_GAME: string;
    TOGGLE_FAVORITE_GAME: CasinoGameRecord;
    OPEN_FIRST_GAME_CATEGORY: { category: string };
    CASINO_GAME_LIST_CHANGE_TAB: CasinoGameListTab;
    CASINO_CHANGE_PAGE: CasinoGameListTab;
    /** Null closes the game that is played inside the list. */
    IFRAME_IN_WIDGET_GAME_URL: null;

    /** What the player has typed. */
    FILTER_CHANGE_VALUE: { id: CasinoFilterId; value: FilterValue };
    /** A tap on an item, or on a switch. */
    FILTER_TOGGLE_VALUE: { id: CasinoFilterId; value?: FilterItem };
    CASINO_SHOW_FILTER_PANEL: undefined;
    /** The id of the popup's screen, if it is known. */
    CASINO_HIDE_FILTER_PANEL: { id: number } | undefined;
    /** The same tap in the popup: it counts only when it is applied. */
    FILTER_TEMPORARY_TOGGLE_VALUE: { id: CasinoFilterId; value?: FilterItem };
    SAVE_FILTERS: undefined;
    RESET_FILTERS: undefined;
  }
}
