import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { scrolling } from "../scroll";
import { TabButton } from "./tab-button";
import { TabButtonsRow } from "./tab-buttons-row";
import styles from "./tabs.scss?inline";

export const tabs: ControlSet = {
  needs: [buttons, scrolling],
  params: {
    TAB_BUTTON: withThemeContext(withFocusContext(TabButton)),
    TAB_BUTTONS_ROW: withThemeContext(TabButtonsRow),
  },
  styles: { tabs: styles },
};
