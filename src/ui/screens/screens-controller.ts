import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { HideScreenRequest, Screen } from "../../runtime/entries/screen-stack-model";
import * as KeyCode from "../../runtime/names/keys";
import type { PokerWidgetScreensModel } from "./screens-model";

/**
 * Serves the screens that any widget can ask for, tells widgets when they come into sight and leave it, and draws
 * everything again when the language or the currencies change.
 */
export class PokerWidgetScreensController extends PokerWidgetBaseController {
  /** The field that waits for the clipboard's text. */
  private pasteTarget: Element | null = null;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_SCREENS_CONTROLLER");
    this.setScopeNoteHandler("PW_WIDGET_MOUNTED", (widgetScope) => this.countWidget(widgetScope, 1));
    this.setScopeNoteHandler("PW_WIDGET_UNMOUNTED", (widgetScope) => this.countWidget(widgetScope, -1));
    this.setScopeNoteHandler("POKER_WIDGET_LOCALE_CHANGED", () => this.forceRender());
    this.setScopeNoteHandler("POKER_WIDGET_CURRENCIES_CHANGED", () => this.forceRender());
    this.setScopeNoteHandler("POKER_WIDGET_FORCE_RENDER", () => this.forceRender());
    this.setScopeNoteHandler("PW_SHOW_SCREEN", (screen) => this.handleShowScreen(screen));
    this.setScopeNoteHandler("PW_HIDE_SCREEN", (request) => this.handleHideScreen(request));
    this.setScopeNoteHandler("PW_GET_CLIPBOARD_TEXT", () => {
      this.pasteTarget = document.querySelector(":focus");
    });
    this.setScopeNoteHandler("PW_CLIPBOARD_TEXT", ({ text }) => this.handleClipboardText(text));
  }

  override init(): void {
    super.init();
    if (this.getScopeParam("wrapper") === "qt") {
      document.addEventListener("keydown", (event) => this.handleKeyDown(event));
    }
  }

  get model(): PokerWidgetScreensModel | undefined {
    return this.getScopeModel("POKER_WIDGET_SCREENS_MODEL");
  }

  countWidget(widgetScope: string, change: 1 | -1): void {
    const counts = this.model?.getActiveWidgets();
    if (!counts) {
      return;
    }
    const count = Math.max((counts[widgetScope] ?? 0) + change, 0);
    counts[widgetScope] = count;
    this.model?.setActiveWidgets(counts);
    if (change > 0 && count === 1) {
      this.sendScopeNotification("PW_ON_SHOW", undefined, widgetScope);
    }
    if (change < 0 && count === 0) {
      this.sendScopeNotification("PW_ON_HIDE", undefined, widgetScope);
    }
  }

  /** Always a later stamp: two changes may come at the same moment, and a device's clock may be set back. */
  forceRender(): void {
    this.model?.setRenderStamp(Math.max(Date.now(), this.model.getRenderStamp() + 1));
  }

  handleShowScreen(screen: Screen): void {
    const shown = this.model?.appendScreen(screen);
    if (shown) {
      this.sendScopeNotification("PW_SCREEN_SHOWN", shown);
    }
  }

  handleHideScreen(request: HideScreenRequest): void {
    const hidden = this.model?.removeScreens(request);
    if (hidden?.length) {
      this.sendScopeNotification("PW_SCREENS_HIDDEN", hidden);
    }
  }

  /** The client may also paste unasked. Only an answer that comes too late must not land in another field. */
  handleClipboardText(text = ""): void {
    const { activeElement } = document;
    if (!this.pasteTarget || this.pasteTarget === activeElement) {
      this.getParam("helperModel").replaceSelectedText(activeElement, text);
    }
    this.pasteTarget = null;
  }

  /** The web view of a desktop client has no clipboard of its own: the client copies and pastes for it. */
  handleKeyDown(event: KeyboardEvent): void {
    if (!this.getParam("isIOS") || !this.getParam("isDesktop") || !(event.ctrlKey || event.metaKey)) {
      return;
    }
    if (event.keyCode === KeyCode.KEY_C) {
      this.sendScopeNotification("PW_COPY_TO_CLIPBOARD", this.getParam("helperModel").getSelectionText());
    }
    if (event.keyCode === KeyCode.KEY_V) {
      this.sendScopeNotification("PW_GET_CLIPBOARD_TEXT");
    }
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** The scope of a widget that has come onto the page, or goes. */
    PW_WIDGET_MOUNTED: string;
    PW_WIDGET_UNMOUNTED: string;
    /** To a widget's own scope: somebody sees it now, or nobody does any more. */
    PW_ON_SHOW: undefined;
    PW_ON_HIDE: undefined;
    PW_SHOW_SCREEN: Screen;
    PW_HIDE_SCREEN: HideScreenRequest;
    PW_SCREEN_SHOWN: Screen;
    /** The topmost first. */
    PW_SCREENS_HIDDEN: Screen[];
    /** The text to copy. */
    PW_COPY_TO_CLIPBOARD: string;
    PW_GET_CLIPBOARD_TEXT: undefined;
    PW_CLIPBOARD_TEXT: { text?: string };
    POKER_WIDGET_FORCE_RENDER: undefined;
  }
}
