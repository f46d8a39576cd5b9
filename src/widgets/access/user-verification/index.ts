export { QuillfenPokerWidgetUserVerificationInitializer as default } from "./initializer";
