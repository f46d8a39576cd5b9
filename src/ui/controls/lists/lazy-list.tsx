import type { ComponentChildren } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";
import { ViewableMonitor } from "../../../runtime/components/viewable-monitor";

export interface LazyListProps {
  baseClassName?: string;
  /** One for each item, to draw it. */
  items?: ReadonlyArray<() => ComponentChildren>;
  chunkSize?: number;
  /** The scrolling element whose visible area counts; the screen when left out. */
  rootSelector?: string;
  /** Widens that area. */
  rootMargin?: string;
  /** The height of an item in em, where it is known. */
  getItemHeight?: (index: number) => number | undefined;
  /** Hears of each look at the `count` items from `start` on. */
  onLook?: (start: number, count: number, look: IntersectionObserverEntry) => void;
}

/** Draws a very long list in chunks, and only those that can be seen. */
export class LazyList extends BaseComponent<LazyListProps> {
  static readonly defaultProps = { baseClassName: "LazyList" } as const;

  /** As high as the items that it stands for: in a theme's em, one for each item, or as measured. */
  renderEmptyItem(start: number, count: number) {
    const { baseClassName, getItemHeight } = this.props;
    let height = 0;
    for (let index = start; index < start + count; index += 1) {
      height += getItemHeight?.(index) ?? 0;
    }
    return (
      <View
        key={`empty_${start}`}
        className={`${baseClassName}__empty_item`}
        style={{ fontSize: `${100 * count}%`, height: height ? `${height / count}em` : undefined }}
      />
    );
  }

  renderChunk(start: number, count: number) {
    const { items = [], rootSelector, rootMargin, onLook } = this.props;
    return (
      <ViewableMonitor
        key={`chunk_${start}`}
        rootSelector={rootSelector}
        rootMargin={rootMargin}
        initial={start === 0}
        onLook={(look) => onLook?.(start, count, look)}
      >
        {(visible) =>
          visible ? items.slice(start, start + count).map((draw) => draw()) : this.renderEmptyItem(start, count)
        }
      </ViewableMonitor>
    );
  }

  override render() {
    const { items = [], chunkSize = 100 } = this.props;
    return Array.from({ length: Math.ceil(items.length / chunkSize) }, (_, chunk) => {
      const start = chunk * chunkSize;
      return this.renderChunk(start, Math.min(items.length - start, chunkSize));
    });
  }
}
