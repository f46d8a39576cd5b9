export { BaseWidgetSupportChatInitializer as default } from "./initializer";
