export { BaseWidgetFormInitializer as default } from "./initializer";
