/*
 * Bundles the popup container, controller and styles of the CSS tests, on top of the popups they
 * need. The embedded root imports the set on demand and registers it before asking for the screen.
 */
import type { ControlSet } from "../../controls/control-set";
import { popups } from "../popups";
import { PokerWidgetCSSTestContainer } from "./css-test-container";
import styles from "./css-tests.scss?inline";
import { PokerWidgetCSSTestsController } from "./css-tests-controller";

export const cssTests: ControlSet = {
  needs: [popups],
  shared: {
    params: { PokerWidgetCSSTestContainer },
    controllers: { POKER_WIDGET_CSS_TESTS_CONTROLLER: PokerWidgetCSSTestsController },
  },
  styles: { cssTests: styles },
  layer: "core",
};
