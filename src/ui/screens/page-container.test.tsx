/*
 * Draws page containers with the real window model and controller, while the window's size is
 * faked. The messages to the native client and the onContentShowed callback go into one list
 * together with the root's text size at that moment, so the tests can check order and size at
 * once. A changed size counts only after a resize event, and redrawing that follows from the model
 * has to be awaited.
 */
import { render, type VNode } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { WrapperComponent } from "../controls/wrapper-component";
import { type PageContainerProps, PokerWidgetPageContainer } from "./page-container";
import { PokerWidgetWindowController } from "./window-controller";
import { PokerWidgetWindowModel } from "./window-model";

/**
 * Stands outside the document; the container still finds the first page, because it searches from
 * its node's own root.
 */
const page = document.createElement("div");
/** What happens until the widget stands on the page, with the size of the text at that moment. */
let events: string[];
const fontSize = () => document.documentElement.style.fontSize;
const log = (event: string) => events.push(`${event} ${fontSize()}`);
/**
 * A timer fires after all pending microtasks, so state updates and the takeover that an unmounting
 * page queues are done by then.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve));

const draw = (props: PageContainerProps) =>
  render(
    <PokerWidgetPageContainer scopeName="PokerWidgets--a--0" onContentShowed={() => log("showed")} {...props} />,
    page,
  );

function resize(width: number, height: number): void {
  vi.spyOn(window, "innerWidth", "get").mockReturnValue(width);
  vi.spyOn(window, "innerHeight", "get").mockReturnValue(height);
}

beforeEach(() => {
  events = [];
  resize(1128, 700);
  const facade = Facade.instance();
  facade.registerParam("WrapperComponent", WrapperComponent);
  facade.registerParam("pokerWidgets", { send: log });
  facade.registerParam("PokerWidgets--rootRendering", true);
  // The model remembers that the size is known even when a widget goes, so each test needs a new
  // one to begin with nothing drawn.
  facade.registerModel("PokerWidgets--POKER_WIDGET_WINDOW_MODEL", new PokerWidgetWindowModel("PokerWidgets"));
  const controller = new PokerWidgetWindowController("PokerWidgets");
  facade.registerController(controller.getType(), controller);
});

afterEach(() => {
  // Unmounting comes first: it takes the pages out of the module's set, so the microtask that it
  // queues finds nobody to write the size again.
  render(null, page);
  document.documentElement.style.fontSize = "";
  vi.restoreAllMocks();
});

test("nothing is drawn before the text has the size that makes the widget fill the page", async () => {
  // The device is turned before the widget's modules have arrived.
  resize(564, 700);
  window.dispatchEvent(new Event("resize"));
  draw({ width: 564, className: "own", children: <p>content</p> });
  expect(page.innerHTML).toBe('<div class="poker-widget-page own"></div>');
  expect(fontSize()).toBe("100%");
  await soon();
  expect(page.innerHTML).toBe('<div class="poker-widget-page own"><p>content</p></div>');
  // The content is mounted before the container's componentDidUpdate runs, so the client hears of
  // it first.
  expect(events).toEqual(["on-rendered 100%", "showed 100%"]);

  const content = page.querySelector("p");
  resize(1128, 700);
  window.dispatchEvent(new Event("resize"));
  await soon();
  expect(fontSize()).toBe("200%");
  expect(page.querySelector("p")).toBe(content);
  expect(events).toHaveLength(2);

  // The size is known now: another widget is drawn at once.
  render(null, page);
  draw({ width: 564, children: "content" });
  expect(page.textContent).toBe("content");
  await soon();
  // There is no "showed" here: content that is allowed from the first drawing was never held back.
  expect(events.slice(2)).toEqual(["on-rendered 200%"]);
});

test("the smaller of both ratios sets the scale, the width alone where there is no height", () => {
  // The window is 1128 by 700. For 564 by 1400 the ratios are 2 and 0.5, so the text gets 50%; a
  // height of 0 counts as none, and without a width the scale is 1.
  const cases: [width: number | undefined, height: number | null | undefined, size: string][] = [
    [564, null, "200%"],
    [564, 0, "200%"],
    [564, 1400, "50%"],
    [1128, 350, "100%"],
    [undefined, undefined, "100%"],
  ];
  for (const [width, height, size] of cases) {
    draw({ width, height });
    expect([width, height, fontSize()]).toEqual([width, height, size]);
  }
  // Without children there is no content to announce.
  expect(events).toEqual([]);
});

test("of several pages the first one sets the size of the text, and the next one when that has gone", async () => {
  const Page = (props: PageContainerProps) => <PokerWidgetPageContainer scopeName="PokerWidgets--a--0" {...props} />;
  const show = async (...pages: VNode[]) => {
    render(pages, page);
    await soon();
    return fontSize();
  };
  const inner = <Page width={1128}>inner</Page>;
  const first = (
    <Page key="first" width={564}>
      {inner}
    </Page>
  );
  const second = (
    <Page key="second" width={282}>
      {inner}
    </Page>
  );
  // The outer page comes before its inner one in the document, so 1128 / 564 counts and not the
  // inner 1128 / 1128.
  expect(await show(first)).toBe("200%");
  expect(await show(first, second)).toBe("200%");
  resize(564, 700);
  window.dispatchEvent(new Event("resize"));
  expect(await show(first, second)).toBe("100%");
  expect(await show(second)).toBe("200%");
  // The first page is mounted later this time but stands in front again: the place in the document
  // decides, not the age.
  expect(await show(first, second)).toBe("100%");
});

test("inside a page of somebody else the widget is drawn at once and sizes nothing", () => {
  Facade.instance().registerParam("PokerWidgets--rootRendering", false);
  draw({ width: 564, children: "content" });
  expect(page.textContent).toBe("content");
  expect(events).toEqual(["on-rendered "]);
});
