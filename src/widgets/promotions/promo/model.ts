import { dataModel } from "../../../runtime/models/data-model";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";
import type { PromoRewardRow } from "./rewards";

/** The pages below the head of a promotion. Their texts have the same names. */
export type PromoTab = (typeof PROMO_TABS)[number];

export const PROMO_TABS = ["prt-description", "prt-rewards"] as const;

/** The props that the widget takes. */
export class WidgetPromoRootModel extends entryRootModel(() => ({ promoId: 0 })) {}

interface PromoScreenFields {
  tabs: readonly PromoTab[];
  currentTab: PromoTab | null;
  promotionRequested: boolean;
  promotion: PromotionRecord | null;
}

export class WidgetPromoScreenModel extends widgetScreenModel(
  "WIDGET_PROMO_SCREEN_MODEL",
  (): PromoScreenFields => ({ tabs: [], currentTab: null, promotionRequested: false, promotion: null }),
) {}

interface PromoRewardsData {
  rewards: readonly PromoRewardRow[];
  /** The player has pulled the list down, and waits. */
  pullDownActive: boolean;
}

export class WidgetPromoRewardsScreenModel extends dataModel(
  "WIDGET_PROMO_REWARDS_SCREEN_MODEL",
  (): PromoRewardsData => ({ rewards: [], pullDownActive: false }),
) {}

/** All promotions of the page share it, and it outlives them: who closes one may be back before an answer. */
export class WidgetPromoModel extends dataModel("WIDGET_PROMO_MODEL", () => ({
  /** The member rewards that the player has accepted or cancelled since they were read: their buttons are locked. */
  rewardAcceptanceRequested: [] as readonly number[],
})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_PROMO_MODEL: WidgetPromoModel;
    WIDGET_PROMO_SCREEN_MODEL: WidgetPromoScreenModel;
    WIDGET_PROMO_REWARDS_SCREEN_MODEL: WidgetPromoRewardsScreenModel;
  }
}
