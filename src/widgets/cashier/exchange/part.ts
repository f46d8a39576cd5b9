import { menuItems } from "../../../ui/controls/buttons/menu-items";
import { scrolling } from "../../../ui/controls/scroll";
import { textFields } from "../../../ui/controls/text-fields";
import type { WidgetPart } from "../../shared/widget-part";
import { PokerWidgetCashierExchangeScreenController } from "./controller";
import { PokerWidgetCashierExchangeScreenModel } from "./model";
import { texts } from "./texts";
import { PokerWidgetCashierExchangeContainer } from "./view";
import styles from "./view.scss?inline";

/** Money of one currency for money of another one. */
export const exchange: WidgetPart = {
  controls: [menuItems, textFields, scrolling],
  params: { PokerWidgetCashierExchangeContainer },
  models: { POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_MODEL: PokerWidgetCashierExchangeScreenModel },
  controllers: { POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_CONTROLLER: PokerWidgetCashierExchangeScreenController },
  styles: { cashierExchange: styles },
  texts,
};
