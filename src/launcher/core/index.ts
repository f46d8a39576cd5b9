export { QuillfenPokerWidgetCoreInitializer as default } from "./brands";
