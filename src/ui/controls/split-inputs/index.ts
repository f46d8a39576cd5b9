/*
 * Offers the code field as SPLIT_INPUTS, wrapped in the focus and theme contexts, with its styles
 * and the text fields it needs.
 */
import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { textFields } from "../text-fields";
import { SplitInputs } from "./split-inputs";
import styles from "./split-inputs.scss?inline";

export const splitInputs: ControlSet = {
  needs: [textFields],
  params: { SPLIT_INPUTS: withThemeContext(withFocusContext(SplitInputs)) },
  styles: { "split-inputs": styles },
};
