import { dataModel } from "../../../../runtime/models/data-model";
import type { PaymentType } from "../direction";

export interface BamboraPaymentData {
  /** The gateway's name for the method that the player has before them; null when that is none of the gateway's. */
  method: string | null;
  /** The page on which they have it. */
  paymentType: PaymentType | null;
  /** All that the method's form needs is there. */
  ready: boolean;
  /** The frame with the fields of a card is being loaded. */
  creditCardShowLoader: boolean;
  /** What is wrong with these fields, by their names there. The frame says it by itself, and takes more room for it. */
  hostedFieldsErrors: Readonly<Record<string, string>>;
}

export const createBamboraPayment = (): BamboraPaymentData => ({
  method: null,
  paymentType: null,
  ready: false,
  creditCardShowLoader: false,
  hostedFieldsErrors: {},
});

/** The gateway's method that the player has before them, on whichever page. What they pay is never kept here. */
export class PokerWidgetBamboraPaymentModel extends dataModel(
  "POKER_WIDGET_BAMBORA_PAYMENT_MODEL",
  createBamboraPayment,
) {}

declare module "../../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_BAMBORA_PAYMENT_MODEL: PokerWidgetBamboraPaymentModel;
  }
}
