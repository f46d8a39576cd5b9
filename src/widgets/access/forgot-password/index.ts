export { QuillfenPokerWidgetForgotPasswordInitializer as default } from "./initializer";
