import type { ControlSet } from "../control-set";
import { SelectBox } from "./select-box";
import styles from "./select-boxes.scss?inline";

/** The system's own lists of choices: all that a plain form needs. */
export const selectBoxes: ControlSet = { params: { SelectBox }, styles: { "select-boxes": styles } };
