import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import type { ControlSet } from "../control-set";
import { scrolling } from ".";
import { NativeScroll } from "./native-scroll";
import styles from "./native-scroll.scss?inline";

/** What the web view scrolls by itself. */
export const nativeScrolling: ControlSet = {
  needs: [scrolling],
  params: { NATIVE_SCROLL: withThemeContext(withCommonContext(NativeScroll)) },
  styles: { "native-scroll": styles },
};
