/*
 * Builds real frames and windows around the test page and checks which of them count as its own,
 * and to which frame a message belongs. Both answers rest on the chain of parents and on the
 * opener, so removing a frame must change them.
 */
import { expect, test } from "vitest";
import { isInside, isOwnWindow } from "./own-window";

function addFrame(page: Document): HTMLIFrameElement {
  return page.body.appendChild(page.createElement("iframe"));
}

test("the page believes itself, its frames and the windows that it opened", () => {
  const frame = addFrame(document);
  const inner = addFrame(frame.contentDocument as Document).contentWindow as Window;
  const opened = window.open("about:blank") as Window;
  // Its opener is the frame and it is its own parent, so neither way leads to this page.
  const openedByFrame = (frame.contentWindow as Window).open("about:blank") as Window;
  const foreign = { opener: null } as Window;
  // A top window is its own parent; that is what ends the climb in `isInside`.
  Object.assign(foreign, { parent: foreign });
  const cases: Array<[MessageEventSource | null, own: boolean]> = [
    [window, true],
    [frame.contentWindow, true],
    [inner, true],
    [opened, true],
    [openedByFrame, false],
    [foreign, false],
    [window.parent, window.parent === window],
    [new MessageChannel().port1, false],
    [null, false],
  ];
  expect(cases.map(([source]) => isOwnWindow(source))).toEqual(cases.map(([, own]) => own));

  // Once its frame is gone, the climb from the inner window ends at null instead of this window.
  frame.remove();
  expect(isOwnWindow(inner)).toBe(false);
  opened.close();
  openedByFrame.close();
});

test("a message is traced to the frame that shows its page", () => {
  const [payment, game] = [addFrame(document), addFrame(document)];
  const bank = addFrame(payment.contentDocument as Document).contentWindow;
  const isFrom = (source: Window | null) => [payment, game].map(({ contentWindow }) => isInside(source, contentWindow));
  expect([payment.contentWindow, bank, game.contentWindow, window, null].map(isFrom)).toEqual([
    [true, false],
    [true, false],
    [false, true],
    [false, false],
    [false, false],
  ]);
  payment.remove();
  // Neither has a window any more, which does not make them the same.
  expect(isFrom(null)).toEqual([false, false]);
});
