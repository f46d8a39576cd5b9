/*
 * Draws page numbers between buttons for first, previous, next and last, and tells the owner which
 * page is wanted. It keeps no page itself: a press goes through changePage to onChange, and the
 * list stays as it is until the owner passes another currentPage. What is disabled and what is
 * reported both go by pageOf, so the two agree.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";
import type { ButtonProps } from "../buttons/button";
import { GAP, listPages, nameMove, type PageMove, pageOf } from "./pages";
import type { PaginatorProps } from "./paginator";

export interface PaginatorComponentProps extends Omit<PaginatorProps, "baseClassName"> {
  children?: ComponentChildren;
}

/** The page numbers under the cashier's lists, as plain buttons. */
export class PaginatorComponent extends BaseComponent<PaginatorComponentProps> {
  get currentPage(): number {
    return this.props.currentPage || 0;
  }

  get pageCount(): number {
    return this.props.pageCount || 0;
  }

  changePage(choice: number | PageMove): void {
    const page = pageOf(choice, this.currentPage, this.pageCount);
    if (page !== this.currentPage) {
      this.props.onChange?.(page);
    }
  }

  getItems(): number[] {
    // Without maxItems all pages are listed, and edges has no effect.
    const { maxItems = -1, edges = 2 } = this.props;
    return listPages(this.currentPage, this.pageCount, maxItems, edges);
  }

  renderMove(move: PageMove, text: string) {
    // With no pages pageOf returns the current page for each move, so all four are disabled.
    const isIdle = pageOf(move, this.currentPage, this.pageCount) === this.currentPage;
    const name = nameMove(move, this.pageCount, this);
    return this.renderButton(move, text, `pg-nav ${move}`, { choice: move, disable: isIdle, "aria-label": name });
  }

  renderPage(page: number, index: number) {
    if (page === GAP) {
      // No choice is passed, so a gap gets no handler and the tab key skips it. The index keeps
      // the keys of two gaps apart.
      return this.renderButton(`dots-${index}`, "...", "item dots", { role: "none" });
    }
    const isCurrent = page === this.currentPage;
    // The key is the place in the list and not the page, so the same button takes on another
    // number when the list shifts.
    return this.renderButton(index, page + 1, clsx("item pg-num", isCurrent && "active"), {
      choice: page,
      states: isCurrent ? { "aria-current": "page" } : undefined,
    });
  }

  /** Without a choice the button does nothing. */
  renderButton(
    key: string | number,
    text: string | number,
    className: string,
    { choice, ...props }: ButtonProps & { choice?: number | PageMove },
  ) {
    const Button = this.getComponent("Button");
    // The passed props stand after tabIndex and before onTouchTap: they can replace the first but
    // not the second.
    return (
      <Button
        key={key}
        className={`paginator-button ${className}`}
        tabIndex={choice === undefined ? -1 : 0}
        {...props}
        onTouchTap={choice === undefined ? undefined : bindCache(this, this.changePage, choice)}
      >
        <View className="button-text">{text}</View>
      </Button>
    );
  }

  override render() {
    const { className, children } = this.props;
    return (
      <View className={clsx("paginator-component", className)}>
        <View className="items">
          {this.renderMove("first", "«")}
          {this.renderMove("prev", "‹")}
          {this.getItems().map((page, index) => this.renderPage(page, index))}
          {this.renderMove("next", "›")}
          {this.renderMove("last", "»")}
        </View>
        {children}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PaginatorComponent: typeof PaginatorComponent;
  }
}
