import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The tabs of the list; each is the key of its text, and what the native client calls it. */
export type PromoListTab = "plt-all" | "plt-active" | "plt-completed";

/** "joined" shows the promotions that the native client names, after the player has got them. */
export type PromoListMode = "none" | "joined";

/** The props that the widget takes. */
export class WidgetPromoListRootModel extends entryRootModel(() => ({
  mode: "none" as PromoListMode,
  promotionIds: [] as number[],
  page: null as PromoListTab | null,
})) {}

/** What the widget's screen shows: nothing but its life. */
export class WidgetPromoListScreenModel extends widgetScreenModel("WIDGET_PROMO_LIST_SCREEN_MODEL", () => ({})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_PROMO_LIST_SCREEN_MODEL: WidgetPromoListScreenModel;
  }
}
