import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import type { ModelDeclarations } from "../../runtime/components/base-container";
import { PokerWidgetBaseContainer, type ScopeContainerProps } from "../../runtime/components/scope-container";
import type { WindowData } from "./window-model";

export interface PageContainerProps extends ScopeContainerProps {
  className?: string;
  /** The size that the widget was designed for; without a height the width alone sets the scale. */
  width?: number;
  height?: number | null;
  /** The content, held back until now, is visible. */
  onContentShowed?: () => void;
  children?: ComponentChildren;
}

interface State {
  pokerWidgetWindowModel: WindowData | null;
}

/** All pages that are drawn now. */
const pages = new Set<PokerWidgetPageContainer>();

/**
 * The page of a widget. Style sheets measure in the size of the root's text, and this container sets that size so
 * that what the widget was designed for fills the web view. Until that has happened once nothing is drawn: the first
 * picture would have the wrong size.
 *
 * Pages may stand inside and beside one another, but there is one size for all: the first one sets it.
 */
export class PokerWidgetPageContainer extends PokerWidgetBaseContainer<PageContainerProps, State> {
  private contentAllowed = false;
  private readonly node = createRef<HTMLDivElement>();

  override models(): ModelDeclarations {
    if (!this.isRootRendering()) {
      return {};
    }
    return {
      pokerWidgetWindowModel: {
        model: "POKER_WIDGET_WINDOW_MODEL",
        fields: ["width", "height", "rendered"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  override afterMount(): void {
    super.afterMount();
    pages.add(this);
    this.updateRootFontSize();
    this.contentAllowed = this.allowContent();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    pages.delete(this);
    // As soon as this one is off the document, and before anything is painted, the next one takes over.
    queueMicrotask(() => pages.forEach((page) => page.updateRootFontSize()));
  }

  override componentDidUpdate(): void {
    this.updateRootFontSize();
    const allowed = this.allowContent();
    if (allowed && !this.contentAllowed) {
      this.props.onContentShowed?.();
    }
    this.contentAllowed = allowed;
  }

  isRootRendering(): boolean {
    return this.getWidgetsScopeParam("rootRendering");
  }

  isRendered(): boolean {
    return Boolean(this.state.pokerWidgetWindowModel?.rendered);
  }

  allowContent(): boolean {
    return Boolean(this.props.children) && (!this.isRootRendering() || this.isRendered());
  }

  calculateScale(): number {
    const size = this.state.pokerWidgetWindowModel;
    const { width, height } = this.props;
    if (!this.isRootRendering() || !size || !width) {
      return 1;
    }
    return height ? Math.min(size.width / width, size.height / height) : size.width / width;
  }

  /** Whether no other page comes before this one: one around it does, too. */
  private isFirstPage(): boolean {
    const node = this.node.current;
    return node !== null && (node.getRootNode() as ParentNode).querySelector(".poker-widget-page") === node;
  }

  updateRootFontSize(): void {
    if (this.isRootRendering() && this.isFirstPage()) {
      document.documentElement.style.fontSize = `${100 * this.calculateScale()}%`;
      if (!this.isRendered()) {
        this.sendWidgetsScopeNotification("POKER_WIDGET_RENDER_ROOT_CHILDREN");
      }
    }
  }

  /** The native client takes its cover away once, whatever comes and goes inside a page. */
  onContentMounted(): void {
    const { depth = 1 } = this.context;
    if (depth === 1) {
      this.sendWidgetsScopeNotification("POKER_WIDGET_MOUNTED");
    }
  }

  override render() {
    const Wrapper = this.getComponent("WrapperComponent");
    return (
      <div ref={this.node} class={clsx("poker-widget-page", this.props.className)}>
        {this.allowContent() && <Wrapper onMounted={() => this.onContentMounted()}>{this.props.children}</Wrapper>}
      </div>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    PokerWidgetPageContainer: typeof PokerWidgetPageContainer;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Whether the page belongs to the widget: it may size the page's text and draw into its root element. */
    rootRendering: boolean;
    /** The size that a widget was designed for. */
    baseWidth: number;
    baseHeight: number | null;
  }
}
