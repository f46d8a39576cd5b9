/*
 * Plays the loader of themes against the themes controller and checks what the model, the page's
 * sheets and the callers then see. The controller announces the requests it needs, the setup
 * collects them, and a test answers by calling success or failed itself, so it alone decides the
 * order of arrival. Setup builds a new model and controller on the shared facade, and the first
 * theme is asked for without a change being sent. The last test stands apart: it feeds records
 * straight to the parser.
 */
import { beforeEach, expect, test } from "vitest";
import { operator } from "#operator";
import { addThemeSheets } from "../../runtime/components/style-sheets";
import { Facade } from "../../runtime/facade/facade";
import { type GameThemeRecord, ThemeParser } from "./theme-parser";
import { type LoadThemeRequest, PokerWidgetThemesController, type UiThemeRequest } from "./themes-controller";
import { PokerWidgetThemesModel } from "./themes-model";

const SCOPE = "PokerWidgets";
const BLACK = "UI_PHONE_BLACK";
const BLUE = "UI_PHONE_BLUE";
const DARK = "UI_PHONE_DARK";

let requests: LoadThemeRequest[] = [];
let alerts: unknown[] = [];
let model: PokerWidgetThemesModel;

/**
 * The theme's own color is set to its key, so the color that the model shows tells whose looks
 * were applied.
 */
const root = (color: string) => ({ styles: { v_default_c_dark: { POKER_WIDGETS: { color, variant: "default" } } } });
/**
 * Finds the oldest request for a key. A repeated request for the same key must be taken by its
 * index instead.
 */
const request = (key: string) => requests.find(({ themeKey }) => themeKey === key) as LoadThemeRequest;
const arrive = (key: string) => request(key).success({ getData: () => ({ root: root(key) }) });
/**
 * The key travels as uiTheme, the wire name set below. Without a themeKey the field is sent as
 * undefined.
 */
const change = ({ themeKey, ...data }: Partial<UiThemeRequest>) =>
  Facade.instance().sendNotification(`${SCOPE}--PW_CHANGE_THEME`, { data: { ...data, uiTheme: themeKey } });
const shown = () => [model.getCurrentUiThemeKey(), model.getActiveColor(), model.getThemeVersion()];

// Native clients name it differently.
operator.wireNames.themeKey = "uiTheme";

beforeEach(() => {
  requests = [];
  alerts = [];
  const facade = Facade.instance();
  // Params and listeners come before the controller: its first request goes out during this setup
  // and would otherwise be missed.
  for (const [name, value] of Object.entries({ uiThemeKey: BLACK, variant: "default", color: "dark" })) {
    facade.registerParam(`${SCOPE}--${name}`, value);
  }
  facade.addNotificationListener("LOAD_THEME_REQUEST", (data) => requests.push(data as LoadThemeRequest));
  facade.addNotificationListener(`${SCOPE}--POKER_WIDGET_SHOW_ERROR`, (data) => alerts.push(data));
  model = new PokerWidgetThemesModel(SCOPE);
  facade.registerModel(model.getType(), model);
  const controller = new PokerWidgetThemesController(SCOPE);
  facade.registerController(controller.getType(), controller);
});

test("the page begins with the names of its first theme and gets its looks when they arrive", () => {
  expect(shown()).toEqual([BLACK, "dark", 0]);
  expect(model.getTheme()).toBeNull();
  arrive(BLACK);
  expect(shown()).toEqual([BLACK, BLACK, 1]);
  // The theme is already loaded, so the change applies at once. The color asked for wins over the
  // theme's own, and the version rises to 2.
  change({ themeKey: BLACK, color: "red" });
  expect(shown()).toEqual([BLACK, "red", 2]);
  // Without a key the change is ignored, even though it names a color.
  change({ color: "green" });
  expect(shown()).toEqual([BLACK, "red", 2]);
  expect(requests).toHaveLength(1);
});

test("the newest theme wins, whichever arrives first; everybody who asked is answered", () => {
  const told: string[] = [];
  const ask = (themeKey: string, color: string) => change({ themeKey, color, success: () => told.push(color) });
  ask(BLUE, "first");
  ask(BLUE, "second");
  // One answer serves both callers, the latest first, and the latest color is the one applied.
  arrive(BLUE);
  expect(shown()).toEqual([BLUE, "second", 1]);
  expect(told).toEqual(["second", "first"]);
  // The overtaken theme is kept as loaded but not shown, so the version stays at 1.
  arrive(BLACK);
  expect(shown()).toEqual([BLUE, "second", 1]);
  expect(model.getThemeLoadState(BLACK)).toBe("LOADED");
});

// Either BLACK arrives while DARK is pending and is held back at version 0, or it arrives after
// DARK has failed. Both ways end with BLACK at version 1.
test.each([true, false])("a theme that fails gives its place back to the one before (arrived: %s)", (isHere) => {
  change({ themeKey: DARK });
  if (isHere) {
    arrive(BLACK);
    expect(model.getThemeVersion()).toBe(0);
  }
  request(DARK).failed(new Error("Theme not exist!"));
  if (!isHere) {
    arrive(BLACK);
  }
  expect(shown()).toEqual([BLACK, BLACK, 1]);
  expect(alerts).toEqual([{ text: "Failed change theme!" }]);
  // A failed theme may be asked for again, which makes the third request after BLACK and DARK.
  // Here the caller's own failed callback receives the error.
  change({ themeKey: DARK, failed: (error) => alerts.push(error) });
  expect(requests).toHaveLength(3);
  requests[2]?.failed(new Error("Theme not exist!"));
  expect(alerts[1]).toEqual({ message: "Failed change theme!" });
});

test("a theme without a root for this page changes nothing, unless it is the first", () => {
  // The themes of this test have a root for the dark color only, so with "light" no root fits.
  Facade.instance().registerParam(`${SCOPE}--color`, "light");
  arrive(BLACK);
  expect(alerts).toEqual([]);
  change({ themeKey: BLUE });
  arrive(BLUE);
  // BLACK was applied as the first theme despite the missing root. BLUE is refused with one alert,
  // and the version stays at 1.
  expect(shown()).toEqual([BLACK, BLACK, 1]);
  expect(alerts).toHaveLength(1);
});

test("only the sheets of the applied theme count, also after a way back", () => {
  const element = document.body.appendChild(document.createElement("p"));
  const heights = { black: "10px", blue: "20px" };
  for (const [theme, height] of Object.entries(heights)) {
    addThemeSheets(theme, { test: `p { height: ${height} }` });
  }
  const height = () => getComputedStyle(element).height;
  // The blue sheet was added last and would win by the order of the rules if sheets of unapplied
  // themes counted.
  expect(height()).not.toBe("20px");
  arrive(BLACK);
  expect(height()).toBe("10px");
  change({ themeKey: BLUE });
  arrive(BLUE);
  expect(height()).toBe("20px");
  change({ themeKey: BLACK });
  expect(height()).toBe("10px");
  element.remove();
});

test("records of a game's theme build on one another", () => {
  const parse = (...records: GameThemeRecord[]) => new ThemeParser().parse([records]);
  // This record has no _t, so it is missing from the result and serves only as a base for c and d.
  const part = { _key: "part", from: { x: 1, y: 1 }, duration: "12px" };
  // With _ext the record's own values win: c gets y 2 and duration 5. With _mix the mixin wins: d
  // gets y 1 and duration 12, and keeps its z. Texts such as "3" and "12px" become numbers, the
  // unknown field is dropped, and the record without a _key is left out.
  expect(
    parse(
      part,
      { _key: "a", _t: "seat", zIndex: "3", other: 1 },
      { _key: "b", _ext: "a", direction: "up" },
      { _key: "c", _ext: "part", _t: "animation", from: { y: 2 }, duration: 5 },
      { _key: "d", _mix: ["part"], _t: "animation", from: { y: 2, z: 2 }, duration: 5 },
      { _t: "seat" },
    ),
  ).toEqual({
    a: { zIndex: 3, direction: "none", type: "seat" },
    b: { zIndex: 3, direction: "none", type: "seat" },
    c: { duration: 5, from: { x: 1, y: 2 }, type: "animation" },
    d: { duration: 12, from: { x: 1, y: 1, z: 2 }, type: "animation" },
  });
  const broken: Array<[GameThemeRecord, string]> = [
    [{ _key: "a", _ext: "b" }, "Parent b not found for child a"],
    [{ _key: "a", _mix: ["b"] }, "Not found mixin b for a"],
    [{ _key: "a", _t: "b" }, "Not exist data converter for type b!"],
  ];
  for (const [record, message] of broken) {
    expect(() => parse(record)).toThrow(message);
  }
});
