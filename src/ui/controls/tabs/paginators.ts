import { withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { tabs } from ".";
import { Paginator } from "./paginator";
import { PaginatorComponent } from "./paginator-component";
import styles from "./paginators.scss?inline";

/** For lists that come a page at a time. */
export const paginators: ControlSet = {
  needs: [tabs],
  params: { PAGINATOR: withThemeContext(Paginator), PaginatorComponent },
  styles: { paginators: styles },
};
