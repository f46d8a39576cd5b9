/*
 * Takes an invoice through the RbkmoneyCheckout window. `create` passes the invoice's id and
 * access token to the provider, with callbacks for the two ways in which the window ends. Closing
 * it just ends the checkout, while finishing also ends the payment on the form's screen, announces
 * it as confirmed and shows the player an alert.
 */
import { type Checkout, CheckoutController, type ForPlayer } from "./checkout-controller";

interface Invoice {
  id: string;
  rbkMoneyInvoiceAccessToken?: string;
  name?: string;
  description?: string;
}

declare global {
  var RbkmoneyCheckout: { configure(options: object): Checkout };
}

export class PokerWidgetRBKMoneyController extends CheckoutController<"PW_RBK_MONEY_CHECKOUT"> {
  protected readonly service = "RbkmoneyCheckout";

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_RBK_MONEY_CONTROLLER", "PW_RBK_MONEY_CHECKOUT");
  }

  protected override get model() {
    // The flags `checkout` and `scriptLoaded` of this provider, both false at first, apart from
    // those that Razorpay has.
    return this.getScopeModel("POKER_WIDGET_RBK_MONEY_MODEL")!;
  }

  protected getScript(): string {
    return this.getScopeParam("rbkMoneyScriptUrl");
  }

  protected override isElsewhere(): boolean {
    return this.isMobile();
  }

  /**
   * A name or description that is left out becomes an empty string; the access token is passed on
   * even when undefined.
   */
  protected create({ id, rbkMoneyInvoiceAccessToken, name = "", description = "" }: Invoice, forPlayer: ForPlayer) {
    const end = this.getClosing();
    return globalThis.RbkmoneyCheckout.configure({
      invoiceID: id,
      invoiceAccessToken: rbkMoneyInvoiceAccessToken,
      name,
      description,
      popupMode: false,
      opened: () => undefined,
      closed: forPlayer(end),
      finished: forPlayer(() => {
        end();
        // The payment form's screen may be absent; the confirmation and the alert follow all the
        // same.
        this.getScopeController("POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_CONTROLLER")?.endPayment();
        this.sendScopeNotification("PW_CASHIER_PAYMENT_CONFIRMED");
        const text = this.getLocalizedString("pw-cashier-deposit-success");
        this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
      }),
    });
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_RBK_MONEY_CONTROLLER: PokerWidgetRBKMoneyController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    PW_RBK_MONEY_CHECKOUT: Invoice;
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    rbkMoneyScriptUrl: string;
  }
}
