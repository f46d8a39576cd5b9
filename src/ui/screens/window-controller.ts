import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { PokerWidgetWindowModel } from "./window-model";

/** In pixels: a desktop's bar for scrolling sideways covers less, and each keyboard more. */
const SCROLLBAR = 20;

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
    // Now there is hardly anything to lay out. Whoever asks later, while the first picture is put together, pays for all of it.
    this.updateWindowSize();
    window.addEventListener("resize", () => this.updateWindowSize());
    visualViewport?.addEventListener("resize", () => this.updateWindowSize());
    visualViewport?.addEventListener("scroll", () => this.returnToTop());
  }

  getPokerWidgetWindowModel(): PokerWidgetWindowModel | undefined {
    return this.getScopeModel("POKER_WIDGET_WINDOW_MODEL");
  }

  updateWindowSize(): void {
    const height = this.getScopeParam("rootRendering") ? this.fitAboveKeyboard() : undefined;
    const model = this.getPokerWidgetWindowModel();
    model?.batch(() => {
      model.setWidth(window.innerWidth);
      model.setHeight(height ?? window.innerHeight);
    });
  }

  /**
   * Android makes the page lower for its keyboard. An iPhone's covers the page and pushes the rest of it out of sight: the
   * page does for itself what Android does. Gives its height, if anything is covered.
   */
  private fitAboveKeyboard(): number | undefined {
    // Whoever has zoomed in sees less for another reason.
    const { height = innerHeight, scale = 1 } = window.visualViewport ?? {};
    const seen = Math.ceil(height * scale);
    // No keyboard opens for nobody.
    const isCovered = innerHeight - seen > SCROLLBAR && document.activeElement !== document.body;
    const { style } = document.body;
    if (isCovered || style.height) {
      style.height = isCovered ? `${seen}px` : "";
      document.activeElement?.scrollIntoView({ block: "nearest" });
      this.returnToTop();
    }
    return isCovered ? seen : undefined;
  }

  /** All of the page fits above the keyboard: none of it needs to be pushed away. */
  private returnToTop(): void {
    if (document.body.style.height) {
      scrollTo(0, 0);
    }
  }

  handlePokerWidgetInit(): void {
    document.addEventListener(
      "visibilitychange",
      () => document.hidden || this.sendScopeNotification("POKER_WIDGET_SEEN_AGAIN"),
    );
    window.addEventListener("online", () => this.sendScopeNotification("POKER_WIDGET_ONLINE"));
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
    /** The phone has a line again. */
    POKER_WIDGET_ONLINE: undefined;
    /** The size of the page's text is set. */
    POKER_WIDGET_RENDER_ROOT_CHILDREN: undefined;
    /** The content of a page has mounted. */
    POKER_WIDGET_MOUNTED: undefined;
  }
}
