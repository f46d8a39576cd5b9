import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetPromoListRootController extends entryRootController("widgetMode") {}

export class WidgetPromoListScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_PROMO_LIST_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_PROMO_LIST_SCREEN_MODEL")!;
  }
}
