import type { WidgetPart } from "../../../shared/widget-part";
import { PokerWidgetInstamojoController } from "./instamojo";
import { PokerWidgetRazorpayModel, PokerWidgetRBKMoneyModel } from "./models";
import { PokerWidgetRazorpayController } from "./razorpay";
import { PokerWidgetRBKMoneyController } from "./rbk-money";

/** Providers whose own windows open in our page. The hosts of the scripts are among the operator's `scriptHosts`. */
export const checkouts = {
  params: {
    rbkMoneyScriptUrl: "https://checkout.rbk.money/checkout.js",
    instamojoScriptUrl: "https://js.instamojo.com/v1/checkout.js",
    razorpayScriptUrl: "https://checkout.razorpay.com/v1/checkout.js",
  },
  models: {
    POKER_WIDGET_RBK_MONEY_MODEL: PokerWidgetRBKMoneyModel,
    POKER_WIDGET_RAZORPAY_MODEL: PokerWidgetRazorpayModel,
  },
  controllers: {
    POKER_WIDGET_RBK_MONEY_CONTROLLER: PokerWidgetRBKMoneyController,
    POKER_WIDGET_INSTAMOJO_CONTROLLER: PokerWidgetInstamojoController,
    POKER_WIDGET_RAZORPAY_CONTROLLER: PokerWidgetRazorpayController,
  },
} satisfies WidgetPart;
