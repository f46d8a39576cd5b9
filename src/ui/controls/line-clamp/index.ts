/*
 * Offers the line clamp component, wrapped with the theme context, and its inlined styles as a
 * control set without needs.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { CalculateLineClampComponent } from "./calculate-line-clamp-component";
import styles from "./line-clamp.scss?inline";

export const lineClamps: ControlSet = {
  params: { CALCULATE_LINE_CLAMP_COMPONENT: withThemeContext(CalculateLineClampComponent) },
  styles: { lineClamp: styles },
};
