/*
 * Registers Slider as it is, and as SLIDER the SliderContainer wrapped in the theme context, with
 * the focus context outermost.
 */
import { withFocusContext, withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { Slider } from "./slider";
import { SliderContainer } from "./slider-container";
import styles from "./sliders.scss?inline";

export const sliders: ControlSet = {
  params: { Slider, SLIDER: withFocusContext(withThemeContext(SliderContainer)) },
  styles: { sliders: styles },
};
