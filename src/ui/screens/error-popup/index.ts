/*
 * Bundles the error popup, its content and the controller that opens and hides it. Both containers
 * are wrapped in the common and theme contexts. The needed sets serve what they draw with: the
 * popup around the error, the buttons that close it and the scroll panel for its text.
 */
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { themedButtons } from "../../controls/buttons/themed-buttons";
import type { ControlSet } from "../../controls/control-set";
import { scrolling } from "../../controls/scroll";
import { popups } from "../popups";
import { WidgetErrorContainer } from "./error-container";
import styles from "./error-popup.scss?inline";
import { WidgetErrorPopupContainer } from "./error-popup-container";
import { WidgetErrorScreensController } from "./error-screens-controller";

export const errorPopups: ControlSet = {
  needs: [popups, themedButtons, scrolling],
  shared: {
    params: {
      WIDGET_ERROR_CONTAINER: withThemeContext(withCommonContext(WidgetErrorContainer)),
      WIDGET_ERROR_POPUP_CONTAINER: withThemeContext(withCommonContext(WidgetErrorPopupContainer)),
    },
    controllers: { WIDGET_ERROR_SCREENS_CONTROLLER: WidgetErrorScreensController },
  },
  styles: { "error-popup": styles },
  layer: "core",
};
