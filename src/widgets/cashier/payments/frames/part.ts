import { buttons } from "../../../../ui/controls/buttons";
import { formSending } from "../../../../ui/controls/forms/form-sending";
import { scrolling } from "../../../../ui/controls/scroll";
import { selectFields } from "../../../../ui/controls/select/select-fields";
import { textFields } from "../../../../ui/controls/text-fields";
import { popups } from "../../../../ui/screens/popups";
import { cashierFormStyles } from "../../../../ui/screens/server-form/cashier-form-styles";
import type { WidgetPart } from "../../../shared/widget-part";
import { PokerWidgetsFormComponent } from "./form-component";
import { PokerWidgetCashierPaymentFormScreenController } from "./form-controller";
import { PokerWidgetCashierPaymentFormScreenModel } from "./form-model";
import { PokerWidgetCashierPaymentFormContainer } from "./form-popup";
import { PokerWidgetCashierAutoSendingFormIFrameContainer, PokerWidgetCashierIFrameContainer } from "./frame-popups";
import styles from "./frames.scss?inline";
import { PokerWidgetCashierIFrameScreenController } from "./iframe-controller";

/** The pages and forms with which a payment goes on. */
export const frames = {
  controls: [formSending, popups, buttons, textFields, selectFields, scrolling, cashierFormStyles],
  params: {
    PokerWidgetsFormComponent,
    PokerWidgetCashierIFrameContainer,
    PokerWidgetCashierAutoSendingFormIFrameContainer,
    PokerWidgetCashierPaymentFormContainer,
  },
  models: { POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_MODEL: PokerWidgetCashierPaymentFormScreenModel },
  controllers: {
    POKER_WIDGET_CASHIER_IFRAME_SCREEN_CONTROLLER: PokerWidgetCashierIFrameScreenController,
    POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_CONTROLLER: PokerWidgetCashierPaymentFormScreenController,
  },
  styles: { cashierPaymentFrames: styles },
} satisfies WidgetPart;
