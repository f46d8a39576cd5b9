import type { Scroller } from "./scroller";

/** A bar stays visible, however long the content. */
const MIN_LENGTH = 24;

/**
 * Thin bars that show where in the content the player is. They come into the page only when there is something to
 * scroll. The element that holds them sticks to the corner of the visible area, so that they stand still by themselves.
 */
export class ScrollBars {
  private readonly holder = document.createElement("div");
  private readonly vertical?: HTMLElement;
  private readonly horizontal?: HTMLElement;
  private frame = 0;

  constructor(private readonly scroller: Scroller) {
    const { scrollX, scrollY = true, fadeScrollbars } = scroller.options;
    this.holder.className = fadeScrollbars ? "scroll-bars" : "scroll-bars always";
    this.vertical = scrollY ? this.add("vertical") : undefined;
    this.horizontal = scrollX ? this.add("horizontal") : undefined;
  }

  get lone(): HTMLElement | undefined {
    return this.vertical && this.horizontal ? undefined : (this.vertical ?? this.horizontal);
  }

  remove(): void {
    cancelAnimationFrame(this.frame);
    this.holder.remove();
  }

  update(): void {
    const { element, x, y, maxScrollX, maxScrollY, isMoving } = this.scroller;
    const { clientWidth, clientHeight } = element;
    if (!this.frame) {
      if (maxScrollX === 0 && maxScrollY === 0) {
        return;
      }
      // Added at once, the bars of one area would make the next one measure the page anew.
      this.frame = requestAnimationFrame(() => element.prepend(this.holder));
    }
    this.holder.classList.toggle("moving", isMoving);
    if (this.vertical) {
      const [offset, length] = place(y, maxScrollY, clientHeight);
      this.vertical.style.height = `${length}px`;
      this.vertical.style.transform = `translateY(${offset}px)`;
    }
    if (this.horizontal) {
      const [offset, length] = place(x, maxScrollX, clientWidth);
      this.horizontal.style.width = `${length}px`;
      this.horizontal.style.transform = `translate(${offset}px, ${clientHeight}px)`;
    }
  }

  private add(direction: string): HTMLElement {
    const bar = document.createElement("div");
    bar.className = `scroll-bar ${direction}`;
    this.holder.append(bar);
    return bar;
  }
}

/** Where a bar begins and how long it is. It shrinks while the content is pulled beyond an end. */
function place(position: number, end: number, view: number): [offset: number, length: number] {
  if (end === 0) {
    return [0, 0];
  }
  const beyond = Math.max(position, end - position, 0);
  const length = Math.max((view * view) / (view - end) - beyond, MIN_LENGTH);
  return [Math.min(Math.max(position / end, 0), 1) * (view - length), length];
}
