import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { type ListContainerProps, listContainerProps } from "./list-container";

export class WidgetCasinoGameListContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps("WIDGET_CASINO_GAME_LIST_CONTAINER", "WidgetCasinoGameListContainer");
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_LIST_CONTAINER: typeof WidgetCasinoGameListContainer;
  }
}
