import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import { type ListContainerProps, listContainerProps } from "../list-container";

export class WidgetCasinoGameFilterContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps("WIDGET_CASINO_GAME_FILTER_CONTAINER", "WidgetCasinoGameFilterContainer");
}

declare module "../../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_FILTER_CONTAINER: typeof WidgetCasinoGameFilterContainer;
  }
}
