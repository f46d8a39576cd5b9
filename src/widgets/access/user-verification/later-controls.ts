import { checkBoxes } from "../../../ui/controls/buttons/check-boxes";
import type { ControlSet } from "../../../ui/controls/control-set";
import { dates } from "../../../ui/controls/dates";
import { hostFiles } from "../../../ui/screens/host-files";

/** The frame of the form stands without them. */
export const laterControls: readonly ControlSet[] = [checkBoxes, dates, hostFiles];
