import { currencies, lobbyOptions, type Need, userDetails } from "../../../launcher/session/needs";
import { SessionOverError } from "../../../runtime/errors";
import type { CashierPageName } from "../core/pages";
import {
  cashierBalance,
  getCashier,
  getCashierModel,
  PokerWidgetCashierTabScreenBaseController,
} from "../core/tab-controller";

const tickets: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) => getCashierModel(page).getTicketsKnown(),
  ask: (page) => getCashier(page).getTickets(),
};

const levels: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) => getCashierModel(page).getLevels() !== null,
  ask: (page) => getCashier(page).getLevels(),
};

export class PokerWidgetCashierStatusScreenController extends PokerWidgetCashierTabScreenBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_STATUS_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("UPDATE_TICKETS", () => this.updateTickets());
  }

  getPageName(): CashierPageName {
    return "status";
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_STATUS_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [cashierBalance, tickets, levels, userDetails, currencies, lobbyOptions];
  }

  /** A ticket has been used or redeemed at the tables. The page stays in sight, unless nobody knows what is left. */
  async updateTickets(): Promise<void> {
    if (this.isOpen()) {
      const cashier = getCashier(this);
      const answers = await Promise.allSettled([
        cashier.getTickets(undefined, true),
        cashier.getBalance(undefined, true),
      ]);
      const hasFailed = answers.some(
        (answer) => answer.status === "rejected" && !(answer.reason instanceof SessionOverError),
      );
      this.checkScreenReady(hasFailed);
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_STATUS_SCREEN_CONTROLLER: PokerWidgetCashierStatusScreenController;
  }
}
