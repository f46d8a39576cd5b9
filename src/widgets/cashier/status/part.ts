import type { WidgetPart } from "../../shared/widget-part";
import { PokerWidgetCashierStatusScreenController } from "./controller";
import { PokerWidgetCashierStatusScreenModel } from "./model";
import { TicketItemContainer } from "./ticket-item";
import { PokerWidgetCashierStatusContainer } from "./view";
import styles from "./view.scss?inline";

/** What the player has. The cashier opens here, so all of it travels with the frame, and so do the texts. */
export const status: WidgetPart = {
  params: {
    PokerWidgetCashierStatusContainer,
    TicketItemContainer,
    allowMoneyBlock: true,
    allowPlayerPoints: false,
    playerPointsCurrency: "CGP",
    showBonusColumn: false,
    alwaysShowUnpaidRakeback: false,
    alwaysShowAffiliateProfitUnpaid: false,
  },
  models: { POKER_WIDGET_CASHIER_STATUS_SCREEN_MODEL: PokerWidgetCashierStatusScreenModel },
  controllers: { POKER_WIDGET_CASHIER_STATUS_SCREEN_CONTROLLER: PokerWidgetCashierStatusScreenController },
  styles: { cashierStatus: styles },
};
