/*
 * Bundles the select, the popup and the language selector into one control set, which
 * registerControls takes together with what it needs. Each component is wrapped in the contexts
 * that it is to get as props. PopupComponent, for one, reads the window's size from commonContext
 * and turns to innerWidth and innerHeight without it.
 */
import { withCommonContext, withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import looks from "../../../themes/black/selects.scss?inline";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { formFields } from "../forms/form-fields";
import { pictures } from "../pictures";
import { scrolling } from "../scroll";
import { textFields } from "../text-fields";
import { LanguageSelectorContainer } from "./language-selector-container";
import { PopupComponent } from "./popup-component";
import { Select } from "./select";
import styles from "./select.scss?inline";
import { selectFields } from "./select-fields";

export const selects: ControlSet = {
  needs: [selectFields, buttons, textFields, formFields, scrolling, pictures],
  params: {
    SELECT: withThemeContext(withFocusContext(Select)),
    PopupComponent: withCommonContext(PopupComponent),
    LANGUAGE_SELECTOR_CONTAINER: withThemeContext(withCommonContext(LanguageSelectorContainer)),
  },
  styles: { select: styles },
  black: { selects: looks },
};
