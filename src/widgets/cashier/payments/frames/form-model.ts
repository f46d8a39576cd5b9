import { dataModel } from "../../../../runtime/models/data-model";
import type { PaymentType } from "../direction";
import type { PaymentForm } from "./server-form";

export interface PaymentFormData {
  /** The form that the player has before them. */
  formData: PaymentForm | null;
  /** What they have chosen in it, by the names of its elements. */
  values: Readonly<Record<string, string>>;
  paymentType: PaymentType | null;
  /** It is on its way, or has gone to a window of its own. */
  submitted: boolean;
}

export const createPaymentFormData = (): PaymentFormData => ({
  formData: null,
  values: {},
  paymentType: null,
  submitted: false,
});

export class PokerWidgetCashierPaymentFormScreenModel extends dataModel(
  "POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_MODEL",
  createPaymentFormData,
) {}

declare module "../../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_MODEL: PokerWidgetCashierPaymentFormScreenModel;
  }
}
