/*
 * Turns the cashier's notifications into two popups that lie over it, one for a page at an address
 * and one for a form. Both go through `open` and `close` of the base class, but a form has its
 * address checked first. The base class calls `closeAll` when the cashier is reset or another of
 * its pages is opened.
 */
import type { HideScreenRequest } from "../../../../runtime/entries/screen-stack-model";
import { HandledError } from "../../../../runtime/errors";
import { checkAddress } from "../../../shared/outside-address";
import { getOpener } from "../../../shared/window-opener";
import { PaymentPopupController } from "./popup-controller";
import type { PaymentForm } from "./server-form";

const PAGE = "PokerWidgetCashierIFrameContainer";
const FORM = "PokerWidgetCashierAutoSendingFormIFrameContainer";

/** Shows the pages of payment systems. */
export class PokerWidgetCashierIFrameScreenController extends PaymentPopupController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_IFRAME_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PW_CASHIER_SHOW_IFRAME_PAYMENT_SCREEN", ({ src }) => this.open(PAGE, { src }));
    // Without a request, `close` falls back to `{ prototype: PAGE }`, so a bare notification still
    // says which popup to hide.
    this.setScopeNoteHandler("PW_CASHIER_HIDE_IFRAME_PAYMENT_SCREEN", (request) => this.close(PAGE, request));
    this.setScopeNoteHandler("PW_CASHIER_SHOW_AUTO_SENDING_FORM_IFRAME_SCREEN", (data) => this.showForm(data));
    this.setScopeNoteHandler("PW_CASHIER_HIDE_AUTO_SENDING_FORM_IFRAME_SCREEN", (request) => this.close(FORM, request));
    getOpener();
  }

  protected closeAll(): void {
    this.close(PAGE);
    this.close(FORM);
  }

  /** A frame for a form that cannot be posted would stay empty. */
  private showForm({ formData }: { formData: PaymentForm }): void {
    // `postForm` checks the address again, but by then a frame has been mounted. A failure here
    // comes before `open`.
    try {
      checkAddress(this, formData.action, "form");
    } catch (error) {
      if (error instanceof HandledError) {
        this.showError(error);
        return;
      }
      // Other errors are not turned into a message: they leave the handler, and the popup stays
      // unopened.
      throw error;
    }
    this.open(FORM, { formData });
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_IFRAME_SCREEN_CONTROLLER: PokerWidgetCashierIFrameScreenController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    /** A form whose answer is the provider's page. Those for a window of their own are posted with `postForm`. */
    PW_CASHIER_SHOW_AUTO_SENDING_FORM_IFRAME_SCREEN: { formData: PaymentForm };
    PW_CASHIER_HIDE_AUTO_SENDING_FORM_IFRAME_SCREEN: HideScreenRequest | undefined;
  }
}
