import { scrolling } from "../../../ui/controls/scroll";
import { textFields } from "../../../ui/controls/text-fields";
import type { WidgetPart } from "../../shared/widget-part";
import { PokerWidgetCashierRedeemCodesScreenController } from "./controller";
import { PokerWidgetCashierRedeemCodesScreenModel } from "./model";
import { texts } from "./texts";
import { PokerWidgetRedeemCodesContainer } from "./view";
import styles from "./view.scss?inline";

/** Codes that make the player a member of promotions. */
export const redeemCodes: WidgetPart = {
  controls: [textFields, scrolling],
  params: { PokerWidgetRedeemCodesContainer },
  models: { POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_MODEL: PokerWidgetCashierRedeemCodesScreenModel },
  controllers: {
    POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_CONTROLLER: PokerWidgetCashierRedeemCodesScreenController,
  },
  styles: { cashierRedeemCodes: styles },
  texts,
};
