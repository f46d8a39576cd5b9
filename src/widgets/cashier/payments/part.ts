import { dates } from "../../../ui/controls/dates";
import { snapScrolling } from "../../../ui/controls/scroll/snap-scrolling";
import { selects } from "../../../ui/controls/select";
import { serverHtml } from "../../../ui/controls/server-html";
import { textFields } from "../../../ui/controls/text-fields";
import type { WidgetPart } from "../../shared/widget-part";
import { checkouts } from "./checkouts/part";
import type { PageSettings } from "./direction";
import { frames } from "./frames/part";
import { BamboraUtils } from "./gateway/bambora-utils";
import { PokerWidgetBamboraPaymentController } from "./gateway/controller";
import { PokerWidgetBamboraPaymentModel } from "./gateway/model";
import { services } from "./gateway/service-names";
import { BamboraWebService } from "./gateway/web-service";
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
import { methodPages } from "./view/method-pages";
import pages from "./view/page.scss?inline";

/** What deposits and cash-outs have in common: the methods, their forms, and the way of a payment. */
export const createPayments = (scope: string) =>
  ({
    controls: [...frames.controls, textFields, selects, dates, snapScrolling, serverHtml],
    params: {
      ...frames.params,
      ...checkouts.params,
      ...methodPages,
      ...services,
      defaultDepositMethodId: null,
      defaultCashoutMethodId: null,
      displayDepositPaymentsBlock: true,
      displayDepositCurrenciesBlock: true,
      displayDepositAmountBlock: true,
      displayDepositInfoBlock: true,
      displayDepositPaymentButtonsBlock: true,
      displayCashoutPaymentsBlock: true,
      displayCashoutCurrenciesBlock: true,
      displayCashoutAmountBlock: true,
      displayCashoutInfoBlock: true,
      displayCashoutPaymentButtonsBlock: true,
      addRequiredMarkToPlaceholder: false,
      hostFieldsWrapperId: "host-fields-wrapper-id",
      bamboraUtils: new BamboraUtils(scope),
      bamboraWebService: new BamboraWebService(scope),
    } satisfies WidgetPart["params"] & PageSettings,
    models: {
      ...frames.models,
      ...checkouts.models,
      POKER_WIDGET_CASHIER_PAYMENTS_MODEL: PokerWidgetCashierPaymentsModel,
      POKER_WIDGET_BAMBORA_PAYMENT_MODEL: PokerWidgetBamboraPaymentModel,
      POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_MODEL: PokerWidgetCashierDepositScreenModel,
      POKER_WIDGET_CASHIER_CASHOUT_SCREEN_MODEL: PokerWidgetCashierCashoutScreenModel,
    },
    controllers: {
      ...frames.controllers,
      ...checkouts.controllers,
      POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER: PokerWidgetCashierPaymentsController,
      POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER: PokerWidgetBamboraPaymentController,
      // These ask the others.
      POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER: PokerWidgetCashierDepositScreenController,
      POKER_WIDGET_CASHIER_CASHOUT_SCREEN_CONTROLLER: PokerWidgetCashierCashoutScreenController,
    },
    styles: {
      ...frames.styles,
      cashierPaymentPages: pages,
      cashierPaymentIcons: methodIcons,
      cashierPayments: styles,
    },
    texts: paymentTexts,
  }) satisfies WidgetPart;
