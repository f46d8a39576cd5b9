import type { ControlSet } from "../control-set";
import { FormHelper } from "./form-helper";

/** For whoever sends forms that others describe, without the controls to show them. */
export const formSending: ControlSet = { params: { formHelper: new FormHelper() } };
