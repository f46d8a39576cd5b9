export { QuillfenPokerWidgetCoreInitializer as default } from "./brands";
export { texts } from "./texts";
