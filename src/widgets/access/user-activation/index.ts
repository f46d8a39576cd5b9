export { QuillfenPokerWidgetUserActivationInitializer as default } from "./initializer";
