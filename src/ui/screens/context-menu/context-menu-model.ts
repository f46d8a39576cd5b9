/*
 * Holds the open context menu, or null while there is none: the controller sets it, and the
 * container draws its items at its point.
 */
import { dataModel } from "../../../runtime/models/data-model";

export interface ContextMenuItem {
  text: string;
  /**
   * Gets the item itself; without a handler a tap does nothing.
   */
  handler?: (item: ContextMenuItem) => void;
}

export interface ContextMenu {
  /** Where it opens, in pixels of the page. */
  x: number;
  y: number;
  items: ContextMenuItem[];
}

export class PokerWidgetContextMenuModel extends dataModel(
  "POKER_WIDGET_CONTEXT_MENU_MODEL",
  (): { contextMenu: ContextMenu | null } => ({ contextMenu: null }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CONTEXT_MENU_MODEL: PokerWidgetContextMenuModel;
  }
}
