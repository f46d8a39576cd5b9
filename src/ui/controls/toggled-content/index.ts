/*
 * Describes the collapsible body as a control set: its component with the theme context, its
 * styles, and the buttons it needs.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import { themedButtons } from "../buttons/themed-buttons";
import type { ControlSet } from "../control-set";
import { ToggledContent } from "./toggled-content";
import styles from "./toggled-content.scss?inline";

export const toggledContent: ControlSet = {
  needs: [themedButtons],
  params: { TOGGLED_CONTENT: withThemeContext(ToggledContent) },
  styles: { "toggled-content": styles },
};
