export { QuillfenPokerWidgetChangeDisplayNameInitializer as default } from "./initializer";
