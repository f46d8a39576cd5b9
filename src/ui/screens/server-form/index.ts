/*
 * Bundles the server form for registration as a control set: the sets it needs, the component
 * under its parameter name, and its styles.
 */
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { themedButtons } from "../../controls/buttons/themed-buttons";
import type { ControlSet } from "../../controls/control-set";
import { formFields } from "../../controls/forms/form-fields";
import { selects } from "../../controls/select";
import { textFields } from "../../controls/text-fields";
import styles from "./server-form.scss?inline";
import { WidgetsFormComponent } from "./widgets-form-component";

/**
 * The common context wraps the form directly, and the theme context goes around both.
 */
export const serverForms: ControlSet = {
  needs: [formFields, textFields, selects, themedButtons],
  shared: { params: { WIDGETS_FORM_COMPONENT: withThemeContext(withCommonContext(WidgetsFormComponent)) } },
  styles: { "server-form": styles },
  layer: "core",
};
