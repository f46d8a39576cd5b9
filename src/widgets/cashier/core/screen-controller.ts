import { canAsk, type Need, permissions } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { type ApiError, SessionOverError } from "../../../runtime/errors";
import type { ClientMessages } from "../../../runtime/names/host-messages";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { ScopeUtil } from "../../../runtime/scope-util";
import { wait } from "../../../runtime/timing";
import { warnOnce } from "../../../runtime/warn-once";
import { HttpStatusCode, SESSION_CHANGE_TIME } from "../../../webapi/base-web-service";
import type { RequestFailure } from "../../../webapi/request";
import { fetchOtherPages, fetchPage } from "../../shared/late-pages";
import { WidgetScreenController } from "../../shared/screen-controller";
import { findMarks, tellSentMoney } from "./money-marks";
import { type CashierPageName, PAGE_NOTES } from "./pages";

/** Where the native client keeps the page that the player has seen last. */
const STORAGE_KEY = "cashier-tab";

/** Pages that an operator may show as pages of their own in a frame, and the settings that say so. */
const FRAMES = {
  deposit: "openDepositInIFrame",
  cashout: "openCashoutInIFrame",
  history: "openCashierHistoryInIFrame",
} as const;

/** What the player has to be allowed to see a page; "status" is for all. */
const PERMISSIONS = {
  deposit: "depositAllowed",
  "deposit-iframe": "depositAllowed",
  cashout: "cashoutAllowed",
  "cashout-iframe": "cashoutAllowed",
  transfer: "transferAllowed",
  exchange: "systemCashierExchangeShow",
  history: "historyAllowed",
  "history-iframe": "historyAllowed",
  "redeem-codes": "redeemCodesAllowed",
} as const;

/** What a player may do changes on another device, or when somebody has verified them. */
const renewedPermissions: Need = { ...permissions, renewed: "on-return", ask: askWithPatience };

/** Whose session is over mostly gets another one at once: an error would only flash up. */
async function askWithPatience(screen: ScopeAccess): Promise<unknown> {
  const getAuth = () => screen.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getAuth();
  try {
    return await permissions.ask(screen);
  } catch (error) {
    const auth = getAuth();
    if (Number((error as ApiError).status) === HttpStatusCode.UNAUTHORIZED) {
      await wait(SESSION_CHANGE_TIME);
    }
    throw auth === getAuth() ? error : new SessionOverError();
  }
}

/** Offers the pages that the player may see, and brings the one that they choose. */
export class PokerWidgetCashierScreenController extends WidgetScreenController {
  /** The cashier has opened on a page that the player may see. Until then a tab is only marked. */
  private isChosen = false;
  /** What somebody has asked for meanwhile, which counts more than what the native client remembers. */
  private wanted: CashierPageName | null = null;
  private reading?: Promise<void>;

  private readonly storageTab: Need = {
    owner: "player",
    isThere: () => this.screenModel.getStorageTabReceived(),
    ask: () => this.getStorageTab(),
  };

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("WA_OK", () => this.tellPage("ok"));
    this.setScopeNoteHandler("WA_CLOSE", () => this.sendScopeNotification("PW_CASHIER_SEND_CLOSE"));
    this.setScopeNoteHandler("PW_CASHIER_CHANGE_TAB", (page) => this.setCurrentTab(page));
    // A client may name any page. One that is not among the tabs stays closed.
    this.setScopeNoteHandler("PW_CHANGE_PAGE", (data) => this.changePage(data?.page as CashierPageName | undefined));
    this.setScopeNoteHandler("PW_CASHIER_TAB_CHANGED", (page) => this.handleTabChanged(page));
    this.setScopeNoteHandler("PW_PAGE_USABLE", () => this.fetchOtherPages());
    this.setScopeNoteHandler("PW_CASHIER_GET_PLAY_MONEY_SUCCESS", () =>
      this.sendScopeNotification("PW_GET_BALANCE_REQUEST"),
    );
    this.setScopeNoteHandler("PW_CASHIER_GET_PLAY_MONEY_FAILED", (failure) => this.handlePlayMoneyFailed(failure));
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [renewedPermissions, this.storageTab];
  }

  /** The page that the player can use. */
  getOpenPage(): CashierPageName | null {
    return this.isOpen() && this.isChosen ? this.screenModel.getCurrentTab() : null;
  }

  /** Whether the cashier is about to open on "status". Of that page alone it is sure before the permissions are there. */
  isStatusNext(): boolean {
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    const isOpening = this.isOpen() && !this.isChosen && this.screenModel.getStorageTabReceived();
    return (
      isOpening && canAsk(this.storageTab, session) && this.findPage(this.getScopeParam("cashierTabs")) === "status"
    );
  }

  private findPage(tabs: CashierPageName[]): CashierPageName | null {
    const last = this.screenModel.getStorageTab();
    // The client keeps the name of what was shown: a page in a frame has its tab's.
    const tab = `${last}`.replace("-iframe", "") as CashierPageName;
    const wanted = [this.wanted, last, tab, this.getScopeParam("defaultPage")];
    return wanted.find((page) => page && tabs.includes(page)) ?? tabs[0] ?? null;
  }

  // How the cashier opens

  override resetWidget(change?: SessionChange): void {
    super.resetWidget(change);
    if (change?.playerIdChanged) {
      this.sendScopeNotification("PW_CASHIER_RESET");
    }
  }

  protected override clear(): void {
    this.isChosen = false;
    this.sendScopeNotification("PW_CASHIER_CLEAR_MODEL");
    this.screenModel.setParams({ storageTabReceived: false, storageTab: null, missingPage: null });
    if (!this.screenModel.getCurrentTab()) {
      const tabs = this.getScopeParam("cashierTabs");
      const page = this.screenModel.getDefaultPage();
      this.screenModel.setParams({ tabs, currentTab: page && tabs.includes(page) ? page : (tabs[0] ?? null) });
    }
  }

  /** A client that does not answer has nothing to remember. */
  private getStorageTab(): Promise<void> {
    this.reading ??= this.readStorageTab().finally(() => {
      this.reading = undefined;
    });
    return this.reading;
  }

  private async readStorageTab(): Promise<void> {
    this.screenModel.setStorageTabRequested(true);
    const page = await this.executeWidgetsScopeCommand("GET_STORAGE_ITEM", { key: STORAGE_KEY }).catch(() => null);
    this.screenModel.setParams({
      storageTabRequested: false,
      storageTabReceived: true,
      storageTab: page as CashierPageName | null,
    });
    if (this.isStatusNext()) {
      // It asks for what it needs while the permissions are still on their way.
      void this.fetchPage("status");
    }
  }

  override init(): void {
    super.init();
    const rights = ScopeUtil.getName(this.getWidgetsScopeName(), "POKER_WIDGET_COMMON_MODEL");
    this.subscribeModelChange(rights, () => {
      if (this.isChosen && permissions.isThere(this)) {
        this.screenModel.setTabs(this.getAllowedTabs());
      }
    });
  }

  /** Where the player is already, nothing is taken from under their hands. */
  private getAllowedTabs(): CashierPageName[] {
    const open = this.isChosen && this.screenModel.getStorageTab();
    return this.getScopeParam("cashierTabs").filter((page) => page === open || this.filterCashierTabs(page));
  }

  protected override onReady(): void {
    const tabs = this.getAllowedTabs();
    const page = this.findPage(tabs);
    this.isChosen = true;
    this.screenModel.setParams({ tabs, defaultPage: page });
    this.setCurrentTab(page);
    this.sendScopeNotification("PW_CASHIER_INIT");
    void tellSentMoney(this);
    if (findMarks(this, "signed").length > 0) {
      // The site has to hear of a payment, whatever page the player is looking at.
      void this.fetchPage("deposit");
    }
  }

  filterCashierTabs(page: CashierPageName): boolean {
    if (import.meta.env.DEV && !(page in this.getScopeParam("cashierPageParts"))) {
      warnOnce(`The cashier has no page "${page}": look at its \`cashierTabs\`.`);
    }
    // Who is kept to one currency has nothing to exchange for.
    if (page === "exchange" && !this.getWidgetsScopeParam("showOtherCurrencies")) {
      return false;
    }
    const common = this.getWidgetsScopeModel("POKER_WIDGET_COMMON_MODEL");
    return page === "status" || Boolean(common?.getParam(PERMISSIONS[page]));
  }

  // Which page there is

  setCurrentTab(page: CashierPageName | null): void {
    this.wanted = this.isOpen() && this.isChosen ? null : page;
    if (page && this.screenModel.getTabs().includes(page)) {
      const current = this.getShownPage(page);
      this.screenModel.setParams({ currentTab: current, storageTab: page });
      this.sendScopeNotification("PW_CASHIER_TAB_CHANGED", current);
    }
  }

  /** What stands behind a tab: the page itself, or the operator's own in a frame. */
  private getShownPage(page: CashierPageName): CashierPageName {
    const isFramed = page in FRAMES && this.getScopeParam(FRAMES[page as keyof typeof FRAMES]);
    return isFramed ? (`${page}-iframe` as CashierPageName) : page;
  }

  private changePage(page?: CashierPageName): void {
    if (page) {
      this.screenModel.setDefaultPage(page);
      this.setCurrentTab(page);
    }
  }

  private async handleTabChanged(page: CashierPageName): Promise<void> {
    const screenName = this.getLocalizedString("pw-cashier-screen-name", [page]);
    this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND", { key: "screenview", screenName });
    void this.fetchPage(page);
    await this.executeWidgetsScopeCommand("SET_STORAGE_ITEM", { key: STORAGE_KEY, value: page, protect: true });
  }

  private fetchPage(page: CashierPageName): Promise<void> {
    return fetchPage(this, this.screenModel, page, this.getScopeParam("cashierPageParts")[page]);
  }

  private fetchOtherPages(): Promise<void> {
    const pages = this.screenModel.getTabs().map((page) => this.getShownPage(page));
    return fetchOtherPages(this, this.screenModel, pages, this.getScopeParam("cashierPageParts"));
  }

  // What the player and the native client want of the page that is open

  private tellPage(note: "ok" | "refresh"): void {
    const page = this.getOpenPage();
    const name = page && PAGE_NOTES[page]?.[note];
    if (name) {
      this.sendScopeNotification(name, undefined);
    }
  }

  override refresh(): void {
    const page = this.getOpenPage();
    if (!page) {
      super.refresh();
    } else if (page === this.screenModel.getMissingPage()) {
      void this.fetchPage(page);
    } else if (PAGE_NOTES[page]) {
      this.sendScopeNotification("PW_CASHIER_RESET");
      this.tellPage("refresh");
    }
  }

  private handlePlayMoneyFailed({ success, data }: RequestFailure): void {
    const text = success ? data.errors?.[0]?.detail : data;
    this.showError(text || this.getLocalizedString("pw-cashier-request-failed"));
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_SCREEN_CONTROLLER: PokerWidgetCashierScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The native client wants another page. */
    PW_CHANGE_PAGE: ClientMessages["change-page"]["data"];
    PW_CASHIER_CHANGE_TAB: CashierPageName;
    /** Another page, or the same one once more. */
    PW_CASHIER_TAB_CHANGED: CashierPageName;
    /** The cashier can be used from now on. */
    PW_CASHIER_INIT: undefined;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The pages that an operator offers; the player sees those that they have the permission for. */
    cashierTabs: CashierPageName[];
    /** Where the cashier opens when the native client remembers no page. */
    defaultPage: CashierPageName;
    openDepositInIFrame: boolean;
    openCashoutInIFrame: boolean;
    openCashierHistoryInIFrame: boolean;
  }
}
