import type { BannerImage, BannerPlaceInfo } from "../../../webapi/parsers/banners-data-parser";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetBannerRootModel extends entryRootModel(() => ({
  bannerPlaceId: null as string | null,
  /** The place with its banners, as the web API writes it: the native client has asked for it. */
  bannerInfoJson: null as string | null,
})) {}

export class WidgetBannerScreenModel extends widgetScreenModel("WIDGET_BANNER_SCREEN_MODEL", () => ({
  bannerPlaceLoaded: false,
  bannerPlaceInfo: null as BannerPlaceInfo | null,
  /** The priorities of the place's banners, in the place's order. */
  bannersPriorityMap: [] as number[],
  /** Those of the place's banners that are shown today. */
  banners: [] as BannerImage[],
  /** The ids of the banners whose page is about to open. */
  openingBanners: [] as string[],
})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_BANNER_SCREEN_MODEL: WidgetBannerScreenModel;
  }
}
