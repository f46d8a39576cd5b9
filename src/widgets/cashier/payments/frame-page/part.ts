import type { WidgetPart } from "../../../shared/widget-part";
import { PokerWidgetCashierPaymentIFrameScreenController } from "./controller";
import styles from "./frame-page.scss?inline";
import { PokerWidgetCashierPaymentIFrameScreenModel } from "./model";
import { PokerWidgetCashierPaymentIFrameContainer } from "./view";

/** The operator's own page in place of one of the cashier's. */
export const framePage: WidgetPart = {
  params: { PokerWidgetCashierPaymentIFrameContainer },
  models: { POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_MODEL: PokerWidgetCashierPaymentIFrameScreenModel },
  controllers: {
    POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_CONTROLLER: PokerWidgetCashierPaymentIFrameScreenController,
  },
  styles: { cashierFramePage: styles },
};
