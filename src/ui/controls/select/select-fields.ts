import type { ControlSet } from "../control-set";
import { selectBoxes } from "./select-boxes";
import { SelectField } from "./select-field";

/** The system's own lists in fields to which themes can add. */
export const selectFields: ControlSet = { needs: [selectBoxes], params: { SelectField } };
