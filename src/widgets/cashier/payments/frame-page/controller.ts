import { lobbyOptions, type Need, userDetails } from "../../../../launcher/session/needs";
import { checkAddress, describeSession } from "../../../shared/outside-address";
import type { CashierPageName } from "../../core/pages";
import { PokerWidgetCashierTabScreenBaseController } from "../../core/tab-controller";
import { createFramePageFields } from "./model";

/** The names under which the operator's site tells the addresses of its pages. */
const OPTIONS: Partial<Record<CashierPageName, string>> = {
  "deposit-iframe": "depositUrl",
  "cashout-iframe": "withdrawalUrl",
  "history-iframe": "historyUrl",
};

/**
 * Opens the operator's own pages in place of the cashier's. The player may be paying in there: an open one stays as it is
 * until they leave it, choose another language, or somebody else plays.
 */
export class PokerWidgetCashierPaymentIFrameScreenController extends PokerWidgetCashierTabScreenBaseController {
  private readonly address: Need = {
    ...lobbyOptions,
    isThere: () => Boolean(this.getAddress()),
    ask: () => this.loadAddress(),
  };

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PW_CASHIER_TAB_CHANGED", (page) => this.changePage(page));
    this.setScopeNoteHandler("PW_CASHIER_PAYMENT_IFRAME_REFRESH", () => this.refresh());
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_MODEL")!;
  }

  /** Only one of them is open at a time. */
  getPageName(): CashierPageName {
    const page = this.getScopeController("POKER_WIDGET_CASHIER_SCREEN_CONTROLLER")?.getOpenPage();
    return page && page in OPTIONS ? page : "deposit-iframe";
  }

  protected override getNeeds(): readonly Need[] {
    return [userDetails, this.address];
  }

  /** Players also tap the tab of the page that they are on. */
  private changePage(page: CashierPageName): void {
    if (page === this.screenModel.getPage()) {
      this.initWidget();
    } else {
      this.start();
    }
  }

  private getAddress(): string | undefined {
    const options = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getLobbyOptions();
    return options?.customOptions[OPTIONS[this.getPageName()] ?? ""];
  }

  /** Asked for again when the player has chosen another language. */
  private async loadAddress(): Promise<void> {
    const wasReady = this.screenModel.getScreenReady();
    await lobbyOptions.ask(this);
    if (!this.getAddress()) {
      const page = this.getPageName();
      console.warn(`The page "${page}" is missing: the lobby options have no "${OPTIONS[page]}" in \`customOptions\`.`);
    }
    if (wasReady && this.screenModel.getScreenReady()) {
      this.openPage();
    }
  }

  protected override onReady(): void {
    this.openPage();
  }

  private openPage(): void {
    const address = this.getAddress();
    if (address) {
      try {
        const url = this.getWidgetsScopeParam("widgetCommonHelper").buildURL(address, describeSession(this));
        const src = checkAddress(this, url, "frame");
        this.screenModel.setParams({ page: this.getPageName(), src });
      } catch (error) {
        this.showError(error);
      }
    }
  }

  protected override clear(): void {
    this.screenModel.setParams(createFramePageFields());
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_CONTROLLER: PokerWidgetCashierPaymentIFrameScreenController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    /** The player wants to try again. */
    PW_CASHIER_PAYMENT_IFRAME_REFRESH: undefined;
  }
}
