import { lobbyOptions, type Need } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { SessionOverError } from "../../../runtime/errors";
import type { Props } from "../../../runtime/names/host-messages";
import { wait } from "../../../runtime/timing";
import type { BannerImage, BannerPlaceInfo } from "../../../webapi/parsers/banners-data-parser";
import { load } from "../../../webapi/request";
import { EntryScreenController, entryRootController } from "../../shared/entry-widget";
import { checkAddress } from "../../shared/outside-address";
import { DeepLinkPageType } from "./deep-link-page-type";
import type { WidgetBannerRootModel } from "./model";
import { chooseBanners } from "./periods";

/** So many milliseconds a tap waits for the name of its promotion. */
const PATIENCE = 5000;
/** Browsers count no further. */
const LONGEST_TIMER = 2 ** 31 - 1;

type DeepLink = Pick<Partial<BannerImage>, "deepLinkPageType" | "deepLinkOptions">;

export class WidgetBannerRootController extends entryRootController("bannerPlaceId") {
  /** The page's address names the place for all its widgets or for this one. */
  override getDefaultProps(): Props {
    const { bannerPlaceId, ...props } = super.getDefaultProps();
    return { ...props, bannerPlaceId: bannerPlaceId ?? this.getWidgetsScopeParam("bannerPlaceId") };
  }
}

/** Shows what the operator has put into one place, and opens what the player taps. */
export class WidgetBannerScreenController extends EntryScreenController<WidgetBannerRootModel> {
  private timer?: ReturnType<typeof setTimeout>;
  private webApiEpoch?: number;

  private readonly place: Need = {
    renewed: "on-return",
    translated: true,
    isThere: () => this.screenModel.getBannerPlaceLoaded(),
    ask: (_screen, isQuiet) => this.requestBannerPlaceInfo(isQuiet),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_BANNER_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("BANNER_CLICK", (banner) => this.handleBannerClick(banner));
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_BANNER_SCREEN_MODEL")!;
  }

  override destroy(): void {
    clearTimeout(this.timer);
    super.destroy();
  }

  isQT(): boolean {
    return this.getWidgetsScopeParam("wrapper") === "qt";
  }

  isHTML5(): boolean {
    return this.getWidgetsScopeParam("wrapper") === "html5";
  }

  // The place

  protected override getNeeds() {
    return [lobbyOptions, this.place];
  }

  protected override start(): void {
    this.readProps();
    super.start();
  }

  /** Players share the banners. Those of a web API that only a link had named are for nobody. */
  protected override clear(): void {
    const epoch = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!.getWebApiEpoch();
    if (epoch !== this.webApiEpoch && !this.isQT()) {
      this.screenModel.setBannerPlaceLoaded(false);
    }
    this.webApiEpoch = epoch;
  }

  /** The next player waits for no page that the former one wanted to open. */
  override resetWidget(change?: SessionChange): void {
    if (change?.playerIdChanged) {
      this.screenModel.setOpeningBanners([]);
    }
    super.resetWidget(change);
  }

  /** What the native client has handed over is all there is; elsewhere there may be something newer. */
  override refresh(): void {
    this.screenModel.setBannerPlaceLoaded(this.isQT() && this.screenModel.getBannerPlaceLoaded());
    super.refresh();
  }

  override handleWidgetPropsChanged(changed: Props): void {
    if (this.isQT()) {
      this.readProps();
    } else if ("bannerPlaceId" in changed) {
      this.refresh();
    }
  }

  private readProps(): void {
    const json = this.getRootModel().getBannerInfoJson();
    if (this.isQT() && json !== null) {
      this.parseAndSetBannerInfoJson(json);
    }
  }

  /** A text that cannot be read, or is about other places, changes nothing. */
  parseAndSetBannerInfoJson(json: string): void {
    try {
      const document = this.getParam("helperModel").camelCaseKeysDeep(JSON.parse(json));
      const { byId } = this.getParam("bannersDataParser").parseBannerPlaceInfoData(document);
      this.setBannerPlaceInfo(byId[this.getRootModel().getBannerPlaceId() ?? ""]);
    } catch (error) {
      console.warn("bannerInfoJson cannot be read", error);
    }
  }

  async requestBannerPlaceInfo(isQuiet = false): Promise<void> {
    const placeId = this.getRootModel().getBannerPlaceId();
    const isWanted = () => !this.isGone && placeId === this.getRootModel().getBannerPlaceId();
    if (this.isQT() || placeId === null) {
      // There is nobody to ask: it comes with the props.
      throw new SessionOverError();
    }
    try {
      const { byId } = await this.executeCommand("GET_BANNER_PLACE_INFO", { placeId });
      if (isWanted()) {
        this.setBannerPlaceInfo(byId[placeId]);
      }
    } catch (error) {
      if (isWanted() && (isQuiet || this.screenModel.getBannerPlaceLoaded())) {
        throw error;
      }
      if (isWanted()) {
        this.showError(error);
      }
    }
    if (!isWanted()) {
      throw new SessionOverError();
    }
  }

  setBannerPlaceInfo(place: BannerPlaceInfo | undefined): void {
    if (place) {
      this.screenModel.setParams({
        bannerPlaceLoaded: true,
        bannerPlaceInfo: place,
        bannersPriorityMap: place.bannerImages.map(({ priority }) => priority),
      });
      this.updateBanners();
      this.checkScreenReady();
    }
  }

  /** Banners come and go at their time, also while the player looks. */
  private updateBanners(): void {
    const now = Date.now();
    const { shown, change } = chooseBanners(this.screenModel.getBannerPlaceInfo()?.bannerImages ?? [], now);
    this.screenModel.setBanners(shown);
    clearTimeout(this.timer);
    if (change < Number.POSITIVE_INFINITY) {
      this.timer = setTimeout(() => this.updateBanners(), Math.min(change - now, LONGEST_TIMER));
    }
  }

  // Taps

  handleBannerClick(banner: Partial<BannerImage>): void | Promise<void> {
    const { linkUrl = "", isIframe = true, isDeepLink = true } = banner;
    if (isDeepLink) {
      return this.openApplicationPage(banner);
    }
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
    const params = session.getGuest() ? {} : { playerId: session.getPlayerId() };
    const url = this.getWidgetsScopeParam("widgetCommonHelper").buildURL(linkUrl, params);
    try {
      // A link may also open another app. One without a host would lead into our own page.
      checkAddress(this, URL.canParse(url) && url, isIframe ? "frame" : "window");
    } catch (error) {
      this.showError(error);
      return;
    }
    if (isIframe) {
      this.sendWidgetsScopeNotification("OPEN_IFRAME", { url, className: this.isHTML5() ? "bannerIframe" : undefined });
    } else {
      this.sendWidgetsScopeNotification("OPEN_LINK", { url });
    }
  }

  /** Who waits for the page taps again: it opens once, and only for the player who has tapped. */
  private async openApplicationPage({
    id = "",
    deepLinkPageType,
    deepLinkOptions,
  }: Partial<BannerImage>): Promise<void> {
    const { screenModel } = this;
    if (screenModel.getOpeningBanners().includes(id)) {
      return;
    }
    const getPlayerId = () => this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId();
    const playerId = getPlayerId();
    screenModel.setOpeningBanners([...screenModel.getOpeningBanners(), id]);
    const options = await this.getAdditionalDeepLinkOptions({ deepLinkPageType, deepLinkOptions });
    if (!this.isGone && playerId === getPlayerId()) {
      screenModel.setOpeningBanners(screenModel.getOpeningBanners().filter((other) => other !== id));
      this.sendWidgetsScopeNotification("SHOW_APPLICATION_PAGE", {
        deepLinkPageType: deepLinkPageType ?? undefined,
        deepLinkOptions: { ...deepLinkOptions, ...options },
      });
    }
  }

  /** The page of a promotion shows its name from the start, if that can be had soon. */
  async getAdditionalDeepLinkOptions({ deepLinkPageType, deepLinkOptions }: DeepLink): Promise<object> {
    const id = deepLinkOptions?.promotionId;
    if (deepLinkPageType !== DeepLinkPageType.OPEN_PROMO_ITEM || !id) {
      return {};
    }
    const name = this.loadPromotionName(id).catch(() => undefined);
    const promotionName = await Promise.race([name, wait(PATIENCE)]);
    return promotionName ? { promotionName } : {};
  }

  private async loadPromotionName(id: string | number): Promise<string | undefined> {
    const { registerPromotionServices } = await import("../../../launcher/core/promotion-services");
    registerPromotionServices(this.getWidgetsScopeName());
    const promotions = await load(this, {
      kind: "read",
      call: () => this.getWidgetsScopeParam("promotionsWebService").getPromotion(id),
      parse: (document) => this.getParam("promotionsDataParser").parsePromotionData(document),
    });
    return promotions[0]?.name;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The place whose banners are shown. */
    bannerPlaceId: string | null;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player has tapped a banner that leads somewhere. */
    BANNER_CLICK: Partial<BannerImage>;
  }
}
