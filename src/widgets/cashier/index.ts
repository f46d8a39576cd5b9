/*
 * Picks one of three cashier initializers by the operator's level when first imported; with no
 * level set it is quillfen.
 */
import { operator } from "#operator";
import {
  BasePokerWidgetCashierInitializer,
  QuillfenPokerWidgetCashierInitializer,
  ZorvekPokerWidgetCashierInitializer,
} from "./core/initializer";

const levels = {
  base: BasePokerWidgetCashierInitializer,
  zorvek: ZorvekPokerWidgetCashierInitializer,
  quillfen: QuillfenPokerWidgetCashierInitializer,
};

export default levels[operator.cashierLevel ?? "quillfen"];
