/*
 * Draws the context menu from the scope's model and closes it by notification, without changing
 * the model itself. Placing takes two steps: the menu is first rendered, then measured and moved
 * by writing to its style, after mounting and after each update. While mounted it listens to the
 * keys of the whole document.
 */
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { View } from "../../../runtime/components/view";
import type { Panel } from "../../controls/panel";
import type { ContextMenu, ContextMenuItem } from "./context-menu-model";

interface State {
  pokerWidgetContextMenuModel: { contextMenu: ContextMenu | null } | null;
}

/** The menu where the player has asked for it, moved as far as it needs to be inside the page. */
export class PokerWidgetContextMenuContainer extends PokerWidgetBaseContainer<object, State> {
  private menu: Panel | null = null;

  override models(): ModelDeclarations {
    return {
      pokerWidgetContextMenuModel: {
        model: "POKER_WIDGET_CONTEXT_MENU_MODEL",
        fields: ["contextMenu"],
        scope: true,
      },
    };
  }

  override afterMount(): void {
    super.afterMount();
    // Captured at the document, the key comes here before it reaches the field or a screen, which
    // is what lets Esc be stopped. Removing the listener needs the same function and the same
    // flag.
    document.addEventListener("keydown", this.onKeyDown, true);
    this.updateComponent();
  }

  override beforeUnmount(): void {
    document.removeEventListener("keydown", this.onKeyDown, true);
    super.beforeUnmount();
  }

  override componentDidUpdate(): void {
    // The menu's size is known only once it is drawn. Writing to the node's style and not to the
    // state keeps this from causing another update.
    this.updateComponent();
  }

  /**
   * Null while no menu is open, undefined while the state has no model yet; callers treat both
   * alike.
   */
  private getContextMenu(): ContextMenu | null | undefined {
    return this.state.pokerWidgetContextMenuModel?.contextMenu;
  }

  updateComponent(): void {
    const menu = this.getContextMenu();
    const node = this.menu?.getNode();
    if (menu && node?.parentElement) {
      const page = node.parentElement.getBoundingClientRect();
      // Turns the point into one relative to the parent and holds the far edge inside. With a page
      // 800 wide and a menu of 100, an x of 790 becomes 700.
      const left = Math.min(menu.x - page.left, page.width - node.offsetWidth);
      const top = Math.min(menu.y - page.top, page.height - node.offsetHeight);
      // In a page smaller than the menu the limit above is negative. Zero keeps the beginning in
      // sight and lets the end stick out.
      node.style.left = `${Math.max(left, 0)}px`;
      node.style.top = `${Math.max(top, 0)}px`;
    }
  }

  private readonly setMenu = (menu: Panel | null): void => {
    this.menu = menu;
  };

  /**
   * Goes through the controller, which also forgets the field and a paste still waiting for its
   * answer.
   */
  private readonly hide = (): void => this.sendScopeNotification("PW_HIDE_CONTEXT_MENU");

  /** Whoever types has done with the menu. Esc closes the menu alone, not the screen behind it. */
  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (this.getContextMenu()) {
      this.hide();
      if (event.key === "Escape") {
        event.stopPropagation();
      }
    }
  };

  /** A press on the menu takes neither the keyboard nor the selection away from the field that it is about. */
  private readonly keepFocus = (event: MouseEvent): void => event.preventDefault();

  private renderItem(item: ContextMenuItem, index: number) {
    const Panel = this.getComponent("Panel");
    // A tap does not close the menu from here. That is left to the handler, since pasting may have
    // to keep it open until the native client answers.
    return (
      <Panel key={index} className="item" onTouchTap={() => item.handler?.(item)}>
        <div class="item-content">{item.text}</div>
      </Panel>
    );
  }

  override render() {
    const menu = this.getContextMenu();
    const Panel = this.getComponent("Panel");
    return (
      <View className="poker-widget-context-menu" onMouseDown={this.keepFocus}>
        {menu && (
          <Panel className="menu" componentRef={this.setMenu} onClickOutside={this.hide} documentClickUseCapture>
            {menu.items.map((item, index) => this.renderItem(item, index))}
          </Panel>
        )}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetContextMenuContainer: typeof PokerWidgetContextMenuContainer;
  }
}
