import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { Button } from "./button";
import styles from "./buttons.scss?inline";
import { SimpleButton } from "./simple-button";
import { SimpleButtonContainer } from "./simple-button-container";

export const buttons: ControlSet = {
  params: {
    Button,
    SimpleButton,
    SIMPLE_BUTTON: withThemeContext(withFocusContext(SimpleButtonContainer)),
  },
  styles: { buttons: styles },
};
