/*
 * Registers `Filters`, wrapped by `withThemeContext`, as the `FILTERS` param, and hands over its
 * style sheet together with the control sets it needs.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import { themedButtons } from "../buttons/themed-buttons";
import type { ControlSet } from "../control-set";
import { formFields } from "../forms/form-fields";
import { selects } from "../select";
import { tabs } from "../tabs";
import { textFields } from "../text-fields";
import { Filters } from "./filters";
import styles from "./filters.scss?inline";

/**
 * `needs` names five other sets, which `Filters` relies on being there.
 */
export const filters: ControlSet = {
  needs: [selects, tabs, textFields, formFields, themedButtons],
  params: { FILTERS: withThemeContext(Filters) },
  styles: { filters: styles },
};
