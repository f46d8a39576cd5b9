import { EntryScreenController, entryRootController } from "../shared/entry-widget";

export class WidgetTemplateRootController extends entryRootController("templateExampleParam") {}

/** A widget that needs something names it here, and fills its model with it. */
export class WidgetTemplateScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_TEMPLATE_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_TEMPLATE_SCREEN_MODEL")!;
  }
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    WIDGET_TEMPLATE_SCREEN_CONTROLLER: WidgetTemplateScreenController;
  }
}
