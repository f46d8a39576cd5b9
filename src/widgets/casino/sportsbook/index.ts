export { BaseWidgetSportsbookGameListInitializer as default } from "./initializer";
