import { withCommonContext, withThemeContext } from "../../../../runtime/components/contexts";
import { filters } from "../../../../ui/controls/filters";
import { popups } from "../../../../ui/screens/popups";
import type { WidgetPart } from "../../../shared/widget-part";
import { WidgetCasinoGameFilterContainer } from "./view";
import styles from "./view.scss?inline";

/** The popup with all filters of the list. */
export const filterPopup: WidgetPart = {
  controls: [popups, filters],
  params: {
    WIDGET_CASINO_GAME_FILTER_CONTAINER: withThemeContext(withCommonContext(WidgetCasinoGameFilterContainer)),
  },
  styles: { casinoFilterPopup: styles },
};
