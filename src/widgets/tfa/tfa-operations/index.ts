export { QuillfenPokerWidgetTfaOperationsInitializer as default } from "./initializer";
