import { PokerWidgetBaseController } from "../../../../runtime/controllers/poker-widget-base-controller";
import { type HideScreenRequest, sharedPopup } from "../../../../runtime/entries/screen-stack-model";
import type { Components } from "../../../../runtime/names/components";
import type { ControllerName } from "../../../../runtime/names/registry";
import type { CashierPageName } from "../../core/pages";

/** After each of them the cashier is another one than that in which the popup has opened: perhaps another player's. */
const ENDS = [
  "PW_CASHIER_INIT",
  "PW_CASHIER_RESET",
  "PW_CASHIER_DEPOSIT_PAYMENT_REFRESH",
  "PW_CASHIER_CASHOUT_PAYMENT_REFRESH",
  "PW_ON_HIDE",
] as const;

/** Opens and closes pages of a payment that lie over the cashier. */
export abstract class PaymentPopupController extends PokerWidgetBaseController {
  /** The cashier's page beneath. Native clients also ask for the one that is open already, in the middle of a payment. */
  private page?: CashierPageName | null;

  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    for (const end of ENDS) {
      this.setScopeNoteHandler(end, () => this.closeAll());
    }
    this.setScopeNoteHandler("PW_CASHIER_TAB_CHANGED", (page) => page === this.page || this.closeAll());
  }

  protected abstract closeAll(): void;

  protected open(prototype: keyof Components, data?: Record<string, unknown>): void {
    const scope = this.getScopeName();
    this.page = this.getScopeController("POKER_WIDGET_CASHIER_SCREEN_CONTROLLER")?.getOpenPage();
    const popup = { ...sharedPopup(scope, prototype), widgetScope: scope };
    this.sendWidgetsScopeNotification("PW_SHOW_SCREEN", { ...popup, data });
  }

  protected close(prototype: keyof Components, request: HideScreenRequest = { prototype }): void {
    this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", request);
  }
}
