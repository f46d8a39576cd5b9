/** In milliseconds and in pixels: two taps so close to each other are a double tap. */
export const DOUBLE_TAP_TIME = 300;
const DOUBLE_TAP_DISTANCE = 20;

/**
 * Players in a hurry tap twice. When the first tap has shown or hidden something, the second one must not press what
 * has come to lie under the finger. A text field may be pressed again: a double click selects a word in it. A button's key
 * comes without an event.
 */
export function ignoreSecondTap(
  first: MouseEvent | undefined,
  isTouchScreen: boolean,
  field?: HTMLElement | null,
): void {
  if (!first) {
    return;
  }
  ignoreTaps(first.timeStamp + DOUBLE_TAP_TIME, (event) => {
    if (field && event.target === field) {
      return false;
    }
    // Not every phone counts taps as browsers count the clicks of a mouse.
    return event.detail > 1 || (isTouchScreen && isBeside(event, first));
  });
}

const isBeside = (event: MouseEvent, first: MouseEvent) =>
  Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY) < DOUBLE_TAP_DISTANCE;

/**
 * The answer to a tap has come, and the page may show something else in the button's place. Who has waited for it taps
 * there once more, and sees only then what has changed.
 */
export function ignoreRepeatedTap(first: MouseEvent, page: Element): void {
  const button = first.target;
  const isOther = ({ target }: MouseEvent) => target !== button && page.contains(target as Node);
  const stop = ignoreTaps(performance.now() + 2 * DOUBLE_TAP_TIME, (event) => isOther(event) && isBeside(event, first));
  // Who writes has seen it.
  document.addEventListener("input", stop, { once: true, capture: true });
}

/** For what comes into sight by itself or after a while: nobody has aimed at it yet, nor with the taps that follow at once. */
export function ignoreHastyTaps(): void {
  ignoreTaps(performance.now() + DOUBLE_TAP_TIME, () => true, true);
}

/**
 * What counts is when the player has tapped. A slow phone reports a tap when it has drawn what the one before it has
 * shown, and no timer knows how long that takes.
 */
function ignoreTaps(end: number, isIgnored: (event: MouseEvent) => boolean, withFollowing = false): () => void {
  let lastMoment = end;
  const stop = () => {
    document.removeEventListener("mousedown", onTap, true);
    document.removeEventListener("click", onTap, true);
  };
  const onTap = (event: MouseEvent): void => {
    if (event.timeStamp > lastMoment) {
      stop();
    } else if (event.detail > 0 && isIgnored(event)) {
      // A press alone would open a system list or take the keyboard. A script's click has no count.
      event.preventDefault();
      if (withFollowing) {
        lastMoment = event.timeStamp + DOUBLE_TAP_TIME;
      }
      if (event.type === "click") {
        event.stopPropagation();
      }
    }
  };
  document.addEventListener("mousedown", onTap, true);
  document.addEventListener("click", onTap, true);
  return stop;
}
