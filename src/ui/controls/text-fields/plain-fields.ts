import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/inputs.scss?inline";
import type { ControlSet } from "../control-set";
import { Input } from "./input";
import { inputFields } from "./input-fields";
import styles from "./text-inputs.scss?inline";

/** For pages on which nothing but plain text is typed, such as what to search for. */
export const plainFields: ControlSet = {
  needs: [inputFields],
  params: { INPUT: withThemeContext(withFocusContext(Input)) },
  styles: { "text-inputs": styles },
  black: { inputs: looks },
};
