/*
 * Draws the root container onto a test page and checks its frame, its reports to the launcher, the
 * screens over it and, for the embedded root, keys and long touches. beforeEach registers simple
 * containers as params next to the real screens model and controller, so that a notification such
 * as PW_SHOW_SCREEN changes what is drawn. Drawing after such a change is put off, so the tests
 * wait with soon before they look at the page.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { createTestPage } from "../../../tests/test-page";
import { withCommonContext, withThemeContext } from "../../runtime/components/contexts";
import { PokerWidgetBaseContainer } from "../../runtime/components/scope-container";
import { Facade } from "../../runtime/facade/facade";
import { BaseModel } from "../../runtime/models/base-model";
import { PokerWidgetType } from "../../runtime/names/widget-types";
import { ErrorBoundaryContainer } from "../controls/error-boundary-container";
import { Panel } from "../controls/panel";
import { PokerWidgetEmbeddedRootContainer } from "./embedded-root-container";
import { PokerWidgetRootContainer, type RootContainerProps } from "./root-container";
import { PokerWidgetScreensController } from "./screens-controller";
import { PokerWidgetScreensModel } from "./screens-model";
import { WidgetProvider } from "./widget-provider";
import { PokerWidgetWrapperContainer } from "./wrapper-container";

const page = createTestPage();
const ENTRY = "PokerWidgets--promo--1";
const facade = () => Facade.instance();
/**
 * A timeout of zero comes after the promise callbacks that are already queued, so drawing put off
 * by a model change is done by then.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve));

/**
 * A second call with the same Root updates the one on the page and gives it new props; after a
 * render with null it mounts a new one.
 */
function draw(props: RootContainerProps, Root: typeof PokerWidgetRootContainer = PokerWidgetRootContainer): void {
  render(<Root scopeName="PokerWidgets" {...props} />, page);
}

/** Calls the spy with the name and the data of each of the notifications. */
function listen(...names: string[]) {
  const heard = vi.fn();
  names.forEach((name) => facade().addNotificationListener(name, (data) => heard(name, data)));
  return heard;
}

function registerModel(name: string, data: object): BaseModel {
  const model = new BaseModel(`PokerWidgets--${name}`, data, {});
  facade().registerModel(model.getType(), model);
  return model;
}

beforeEach(() => {
  // The entry of promo has a wrapper and falls back to contentContainer, while cashier names its
  // container through contentContainerType and has no wrapper. The tests use the two for both ways
  // through renderPokerWidget.
  const params: Record<string, unknown> = {
    WIDGET_PROVIDER: withThemeContext(withCommonContext(WidgetProvider)),
    ERROR_BOUNDARY_CONTAINER: ErrorBoundaryContainer,
    Panel,
    pokerWidgetTypeEnum: new PokerWidgetType(),
    widgetsWithoutEntry: ["cashier"],
    popupKeyMap: { okPopup: "enter", closePopup: "esc" },
    hotKeysEnabled: true,
    isTouchScreen: true,
    isOldWidgetsDesign: true,
    mainClassName: "main",
    "PokerWidgets--design": "phone",
    "PokerWidgets--isEmbedded": true,
    "PokerWidgets--PokerWidgetPrompt": ({ id, data }: { id: number; data: { text: string } }) => (
      <b>{`${id}${data.text}`}</b>
    ),
    // There is no scope in this name, for screens whose containerScopeName is empty: createScreen
    // then takes the component by its bare name.
    PlainPrompt: ({ id }: { id: number }) => <i>{id}</i>,
    [`${ENTRY}--wrapperContainer`]: PokerWidgetWrapperContainer,
    [`${ENTRY}--screenType`]: "POPUP",
    [`${ENTRY}--contentContainer`]: ({ scopeName }: { scopeName: string }) => <p>{scopeName}</p>,
    "PokerWidgets--cashier--contentContainerType": "POKER_WIDGET_CASHIER_CONTAINER",
    "PokerWidgets--cashier--POKER_WIDGET_CASHIER_CONTAINER": () => <p>cashier</p>,
  };
  Object.entries(params).forEach(([name, value]) => facade().registerParam(name, value));
  facade().registerModel("PokerWidgets--POKER_WIDGET_SCREENS_MODEL", new PokerWidgetScreensModel("PokerWidgets"));
  const controller = new PokerWidgetScreensController("PokerWidgets");
  facade().registerController(controller.getType(), controller);
});

test("the frame of a widget tells its look, its language and its kind", async () => {
  registerModel("POKER_WIDGET_LOCALIZATION_MODEL", { currentLocale: "ru" });
  draw({ widgetType: "cashier" });
  const frame = page.querySelector(".poker-root.widget-root > .poker-widget");
  expect(frame?.className).toBe(
    "poker-widget cashier qt-wrapper main poker-widget-design-phone locale-ru PokerWidgets embedded permanent_widget old-widgets-design",
  );
  expect([...(frame?.children ?? [])].map((child) => child.className)).toEqual([
    "poker-widget-content",
    "tooltip-portals pw-tooltip-portals",
    "portals pw-portals poker-widget-design-phone",
    "pw-context-menu-root pw-portals poker-widget-design-phone",
  ]);
  expect(page.querySelector(".poker-widget-content")?.innerHTML).toBe("<p>cashier</p>");

  // The key ends up in the class for old widgets as its colours alone: UI_PHONE_BLUE_WHITE gives
  // blue_white.
  const theme = { themeVariant: "default", themeColor: "dark", theme: {}, themeKey: "UI_PHONE_BLUE_WHITE" };
  registerModel("POKER_WIDGET_THEMES_MODEL", theme);
  await soon();
  expect(frame?.className).toContain(
    "PokerWidgets PokerWidgets_v_default PokerWidgets_c_dark PokerWidgets_old_widgets_c_blue_white embedded",
  );

  facade().registerParam("PokerWidgets--isEmbedded", false);
  facade().registerParam("isOldWidgetsDesign", false);
  render(null, page);
  draw({ widgetType: "promo" });
  expect(page.querySelector(".poker-widget")?.className).toMatch(/_blue_white not_permanent_widget$/);
  expect(page.querySelector(".poker-widget")?.children).toHaveLength(1);
});

test("a widget with a key reports itself and waits for its entry", async () => {
  const heard = listen("WIDGET_MOUNTED", "WIDGET_UPDATE_PROPS", "WIDGET_UNMOUNTED");
  // toEqual passes over members that are undefined, so widgetProps without a tab and the depth of
  // an outermost root need no mention.
  const entry = (tab?: string) => ({ widgetType: "promo", widgetKey: "1", widgetProps: tab && { tab }, keep: false });
  // Without a key neither mounting, nor new props, nor unmounting is reported.
  draw({ widgetType: "cashier" });
  draw({ widgetType: "cashier", className: "other" } as RootContainerProps);
  render(null, page);
  expect(heard).not.toHaveBeenCalled();

  draw({ widgetType: "promo", widgetKey: "1" });
  expect(page.querySelector(".poker-widget-content")?.innerHTML).toBe("");
  const countWidget = (name: string) => facade().sendNotification(`PokerWidgets--${name}`, ENTRY);
  // This raises the count of the entry in activeWidgets above 0, which is what showPokerWidget
  // waits for. Mounting the root has not done it, so the content was empty until now.
  countWidget("PW_WIDGET_MOUNTED");
  await soon();
  expect(page.querySelector(".poker-widget-content")?.innerHTML).toBe(
    `<div class="poker-widget-wrapper screen-type-popup"><p>${ENTRY}</p></div>`,
  );
  draw({ widgetType: "promo", widgetKey: "1", widgetProps: { tab: "a" } });
  countWidget("PW_WIDGET_UNMOUNTED");
  await soon();
  expect(page.querySelector(".poker-widget-content")?.innerHTML).toBe("");
  render(null, page);
  // The update carries the props that come, not those that were there before, and the unmount
  // repeats the last ones.
  expect(heard.mock.calls).toEqual([
    ["WIDGET_MOUNTED", entry()],
    ["WIDGET_UPDATE_PROPS", entry("a")],
    ["WIDGET_UNMOUNTED", entry("a")],
  ]);
});

test("a screen that cannot be drawn is closed, and the others stay", async () => {
  const draws = vi.fn(() => {
    throw new Error("no such picture");
  });
  facade().registerParam("PokerWidgets--Broken", draws);
  draw({ widgetType: "cashier" });
  for (const prototype of ["Broken", "PokerWidgetPrompt"]) {
    const screen = { prototype, containerScopeName: "PokerWidgets", data: { text: "b" } };
    facade().sendNotification("PokerWidgets--PW_SHOW_SCREEN", screen);
    await soon();
  }
  await soon();
  // Broken took id 1 and was drawn once; its boundary then had it hidden. The next screen got id 2
  // and draws as 2b beside the untouched content.
  expect([page.querySelector(".poker-widget-content")?.innerHTML, draws.mock.calls.length]).toEqual([
    "<p>cashier</p><b>2b</b>",
    1,
  ]);
});

test("screens lie over the widget that they belong to, or over all", async () => {
  const heard = listen("PokerWidgets--PW_SCREEN_SHOWN", "PokerWidgets--PW_SCREENS_HIDDEN");
  const show = (screen: object) =>
    facade().sendNotification("PokerWidgets--PW_SHOW_SCREEN", { scopeName: "PokerWidgets", type: "POPUP", ...screen });
  const hide = (request: object) => facade().sendNotification("PokerWidgets--PW_HIDE_SCREEN", request);
  const screens = () => [...page.querySelectorAll("b, i")].map((screen) => screen.textContent);
  // The entry is not counted as active in this test, so there is no content, yet the screens are
  // drawn: renderLayers does not tie them to showPokerWidget.
  draw({ widgetType: "promo", widgetKey: "1" });

  show({ prototype: "PokerWidgetPrompt", data: { text: "a" }, unique: true });
  show({ prototype: "PokerWidgetPrompt", data: { text: "a" }, unique: true });
  show({ prototype: "PlainPrompt", containerScopeName: "", widgetScope: ENTRY });
  show({ prototype: "PlainPrompt", containerScopeName: "", widgetScope: "PokerWidgets--promo--2" });
  show({ prototype: "Unknown" });
  show({ prototype: "PokerWidgetPrompt", data: { text: "b" }, unique: true });
  await soon();
  // The unique prompt keeps id 1 and gets the text b. Screen 2 belongs to this entry, 3 belongs to
  // promo--2 and is filtered out, and 4 has no container to draw.
  expect(screens()).toEqual(["1b", "2"]);
  // Six requests tell of four new screens, as the repeated unique ones bring none. The undefined
  // at the end comes from PW_SCREENS_HIDDEN, whose data is a list without an id: the screen that
  // could not be drawn is closed.
  expect(heard.mock.calls.map(([, { id }]) => id)).toEqual([1, 2, 3, 4, undefined]);

  heard.mockClear();
  hide({ prototype: "PlainPrompt" });
  hide({ id: 1 });
  hide({ scopeName: "other" });
  await soon();
  expect(screens()).toEqual([]);

  render(null, page);
  draw({ widgetType: "cashier" });
  // These are the widget's own screens, from the model in its content scope PokerWidgets--cashier
  // and not from the stack that all widgets share.
  const own = { screens: [{ id: 7, prototype: "PlainPrompt", containerScopeName: "" }] };
  registerModel("cashier--WIDGET_SCREENS_MODEL", own);
  await soon();
  expect(screens()).toEqual(["7"]);
  expect(heard.mock.calls.map(([name, hidden]) => [name, hidden.map(({ id }: { id: number }) => id)])).toEqual([
    ["PokerWidgets--PW_SCREENS_HIDDEN", [3, 2]],
    ["PokerWidgets--PW_SCREENS_HIDDEN", [1]],
  ]);
});

test("a widget learns when it comes into sight and when it leaves it", () => {
  const heard = listen(`${ENTRY}--PW_ON_SHOW`, `${ENTRY}--PW_ON_HIDE`);
  // The second MOUNTED is silent, since the widget is in sight already. One UNMOUNTED more than
  // there were mounts does not upset the count: the last MOUNTED tells SHOW again.
  const steps = ["MOUNTED", "MOUNTED", "UNMOUNTED", "UNMOUNTED", "UNMOUNTED", "MOUNTED"];
  steps.forEach((step) => facade().sendNotification(`PokerWidgets--PW_WIDGET_${step}`, ENTRY));
  expect(heard.mock.calls.map(([name]) => name.split("_").pop())).toEqual(["SHOW", "HIDE", "HIDE", "SHOW"]);
});

test("everything is drawn again when the language or the currencies change, however soon after one another", async () => {
  let drawn = 0;
  class Counter extends PokerWidgetBaseContainer {
    override render() {
      drawn++;
      return null;
    }
  }
  facade().registerParam("PokerWidgets--cashier--POKER_WIDGET_CASHIER_CONTAINER", Counter);
  draw({ widgetType: "cashier" });
  const model = facade().getModel("PokerWidgets--POKER_WIDGET_SCREENS_MODEL") as PokerWidgetScreensModel;
  const stamps = ["LOCALE_CHANGED", "CURRENCIES_CHANGED", "FORCE_RENDER"].map((name) => {
    facade().sendNotification(`PokerWidgets--POKER_WIDGET_${name}`);
    return model.getRenderStamp();
  });
  // Three changes in a row without a pause give three stamps. An equal one would leave the root's
  // context as it was, and the containers below would not be drawn again.
  expect(new Set(stamps).size).toBe(3);
  await soon();
  // Once for the mount and once for the three changes together, as they are drawn in one go.
  expect(drawn).toBe(2);
});

test("Enter and Esc are the buttons of the native client", () => {
  facade().registerParam("widgetType", "cashier");
  const heard = listen("PokerWidgets--cashier--WA_OK", "PokerWidgets--cashier--WA_CLOSE", "SHOW_ALL_ERROR");
  draw({ widgetType: "cashier" }, PokerWidgetEmbeddedRootContainer as never);
  // dispatchEvent returns false when a listener has called preventDefault, which needs a
  // cancelable event; so false means here that the key was taken.
  const press = (init: KeyboardEventInit) =>
    page
      .querySelector(".poker-widget-content")
      ?.dispatchEvent(new KeyboardEvent("keydown", { bubbles: true, cancelable: true, ...init }));
  expect(press({ key: "Enter" })).toBe(false);
  expect(press({ key: "Escape" })).toBe(false);
  expect(press({ key: "PageUp", ctrlKey: true, altKey: true })).toBe(false);
  expect(press({ key: "a" })).toBe(true);
  expect(page.querySelector<HTMLElement>(".poker-widget-content")?.tabIndex).toBe(-1);
  expect(heard.mock.calls).toEqual([
    ["PokerWidgets--cashier--WA_OK", { widgetType: "cashier" }],
    ["PokerWidgets--cashier--WA_CLOSE", { widgetType: "cashier" }],
    ["SHOW_ALL_ERROR", undefined],
  ]);
});

test("three long touches show what has gone wrong", async () => {
  const errors = registerModel("POKER_WIDGET_ERROR_MODEL", { listErrors: ["one", "two"], showed: false });
  const heard = listen("SHOW_ALL_ERROR");
  // The hr stops its touchstart from bubbling, so listeners above it hear the end of a touch
  // without its beginning.
  const content = () => [<canvas key={1} />, <hr key={2} onTouchStart={(event) => event.stopPropagation()} />];
  Object.entries({ wrapper: "qt", "cashier--POKER_WIDGET_CASHIER_CONTAINER": content }).forEach(([name, value]) =>
    facade().registerParam(`PokerWidgets--${name}`, value),
  );
  facade().registerParam("widgetType", "cashier");
  draw({ widgetType: "cashier" }, PokerWidgetEmbeddedRootContainer as never);
  // With the clock alone replaced, timers run on as usual, and touches of several seconds take no
  // real time.
  vi.useFakeTimers({ toFake: ["Date"] });
  // A pause is the time before the touch with the same index, and both are in milliseconds. Three
  // touches of 3001 with pauses of 2000 count, while a pause of 2500 or a touch of 1000 in between
  // breaks the row, and touches on a canvas do not count at all. The 9000 in front keeps a case
  // apart from the one before.
  const cases: [pauses: number[], touches: number[], count: number, target?: string][] = [
    [[0, 1000, 1000], [3500, 3500, 3500], 1],
    [[9000, 1000, 2500], [3500, 3500, 3500], 0],
    [[9000, 1000, 1000, 1000], [3500, 3500, 1000, 3500], 0],
    [[9000, 1000, 1000], [4000, 4000, 4000], 0, "canvas"],
    // Somebody keeps the start of each touch for himself, as sliders do.
    [[9000, 1000, 1000], [100, 100, 100], 0, "hr"],
    [[9000, 2000, 2000], [3001, 3001, 3001], 1],
  ];
  for (const [pauses, touches, count, target = ".poker-widget-content"] of cases) {
    heard.mockClear();
    touches.forEach((length, index) => {
      vi.setSystemTime(Date.now() + (pauses[index] ?? 0));
      page.querySelector(target)?.dispatchEvent(new TouchEvent("touchstart", { bubbles: true }));
      vi.setSystemTime(Date.now() + length);
      page.querySelector(target)?.dispatchEvent(new TouchEvent("touchend", { bubbles: true }));
    });
    expect([pauses, touches, heard.mock.calls.length]).toEqual([pauses, touches, count]);
  }
  vi.useRealTimers();

  // SHOW_ALL_ERROR has been sent by now, but the list depends on showed in the error model, which
  // is still false.
  expect(page.querySelector(".widgetErrors")).toBe(null);
  Object.entries({ clientId: "op1", skin: "dark", appVersion: "9", revision: "7c" }).forEach(([name, value]) =>
    facade().registerParam(name, value),
  );
  errors.setParam("showed", true);
  await soon();
  // The design and the widget come from the params registered earlier, 9.7c is appVersion and
  // revision joined, and an empty line follows each error.
  expect([...page.querySelectorAll(".widgetErrors > *")].map((part) => part.textContent)).toEqual([
    "Close",
    "CSS test",
    'clientId: "op1", skin: "dark", design: "phone", widget: "cashier" - 9.7c',
    "one\n\ntwo\n\n",
  ]);
});
