import { PokerWidgetBaseController } from "../../../../runtime/controllers/poker-widget-base-controller";
import type { Direction } from "../direction";
import type { Payment } from "../screen/payment";

/** Carries payments straight to the gateway. */
export class PokerWidgetBamboraPaymentController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER");
  }

  async pay(_direction: Direction, _payment: Payment): Promise<void> {
    throw new Error("Not there yet");
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER: PokerWidgetBamboraPaymentController;
  }
}
