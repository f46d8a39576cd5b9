import { Canvas } from "../canvas";
import type { ControlSet } from "../control-set";
import { drawRing } from "./draw-ring";
import { gauges } from "./gauges";
import { TimeComponent } from "./time-component";
import styles from "./timers.scss?inline";

export const timers: ControlSet = {
  needs: [gauges],
  params: { CANVAS: Canvas, TimeComponent, drawRing },
  styles: { timers: styles },
};
