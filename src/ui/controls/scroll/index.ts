/*
 * Bundles the scroll area and the panel built on it with their style sheet; the panel alone is
 * wrapped for the theme context.
 */
import { withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { Scroll } from "./scroll";
import styles from "./scroll.scss?inline";
import { ScrollPanel } from "./scroll-panel";

export const scrolling: ControlSet = {
  needs: [buttons],
  params: {
    Scroll,
    ScrollPanel: withThemeContext(ScrollPanel),
  },
  styles: { scroll: styles },
};
