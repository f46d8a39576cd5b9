import type { PaymentForm } from "../frames/server-form";
import { type Checkout, CheckoutController, type ForPlayer } from "./checkout-controller";

/** A form that tells the payment's server how the checkout has ended. */
interface Order extends PaymentForm {
  razorpayOptions?: object;
}

interface Response {
  razorpay_payment_id: string;
  razorpay_signature?: string;
}

declare global {
  var Razorpay: new (options: object) => Checkout;
}

export class PokerWidgetRazorpayController extends CheckoutController<"PW_RAZORPAY_CHECKOUT"> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_RAZORPAY_CONTROLLER", "PW_RAZORPAY_CHECKOUT");
  }

  protected override get model() {
    return this.getScopeModel("POKER_WIDGET_RAZORPAY_MODEL")!;
  }

  protected getScript(): string {
    return this.getScopeParam("razorpayScriptUrl");
  }

  protected create({ razorpayOptions, ...form }: Order, forPlayer: ForPlayer): Checkout {
    const end = this.getClosing();
    return new globalThis.Razorpay({
      ...razorpayOptions,
      handler: forPlayer((response: Response) => {
        end();
        this.sendScopeNotification("PW_CASHIER_SEND_FORM_DATA", { formData: fillIn(form, response) });
      }),
      modal: { ondismiss: forPlayer(end) },
    });
  }
}

function fillIn(form: PaymentForm, { razorpay_payment_id, razorpay_signature = "" }: Response): PaymentForm {
  const answers = Object.entries({ razorpay_payment_id, razorpay_signature }).map(([name, value]) => [
    name,
    { type: "hidden", name, ...form.elements?.[name], value },
  ]);
  return { ...form, autosubmit: true, elements: { ...form.elements, ...Object.fromEntries(answers) } };
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_RAZORPAY_CONTROLLER: PokerWidgetRazorpayController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    PW_RAZORPAY_CHECKOUT: Order;
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    razorpayScriptUrl: string;
  }
}
