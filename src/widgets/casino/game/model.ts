import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetCasinoGameRootModel extends entryRootModel(() => ({})) {}

export class WidgetCasinoGameScreenModel extends widgetScreenModel("WIDGET_CASINO_GAME_SCREEN_MODEL", () => ({})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_CASINO_GAME_SCREEN_MODEL: WidgetCasinoGameScreenModel;
  }
}
