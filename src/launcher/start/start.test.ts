/*
 * Launches whole pages with changed modules, addresses or operator settings and checks what comes
 * of them: the order of loading, the parameters, the messages to the client, the failures and the
 * themes. Results are read from two sides, the Facade with its parameters and controllers, and the
 * messages and elements that launchPage hands out. The operator object is shared by all tests
 * here, so those that write to it undo that in their last lines.
 */
import { expect, test, vi } from "vitest";
import { operator } from "#operator";
import { launchPage } from "../../../tests/launch-page";
import { modules as pageModules } from "../../modules";
import { BaseController } from "../../runtime/controllers/base-controller";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import type { Params } from "../../runtime/names/params";
import type { PokerWidgetThemesController } from "../theming/themes-controller";
import type { PageModule, PageModules } from "./page-modules";

const param = (name: keyof Params | `PokerWidgets--${string}`) => Facade.instance().getParam(name);

/**
 * The name given here ends up in the list of controllers, as PokerWidgets--core for "core", which
 * lets a later step see that the module has run.
 */
const moduleNamed = (name: string): PageModule => ({
  default: class extends BaseController {
    constructor(scope: string) {
      super(`${scope}--${name}`);
    }
  },
});

test("the modules of the start run one after another, then the client hears of it", async () => {
  const steps: string[] = [];
  // Notes the module's name and then the controllers that exist when it is asked for. Core finds
  // only the launcher; cashier also finds PokerWidgets--core, so core was not just fetched but run
  // before cashier was requested.
  const load = (name: string) => async () => {
    steps.push(name, ...Facade.instance().getControllers().keys());
    return moduleNamed(name);
  };
  await launchPage("widgetType=cashier", {
    core: load("core"),
    start: { cashier: load("cashier"), login: load("login"), "new-form": load("new-form") },
  });
  for (const name of ["POKER_WIDGET_INIT", "POKER_WIDGETS_READY"]) {
    // Name and data are pushed as two items, so a notification without data leaves undefined in
    // the list.
    Facade.instance().addNotificationListener(`PokerWidgets--${name}`, (data) => steps.push(name, data));
  }
  await vi.waitFor(() => expect(steps).toContain("POKER_WIDGETS_READY"));
  const launcher = "POKER_WIDGET_LAUNCHER";
  // The loaders of login and new-form do not appear, because the address names only cashier.
  expect(steps).toEqual([
    ...["core", launcher],
    ...["cashier", launcher, "PokerWidgets--core"],
    ...["POKER_WIDGET_INIT", undefined],
    ...["POKER_WIDGETS_READY", { version: "9.8.1.74c23cd", clientId: "quillfen" }],
  ]);
  expect(param("widgetsWithoutEntry")).toContain("new-form");
});

// A missing or empty key becomes "0". The client's id stays encoded as it stands in the address,
// and the skin follows it unless the address names one, as in the last row.
test.each<[query: string, widgetType: string, widgetKey: string, clientId: string, skin: string]>([
  ["", "", "0", "quillfen", "quillfen"],
  ["widgetType=promo&widgetKey=3&clientId=a%20b&appVersion=1", "promo", "3", "a%20b", "a%20b"],
  ["widgetType&widgetKey=&clientId=op1&skin=dark", "", "0", "op1", "dark"],
])('the address "?%s" names the widget and the operator', async (query, ...expected) => {
  // Core never arrives, so these parameters must be set before any module is there.
  await launchPage(query, { core: () => new Promise(() => {}) });
  expect([param("widgetType"), param("widgetKey"), param("clientId"), param("skin")]).toEqual(expected);
  // The second address asks for version 1 and does not get it.
  expect(param("appVersion")).toBe("9.8.1");
});

test("the first configuration of the client counts, for known names only, and sets the language", async () => {
  const { hear } = await launchPage("widgetType=template&lang=es");
  // An unknown name is dropped at the top and inside a widget's object alike, and widgetType is
  // not taken from the client either. What remains of the inner object is flattened: gameId
  // becomes widget-promo[gameId].
  globalThis.pokerWidgets.init?.({ lang: "ru_RU", foo: 1, widgetType: "promo", "widget-promo": { gameId: 7, foo: 1 } });
  // Neither this call nor lang=es in the address may win over the first configuration.
  globalThis.pokerWidgets.init?.({ lang: "it" });
  await hear("on-rendered");
  expect(param("PokerWidgets--lang")).toBe("ru_RU");
  expect(param("PokerWidgets--foo")).toBeUndefined();
  expect(param("PokerWidgets--widgetType")).toBeUndefined();
  expect(param("PokerWidgets--widget-promo[gameId]")).toBe(7);
  expect(param("PokerWidgets--widget-promo[foo]")).toBeUndefined();
  // The locale is kept whole as ru_RU, while its texts are filed under the language alone, ru.
  expect(Facade.instance().getModel("PokerWidgets--POKER_WIDGET_LOCALIZATION_MODEL")).toMatchObject({
    _data: { currentLocale: "ru_RU", localeTexts: { ru: { "pw-refresh": "Обновить" } } },
  });
});

test("settings reach a widget, its entries and the helpers outside", async () => {
  operator.settings.maxFileSize = 1_000_000;
  const { hear } = await launchPage(
    "widgetType=template&widget-template[currency]=EUR&logAPIErrors=true&useCurrencyConversion=true",
  );
  globalThis.pokerWidgets.init?.({ fpToken: "t" });
  await hear("on-rendered");
  // The address sets the currency for the widget's type; its entry has the key 0, as the address
  // names none, and must see the same value.
  expect(["template", "template--0"].map((scope) => param(`PokerWidgets--${scope}--currency`))).toEqual(["EUR", "EUR"]);
  // The word true in the address arrives as a boolean. Neither the address nor the client gives
  // fpRegion here, so "eu" comes from elsewhere in the setup.
  expect(
    ["logAPIErrors", "useCurrencyConversion", "fpToken", "fpRegion"].map((name) => param(name as "fpToken")),
  ).toEqual([true, true, "t", "eu"]);
  expect(param("maxFileSize")).toBe(1_000_000);
  operator.settings.maxFileSize = undefined;
});

const IPHONE = "Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148";
const TABLET = "Mozilla/5.0 (Linux; Android 14; SM-X710) AppleWebKit/537.36 Chrome/126.0 Safari/537.36";

// The design type and the theme are decided separately: a tablet whose agent also contains iPhone
// stays a TABLET but gets the phone theme. The address asks for UI_PHONE_BLUE, which no row
// receives. The custom context menu goes with the tablet theme in these rows, not with touch.
test.each<[userAgent: string, designType: string, touch: boolean, uiThemeKey: string, contextMenu: boolean]>([
  [navigator.userAgent, "WEB", false, "UI_TABLET_BLACK", true],
  [IPHONE, "PHONE", true, "UI_PHONE_BLACK", false],
  [TABLET, "TABLET", true, "UI_TABLET_BLACK", true],
  [`${TABLET} iPhone`, "TABLET", true, "UI_PHONE_BLACK", false],
])("the page fits the device: %s", async (userAgent, designType, touch, uiThemeKey, contextMenu) => {
  // The agent has to be replaced before the launch, since the page is fitted to the device while
  // it starts.
  const agent = vi.spyOn(navigator, "userAgent", "get").mockReturnValue(userAgent);
  const { hear } = await launchPage("color=light&uiThemeKey=UI_PHONE_BLUE");
  await hear("on-ready");
  expect(param("designType")).toBe(designType);
  expect(param("useNativeDatePicker")).toBe(touch);
  // The two options are both the opposite of touch: a desktop has touch disabled and click
  // enabled.
  expect(param("defaultScrollOptions")).toMatchObject({ disableTouch: !touch, click: !touch });
  expect(param("PokerWidgets--uiThemeKey")).toBe(uiThemeKey);
  expect(param("PokerWidgets--useCustomContextMenu")).toBe(contextMenu);
  expect(param("PokerWidgets--color")).toBe("light");
  agent.mockRestore();
});

/**
 * A function and not a ready promise: the rejection arises only when a loader is called, so none
 * lies unhandled before.
 */
const offline = () => Promise.reject(new Error("offline"));
const content = { template: { controllerType: "WIDGET_TEMPLATE_INITIALIZER", load: offline } } as const;
const FAILED = "poker://alert/Failed to load widget module!//";

// Without core or the start module the page stops at its spinner and on-ready is not sent. A
// failure of the widget itself still lets the page become ready and leaves it empty. An unknown
// type is reported before on-ready, a module that fails to arrive after it.
test.each<[failure: string, query: string, modules: Partial<PageModules>, sent: string[], page: string]>([
  ["no core", "widgetType=template", { core: offline }, [`${FAILED}error`], "spinner"],
  ["no start module", "widgetType=cashier", { start: { cashier: offline } }, [`${FAILED}Error`], "spinner"],
  ["no widget module", "widgetType=template", { content }, ["poker://on-ready", `${FAILED}Error`], ""],
  ["unknown widget", "widgetType=x", {}, ['poker://alert/Unknown widget type "x"!//Error', "poker://on-ready"], ""],
  ["no widget named", "", {}, ['poker://alert/Unknown widget type ""!//Error', "poker://on-ready"], ""],
])("the player reads why nothing is there: %s", async (_failure, query, modules, expected, page) => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const { sent, root, hear } = await launchPage(query, modules);
  await hear("alert");
  // Messages may follow the alert, such as on-ready in the last two rows; the pause lets them in,
  // and a surplus one would show as well.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toEqual(expected);
  expect(root.textContent).toBe(page);
  log.mockRestore();
});

test("a widget without a program leaves its page empty, and the console says why", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  await launchPage("widgetType=joined-promotions");
  await vi.waitFor(() => expect(warn).toHaveBeenCalledWith(expect.stringContaining("src/modules.ts")));
  warn.mockRestore();
});

test("icons are asked for until they are there", async () => {
  const later = vi.fn(async () => ({
    skin: { late: ".late { color: red }" },
    registerRareServices() {},
    checkSettings() {},
  }));
  // Only the first call fails; the second falls back to the working function, which makes the two
  // calls counted below. The sheet named late is then found as base/late.
  await launchPage("widgetType=template", { later: later.mockImplementationOnce(offline) });
  await vi.waitFor(() => expect(document.querySelector('[data-sheet="base/late"]')).not.toBe(null));
  expect(later).toHaveBeenCalledTimes(2);
});

// With 200 ms the late modules are there before on-ready; with a minute on-ready has to come
// without them.
test.each([
  ["when all is there that they may need", 200],
  ["without it when it does not come", 60_000],
])("an operator's own components are drawn %s", async (_when, delay) => {
  const { moduleParams } = operator;
  // The component belongs to the cashier although the page shows template, and the first row still
  // expects the page to wait.
  Object.assign(operator, { moduleParams: { "widget-cashier[MyButtons]": () => null } });
  let isThere = false;
  const later = async () => {
    await new Promise((resolve) => setTimeout(resolve, delay));
    isThere = true;
    return pageModules.later();
  };
  const { hear } = await launchPage("widgetType=template", { later });
  await hear("on-ready");
  // The limit of 1000 only separates the two rows: true for 200, false for 60000.
  expect(isThere).toBe(delay < 1000);
  Object.assign(operator, { moduleParams });
});

test("a game's theme is read, however early it is asked for", async () => {
  const theme = class {
    getData = () => [{ _key: "chair", _t: "seat", zIndex: "3" }];
  };
  // The next test counts warnings, so this page's check of the settings is made to do nothing.
  await launchPage("widgetType=template", {
    themes: { ...pageModules.themes, UI_PHONE_BLUE: async () => theme },
    // It may come when the next test has begun.
    later: async () => ({ ...(await pageModules.later()), checkSettings() {} }),
  });
  // The controller may not exist yet when the launch returns; the theme is requested as soon as it
  // does.
  const themes = await vi.waitFor(() => {
    const controller = Facade.instance().getController("PokerWidgets--POKER_WIDGET_THEMES_CONTROLLER");
    expect(controller).toBeDefined();
    return controller as PokerWidgetThemesController;
  });
  // A failure rejects the promise, so the test ends with the reason and not with a timeout.
  const loaded = await new Promise((success, failed) =>
    themes.loadTheme({ themeKey: "UI_PHONE_BLUE", isGame: true, success, failed }),
  );
  // The raw row is turned into an entry under its _key: _t becomes type, and the string "3"
  // becomes the number 3.
  expect(loaded).toMatchObject({ theme: { chair: { zIndex: 3, type: "seat" } } });
  expect(param("PokerWidgets--commonWebService")).toBeDefined();
  // The page has begun with less of it.
  expect(param("helperModel")).toBeInstanceOf(HelperModel);
});

test("the console names settings that mean nothing", async () => {
  const { moduleParams, settings } = operator;
  // The first name is meant for the settings and not for a widget; the second means nothing in
  // either place. That makes three warnings, those for moduleParams first.
  Object.assign(operator, {
    moduleParams: {
      ...moduleParams,
      "widget-cashier[showOtherCurrencies]": false,
      "widget-cashier[useCurrencyConversion]": true,
    },
    settings: { useCurrencyConversion: false },
  });
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  await launchPage("widgetType=template");
  await vi.waitFor(() => expect(warn).toHaveBeenCalledTimes(3));
  expect(warn.mock.calls.flat()).toEqual([
    expect.stringMatching(/"widget-cashier\[showOtherCurrencies]" .* write "showOtherCurrencies" into/),
    expect.stringMatching(/"widget-cashier\[useCurrencyConversion]" .* leave it out/),
    expect.stringMatching(/"useCurrencyConversion" .* leave it out/),
  ]);
  warn.mockRestore();
  Object.assign(operator, { moduleParams, settings });
});

test("a client whose host object fails does not stop the page", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const { root } = await launchPage("widgetType=template");
  // The failing host is put in place once the launch has returned, so it meets the commands sent
  // from then on.
  globalThis.PokerInterface = {
    sendPokerCommand() {
      throw new Error("no client");
    },
  };
  await vi.waitFor(() => expect(root.querySelector(".WidgetTemplateRootContainer__content")).not.toBe(null));
  // Each failed command is reported once, in vain: the console has both failures.
  await vi.waitFor(() => expect(log).toHaveBeenCalledTimes(6));
  // Six lines are three commands with two failures each. The pause shows that the count stays
  // there; a failed report that was reported again would keep adding lines.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(log).toHaveBeenCalledTimes(6);
  log.mockRestore();
});

test("the brand's names stand on the root, and every theme that it has can be loaded", async () => {
  const { root, hear } = await launchPage("widgetType=template");
  await hear("on-rendered");
  // The class is compared as one string, so the names have to stand side by side in this order.
  expect(root.querySelector(".poker-widget")?.className).toContain(
    "root-content base zorvek template qt-wrapper quillfen",
  );
  // Success and failure both resolve, so the caller gets either the theme or the Error and
  // compares it directly.
  const load = (themeKey: string) =>
    new Promise((resolve) => {
      Facade.instance().sendNotification("LOAD_THEME_REQUEST", { themeKey, success: resolve, failed: resolve });
    });
  for (const device of ["PHONE", "TABLET"]) {
    for (const colours of ["BLACK", "BLUE", "BLUE_WHITE"]) {
      expect(await load(`UI_${device}_${colours}`)).toHaveProperty("getData");
    }
    // A gradient key gets another error than a name that is no theme key at all, as below.
    expect(await load(`UI_${device}_GRADIENT`)).toEqual(new Error("Theme not exist!"));
  }
  // Every plain object inherits toString, so a lookup that did not tell inherited names from its
  // own would find a function here.
  expect(await load("toString")).toEqual(new Error('Missing theme for "toString"'));
});
