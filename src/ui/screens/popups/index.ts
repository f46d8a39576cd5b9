/*
 * Bundles the popup frame with its own style sheet and that of the black theme as one control set.
 */
import looks from "../../../themes/black/popups.scss?inline";
import type { ControlSet } from "../../controls/control-set";
import { PokerWidgetsPopupComponent } from "./popup-component";
import styles from "./popups.scss?inline";

export const popups: ControlSet = {
  shared: { params: { PokerWidgetsPopupComponent } },
  styles: { popups: styles },
  black: { popups: looks },
  layer: "core",
};
