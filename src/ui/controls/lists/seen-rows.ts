type RowKey = string | number;

/** So many rows are drawn before anybody has looked: about a screen of them. */
const FIRST_ROWS = 30;

/**
 * What a long table has learnt of its rows while they were on the screen. Empty rows stand in for the others: they are
 * as high as what they stand for, and none of them is seen when other rows take the places on the screen.
 */
export class SeenRows {
  readonly #places = new Set(Array.from({ length: FIRST_ROWS }, (_, place) => place));
  /** In em, so that they stay right when the phone is turned. */
  readonly #heights = new Map<RowKey, number>();
  #usualHeight?: number;

  /** Whether that place in the list is on the screen. */
  isSeen(place: number): boolean {
    return this.#places.has(place);
  }

  /** The height of a row, or what can be expected of it; undefined until the first rows have been seen. */
  getHeight(key: RowKey): number | undefined {
    return this.#heights.get(key) ?? this.#getUsualHeight();
  }

  /** Tells whether this look was the first that found a row. */
  look(place: number, key: RowKey, { isIntersecting, boundingClientRect, target }: IntersectionObserverEntry): boolean {
    const isFirst = this.#heights.size === 0;
    // A row that was not drawn yet has no height of its own, nor has a table that is not shown.
    if (this.#places.has(place) && boundingClientRect.height > 0) {
      this.#heights.set(key, boundingClientRect.height / Number.parseFloat(getComputedStyle(target).fontSize));
    }
    if (isIntersecting) {
      this.#places.add(place);
    } else {
      this.#places.delete(place);
    }
    return isFirst && this.#heights.size > 0;
  }

  /** Rows that come onto the screen many at a time, after a jump, are all drawn at once where they can be seen. */
  lookAtMany(start: number, count: number, look: IntersectionObserverEntry): void {
    const { top, height } = look.boundingClientRect;
    const getPlace = (y: number) => start + Math.floor((count * (y - top)) / height);
    if (look.isIntersecting) {
      const end = Math.min(getPlace(look.intersectionRect.bottom), start + count - 1);
      for (let place = getPlace(look.intersectionRect.top); place <= end; place += 1) {
        this.#places.add(place);
      }
    }
  }

  /** Settled once: if it changed, everything above the rows on the screen would push them away. */
  #getUsualHeight(): number | undefined {
    if (this.#usualHeight === undefined && this.#heights.size > 0) {
      const heights = [...this.#heights.values()];
      this.#usualHeight = heights.reduce((sum, height) => sum + height) / heights.length;
    }
    return this.#usualHeight;
  }
}
