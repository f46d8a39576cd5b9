export { BaseWidgetMiniGamesInitializer as default } from "./initializer";
