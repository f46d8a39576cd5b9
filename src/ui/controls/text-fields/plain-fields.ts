import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { Input } from "./input";
import { InputField } from "./input-field";
import styles from "./text-fields.scss?inline";

/** For pages on which nothing but plain text is typed, such as what to search for. */
export const plainFields: ControlSet = {
  needs: [buttons],
  params: {
    InputField: withThemeContext(InputField),
    INPUT: withThemeContext(withFocusContext(Input)),
  },
  styles: { "text-fields": styles },
};
