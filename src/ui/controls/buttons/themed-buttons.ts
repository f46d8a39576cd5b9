import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/buttons.scss?inline";
import type { ControlSet } from "../control-set";
import { buttons } from ".";
import { SimpleButtonContainer } from "./simple-button-container";

/** Buttons to which the theme's table gives their look. */
export const themedButtons: ControlSet = {
  needs: [buttons],
  params: { SIMPLE_BUTTON: withThemeContext(withFocusContext(SimpleButtonContainer)) },
  black: { buttons: looks },
};
