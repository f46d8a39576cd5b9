export { QuillfenPokerWidgetSpinTopWinnersInitializer as default } from "./initializer";
