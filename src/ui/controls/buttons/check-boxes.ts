import type { ControlSet } from "../control-set";
import { buttons } from ".";
import styles from "./check-boxes.scss?inline";
import { SimpleCheckBox } from "./simple-check-box";

/** Buttons that are on or off. The boxes of forms are `formFields`. */
export const checkBoxes: ControlSet = {
  needs: [buttons],
  params: { SimpleCheckBox },
  styles: { "check-boxes": styles },
};
