import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetMiniGamesRootModel extends entryRootModel(() => ({})) {}

export class WidgetMiniGamesScreenModel extends widgetScreenModel("WIDGET_MINI_GAMES_SCREEN_MODEL", () => ({})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_MINI_GAMES_SCREEN_MODEL: WidgetMiniGamesScreenModel;
  }
}
