import type { ControlSet } from "../../controls/control-set";
import { PokerWidgetErrorController } from "./error-controller";
import { PokerWidgetErrorModel } from "./error-model";

/** What has gone wrong on the page. The root of the page's widget shows it. */
export const errorLog: ControlSet = {
  shared: {
    models: { POKER_WIDGET_ERROR_MODEL: PokerWidgetErrorModel },
    controllers: { POKER_WIDGET_ERROR_CONTROLLER: PokerWidgetErrorController },
  },
};
