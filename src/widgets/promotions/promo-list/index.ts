export { BaseWidgetPromoListInitializer as default } from "./initializer";
