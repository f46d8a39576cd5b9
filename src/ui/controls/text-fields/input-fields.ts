import { withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { InputField } from "./input-field";
import styles from "./text-fields.scss?inline";

/** A field for a text, and nothing around it: all that most forms of the account need. */
export const inputFields: ControlSet = {
  needs: [buttons],
  params: { InputField: withThemeContext(InputField) },
  styles: { "text-fields": styles },
};
