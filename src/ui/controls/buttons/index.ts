/*
 * Bundles two buttons with their sheet, as a set that other sets can need.
 */
import type { ControlSet } from "../control-set";
import { Button } from "./button";
import styles from "./buttons.scss?inline";
import { SimpleButton } from "./simple-button";

export const buttons: ControlSet = {
  params: {
    Button,
    SimpleButton,
  },
  styles: { buttons: styles },
};
