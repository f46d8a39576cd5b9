import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { Checkbox } from "./checkbox";
import checkboxStyles from "./checkbox.scss?inline";
import { FormField } from "./form-field";
import formFieldStyles from "./form-field.scss?inline";

export const formFields: ControlSet = {
  params: {
    FORM_FIELD: withThemeContext(FormField),
    CHECKBOX: withFocusContext(withThemeContext(Checkbox)),
  },
  styles: { "form-field": formFieldStyles, checkbox: checkboxStyles },
};
