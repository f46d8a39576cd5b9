import type { WidgetPart } from "../../../shared/widget-part";
import styles from "./frame-page.scss?inline";

/** The operator's own page in place of one of the cashier's. */
export const framePage: WidgetPart = { styles: { cashierFramePage: styles } };
