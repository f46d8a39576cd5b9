export { QuillfenPokerWidgetTfaSettingsInitializer as default } from "./initializer";
