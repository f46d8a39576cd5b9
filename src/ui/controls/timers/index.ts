import { withThemeContext } from "../../../runtime/components/contexts";
import { Canvas } from "../canvas";
import type { ControlSet } from "../control-set";
import { LinearTimerAnimation } from "./linear-timer-animation";
import { TimeComponent } from "./time-component";
import { Timer } from "./timer";
import { TimerContainer } from "./timer-container";
import styles from "./timers.scss?inline";

export const timers: ControlSet = {
  params: {
    CANVAS: Canvas,
    TimeComponent,
    TIMER: withThemeContext(Timer),
    TIMER_CONTAINER: withThemeContext(TimerContainer),
    LINEAR_TIMER_ANIMATION: LinearTimerAnimation,
  },
  styles: { timers: styles },
};
