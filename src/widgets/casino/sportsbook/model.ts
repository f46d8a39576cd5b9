import type { Id } from "../../../webapi/base-web-service";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** No game is chosen. */
export const NO_GAME = -1;

/** The props that the widget takes. */
export class WidgetSportsbookGameListRootModel extends entryRootModel(() => ({})) {}

/** What the player sees. Games are never changed in place: who holds one knows by it whether anything is new. */
export interface SportsbookGameListFields {
  /** Null until they have been read. */
  games: readonly CasinoGameRecord[] | null;
  gamesRequested: boolean;
  /** Those that the search finds, in the same order. */
  filteredGames: readonly CasinoGameRecord[];
  /** The player has pulled the list down and waits for a newer one. */
  pullDownActive: boolean;
  searchString: string;
  /** The game that is played, in the form in which its id came: a number or its digits. */
  currentId: Id;
  /** There is nothing to choose from: the sportsbook is played without a list. */
  autoPlay: boolean;
}

export const isPlaying = ({ currentId, autoPlay }: Pick<SportsbookGameListFields, "currentId" | "autoPlay">): boolean =>
  autoPlay || Number(currentId) > NO_GAME;

/** Which widget plays a game. Its id may be a text now and a number then: it is the same game. */
export const getGameKey = (currentId: Id): string => `sportsbook-${Math.max(Number(currentId), 0)}`;

export class WidgetSportsbookGameListScreenModel extends widgetScreenModel(
  "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL",
  (): SportsbookGameListFields => ({
    games: null,
    gamesRequested: false,
    filteredGames: [],
    pullDownActive: false,
    searchString: "",
    currentId: NO_GAME,
    autoPlay: false,
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL: WidgetSportsbookGameListScreenModel;
  }
}
