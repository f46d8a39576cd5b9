import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { PokerWidgetWindowModel } from "./window-model";

/** Keeps the size of the web view and tells the native client when a widget stands on the page. */
export class PokerWidgetWindowController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_WINDOW_CONTROLLER");
    this.setScopeNoteHandler("POKER_WIDGET_INIT", () => this.handlePokerWidgetInit());
    this.setScopeNoteHandler("POKER_WIDGET_RENDER_ROOT_CHILDREN", () => this.handlePokerWidgetRenderRootChildren());
    this.setScopeNoteHandler("POKER_WIDGET_MOUNTED", () => this.handlePokerWidgetMounted());
  }

  override init(): void {
    super.init();
    this.updateWindowSize();
  }

  getPokerWidgetWindowModel(): PokerWidgetWindowModel | undefined {
    return this.getScopeModel("POKER_WIDGET_WINDOW_MODEL");
  }

  updateWindowSize(): void {
    const model = this.getPokerWidgetWindowModel();
    model?.batch(() => {
      model.setWidth(window.innerWidth);
      model.setHeight(window.innerHeight);
    });
  }

  handlePokerWidgetInit(): void {
    // The device may have been turned while the widget's module was on its way.
    this.updateWindowSize();
    window.addEventListener("resize", () => this.updateWindowSize());
    document.addEventListener(
      "visibilitychange",
      () => document.hidden || this.sendScopeNotification("POKER_WIDGET_SEEN_AGAIN"),
    );
  }

  handlePokerWidgetRenderRootChildren(): void {
    this.getPokerWidgetWindowModel()?.setRendered(true);
  }

  handlePokerWidgetMounted(): void {
    this.pokerWidgetSend("on-rendered");
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** The page's modules are there: the root is drawn now. */
    POKER_WIDGET_INIT: undefined;
    /** The player comes back to the page. */
    POKER_WIDGET_SEEN_AGAIN: undefined;
    /** The size of the page's text is set. */
    POKER_WIDGET_RENDER_ROOT_CHILDREN: undefined;
    /** The content of a page has mounted. */
    POKER_WIDGET_MOUNTED: undefined;
  }
}
