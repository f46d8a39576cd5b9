import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { formFields } from "../../../ui/controls/forms/form-fields";
import type { WidgetPart } from "../../shared/widget-part";
import { WidgetCasinoGameListItemContainer } from "./game-tile";
import gameTile from "./game-tile.scss?inline";
import { WidgetCasinoGameListContainer } from "./games-page";
import gamesPage from "./games-page.scss?inline";

/** The page with the games themselves. */
export const gamesPart: WidgetPart = {
  controls: [formFields],
  params: {
    WIDGET_CASINO_GAME_LIST_CONTAINER: withThemeContext(withCommonContext(WidgetCasinoGameListContainer)),
    // There may be hundreds: its page gives it what it needs of the theme.
    WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER: WidgetCasinoGameListItemContainer,
  },
  styles: { gamesPage, gameTile },
};
