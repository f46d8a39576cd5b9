export { BaseWidgetCasinoGameInitializer as default } from "./initializer";
