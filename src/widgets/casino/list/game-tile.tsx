import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { type ListContainerProps, listContainerProps } from "./list-container";

export class WidgetCasinoGameListItemContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER",
    "WidgetCasinoGameListItemContainer",
  );
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER: typeof WidgetCasinoGameListItemContainer;
  }
}
