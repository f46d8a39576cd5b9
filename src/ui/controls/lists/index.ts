/*
 * Registers the table with the theme context, together with the scrolling it needs, its own styles
 * and a separate sheet under black.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/tables.scss?inline";
import type { ControlSet } from "../control-set";
import { scrolling } from "../scroll";
import styles from "./lists.scss?inline";
import { Table } from "./table";

export const lists: ControlSet = {
  needs: [scrolling],
  params: { TABLE: withThemeContext(Table) },
  styles: { lists: styles },
  black: { tables: looks },
};
