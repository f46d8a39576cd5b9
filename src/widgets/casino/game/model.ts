import type { Id } from "../../../webapi/base-web-service";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetCasinoGameRootModel extends entryRootModel(() => ({
  gameId: 0 as Id,
  /** "sportsbook" for the sportsbook; any other one only says which game it is. */
  gameKey: null as string | null,
  /** -1 leaves it to the game, and without one no game starts. */
  currency: "" as string | number,
  isDemo: false,
  /** How a game is shown whose session does not say it: a `LaunchStrategy`. */
  defaultStrategy: "",
})) {}

/** A game as the props name it. */
export interface GameInfo {
  id: Id;
  key: string | null;
  isDemo: boolean;
  currency: string | number;
}

interface CasinoGameFields {
  /** The game that is being started. */
  pendingGameInfo: GameInfo | null;
  /** The game that is being started, is played or could not be started. */
  currentGame: GameInfo | null;
  /** Counts the starts: each has a place of its own, in which nothing of the former game goes on. */
  startNumber: number;
  /** The game has started, but there is nothing of its page to see yet. */
  pageLoading: boolean;
  /** The last start has failed. */
  hasError: boolean;
}

export class WidgetCasinoGameScreenModel extends widgetScreenModel(
  "WIDGET_CASINO_GAME_SCREEN_MODEL",
  (): CasinoGameFields => ({
    pendingGameInfo: null,
    currentGame: null,
    startNumber: 0,
    pageLoading: false,
    hasError: false,
  }),
) {}

/** The id of the element that a game is shown in. */
export const getGameContainerId = (widgetKey: string, { id, key }: GameInfo): string =>
  `casino-game-${widgetKey}-${id || key}`;

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_CASINO_GAME_SCREEN_MODEL: WidgetCasinoGameScreenModel;
  }
}
