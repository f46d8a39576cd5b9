import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetBannerRootController extends entryRootController("bannerPlaceId") {}

export class WidgetBannerScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_BANNER_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_BANNER_SCREEN_MODEL")!;
  }
}
