import type { WidgetPart } from "../../shared/widget-part";
import { BamboraUtils } from "./bambora-utils";
import methodIcons from "./method-icons.scss?inline";
import styles from "./payments.scss?inline";
import { PokerWidgetCashierPaymentsController } from "./payments-controller";
import { PokerWidgetCashierPaymentsModel } from "./payments-model";
import { services } from "./service-names";
import { paymentTexts } from "./texts";

/** What deposits and cash-outs have in common: the methods, their forms, and the way of a payment. */
export const createPayments = (scope: string): WidgetPart => ({
  params: { ...services, bamboraUtils: new BamboraUtils(scope) },
  models: { POKER_WIDGET_CASHIER_PAYMENTS_MODEL: PokerWidgetCashierPaymentsModel },
  controllers: { POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER: PokerWidgetCashierPaymentsController },
  styles: { cashierPaymentIcons: methodIcons, cashierPayments: styles },
  texts: paymentTexts,
});
