interface PointerFollower {
  onMove: (event: PointerEvent) => void;
  /** The pointer was released or, with "pointercancel", the browser scrolls the page with it. */
  onEnd: (event: PointerEvent) => void;
  /** What can be moved along one axis only leaves a finger alone that goes across. */
  axis?: "x" | "y";
}

/** Follows a pressed mouse, finger or pen over the whole page. The result ends that early. */
export function followPointer(press: PointerEvent, { onMove, onEnd, axis }: PointerFollower): () => void {
  const stop = new AbortController();
  // The press selects no text, takes nobody's keyboard and drags no scrolling area around.
  press.preventDefault();
  let isUndecided = axis !== undefined && press.pointerType !== "mouse";

  const follow = (type: "pointermove" | "pointerup" | "pointercancel", listener: (event: PointerEvent) => void) =>
    document.addEventListener(type, (event) => event.pointerId === press.pointerId && listener(event), stop);

  const end = (event: PointerEvent) => {
    stop.abort();
    onEnd(event);
  };

  follow("pointermove", (event) => {
    const x = Math.abs(event.clientX - press.clientX);
    const y = Math.abs(event.clientY - press.clientY);
    isUndecided &&= axis === "x" ? x <= y : y <= x;
    if (!isUndecided) {
      onMove(event);
    }
  });
  follow("pointerup", end);
  follow("pointercancel", end);
  return () => stop.abort();
}
