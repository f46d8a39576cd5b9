import { withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import styles from "./gauges.scss?inline";
import { Timer } from "./timer";
import { TimerContainer } from "./timer-container";

/** Bars that show how far something is, and stand still. Whatever runs, rings and digits are `timers`. */
export const gauges: ControlSet = {
  params: {
    TIMER: withThemeContext(Timer),
    TIMER_CONTAINER: withThemeContext(TimerContainer),
  },
  styles: { gauges: styles },
};
