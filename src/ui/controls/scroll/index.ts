import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { NativeScroll } from "./native-scroll";
import { Scroll } from "./scroll";
import styles from "./scroll.scss?inline";
import { ScrollPanel } from "./scroll-panel";
import { SnapScrollPanel } from "./snap-scroll-panel";

export const scrolling: ControlSet = {
  needs: [buttons],
  params: {
    Scroll,
    ScrollPanel: withThemeContext(ScrollPanel),
    SnapScrollPanel,
    NATIVE_SCROLL: withThemeContext(withCommonContext(NativeScroll)),
  },
  styles: { scroll: styles },
};
