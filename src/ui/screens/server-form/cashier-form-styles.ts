import type { ControlSet } from "../../controls/control-set";
import styles from "./cashier-form.scss?inline";

/** The layout of the cashier's own form, which comes with the cashier and names this set among its needs. */
export const cashierFormStyles: ControlSet = { styles: { "cashier-form": styles }, layer: "core" };
