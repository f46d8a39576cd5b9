import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetPromoRootController extends entryRootController("promoId") {}

export class WidgetPromoScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_PROMO_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_PROMO_SCREEN_MODEL")!;
  }
}
