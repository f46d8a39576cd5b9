export { BaseWidgetPromoInitializer as default } from "./initializer";
