import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { type ListContainerProps, listContainerProps } from "./list-container";

export class WidgetCasinoProvidersListContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_PROVIDERS_LIST_CONTAINER",
    "WidgetCasinoProvidersListContainer",
  );
}

export class WidgetCasinoCategoriesListContainer extends PokerWidgetBaseContainer<ListContainerProps> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_CATEGORIES_LIST_CONTAINER",
    "WidgetCasinoCategoriesListContainer",
  );
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_PROVIDERS_LIST_CONTAINER: typeof WidgetCasinoProvidersListContainer;
    WIDGET_CASINO_CATEGORIES_LIST_CONTAINER: typeof WidgetCasinoCategoriesListContainer;
  }
}
