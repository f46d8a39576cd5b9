import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetSportsbookGameListRootModel extends entryRootModel(() => ({})) {}

export class WidgetSportsbookGameListScreenModel extends widgetScreenModel(
  "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL",
  () => ({}),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL: WidgetSportsbookGameListScreenModel;
  }
}
