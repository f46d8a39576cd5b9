import type { ControlSet } from "../../../ui/controls/control-set";
import { formFrames } from "../../../ui/controls/forms/form-frames";
import { plainFields } from "../../../ui/controls/text-fields/plain-fields";

/** Few operators have so many games that players look for one: it is fetched where they want it. */
export const searchField: ControlSet = { needs: [formFrames, plainFields] };
