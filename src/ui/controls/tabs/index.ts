/*
 * Bundles the row of tabs and its button into one control set, with their styles and their looks
 * in the black theme. Both components get the theme context, while only the button gets the focus
 * context as well.
 */
import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/tab-buttons.scss?inline";
import { themedButtons } from "../buttons/themed-buttons";
import type { ControlSet } from "../control-set";
import { nativeScrolling } from "../scroll/native-scrolling";
import { TabButton } from "./tab-button";
import { TabButtonsRow } from "./tab-buttons-row";
import styles from "./tabs.scss?inline";

export const tabs: ControlSet = {
  // A tab is one of these buttons, so the two travel together.
  needs: [themedButtons, nativeScrolling],
  params: {
    TAB_BUTTON: withThemeContext(withFocusContext(TabButton)),
    TAB_BUTTONS_ROW: withThemeContext(TabButtonsRow),
  },
  styles: { tabs: styles },
  black: { "tab-buttons": looks },
};
