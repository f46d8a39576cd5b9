import { withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { FormField } from "./form-field";
import styles from "./form-field.scss?inline";

/** A label with whatever stands beside it. */
export const formFrames: ControlSet = {
  params: { FORM_FIELD: withThemeContext(FormField) },
  styles: { "form-field": styles },
};
