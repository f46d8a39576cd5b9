import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { nativeScrolling } from "../scroll/native-scrolling";
import { TabButton } from "./tab-button";
import { TabButtonsRow } from "./tab-buttons-row";
import styles from "./tabs.scss?inline";

export const tabs: ControlSet = {
  needs: [buttons, nativeScrolling],
  params: {
    TAB_BUTTON: withThemeContext(withFocusContext(TabButton)),
    TAB_BUTTONS_ROW: withThemeContext(TabButtonsRow),
  },
  styles: { tabs: styles },
};
