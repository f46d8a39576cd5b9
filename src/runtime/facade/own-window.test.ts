import { expect, test } from "vitest";
import { isOwnWindow } from "./own-window";

function addFrame(page: Document): HTMLIFrameElement {
  return page.body.appendChild(page.createElement("iframe"));
}

test("the page believes itself, its frames and the windows that it opened", () => {
  const frame = addFrame(document);
  const inner = addFrame(frame.contentDocument as Document).contentWindow as Window;
  const opened = window.open("about:blank") as Window;
  const openedByFrame = (frame.contentWindow as Window).open("about:blank") as Window;
  const foreign = { opener: null } as Window;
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

  frame.remove();
  expect(isOwnWindow(inner)).toBe(false);
  opened.close();
  openedByFrame.close();
});
