import type { SpinWin } from "../../../webapi/parsers/tournament-data-parser";
import { widgetScreenModel } from "../../shared/screen-model";

export interface SpinTopWinnersFields {
  spinTopWinnersRequested: boolean;
  /** The newest first. Wins are never changed in place: who holds one knows by it whether anything is new. */
  tournamentMember: readonly SpinWin[];
  /** The last page that has come; 0 until then. */
  currentPage: number;
  pageCount: number;
  /** When the player has begun to read, in milliseconds: every page is about the same day. */
  currentTime: number;
}

export const emptyList = (): Omit<SpinTopWinnersFields, "spinTopWinnersRequested"> => ({
  tournamentMember: [],
  currentPage: 0,
  pageCount: 1,
  currentTime: 0,
});

export class PokerWidgetSpinTopWinnersScreenModel extends widgetScreenModel(
  "POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_MODEL",
  (): SpinTopWinnersFields => ({ spinTopWinnersRequested: false, ...emptyList() }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_MODEL: PokerWidgetSpinTopWinnersScreenModel;
  }
}
