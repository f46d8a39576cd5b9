import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetPromoRootModel extends entryRootModel(() => ({ promoId: 0 })) {}

/** What the widget's screen shows: nothing but its life. */
export class WidgetPromoScreenModel extends widgetScreenModel("WIDGET_PROMO_SCREEN_MODEL", () => ({})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_PROMO_SCREEN_MODEL: WidgetPromoScreenModel;
  }
}
