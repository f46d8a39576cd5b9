import { currencies, lobbyOptions, type Need, userDetails } from "../../../launcher/session/needs";
import { askQuietly } from "../../../webapi/request";
import { MOVED_MONEY } from "../core/cashier-controller";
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
  ask: (page, isQuiet) => getCashier(page).getTickets(undefined, isQuiet),
};

const levels: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) => getCashierModel(page).getLevels() !== null,
  ask: (page) => getCashier(page).getLevels(),
};

/** A page that has waited longer for the cashier to open asks again: money may have moved on another device. */
const LONGEST_WAIT = 1000;

export class PokerWidgetCashierStatusScreenController extends PokerWidgetCashierTabScreenBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_STATUS_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PW_GET_BALANCE_FAILED", () => this.failToRead());
    this.setScopeNoteHandler("PW_GET_TICKETS_FAILED", () => this.failToRead());
    // What the player has done on another page may end when they are here already.
    for (const name of MOVED_MONEY) {
      this.setScopeNoteHandler(name, () => this.updateBalance());
    }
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

  /** The cashier is about to open here. */
  private isNext(): boolean {
    return this.getScopeController("POKER_WIDGET_CASHIER_SCREEN_CONTROLLER")?.isStatusNext() === true;
  }

  protected override isOpen(): boolean {
    return this.isNext() || super.isOpen();
  }

  /** What it cannot have before the player sees it, the page tells them when they do. */
  override initWidget(): void {
    const init = () => super.initWidget();
    this.isNext() ? askQuietly(init) : init();
  }

  /** What the page has asked for while the cashier was opening is new, unless money has moved since. */
  protected override onTabChanged(): void {
    const isOld = this.screenModel.getScreenReady() && this.getAge() > LONGEST_WAIT;
    if (this.isDrawn || !this.isStarted || !this.isOpen()) {
      super.onTabChanged();
    } else if (isOld || getCashierModel(this).getBalanceDue()) {
      getCashier(this).clearModel();
      this.start();
    }
  }

  /** Who was away meanwhile may have moved some elsewhere, and what is on its way may not know of it. */
  protected override handleReturn(): void {
    if (this.isNext()) {
      getCashier(this).clearModel();
      this.resetWidget();
      this.isStarted = true;
      this.askFor(({ renewed }) => renewed === true, true);
    } else {
      super.handleReturn();
    }
  }

  private async updateBalance(): Promise<void> {
    if (this.isOpen()) {
      await Promise.allSettled([getCashier(this).getBalance(undefined, true)]);
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_STATUS_SCREEN_CONTROLLER: PokerWidgetCashierStatusScreenController;
  }
}
