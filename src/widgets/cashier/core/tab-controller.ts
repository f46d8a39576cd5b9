import { operator } from "#operator";
import type { Need } from "../../../launcher/session/needs";
import type { ControllerName } from "../../../runtime/names/registry";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { ScreenController } from "../../shared/screen-controller";
import { type CashierPageName, PAGE_NOTES } from "./pages";

/** What a player has, for all pages that cannot do without it. */
export const cashierBalance: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) => getCashierModel(page).getBalance() !== null,
  ask: (page) => getCashier(page).getBalance(),
};

/** Before they arrive the list of rates is empty, as it is where there are none. */
export const exchangeRates: Need = {
  owner: "player",
  renewed: true,
  isThere: (page) =>
    Boolean(page.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyExchangeRatesApiResult()),
  ask: (page) => page.executeWidgetsScopeCommand("GET_EXCHANGE_RATES"),
};

export const getCashier = (page: ScopeAccess) => page.getScopeController("POKER_WIDGET_CASHIER_CONTROLLER")!;
export const getCashierModel = (page: ScopeAccess) => page.getScopeModel("POKER_WIDGET_CASHIER_MODEL")!;

/**
 * A page of the cashier. It starts as soon as the player has chosen it and it has arrived, and is empty again when they
 * leave it. All pages live in one scope, so each of them acts only while it is the open one.
 */
export abstract class PokerWidgetCashierTabScreenBaseController extends ScreenController {
  /** When the player came to see the page, until they can use it. */
  private showTime?: number;
  /** The page is drawn, which takes a moment after the tap on its tab. */
  protected isDrawn = false;

  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    this.setScopeNoteHandler("PW_CASHIER_TAB_CHANGED", () => this.onTabChanged());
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

  /** The page may arrive when the player has already chosen it. It begins as it does on later visits. */
  override init(): void {
    super.init();
    this.start();
  }

  protected override isOpen(): boolean {
    return this.getScopeController("POKER_WIDGET_CASHIER_SCREEN_CONTROLLER")?.getOpenPage() === this.getPageName();
  }

  /** The native client says OK: the same as pressing the page's main button. */
  protected onOk(): void {}

  /** A page that the player leaves before it is drawn has no view that could say so. */
  private onTabChanged(): void {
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
    this.showTime = performance.now();
    this.reportTime();
  }

  protected override changeReady(ready: boolean): void {
    super.changeReady(ready);
    this.reportTime();
  }

  /** How long the player has looked at a page that they could not use yet. */
  private reportTime(): void {
    if (this.showTime !== undefined && this.screenModel.getScreenReady()) {
      const { loadingVariable, widgetsCategory } = operator.analytics;
      this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_TIMING", {
        timingVar: loadingVariable,
        timingCategory: widgetsCategory,
        timingLabel: `cashier:${this.getPageName()}`,
        timingValue: performance.now() - this.showTime,
      });
      this.showTime = undefined;
    }
  }
}
