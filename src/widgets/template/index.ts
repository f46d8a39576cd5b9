export { BaseWidgetTemplateInitializer as default } from "./initializer";
