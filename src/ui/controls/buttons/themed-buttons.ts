import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/buttons.scss?inline";
import type { ControlSet } from "../control-set";
import { buttons } from ".";
import { SimpleButtonContainer } from "./simple-button-container";
import styles from "./themed-buttons.scss?inline";

/** Buttons to which the theme's table gives their look. */
export const themedButtons: ControlSet = {
  needs: [buttons],
  params: { SIMPLE_BUTTON: withThemeContext(withFocusContext(SimpleButtonContainer)) },
  // By its name it stands beside `buttons`: other controls change the buttons in them.
  styles: { "buttons-themed": styles },
  black: { buttons: looks },
};
