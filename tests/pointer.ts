import { cdp } from "vitest/browser";

type Place = readonly [x: number, y: number];

/** A place of the page as the browser's input knows it: the tests run in a frame. */
function toInput([x, y]: Place) {
  const { left, top, width } = (window.frameElement as HTMLElement).getBoundingClientRect();
  const scale = width / innerWidth;
  return { x: left + x * scale, y: top + y * scale };
}

/** Presses a real mouse at the first place, takes it along the others and lets go. */
export async function dragMouse(...places: Place[]): Promise<void> {
  const send = (type: "mouseMoved" | "mousePressed" | "mouseReleased", place: Place) =>
    cdp().send("Input.dispatchMouseEvent", { type, ...toInput(place), button: "left", clickCount: 1 });
  await send("mousePressed", places[0]!);
  for (const place of places.slice(1)) {
    await send("mouseMoved", place);
  }
  await send("mouseReleased", places.at(-1)!);
}

/** The same with a finger. */
export async function dragFinger(...places: Place[]): Promise<void> {
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...touches: Place[]) =>
    cdp().send("Input.dispatchTouchEvent", { type, touchPoints: touches.map(toInput) });
  await send("touchStart", places[0]!);
  for (const place of places.slice(1)) {
    await send("touchMove", place);
  }
  await send("touchEnd");
}
