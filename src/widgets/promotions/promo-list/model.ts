import { dataModel } from "../../../runtime/models/data-model";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The tabs of the list; each is the key of its text, and what the native client calls it. */
export type PromoListTab = (typeof PROMO_LIST_TABS)[number];

export const PROMO_LIST_TABS = ["plt-all", "plt-active", "plt-completed"] as const;

/** "joined" shows the promotions that the native client names, after the player has got them. */
export type PromoListMode = "none" | "joined";

/** The props that the widget takes. */
export class WidgetPromoListRootModel extends entryRootModel(() => ({
  mode: "none" as PromoListMode,
  /** A client may also write them as "12,7". */
  promotionIds: "" as readonly number[] | string,
  page: null as PromoListTab | null,
})) {}

/** What the player sees. Promotions are never changed in place: who holds one knows by it whether anything is new. */
export interface PromoListFields {
  tabs: readonly PromoListTab[];
  currentTab: PromoListTab;
  searchString: string;
  /** Null until they have been read. */
  promotions: readonly PromotionRecord[] | null;
  promotionsRequested: boolean;
  /** Those of the tab and the search, in the same order. */
  filteredPromotions: readonly PromotionRecord[];
  /** The player has pulled the list down and waits for a newer one. */
  pullDownActive: boolean;
}

export class WidgetPromoListScreenModel extends widgetScreenModel(
  "WIDGET_PROMO_LIST_SCREEN_MODEL",
  (): PromoListFields => ({
    tabs: [],
    currentTab: "plt-all",
    searchString: "",
    promotions: null,
    promotionsRequested: false,
    filteredPromotions: [],
    pullDownActive: false,
  }),
) {}

/** All lists of the page share it, and it outlives them: who closes one while they join may be back before the answer. */
export class WidgetPromoListModel extends dataModel("WIDGET_PROMO_LIST_MODEL", () => ({
  /** The ids of those that the player is joining, until a newer list tells what has become of it. */
  promotionsConfirmMembershipRequested: [] as readonly number[],
  /** The prices are being read again before somebody joins. */
  promotionsRequested: false,
})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_PROMO_LIST_MODEL: WidgetPromoListModel;
    WIDGET_PROMO_LIST_SCREEN_MODEL: WidgetPromoListScreenModel;
  }
}
