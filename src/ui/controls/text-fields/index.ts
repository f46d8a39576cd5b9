import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { Input } from "./input";
import { InputField } from "./input-field";
import { InputMaskComponent } from "./input-mask-component";
import { TelephoneInput } from "./telephone-input";
import { TextArea } from "./text-area";
import styles from "./text-fields.scss?inline";

export const textFields: ControlSet = {
  needs: [buttons],
  params: {
    InputField: withThemeContext(InputField),
    TextArea,
    TelephoneInput: withThemeContext(TelephoneInput),
    InputMaskComponent: withThemeContext(InputMaskComponent),
    INPUT: withThemeContext(withFocusContext(Input)),
  },
  styles: { "text-fields": styles },
};
