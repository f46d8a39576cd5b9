/*
 * Bundles the date picker, its localization controller and its styles into one control set, which
 * registerControls takes as a whole.
 */
import type { ControlSet } from "../control-set";
import { PokerWidgetDateLocalizationController } from "./date-localization-controller";
import { DatePickerComponent } from "./date-picker-component";
import styles from "./dates.scss?inline";

export const dates: ControlSet = {
  params: { DatePickerComponent },
  shared: { controllers: { POKER_WIDGET_DATE_LOCALIZATION_CONTROLLER: PokerWidgetDateLocalizationController } },
  styles: { dates: styles },
};
