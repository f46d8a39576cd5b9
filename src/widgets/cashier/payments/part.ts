import type { WidgetPart } from "../../shared/widget-part";
import { BamboraUtils } from "./gateway/bambora-utils";
import { PokerWidgetBamboraPaymentController } from "./gateway/controller";
import { services } from "./gateway/service-names";
import methodIcons from "./method-icons.scss?inline";
import styles from "./payments.scss?inline";
import { PokerWidgetCashierPaymentsController } from "./payments-controller";
import { PokerWidgetCashierPaymentsModel } from "./payments-model";
import {
  PokerWidgetCashierCashoutScreenController,
  PokerWidgetCashierDepositScreenController,
} from "./screen/controller";
import { PokerWidgetCashierCashoutScreenModel, PokerWidgetCashierDepositScreenModel } from "./screen/model";
import { paymentTexts } from "./texts";

/** What deposits and cash-outs have in common: the methods, their forms, and the way of a payment. */
export const createPayments = (scope: string): WidgetPart => ({
  params: {
    ...services,
    defaultDepositMethodId: null,
    defaultCashoutMethodId: null,
    bamboraUtils: new BamboraUtils(scope),
  },
  models: {
    POKER_WIDGET_CASHIER_PAYMENTS_MODEL: PokerWidgetCashierPaymentsModel,
    POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_MODEL: PokerWidgetCashierDepositScreenModel,
    POKER_WIDGET_CASHIER_CASHOUT_SCREEN_MODEL: PokerWidgetCashierCashoutScreenModel,
  },
  controllers: {
    POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER: PokerWidgetCashierPaymentsController,
    POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER: PokerWidgetBamboraPaymentController,
    // These ask the others.
    POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER: PokerWidgetCashierDepositScreenController,
    POKER_WIDGET_CASHIER_CASHOUT_SCREEN_CONTROLLER: PokerWidgetCashierCashoutScreenController,
  },
  styles: { cashierPaymentIcons: methodIcons, cashierPayments: styles },
  texts: paymentTexts,
});
