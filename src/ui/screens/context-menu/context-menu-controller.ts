import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import type { ContextMenu, ContextMenuItem } from "./context-menu-model";

/** Copies and pastes by a menu of the page's own: the native client has the clipboard, the web view's menu has not. */
export class PokerWidgetContextMenuController extends PokerWidgetBaseController {
  /** Where the menu was opened; null while there is none. */
  private element: HTMLElement | null = null;
  /** The native client has been asked for its text: a second tap must not paste it twice. */
  private isPasting = false;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CONTEXT_MENU_CONTROLLER");
    this.setScopeNoteHandler("PW_SHOW_CONTEXT_MENU", (menu) => this.setContextMenu(menu));
    this.setScopeNoteHandler("PW_HIDE_CONTEXT_MENU", () => this.hideContextMenu());
    this.setScopeNoteHandler("PW_CLIPBOARD_TEXT", () => this.onClipboardText());
  }

  override init(): void {
    super.init();
    if (this.useCustomContextMenu()) {
      window.oncontextmenu = this.onWindowContextMenu;
    }
  }

  useCustomContextMenu(): boolean {
    return this.getScopeParam("useCustomContextMenu");
  }

  isQT(): boolean {
    return this.getScopeParam("wrapper") === "qt";
  }

  readonly onWindowContextMenu = (event: MouseEvent): void => {
    const target = event.target as HTMLElement | null;
    if (!this.allowContextMenu(target)) {
      return;
    }
    event.preventDefault();
    this.element = target;
    const items: ContextMenuItem[] = [];
    if (this.allowCopyItem(target)) {
      items.push({ text: this.getLocalizedString("context-menu-copy"), handler: this.onCopy });
    }
    if (this.allowPasteItem(target)) {
      items.push({ text: this.getLocalizedString("context-menu-paste"), handler: this.onPaste });
    }
    const { x, y } = this.getParam("helperModel").getEventPoint(event);
    this.sendScopeNotification("PW_SHOW_CONTEXT_MENU", { x, y, items });
  };

  /** Where there is nothing to copy or to paste, the web view does as it likes. */
  allowContextMenu(target: HTMLElement | null): boolean {
    return this.useCustomContextMenu() && (this.allowCopyItem(target) || this.allowPasteItem(target));
  }

  allowCopyItem(target: HTMLElement | null): boolean {
    return this.getSelectionText() !== "" && (target as HTMLInputElement | null)?.type !== "password";
  }

  allowPasteItem(target: HTMLElement | null): boolean {
    return Boolean(target?.matches("input:read-write, textarea:read-write"));
  }

  private getSelectionText(): string {
    return this.getParam("helperModel").getSelectionText();
  }

  readonly onCopy = (): void => {
    if (this.element && this.isQT()) {
      this.element.focus();
      this.sendScopeNotification("PW_COPY_TO_CLIPBOARD", this.getSelectionText());
    } else if (this.element) {
      this.getParam("helperModel").copyToClipboard();
    }
    this.hideContextMenu();
  };

  /** The native client answers in its own time; until then the menu stays. */
  readonly onPaste = (): void => {
    if (!this.element || this.isPasting) {
      return;
    }
    this.element.focus();
    if (this.isQT()) {
      this.isPasting = true;
      this.sendScopeNotification("PW_GET_CLIPBOARD_TEXT");
    } else {
      this.getParam("helperModel").pasteFromClipboard();
      this.hideContextMenu();
    }
  };

  /** By now the text stands in the field: the screens' controller has put it there. */
  private onClipboardText(): void {
    if (this.element) {
      this.element.focus();
      this.hideContextMenu();
    }
  }

  hideContextMenu(): void {
    this.setContextMenu(null);
    this.element = null;
    this.isPasting = false;
  }

  private setContextMenu(menu: ContextMenu | null): void {
    this.getScopeModel("POKER_WIDGET_CONTEXT_MENU_MODEL")?.setContextMenu(menu);
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CONTEXT_MENU_CONTROLLER: PokerWidgetContextMenuController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PW_SHOW_CONTEXT_MENU: ContextMenu;
    PW_HIDE_CONTEXT_MENU: undefined;
  }
}
