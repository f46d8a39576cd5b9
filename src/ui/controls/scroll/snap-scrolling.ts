import type { ControlSet } from "../control-set";
import { scrolling } from ".";
import styles from "./snap-scroll.scss?inline";
import { SnapScrollPanel } from "./snap-scroll-panel";

/** Rows that move by whole items. */
export const snapScrolling: ControlSet = {
  needs: [scrolling],
  params: { SnapScrollPanel },
  styles: { "snap-scroll": styles },
};
