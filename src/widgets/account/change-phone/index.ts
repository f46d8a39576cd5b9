export { QuillfenPokerWidgetChangePhoneInitializer as default } from "./initializer";
