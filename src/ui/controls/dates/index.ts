import type { ControlSet } from "../control-set";
import { DatePickerComponent } from "./date-picker-component";
import styles from "./dates.scss?inline";

export const dates: ControlSet = {
  params: { DatePickerComponent },
  styles: { dates: styles },
};
