export { BaseWidgetCasinoGameListInitializer as default } from "./initializer";
