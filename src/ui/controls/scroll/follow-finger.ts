import type { Scroller } from "./scroller";

/** A shorter move has no direction yet. */
const THRESHOLD = 5;

/** Lets a finger pull the content down at its top. All other touches are the browser's from their first move on. */
export function followFinger(scroller: Scroller, signal: AbortSignal): void {
  const { element } = scroller;
  let start: { x: number; y: number } | undefined;
  let isPulling = false;

  const onStart = ({ touches: [touch, second] }: TouchEvent) => {
    start = touch && !second && scroller.y >= 0 ? { x: touch.clientX, y: touch.clientY } : undefined;
  };

  const onMove = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (!start || !touch) {
      return;
    }
    const dx = touch.clientX - start.x;
    const dy = touch.clientY - start.y;
    if (!isPulling) {
      if (Math.hypot(dx, dy) < THRESHOLD) {
        return;
      }
      // A move that cannot be prevented belongs to a scroll that is under way.
      const isFree = event.cancelable && !event.defaultPrevented && !isScrolled(event.target, element);
      isPulling = isFree && dy > Math.abs(dx);
      start = isPulling ? { x: touch.clientX, y: touch.clientY } : undefined;
    }
    if (start) {
      event.preventDefault();
      scroller.drag(scroller.x, touch.clientY - start.y);
    }
  };

  const onEnd = (event: TouchEvent) => {
    if (isPulling) {
      isPulling = false;
      if (event.type === "touchcancel") {
        scroller.drag(scroller.x, 0);
      }
      scroller.release();
    }
  };

  element.addEventListener("touchstart", onStart, { passive: true, signal });
  // The browser would scroll, or load the page anew, if this one could not hold it.
  element.addEventListener("touchmove", onMove, { passive: false, signal });
  element.addEventListener("touchend", onEnd, { signal });
  element.addEventListener("touchcancel", onEnd, { signal });
}

/** Whether something inside the area, such as a long text field, has been scrolled and goes back first. */
function isScrolled(target: EventTarget | null, area: Element): boolean {
  for (let node = target as Element | null; node && node !== area; node = node.parentElement) {
    if (node.scrollTop > 0) {
      return true;
    }
  }
  return false;
}
