import type { Scroller } from "./scroller";

/** A hand is not quite still when it clicks. */
const THRESHOLD = 5;
/** A mouse that has not moved for so many milliseconds lets go without a swing. */
const STILL_TIME = 50;

/** The mouse drags the content as a finger does, unless it is pressed on something that has its own use for it. */
export function followMouse(scroller: Scroller, life: AbortSignal): void {
  const { className, tagName } = scroller.options.preventDefaultException ?? {};
  const onPress = (press: MouseEvent) => {
    const target = press.target as Element;
    const isTaken = tagName?.test(target.tagName) || className?.test(target.getAttribute("class") ?? "");
    if (press.button === 0 && !press.defaultPrevented && !isTaken) {
      followPress(scroller, press, life);
    }
  };
  scroller.element.addEventListener("mousedown", onPress, { signal: life });
}

function followPress(scroller: Scroller, press: MouseEvent, life: AbortSignal): void {
  const { x, y } = scroller;
  const end = new AbortController();
  const { signal } = end;
  const stop = () => end.abort();
  let last = press;
  let isDragging = false;
  let speedX = 0;
  let speedY = 0;

  const onMove = (event: MouseEvent) => {
    const dx = event.clientX - press.clientX;
    const dy = event.clientY - press.clientY;
    if (!isDragging) {
      if (Math.max(Math.abs(dx), Math.abs(dy)) < THRESHOLD) {
        return;
      }
      // An area inside follows already, or this one has nowhere to go and leaves it to one outside.
      if (event.defaultPrevented || !scroller.canMove(dx, dy)) {
        stop();
        return;
      }
      isDragging = true;
    }
    event.preventDefault();
    const time = Math.max(event.timeStamp - last.timeStamp, 1);
    speedX = (speedX + (event.clientX - last.clientX) / time) / 2;
    speedY = (speedY + (event.clientY - last.clientY) / time) / 2;
    last = event;
    scroller.drag(x + dx, y + dy);
  };

  const onRelease = (event: MouseEvent) => {
    stop();
    if (isDragging) {
      swallowClick();
      const isStill = event.timeStamp - last.timeStamp > STILL_TIME;
      scroller.release(isStill ? 0 : speedX, isStill ? 0 : speedY);
    }
  };

  addEventListener("mousemove", onMove, { signal });
  addEventListener("mouseup", onRelease, { signal });
  // Text that can be selected is selected.
  addEventListener("selectstart", stop, { signal });
  // Pictures and links are not carried away.
  addEventListener("dragstart", (event) => event.preventDefault(), { signal });
  life.addEventListener("abort", stop, { signal });
}

/** The browser reports a click right after the release, also at the end of a drag. */
function swallowClick(): void {
  const listening = new AbortController();
  const swallow = (event: MouseEvent) => {
    event.preventDefault();
    event.stopPropagation();
  };
  addEventListener("click", swallow, { capture: true, signal: listening.signal });
  setTimeout(() => listening.abort());
}
