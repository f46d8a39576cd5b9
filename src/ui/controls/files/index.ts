/*
 * Joins the file input component and its inlined styles into one control set that needs the
 * buttons.
 */
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { FileInputField } from "./file-input-field";
import styles from "./files.scss?inline";

export const files: ControlSet = {
  needs: [buttons],
  params: { FileInputField },
  styles: { files: styles },
};
