import type { Scroller } from "./scroller";

/** How far an arrow key moves the content, in pixels. */
const LINE = 40;
const MOVE_TIME = 150;

/**
 * Inside an area the browser's own keys scroll. This is for a player who has touched nothing in it yet, while the
 * keyboard stands on something around it.
 */
export function followKeys(scroller: Scroller, signal: AbortSignal): void {
  const { element } = scroller;
  const onKeyDown = (event: KeyboardEvent) => {
    const { target, defaultPrevented, altKey, ctrlKey, metaKey } = event;
    const isOutside = target instanceof Node && target !== element && target.contains(element);
    if (!isOutside || defaultPrevented || altKey || ctrlKey || metaKey) {
      return;
    }
    const [dx, dy] = getMove(event.keyCode, scroller);
    if ((dx || dy) && scroller.canMove(dx, dy)) {
      event.preventDefault();
      scroller.scrollTo(scroller.x + dx, scroller.y + dy, MOVE_TIME);
    }
  };
  addEventListener("keydown", onKeyDown, { signal });
}

function getMove(keyCode: number, scroller: Scroller): [dx: number, dy: number] {
  const keys = scroller.options.keyBindings;
  switch (keyCode) {
    case keys?.pageUp:
      return [0, scroller.wrapperHeight];
    case keys?.pageDown:
      return [0, -scroller.wrapperHeight];
    case keys?.home:
      return [0, Number.POSITIVE_INFINITY];
    case keys?.end:
      return [0, Number.NEGATIVE_INFINITY];
    case keys?.left:
      return [LINE, 0];
    case keys?.right:
      return [-LINE, 0];
    case keys?.up:
      return [0, LINE];
    case keys?.down:
      return [0, -LINE];
    default:
      return [0, 0];
  }
}
