/*
 * Declares the context menu as one control set: its container as a shared param, its model and
 * controller under their registry names, and its style sheet, imported inline as text, for the
 * core layer.
 */
import type { ControlSet } from "../../controls/control-set";
import styles from "./context-menu.scss?inline";
import { PokerWidgetContextMenuContainer } from "./context-menu-container";
import { PokerWidgetContextMenuController } from "./context-menu-controller";
import { PokerWidgetContextMenuModel } from "./context-menu-model";

export const contextMenu: ControlSet = {
  shared: {
    params: { PokerWidgetContextMenuContainer },
    models: { POKER_WIDGET_CONTEXT_MENU_MODEL: PokerWidgetContextMenuModel },
    controllers: { POKER_WIDGET_CONTEXT_MENU_CONTROLLER: PokerWidgetContextMenuController },
  },
  styles: { contextMenu: styles },
  layer: "core",
};
