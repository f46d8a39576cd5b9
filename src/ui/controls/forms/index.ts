/*
 * Bundles the form parts into one control set: the form component wrapped with the theme context,
 * one instance of each of the two helpers, and the inlined style sheet. The sets that forms build
 * on, such as buttons, text fields and dates, are only named under needs here.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import { themedButtons } from "../buttons/themed-buttons";
import type { ControlSet } from "../control-set";
import { dates } from "../dates";
import { pictures } from "../pictures";
import { scrolling } from "../scroll";
import { selects } from "../select";
import { textFields } from "../text-fields";
import { CreateFormHelper } from "./create-form-helper";
import { FormComponent } from "./form-component";
import { FormComponentHelper } from "./form-component-helper";
import { formFields } from "./form-fields";
import { formSending } from "./form-sending";
import styles from "./forms.scss?inline";

export const forms: ControlSet = {
  needs: [formSending, formFields, themedButtons, textFields, selects, scrolling, pictures, dates],
  params: {
    FORM_COMPONENT: withThemeContext(FormComponent),
    createFormHelper: new CreateFormHelper(),
    formComponentHelper: new FormComponentHelper(),
  },
  styles: { forms: styles },
};
