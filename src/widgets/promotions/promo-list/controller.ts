import { currencies, lobbyOptions, type Need } from "../../../launcher/session/needs";
import { deepEqual } from "../../../runtime/deep-equal";
import { WidgetRootController } from "../../../runtime/entries/widget-root-controller";
import { PromotionMemberState } from "../../../runtime/enums/promotion-member-state";
import { HandledError } from "../../../runtime/errors";
import type { Props } from "../../../runtime/names/host-messages";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { ignoreHastyTaps } from "../../../ui/controls/second-tap";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { abandon, load } from "../../../webapi/request";
import { EntryScreenController, getKnownTabs } from "../../shared/entry-widget";
import { getReason } from "../../shared/get-reason";
import { filterPromotions } from "./filter";
import { PROMO_LIST_TABS, type PromoListMode, type PromoListTab, type WidgetPromoListRootModel } from "./model";

export class WidgetPromoListRootController extends WidgetRootController {
  override getDefaultProps(): Props {
    return {
      ...super.getDefaultProps(),
      mode: this.getParentScopeParam("widgetMode"),
      promotionIds: this.getParentScopeParam("promotionIds"),
      page: this.getParentScopeParam("page") || this.getWidgetsScopeParam("page") || null,
    };
  }
}

/** What a tap on the list may cost, and where. */
const getOffers = (promotions: readonly PromotionRecord[]) =>
  promotions.map(({ id, price, priceMoneyType }) => [id, price, priceMoneyType]);

const markAsJoined = (promotion: PromotionRecord): PromotionRecord => ({
  ...promotion,
  membershipNeedConfirmation: false,
  promotionMemberState: promotion.promotionMemberState && {
    ...promotion.promotionMemberState,
    status: PromotionMemberState.ACTIVE,
  },
});

/** Reads the promotions, chooses those to show, and joins what the player wants to join. */
export class WidgetPromoListScreenController extends EntryScreenController<WidgetPromoListRootModel> {
  /** How often the list has been emptied: what was on its way until then is for nobody. */
  private resets = 0;

  private readonly promotions: Need = {
    owner: "everybody",
    renewed: true,
    translated: true,
    isThere: () => this.screenModel.getPromotions() !== null,
    ask: () => this.loadPromotions(),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_PROMO_LIST_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PROMO_LIST_GET_PROMOTIONS", (data) => this.handlePromoListGetPromotions(data));
    this.setScopeNoteHandler("PROMO_LIST_SHOW_PROMO_DETAILS", (id) => this.handlePromoListShowPromoDetails(id));
    this.setScopeNoteHandler("PROMO_LIST_JOIN_PROMO", (id) => this.handlePromoListJoinPromo(id));
    this.setScopeNoteHandler("PROMO_LIST_CHANGE_TAB", (tab) => this.handlePromoListChangeTab(tab));
    this.setScopeNoteHandler("PROMO_CHANGE_SEARCH_STRING", (text) => this.handlePromoChangeSearchString(text));
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_PROMO_LIST_SCREEN_MODEL")!;
  }

  /** It outlives the list. */
  private get widgetModel() {
    return this.getParentScopeModel("WIDGET_PROMO_LIST_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [currencies, lobbyOptions, this.promotions];
  }

  protected override clear(): void {
    this.resets++;
    abandon([this.screenModel, "promotionsRequested"]);
    this.screenModel.setParams({
      tabs: getKnownTabs("promoListTabs", this.getParentScopeParam("promoListTabs"), PROMO_LIST_TABS),
      searchString: "",
      promotions: null,
      filteredPromotions: [],
      pullDownActive: false,
    });
    this.openPage();
    // A prompt for a code that is still open.
    this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", { widgetScope: this.getScopeName() });
  }

  /** What the player sees stays until there is something newer. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      this.loadPromotions({ anew: true }).catch(() => undefined);
    } else {
      super.refresh();
    }
  }

  override handleWidgetPropsChanged(changed: Props): void {
    if ("page" in changed || "mode" in changed) {
      this.openPage();
    }
    this.updateFilteredPromotions();
  }

  /** The tab that the native client wants, if there is such a one. */
  private openPage(): void {
    const page = this.getRootModel().getPage();
    const tabs = this.screenModel.getTabs();
    this.screenModel.setCurrentTab(page && tabs.includes(page) ? page : (tabs[0] ?? "plt-all"));
  }

  // What is listed

  private loadPromotions({ anew = false, outlives = false } = {}): Promise<PromotionRecord[]> {
    return load(this, {
      anew,
      kind: "read",
      flag: [outlives ? this.widgetModel : this.screenModel, "promotionsRequested"],
      call: () =>
        this.getWidgetsScopeParam("promotionsWebService").getPromotions({
          page: 1,
          "per-page": this.getParentScopeParam("promoItemsPerPage"),
          include: "promotion-member-state,promotion-reward,promotion-reward-member",
        }),
      parse: (document) => this.getParam("promotionsDataParser").parsePromotionsData(document).list,
      store: (promotions) => this.screenModel && this.showPromotions(promotions),
    });
  }

  private showPromotions(promotions: readonly PromotionRecord[]): void {
    const former = this.screenModel.getFilteredPromotions();
    this.screenModel.batch(() => {
      this.screenModel.setPromotions(promotions);
      this.updateFilteredPromotions();
    });
    if (former.length > 0 && !deepEqual(getOffers(former), getOffers(this.screenModel.getFilteredPromotions()))) {
      ignoreHastyTaps();
    }
  }

  private updateFilteredPromotions(): void {
    const { screenModel } = this;
    const root = this.getRootModel();
    const filteredPromotions = filterPromotions(screenModel.getPromotions() ?? [], {
      ...screenModel.getData(["currentTab", "searchString"]),
      guest: this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!.getGuest(),
      joined: root.getMode() === "joined" ? new Set(String(root.getPromotionIds()).match(/\d+/g)) : null,
      promoStateExclude: this.getParentScopeParam("promoStateExclude"),
      promoRememberStatusExclude: this.getParentScopeParam("promoRememberStatusExclude"),
    });
    screenModel.setFilteredPromotions(filteredPromotions);
  }

  /** Who has pulled the list down waits for it. What else asks for a newer one does so quietly: the old one is still there. */
  private async handlePromoListGetPromotions({ pullDownActive = false } = {}): Promise<void> {
    const { screenModel, resets } = this;
    if (pullDownActive) {
      screenModel.setPullDownActive(true);
    }
    try {
      await this.loadPromotions({ anew: pullDownActive });
    } catch (error) {
      if (pullDownActive) {
        this.showError(error);
      }
    }
    if (pullDownActive && resets === this.resets) {
      screenModel.setPullDownActive(false);
    }
  }

  private handlePromoListChangeTab(tab: PromoListTab): void {
    this.screenModel.batch(() => {
      this.screenModel.setCurrentTab(tab);
      this.updateFilteredPromotions();
    });
  }

  private handlePromoChangeSearchString(text: string): void {
    this.screenModel.batch(() => {
      this.screenModel.setSearchString(text);
      this.updateFilteredPromotions();
    });
  }

  // What the player does with a promotion

  private findPromotion(id: number): PromotionRecord | undefined {
    return this.screenModel.getPromotions()?.find((promotion) => promotion.id === id);
  }

  private handlePromoListShowPromoDetails(id: number): void {
    const promotion = this.findPromotion(id);
    if (promotion) {
      const data = { id, name: promotion.name };
      this.pokerWidgetSend("on-promo-selected", { widgetType: PokerWidgetType.PROMO_LIST, data });
    }
  }

  private handlePromoListJoinPromo(id: number): void {
    const promotion = this.findPromotion(id);
    if (!promotion || this.widgetModel.getPromotionsConfirmMembershipRequested().includes(id)) {
      return;
    }
    if (promotion.isJoinCodeRequired) {
      void this.askForJoinCode(promotion);
    } else if (this.getParentScopeParam("needConfirmForJoin")) {
      this.askWhetherToJoin(promotion);
    } else {
      void this.join(promotion);
    }
  }

  /** Few promotions want a code, so the prompt arrives with the first one that does. */
  private async askForJoinCode(promotion: PromotionRecord): Promise<void> {
    const { resets } = this;
    try {
      registerControls((await import("../../../ui/screens/prompt")).prompts);
    } catch (error) {
      console.error(error);
      this.showError(this.getLocalizedString("pw-no-answer"));
      return;
    }
    if (resets === this.resets) {
      this.sendWidgetsScopeNotification("PW_SHOW_PROMPT_SCREEN", {
        title: this.getLocalizedString("pw-promo-list-join-code-confirmation"),
        mainInputLabel: this.getLocalizedString("pw-promo-list-join-code"),
        confirmText: this.getLocalizedString("pw-confirm-ok"),
        cancelText: this.getLocalizedString("pw-confirm-cancel"),
        confirm: ({ values }) => this.join(promotion, values.main),
        widgetScope: this.getScopeName(),
      });
    }
  }

  private askWhetherToJoin(promotion: PromotionRecord): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CONFIRM", {
      title: "",
      content: this.getLocalizedString("pw-promo-list-join-confirmation"),
      confirmText: this.getLocalizedString("pw-confirm-yes"),
      cancelText: this.getLocalizedString("pw-confirm-no"),
      about: `promotion ${promotion.id}`,
      confirm: () => this.join(promotion),
    });
  }

  /**
   * Joining may cost money: as much as the card has said when the player pressed its button. Unless it is refused, only a newer
   * list gives the button back.
   */
  private async join(promotion: PromotionRecord, joinCode?: string): Promise<void> {
    const { id } = promotion;
    // The question may have been open for longer than the widget.
    if (this.isGone) {
      return;
    }
    try {
      await load(this, {
        kind: "write",
        flag: [this.widgetModel, "promotionsConfirmMembershipRequested"],
        key: id,
        call: () =>
          this.getWidgetsScopeParam("promotionsWebService").promotionConfirmMembership(
            id,
            joinCode ? { joinCode } : {},
          ),
        parse: (document) => this.getParam("promotionsDataParser").parsePromotionConfirmMembershipData(document),
        accepts: ({ errors }) => !errors,
        store: () => this.showAsJoined(id),
        readFirst: () => this.checkPrice(promotion),
        readAfter: async () => this.screenModel && this.loadPromotions({ anew: true }),
      });
    } catch (error) {
      this.showError(getReason(error));
    }
  }

  /** What was free may cost something by now. Who closes the list meanwhile joins all the same. */
  private async checkPrice({ id, price = 0, priceMoneyType }: PromotionRecord): Promise<void> {
    const now = (await this.loadPromotions({ outlives: true })).find((promotion) => promotion.id === id);
    if (now?.price !== undefined && (now.price !== price || now.priceMoneyType !== priceMoneyType)) {
      throw new HandledError(this.getLocalizedString("pw-promo-list-price-changed"));
    }
  }

  private showAsJoined(id: number): void {
    // Who has been away meanwhile may have closed the list, or still wait for it.
    const promotions = this.screenModel?.getPromotions();
    if (promotions) {
      this.showPromotions(promotions.map((promotion) => (promotion.id === id ? markAsJoined(promotion) : promotion)));
    }
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** A newer list is wanted. */
    PROMO_LIST_GET_PROMOTIONS: { pullDownActive?: boolean } | undefined;
    PROMO_LIST_SHOW_PROMO_DETAILS: number;
    PROMO_LIST_JOIN_PROMO: number;
    PROMO_LIST_CHANGE_TAB: PromoListTab;
    PROMO_CHANGE_SEARCH_STRING: string;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The tabs of the list of promotions, in their order. */
    promoListTabs: readonly PromoListTab[];
    promoItemsPerPage: number;
    /** Codes of `PromotionState` that are never listed. */
    promoStateExclude: number[];
    /** Codes of `PromotionMemberState` that are never listed. */
    promoRememberStatusExclude: number[];
    /** Whether the player is asked before they join a promotion. */
    needConfirmForJoin: boolean;
    widgetMode: PromoListMode;
    promotionIds: number[] | string;
  }
}
