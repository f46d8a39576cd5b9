import { withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import styles from "./gauges.scss?inline";
import { LinearTimerAnimation } from "./linear-timer-animation";
import { Timer } from "./timer";
import { TimerContainer } from "./timer-container";

/** Bars that show how far something is. Rings and digits are `timers`. */
export const gauges: ControlSet = {
  params: {
    TIMER: withThemeContext(Timer),
    TIMER_CONTAINER: withThemeContext(TimerContainer),
    LINEAR_TIMER_ANIMATION: LinearTimerAnimation,
  },
  styles: { gauges: styles },
};
