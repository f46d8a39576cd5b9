/*
 * Opens an Instamojo payment page from the data of a `PW_INSTAMOJO_CHECKOUT` notification, whose
 * one field is the page's address. On phones and tablets `begin` hands that address to a window
 * through the deposit screen's controller. Elsewhere it leaves the work to the inherited `begin`,
 * and `create` supplies the Checkout that drives the provider's global object.
 */
import { openWindow } from "../../../shared/open-window";
import { checkAddress } from "../../../shared/outside-address";
import { type Checkout, CheckoutController } from "./checkout-controller";

interface PaymentPage {
  location: string;
}

declare global {
  var Instamojo: { open(location: string): void; close(): void };
}

export class PokerWidgetInstamojoController extends CheckoutController<"PW_INSTAMOJO_CHECKOUT"> {
  protected readonly service = "Instamojo";

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_INSTAMOJO_CONTROLLER", "PW_INSTAMOJO_CHECKOUT");
  }

  protected getScript(): string {
    return this.getScopeParam("instamojoScriptUrl");
  }

  /** On phones and tablets the payment page has a window of its own, for which nothing needs to be loaded. */
  protected override async begin(data: PaymentPage): Promise<void> {
    if (!this.isMobile()) {
      return super.begin(data);
    }
    try {
      // `openWindow` runs when the deposit screen calls this function back, not before.
      this.getScopeController("POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER")!.goOnInWindow(() =>
        openWindow(this, data.location),
      );
    } catch (error) {
      this.showError(error);
    }
  }

  protected create({ location }: PaymentPage): Checkout {
    // Checked before there is a Checkout: if this throws, nothing can be opened.
    const address = checkAddress(this, location, "frame");
    // The global is looked up when either function is called, so it need not exist yet when they
    // are made.
    return { open: () => globalThis.Instamojo.open(address), close: () => globalThis.Instamojo.close() };
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_INSTAMOJO_CONTROLLER: PokerWidgetInstamojoController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    PW_INSTAMOJO_CHECKOUT: PaymentPage;
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    instamojoScriptUrl: string;
  }
}
