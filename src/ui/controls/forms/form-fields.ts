/*
 * Offers the check box, wrapped to receive focus and theme contexts, together with its styles, and
 * brings in the form frames that it needs.
 */
import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/checkboxes.scss?inline";
import type { ControlSet } from "../control-set";
import { Checkbox } from "./checkbox";
import styles from "./checkbox.scss?inline";
import { formFrames } from "./form-frames";

export const formFields: ControlSet = {
  needs: [formFrames],
  params: { CHECKBOX: withFocusContext(withThemeContext(Checkbox)) },
  styles: { checkbox: styles },
  black: { checkboxes: looks },
};
