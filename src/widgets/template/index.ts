export { BaseWidgetTemplateInitializer as default } from "./initializer";
export { texts } from "./texts";
