export { QuillfenPokerWidgetChangeAddressInitializer as default } from "./initializer";
