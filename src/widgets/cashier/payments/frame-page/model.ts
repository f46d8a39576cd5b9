import { pageScreenModel } from "../../../shared/screen-model";
import type { CashierPageName } from "../../core/pages";

export interface FramePageFields {
  /** Which of the cashier's pages stands in the frame. */
  page: CashierPageName | null;
  /** Its address, with the session that it was opened in. */
  src: string | null;
}

export const createFramePageFields = (): FramePageFields => ({ page: null, src: null });

export class PokerWidgetCashierPaymentIFrameScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_MODEL",
  createFramePageFields,
) {}

declare module "../../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_MODEL: PokerWidgetCashierPaymentIFrameScreenModel;
  }
}
