/*
 * Runs a Razorpay checkout and turns its outcome into a form for the payment's server. `create`
 * splits the order into the provider's options and the form, and `fillIn` puts the provider's
 * answer into that form. For the player who began, the filled form is sent on at once; for one who
 * has gone, it may be kept as a mark without the session's token. A dismissed window sends
 * nothing.
 */
import { addMark } from "../../core/money-marks";
import { formTargets, type PaymentForm } from "../frames/server-form";
import { type Checkout, CheckoutController, type ForPlayer } from "./checkout-controller";
import { withoutToken } from "./signed-forms";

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
  protected readonly service = "Razorpay";

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_RAZORPAY_CONTROLLER", "PW_RAZORPAY_CHECKOUT");
  }

  protected override get model() {
    return this.getScopeModel("POKER_WIDGET_RAZORPAY_MODEL")!;
  }

  protected getScript(): string {
    return this.getScopeParam("razorpayScriptUrl");
  }

  protected create({ razorpayOptions, ...form }: Order, forPlayer: ForPlayer, auth: string): Checkout {
    const end = this.getClosing();
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
    // Taken when the checkout is made, so that the handler can tell later whether somebody else
    // plays by then.
    const playerId = session.getPlayerId();
    return new globalThis.Razorpay({
      ...razorpayOptions,
      // It follows the spread, so it wins over a `handler` among the order's options; `modal`
      // likewise replaces theirs as a whole. Unlike `ondismiss` it is not wrapped in `forPlayer`,
      // as it has work to do after a change of player, too.
      handler: (response: Response) => {
        const formData = fillIn(form, response);
        if (playerId === session.getPlayerId()) {
          end();
          this.sendScopeNotification("PW_CASHIER_SEND_FORM_DATA", { formData, auth });
        } else if (form.target === formTargets.self) {
          // The window has outlived its player, whose money is gone all the same. The site hears of it when they are back.
          addMark(this, "signed", "deposit", { playerId, form: withoutToken(formData, auth) });
        }
      },
      modal: { ondismiss: forPlayer(end) },
    });
  }
}

function fillIn(form: PaymentForm, { razorpay_payment_id, razorpay_signature = "" }: Response): PaymentForm {
  // The form's own element keeps its settings but for the value: `{ type: "text", value: "" }` for
  // the payment's id stays a text field and gets the id. An element that the form lacks becomes a
  // hidden one. A response without a signature gives an empty value.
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
