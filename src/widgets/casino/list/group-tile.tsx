import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { type ListContainerProps, listContainerProps } from "./list-container";

export class WidgetCasinoProvidersListItemContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER",
    "WidgetCasinoProvidersListItemContainer",
  );
}

export class WidgetCasinoCategoriesListItemContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER",
    "WidgetCasinoCategoriesListItemContainer",
  );
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER: typeof WidgetCasinoProvidersListItemContainer;
    WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER: typeof WidgetCasinoCategoriesListItemContainer;
  }
}
