export { BaseWidgetBannerInitializer as default } from "./initializer";
