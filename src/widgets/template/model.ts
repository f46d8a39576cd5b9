import { entryRootModel } from "../shared/entry-widget";
import { widgetScreenModel } from "../shared/screen-model";

/** The props that the widget takes. */
export class WidgetTemplateRootModel extends entryRootModel(() => ({ templateExampleParam: 0 })) {}

/** What the widget's screen shows: nothing but its life. */
export class WidgetTemplateScreenModel extends widgetScreenModel("WIDGET_TEMPLATE_SCREEN_MODEL", () => ({})) {}

declare module "../../runtime/names/registry" {
  interface Models {
    WIDGET_TEMPLATE_SCREEN_MODEL: WidgetTemplateScreenModel;
  }
}
