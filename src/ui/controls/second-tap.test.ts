/*
 * Checks which clicks the three functions let through, using events with made-up times in place of
 * real waiting. The functions listen on the document in the capture phase, so a click they stop
 * never reaches the listener that isHeard puts on the body. Watchers stay on the document until a
 * later tap or an input ends them, so the order of the taps within a test matters.
 */
import { expect, test } from "vitest";
import { ignoreHastyTaps, ignoreRepeatedTap, ignoreSecondTap } from "./second-tap";

/** A click that the page hears of whenever it has time, with the moment at which the player has made it. */
function tap(timeStamp: number, options: MouseEventInit = {}): MouseEvent {
  const event = new MouseEvent("click", { detail: 1, bubbles: true, cancelable: true, ...options });
  // The constructor takes no time, and the property is read-only, so the event gets one of its own
  // that hides it.
  Object.defineProperty(event, "timeStamp", { value: timeStamp });
  return event;
}

/** Whether anybody hears of a tap. */
function isHeard(event: MouseEvent): boolean {
  let heard = false;
  const onClick = () => {
    heard = true;
  };
  document.body.addEventListener("click", onClick, { once: true });
  document.body.dispatchEvent(event);
  // An ignored tap leaves the listener in place, and it would then hear the next one.
  document.body.removeEventListener("click", onClick);
  return heard;
}

test("the times of the taps make a double tap, however late a slow phone reports them", async () => {
  const now = performance.now();
  ignoreSecondTap(tap(now), true);
  // Real time passes the limit of 300 here, yet the tap made at 250 must still be ignored.
  await new Promise((resolve) => setTimeout(resolve, 350));
  expect(isHeard(tap(now + 250))).toBe(false);
  expect(isHeard(tap(now + 250, { clientX: 100 }))).toBe(true);
  expect(isHeard(tap(now + 250, { detail: 0 }))).toBe(true);
  // This one comes last because a tap after the limit removes the watcher.
  expect(isHeard(tap(now + 350))).toBe(true);

  ignoreSecondTap(tap(now), false);
  expect([isHeard(tap(now + 250)), isHeard(tap(now + 250, { detail: 2 }))]).toEqual([true, false]);
});

test("nobody has aimed at what has just come into sight, however many taps follow one another", () => {
  ignoreHastyTaps();
  const now = performance.now();
  // Each ignored tap moves the limit to 300 after itself: from about 300 to 500, 700 and 900, so
  // 950 is the first to be heard.
  expect([200, 400, 600, 950].map((time) => isHeard(tap(now + time)))).toEqual([false, false, false, true]);
});

test("who taps once more when the answer comes does not press what has taken the button's place", () => {
  const now = performance.now();
  const sent = tap(now - 2000);
  const button = document.createElement("button");
  // Dispatching gives the event its target, which ignoreRepeatedTap compares with that of later
  // taps.
  button.dispatchEvent(sent);
  ignoreRepeatedTap(sent, document.body);
  const taps = [tap(now + 400), tap(now + 400, { clientX: 100 }), tap(now + 900)];
  expect(taps.map(isHeard)).toEqual([false, true, true]);

  ignoreRepeatedTap(sent, document.body);
  document.body.dispatchEvent(new InputEvent("input"));
  expect(isHeard(tap(now + 400))).toBe(true);
});
