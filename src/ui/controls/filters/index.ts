import { withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { formFields } from "../forms/form-fields";
import { selects } from "../select";
import { tabs } from "../tabs";
import { textFields } from "../text-fields";
import { Filters } from "./filters";
import styles from "./filters.scss?inline";

export const filters: ControlSet = {
  needs: [selects, tabs, textFields, formFields, buttons],
  params: { FILTERS: withThemeContext(Filters) },
  styles: { filters: styles },
};
