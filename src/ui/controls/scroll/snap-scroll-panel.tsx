/*
 * Shows items in a row that rests at item edges, and moves it with two buttons. A press goes
 * through move to the scroller's goToPage; when the scroll ends, the page numbers are read back
 * from the scroller into the state, which decides which buttons are enabled. A refresh reads them
 * too, so they follow changes of size or content. The state is thus a copy, and the scroller's own
 * position is what counts.
 */
import clsx from "clsx";
import { cloneElement, type VNode } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import type { RootContextValue } from "../../../runtime/components/contexts";
import { View } from "../../../runtime/components/view";
import { deepEqual } from "../../../runtime/deep-equal";
import type { ScrollPanel } from "./scroll-panel";
import type { Scroller, ScrollerOptions } from "./scroller";

export interface SnapScrollPanelProps {
  items: ReadonlyArray<VNode<{ className?: string }>>;
  itemClassName?: string;
  /** A button shows all that comes next, in place of one more item. */
  byView?: boolean;
  /** Over those of the panel. */
  options?: ScrollerOptions;
  className?: string;
}

/** In milliseconds. */
const MOVE_TIME = 300;

interface SnapScrollPanelState {
  page: number;
  /** The last page. */
  pages: number;
}

/** A row of items that moves by whole items, with a button at each end. */
export class SnapScrollPanel extends BaseComponent<SnapScrollPanelProps, SnapScrollPanelState> {
  override state = { page: 0, pages: 0 };

  protected scrollPanel: ScrollPanel | null = null;
  /** A button has started a move that is not over. */
  private scrollAnimate = false;

  override shouldComponentUpdate(
    props: SnapScrollPanelProps,
    state: SnapScrollPanelState,
    context: RootContextValue,
  ): boolean {
    // A refresh sets the state even if no number has changed. Stopping equal states here keeps a
    // refresh from causing a render, which could in turn ask for the next refresh.
    return !deepEqual([this.props, this.state, this.context], [props, state, context]);
  }

  private get itemClassName(): string {
    return this.props.itemClassName || "snap-scroll-item";
  }

  get hasPrev(): boolean {
    return this.state.page > 0;
  }

  get hasNext(): boolean {
    // Both numbers count from 0, so with four pages the state holds 3 and page 3 has no next one.
    return this.state.page < this.state.pages;
  }

  getOptions(items: SnapScrollPanelProps["items"]): ScrollerOptions {
    // The snap selector is built from the item class, which therefore has to be a single class
    // name: a space in it would turn the rest into a selector for descendants. Without items there
    // is no snapping. The options in the props come last and override each of these.
    return {
      scrollX: true,
      scrollY: false,
      scrollbars: false,
      snap: items.length > 0 && `.${this.itemClassName}`,
      momentum: false,
      bounce: false,
      ...this.props.options,
    };
  }

  readonly scrollPrev = (): void => {
    if (this.scrollPanel && !this.scrollAnimate && this.hasPrev) {
      // Further presses are dropped until onScrollEnd clears the flag. Otherwise a second press
      // would count from a page that the row is only passing.
      this.scrollAnimate = true;
      this.move(-1);
    }
  };

  readonly scrollNext = (): void => {
    if (this.scrollPanel && !this.scrollAnimate && this.hasNext) {
      this.scrollAnimate = true;
      this.move(1);
    }
  };

  private move(direction: 1 | -1): void {
    const scroller = this.scrollPanel?.scroll?.scroller;
    if (scroller) {
      const { x, pages, currentPage, element } = scroller;
      // Positions grow more negative to the right. Take items 100 wide in a view of 300, with x at
      // -200: -200, -300 and -400 are in view, while -500 is not greater than -500 and drops out.
      // That makes 3, so byView moves by 2, from page 2 to page 4, and the item at -400 comes
      // first. A count below 1 is raised to 1, so a button still moves a row whose items fill the
      // view.
      const inView = pages.filter((position) => position <= x && position > x - element.clientWidth).length;
      // The last one may be there in part.
      const count = this.props.byView ? Math.max(inView - 1, 1) : 1;
      // The target may lie beyond either end, as goToPage limits it to the pages there are.
      scroller.goToPage(currentPage.pageX + direction * count, 0, MOVE_TIME);
    }
  }

  protected readonly setScrollPanel = (panel: ScrollPanel | null): void => {
    this.scrollPanel = panel;
  };

  protected readonly updatePages = ({ currentPage, pages }: Scroller): void => {
    // Without any page the last one would be -1; 0 keeps both buttons disabled.
    this.setState({ page: currentPage.pageX, pages: Math.max(pages.length - 1, 0) });
  };

  protected readonly onScrollEnd = (scroller: Scroller): void => {
    this.scrollAnimate = false;
    this.updatePages(scroller);
  };

  override render() {
    // Each item keeps its own class and gets the item class as well, by which the scroller finds
    // it for snapping.
    const { items, className } = this.props;
    const Panel = this.getComponent("Panel");
    const ScrollPanel = this.getComponent("ScrollPanel");
    const Button = this.getComponent("Button");
    return (
      <Panel className={clsx("snap-scroll-panel", className)}>
        <View className="snap-scroll-holder">
          <ScrollPanel
            componentRef={this.setScrollPanel}
            baseClassName="snap-scroll"
            wrapperClassName="snap-scroll-wrapper"
            emptyWrapper={false}
            options={this.getOptions(items)}
            onScrollEnd={this.onScrollEnd}
            onRefresh={this.updatePages}
          >
            {items.map((item) => cloneElement(item, { className: clsx(item.props.className, this.itemClassName) }))}
          </ScrollPanel>
        </View>
        <Button
          className="nav-button prev"
          aria-label={this.getLocalizedString("pw-previous")}
          disable={!this.hasPrev}
          onTouchTap={this.scrollPrev}
        />
        <Button
          className="nav-button next"
          aria-label={this.getLocalizedString("pw-next")}
          disable={!this.hasNext}
          onTouchTap={this.scrollNext}
        />
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    SnapScrollPanel: typeof SnapScrollPanel;
  }
}
