import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";
import type { CasinoCurrencyMode } from "../launch/options";

/** Each game is a widget of its own, known by this key. */
export const getGameKey = (id: string): string => `mini-game-${id}`;

/** What the client hides of what the widget's settings would show. */
export const createHideFlags = () => ({ hideHeader: false, hideClose: false, hideGameClose: false });

/** The props that the widget takes. */
export class WidgetMiniGamesRootModel extends entryRootModel(() => ({
  ...createHideFlags(),
  casinoCurrencyMode: "" as CasinoCurrencyMode | "",
})) {}

export interface MiniGamesFields {
  /** Null until they have been read. */
  gameList: readonly CasinoGameRecord[] | null;
  gameListRequested: boolean;
  /** The ids of the running ones. */
  activeGames: readonly string[];
  /** The codes that are offered, and the one in which games are played. */
  currencies: readonly string[];
  currency: string | null;
}

export class WidgetMiniGamesScreenModel extends widgetScreenModel(
  "WIDGET_MINI_GAMES_SCREEN_MODEL",
  (): MiniGamesFields => ({
    gameList: null,
    gameListRequested: false,
    activeGames: [],
    currencies: [],
    currency: null,
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_MINI_GAMES_SCREEN_MODEL: WidgetMiniGamesScreenModel;
  }
}
