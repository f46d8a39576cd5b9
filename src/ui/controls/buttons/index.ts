import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { Button } from "./button";
import styles from "./buttons.scss?inline";
import { MenuItem } from "./menu-item";
import { SimpleButton } from "./simple-button";
import { SimpleButtonContainer } from "./simple-button-container";
import { SimpleCheckBox } from "./simple-check-box";

export const buttons: ControlSet = {
  params: {
    Button,
    SimpleButton,
    SimpleCheckBox,
    MenuItem,
    SIMPLE_BUTTON: withThemeContext(withFocusContext(SimpleButtonContainer)),
  },
  styles: { buttons: styles },
};
