import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetBannerRootModel extends entryRootModel(() => ({
  bannerPlaceId: null as string | null,
  bannerInfoJson: null as string | null,
})) {}

/** What the widget's screen shows: nothing but its life. */
export class WidgetBannerScreenModel extends widgetScreenModel("WIDGET_BANNER_SCREEN_MODEL", () => ({})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_BANNER_SCREEN_MODEL: WidgetBannerScreenModel;
  }
}
