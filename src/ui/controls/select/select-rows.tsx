import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { createResizeDetector } from "../../../runtime/components/find-node";
import type { Panel, PanelProps } from "../panel";
import { isRow, type SelectItem, type SelectRow } from "./select-items";

interface SelectRowsProps extends Pick<PanelProps, "className" | "id" | "states" | "onClickOutside"> {
  items: readonly SelectItem[];
  /** The item that the player sees first. */
  current: number;
  columns: number;
  renderItem: (item: SelectItem) => ComponentChildren;
  /** Rows out of sight, as lines of plain text that take the same room. */
  renderLines: (rows: readonly SelectRow[]) => ComponentChildren;
}

/** How many rows are drawn at first. */
const FIRST = 40;
/** How many more than those in sight are drawn during a scroll, and how few of them may be left. */
const AHEAD = 25;
const RESERVE = 5;
/** Where narrower ones would be needed, as on a phone, there are fewer columns. */
const COLUMN_WIDTH = "10em";

/**
 * The rows of an open list. Of a long one only those around the place that the player looks at are drawn; the lines
 * that stand for the others keep the list's size, and a quick finger finds no gaps.
 */
export class SelectRows extends BaseComponent<SelectRowsProps, { from: number; to: number }> {
  override state = getFirstRows(this.props);

  private readonly panelRef = createRef<Panel>();
  private readonly resizeDetector = createResizeDetector();
  private rowHeight = 0;
  /** The row in the middle of what can be seen, with the part of it that lies above. */
  private middle = 0;

  override componentDidMount(): void {
    this.getScroller()?.addEventListener("scroll", this.follow, { passive: true });
    this.resizeDetector.listenTo(this.getBox(), this.onResize);
  }

  override componentWillUnmount(): void {
    this.getScroller()?.removeEventListener("scroll", this.follow);
    this.resizeDetector.removeAllListeners(this.getBox());
  }

  private getBox(): Element {
    return this.panelRef.current?.getNode() as Element;
  }

  private getScroller(): Element | null | undefined {
    return this.getBox().closest(".scroll-wrapper")?.parentElement;
  }

  scrollToTop(): void {
    this.getScroller()?.scrollTo(0, 0);
  }

  /** Brings the chosen row into the middle of what can be seen. */
  scrollToChoice(): void {
    const scroller = this.getScroller();
    const row = this.getBox().querySelector(".isSelect")?.getBoundingClientRect();
    if (scroller && row) {
      const view = scroller.getBoundingClientRect();
      scroller.scrollTop += row.top + row.height / 2 - view.top - view.height / 2;
    }
  }

  private readonly onResize = (): void => {
    const scroller = this.getScroller();
    const rowHeight = this.getBox().clientHeight / this.props.items.length;
    // A turned phone shows larger or smaller rows: the player goes on looking at the same ones.
    if (scroller && this.rowHeight && Math.abs(rowHeight - this.rowHeight) > 1) {
      scroller.scrollTop = this.middle * rowHeight - scroller.clientHeight / 2;
    }
    this.follow();
  };

  private readonly follow = (): void => {
    const scroller = this.getScroller();
    if (!scroller || !this.drawsPart()) {
      return;
    }
    const { length } = this.props.items;
    const { from, to } = this.state;
    this.rowHeight = this.getBox().clientHeight / length;
    const first = scroller.scrollTop / this.rowHeight;
    const last = first + scroller.clientHeight / this.rowHeight;
    this.middle = (first + last) / 2;
    if (Math.max(first - RESERVE, 0) < from || Math.min(last + RESERVE, length) > to) {
      this.setState({ from: Math.floor(first) - AHEAD, to: Math.ceil(last) + AHEAD });
    }
  };

  /** Columns are there to show all at once, and nobody knows how tall another element than a row is. */
  private drawsPart(): boolean {
    return this.props.columns === 1 && this.props.items.every(isRow);
  }

  override render() {
    const { className, id, states, onClickOutside, items, columns, renderItem, renderLines } = this.props;
    const Panel = this.getComponent("Panel");
    const from = this.drawsPart() ? Math.max(this.state.from, 0) : 0;
    const to = this.drawsPart() ? this.state.to : items.length;
    return (
      <Panel
        ref={this.panelRef}
        className={className}
        id={id}
        role="listbox"
        states={states}
        style={columns > 1 ? { columns: `${columns} ${COLUMN_WIDTH}` } : undefined}
        onClickOutside={onClickOutside}
        documentClickUseCapture
      >
        {renderLines(items.slice(0, from) as SelectRow[])}
        {items.slice(from, to).map(renderItem)}
        {renderLines(items.slice(to) as SelectRow[])}
      </Panel>
    );
  }
}

function getFirstRows({ current, items }: SelectRowsProps) {
  const from = Math.max(0, Math.min(current - FIRST / 2, items.length - FIRST));
  return { from, to: from + FIRST };
}
