import { dataModel } from "../../../../runtime/models/data-model";

const createCheckout = () => ({
  /** A checkout is open, or about to be. */
  checkout: false,
  /** The provider's script is there. */
  scriptLoaded: false,
});

export class PokerWidgetRBKMoneyModel extends dataModel("POKER_WIDGET_RBK_MONEY_MODEL", createCheckout) {}

export class PokerWidgetRazorpayModel extends dataModel("POKER_WIDGET_RAZORPAY_MODEL", createCheckout) {}

declare module "../../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_RBK_MONEY_MODEL: PokerWidgetRBKMoneyModel;
    POKER_WIDGET_RAZORPAY_MODEL: PokerWidgetRazorpayModel;
  }
}
