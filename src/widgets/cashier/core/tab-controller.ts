import type { Need } from "../../../launcher/session/needs";
import type { ControllerName } from "../../../runtime/names/registry";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { PageController } from "../../shared/page-controller";
import type { PokerWidgetCashierController } from "./cashier-controller";
import { type CashierPageName, PAGE_NOTES } from "./pages";

/** What a player has, for all pages that cannot do without it. */
export const cashierBalance: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) => getCashierModel(page).getBalance() !== null && !getCashierModel(page).getBalanceDue(),
  ask: (page, isQuiet) => getCashier(page).getBalance(undefined, isQuiet),
};

/** Before they arrive the list of rates is empty, as it is where there are none. */
export const exchangeRates: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) =>
    Boolean(page.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyExchangeRatesApiResult()),
  ask: (page) => page.executeWidgetsScopeCommand("GET_EXCHANGE_RATES"),
};

export const getCashier = (page: ScopeAccess): PokerWidgetCashierController =>
  page.getScopeController("POKER_WIDGET_CASHIER_CONTROLLER")!;
export const getCashierModel = (page: ScopeAccess) => page.getScopeModel("POKER_WIDGET_CASHIER_MODEL")!;

/**
 * A page of the cashier. It starts as soon as the player has chosen it and it has arrived, and is empty again when they
 * leave it.
 */
export abstract class PokerWidgetCashierTabScreenBaseController extends PageController {
  /** The page is drawn, which takes a moment after the tap on its tab. */
  protected isDrawn = false;

  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    this.setScopeNoteHandler("PW_CASHIER_TAB_CHANGED", () => this.onTabChanged());
    this.setScopeNoteHandler("UPDATE_TICKETS", () => this.updateTickets());
    const notes = PAGE_NOTES[this.getPageName()];
    if (notes) {
      this.setScopeNoteHandler(notes.shown, () => this.onTabShown());
      this.setScopeNoteHandler(notes.refresh, () => this.refresh());
      this.setScopeNoteHandler(notes.unmounted, () => this.onTabGone());
    }
    if (notes?.ok) {
      this.setScopeNoteHandler(notes.ok, () => this.onOk());
    }
  }

  abstract getPageName(): CashierPageName;

  protected override getTimingLabel(): string {
    return `cashier:${this.getPageName()}`;
  }

  protected override isOpen(): boolean {
    return this.getScopeController("POKER_WIDGET_CASHIER_SCREEN_CONTROLLER")?.getOpenPage() === this.getPageName();
  }

  /** Players come back from their bank's app after seconds. */
  protected override getFreshTime(): number {
    return 0;
  }

  /** A ticket has been used at the tables, or the client has covered the page: the same as a return to it. */
  updateTickets(): void {
    this.handleReturn();
  }

  /** The native client says OK: the same as pressing the page's main button. */
  protected onOk(): void {}

  /** A page that the player leaves before it is drawn has no view that could say so. */
  protected onTabChanged(): void {
    if (!this.isDrawn && !this.isOpen()) {
      this.resetWidget();
    }
    this.initWidget();
  }

  private onTabGone(): void {
    this.isDrawn = false;
    this.resetWidget();
  }

  private onTabShown(): void {
    this.isDrawn = true;
    this.handleShown();
  }
}
