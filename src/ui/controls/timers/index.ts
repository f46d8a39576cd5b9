/*
 * Bundles the moving parts of timers into one control set: canvas, bar animation, self-updating
 * text and ring drawing, with the formatters and gauges it needs.
 */
import { Canvas } from "../canvas";
import type { ControlSet } from "../control-set";
import { formatters } from "../formatters";
import { drawRing } from "./draw-ring";
import { gauges } from "./gauges";
import { LinearTimerAnimation } from "./linear-timer-animation";
import { TimeComponent } from "./time-component";
import styles from "./timers.scss?inline";

export const timers: ControlSet = {
  needs: [formatters, gauges],
  params: { CANVAS: Canvas, LINEAR_TIMER_ANIMATION: LinearTimerAnimation, TimeComponent, drawRing },
  styles: { timers: styles },
};
