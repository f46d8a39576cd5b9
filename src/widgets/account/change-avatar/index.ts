export { QuillfenPokerWidgetChangeAvatarInitializer as default } from "./initializer";
