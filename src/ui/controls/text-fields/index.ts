/*
 * Adds three fields to the plain ones, which it needs; the masked and telephone fields are wrapped
 * for the theme context, TextArea goes in as it is.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { InputMaskComponent } from "./input-mask-component";
import { plainFields } from "./plain-fields";
import { TelephoneInput } from "./telephone-input";
import { TextArea } from "./text-area";

export const textFields: ControlSet = {
  needs: [plainFields],
  params: {
    TextArea,
    TelephoneInput: withThemeContext(TelephoneInput),
    InputMaskComponent: withThemeContext(InputMaskComponent),
  },
};
