import { lobbyOptions, type Need } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { load } from "../../../webapi/request";
import { EntryScreenController, entryRootController, getKnownTabs } from "../../shared/entry-widget";
import { fetchOtherPages, fetchPage } from "../../shared/late-pages";
import { DEFAULT_PAGE, LIVES, type ReferralPageName } from "./pages";

export class WidgetReferralRootController extends entryRootController() {}

/** The pages of the referral programme, and the campaigns without which there is nothing to see on them. */
export class WidgetReferralController extends EntryScreenController {
  readonly campaigns: Need = {
    owner: "player",
    renewed: true,
    translated: true,
    isThere: () => {
      const campaigns = this.screenModel.getReferralCampaigns();
      return campaigns !== null && (campaigns.length > 0 || lobbyOptions.isThere(this));
    },
    ask: () => this.loadCampaigns(),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_REFERRAL_CONTROLLER");
    this.setScopeNoteHandler("REFERRAL_CHANGE_TAB", (page) => this.setCurrentTab(page));
    this.setScopeNoteHandler("PW_PAGE_USABLE", () => this.fetchOtherPages());
    // An error screen offers it, and so do the client's own window and the key Escape, which speak to the family.
    this.setScopeNoteHandler("WA_CLOSE", () => this.close());
    this.setParentScopeNoteHandler("WA_CLOSE", () => this.close());
  }

  private close(): void {
    this.pokerWidgetSend("on-close", { widgetType: PokerWidgetType.WT_REFERRAL });
  }

  get screenModel() {
    return this.getScopeModel("REFERRAL_MODEL")!;
  }

  /** Guests have no campaigns, but may read where to get one. */
  protected override getNeeds(): readonly Need[] {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getGuest() ? [lobbyOptions] : [this.campaigns];
  }

  /** The first page is chosen once: a widget that begins anew stays on the one that the player sees. */
  protected override start(): void {
    super.start();
    const page = this.screenModel.getCurrentTab();
    if (page) {
      void this.fetchPage(page);
    } else {
      const tabs = getKnownTabs("referralTabs", this.getScopeParam("referralTabs"), Object.keys(LIVES));
      const defaultPage = this.getScopeParam(DEFAULT_PAGE);
      this.screenModel.setParams({ tabs, defaultPage });
      this.setCurrentTab(tabs.includes(defaultPage) ? defaultPage : tabs[0]);
    }
  }

  override resetWidget(change?: SessionChange): void {
    if (change?.playerIdChanged) {
      this.screenModel.setReferralCampaigns(null);
    }
    super.resetWidget(change);
  }

  /** A tap on the tab of the page that is open lets it begin anew, too. */
  setCurrentTab(page: ReferralPageName | undefined): void {
    if (page && this.screenModel.getTabs().includes(page)) {
      this.screenModel.setCurrentTab(page);
      this.sendScopeNotification("TAB_CHANGED", page);
      void this.fetchPage(page);
    }
  }

  private fetchPage(page: ReferralPageName): Promise<void> {
    return fetchPage(this, this.screenModel, page, this.getScopeParam("referralPageParts")[page]);
  }

  private fetchOtherPages(): Promise<void> {
    const { screenModel } = this;
    return fetchOtherPages(this, screenModel, screenModel.getTabs(), this.getScopeParam("referralPageParts"));
  }

  /** Who has none may read where to get one: only that stands in the options of the lobby. */
  private async loadCampaigns(): Promise<void> {
    const campaigns = await load(this, {
      kind: "read",
      flag: [this.screenModel, "referralCampaignsRequest"],
      call: () => this.getWidgetsScopeParam("userWebService").getReferralCampaigns(),
      parse: (document) => this.getParam("usersDataParser").parseReferralCampaignsData(document),
      store: (campaigns) => this.screenModel.setReferralCampaigns(campaigns),
    });
    if (campaigns.length === 0 && !lobbyOptions.isThere(this)) {
      await lobbyOptions.ask(this);
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REFERRAL_CONTROLLER: WidgetReferralController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    REFERRAL_CHANGE_TAB: ReferralPageName;
    /** Another page, or the same one once more. */
    TAB_CHANGED: ReferralPageName;
  }
}
