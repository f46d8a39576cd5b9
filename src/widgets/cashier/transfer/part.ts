import { scrolling } from "../../../ui/controls/scroll";
import { selectFields } from "../../../ui/controls/select/select-fields";
import { textFields } from "../../../ui/controls/text-fields";
import type { WidgetPart } from "../../shared/widget-part";
import { PokerWidgetCashierTransferScreenController } from "./controller";
import { texts } from "./texts";
import { PokerWidgetCashierTransferContainer } from "./view";
import styles from "./view.scss?inline";

/** Money for other players. */
export const transfer: WidgetPart = {
  controls: [textFields, selectFields, scrolling],
  params: {
    defaultTransferCurrency: null,
    allowTransferAutoLimits: false,
    PokerWidgetCashierTransferContainer,
  },
  controllers: { POKER_WIDGET_CASHIER_TRANSFER_SCREEN_CONTROLLER: PokerWidgetCashierTransferScreenController },
  styles: { cashierTransfer: styles },
  texts,
};
