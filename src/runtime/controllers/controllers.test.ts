/*
 * Drives controllers, models and notifications through the one `Facade.instance()` that the tests
 * share. Several tests collect what arrives under a notification name with `listen`, act on a
 * controller and compare the whole list, so a report too many fails as much as a missing one.
 * Rejected promises and deferred sends report later than the call that caused them, so the tests
 * concerned let `settle` pass before they look.
 */
import { expect, test, vi } from "vitest";
import { WidgetsScopeCmd } from "../commands/scope-cmd";
import { WidgetRootModel } from "../entries/widget-root-model";
import { createApiError, SessionOverError } from "../errors";
import { Facade } from "../facade/facade";
import { BaseModel } from "../models/base-model";
import { PokerWidgetBaseModel } from "../models/poker-widget-base-model";
import { BaseController } from "./base-controller";
import { PokerWidgetBaseController } from "./poker-widget-base-controller";

/**
 * A timer runs after the promise callbacks already queued and after earlier timers without delay,
 * so rejections have been caught and deferred reports sent by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

function listen(name: string): unknown[] {
  const heard: unknown[] = [];
  Facade.instance().addNotificationListener(name, (data) => heard.push(data));
  return heard;
}

test("a failure that the player has read is not reported again, any other one is", async () => {
  const reports = listen("INTERNAL_ERROR");
  const error = new Error("nobody has seen it");
  const controller = new BaseController("C");
  controller.setNoteHandler("WINDOW_MESSAGE", (result) => result);
  Facade.instance().registerController("C", controller);
  // The handler returns its data, so each result meets the check in `setHandler`: the text is no
  // promise and is passed over, and of the two rejections only the plain error is reported.
  for (const result of [Promise.reject(createApiError({ title: "no money" })), "text", Promise.reject(error)]) {
    controller.sendNotification("WINDOW_MESSAGE", result);
  }
  await settle();
  expect(reports).toEqual([{ error, errorType: 0 }]);
});

test("an error of the web API has the text that is asked for", () => {
  // Without the option the title wins and the detail stands in for a missing one; with it the
  // detail is taken. Null in both gives an empty text.
  const cases = [
    { title: "title", detail: "detail", status: 422, source: { pointer: "/data" } },
    { detail: "detail" },
    { title: null, detail: null },
  ];
  const errors = cases.map((error) => [createApiError(error), createApiError(error, { useDetailMessage: true })]);
  expect(errors.map((pair) => pair.map(({ message }) => message))).toEqual([
    ["title", "detail"],
    ["detail", "detail"],
    ["", ""],
  ]);
  expect(errors[0]?.[0]).toMatchObject({ status: 422, source: { pointer: "/data" } });
});

test("a controller that is gone, or has never got ready, hears and tells nothing any more", async () => {
  const facade = Facade.instance();
  const watcher = { watch: vi.fn(() => 7), computedValues: vi.fn(() => 8), unwatch: vi.fn() };
  facade.registerParam("watcher", watcher);
  const model = new BaseModel("M", { a: 0 }, {});
  facade.registerModel("M", model);
  const heard = vi.fn();
  class Controller extends BaseController {
    constructor(readonly fails: boolean) {
      super("C");
      this.setNoteHandler("WINDOW_MESSAGE", heard);
    }
    /**
     * Runs at registration, after the constructor, so `fails` is set. The throw comes last, when
     * there are already subscriptions and watchers to clean up.
     */
    override init() {
      this.subscribeModelChange("M", heard);
      this.watch({}, heard);
      this.computedValues("M", ["a"], {}, heard);
      if (this.fails) {
        throw new Error("not ready");
      }
    }
  }
  facade.registerController("C", new Controller(false));
  model.setParam("a", 1);
  facade.sendNotification("WINDOW_MESSAGE");
  expect(heard).toHaveBeenCalledTimes(2);

  const reports = listen("INTERNAL_ERROR");
  // The promise rejects, but its catch runs only after the code below has removed the controller.
  // `isGone` is true by then, and the error is dropped.
  heard.mockRejectedValueOnce(new Error("its model is gone"));
  facade.sendNotification("WINDOW_MESSAGE");
  facade.getController("C")?.remove();
  expect(() => facade.registerController("C", new Controller(true))).toThrow("not ready");
  // Watchers go in reverse order, 8 before 7: once for the removed controller and once for the one
  // whose `init` threw.
  expect(watcher.unwatch.mock.calls).toEqual([[8], [7], [8], [7]]);
  model.setParam("a", 2);
  facade.sendNotification("WINDOW_MESSAGE");
  await settle();
  expect([heard.mock.calls.length, reports]).toEqual([3, []]);
  expect(() => new Controller(false).subscribeModelChange("none", heard)).toThrow("none");
});

const FAMILY = "PokerWidgets--cashier";
const ENTRY = `${FAMILY}--1`;

class ScreenModel extends PokerWidgetBaseModel<{ ready: boolean }> {
  constructor(scope: string) {
    super(scope, "UNKNOWN", { ready: false });
  }
  getScreenReady() {
    return this.getParam("ready");
  }
  setScreenReady(ready: boolean) {
    this.setParam("ready", ready);
  }
}

class ScreenController extends PokerWidgetBaseController {
  readonly model = new ScreenModel(this.getScopeName());
  override get screenModel() {
    return this.model;
  }
}

test("scoped names lead to the own scope, the one above and that of all widgets", () => {
  const facade = Facade.instance();
  for (const scope of ["PokerWidgets", FAMILY, ENTRY, "other"]) {
    facade.registerParam(`${scope}--baseWidth`, scope);
  }
  const entry = new ScreenController(ENTRY, "UNKNOWN");
  const top = new ScreenController("PokerWidgets", "UNKNOWN");
  // The top scope has none above it and counts as its own parent, hence "PokerWidgets" twice.
  expect([
    entry.getScopeParam("baseWidth"),
    entry.getScopeParam("baseWidth", "other"),
    entry.getParentScopeParam("baseWidth"),
    entry.getWidgetsScopeParam("baseWidth"),
    top.getParentScopeParam("baseWidth"),
  ]).toEqual([ENTRY, "other", FAMILY, "PokerWidgets", "PokerWidgets"]);

  // Only handlers set before the registration are subscribed. They touch `heard` when a message
  // arrives, and by then it is declared.
  entry.setScopeNoteHandler("WINDOW_MESSAGE", (data) => heard.push(data));
  entry.setParentScopeNoteHandler("WINDOW_MESSAGE", (data) => heard.push(data));
  entry.setWidgetsScopeNoteHandler("WINDOW_MESSAGE", (data) => heard.push(data));
  const heard: unknown[] = [];
  facade.registerController(entry.getType(), entry);
  entry.sendScopeNotification("WINDOW_MESSAGE", 1);
  entry.sendParentScopeNotification("WINDOW_MESSAGE", 2);
  entry.sendWidgetsScopeNotification("WINDOW_MESSAGE", 3);
  entry.sendNotification("WINDOW_MESSAGE", 4);
  // The 4 is missing because a name without a scope reaches none of the scoped handlers.
  expect(heard).toEqual([1, 2, 3]);

  expect(() => new ScreenController("", "UNKNOWN")).toThrow('Scope name is not defined in "ScreenController"!');
  expect(() => new ScreenModel("")).toThrow('Scope name is not defined in "ScreenModel"!');
});

test("the player reads an error as an alert of the native client", () => {
  const alerts = listen("PokerWidgets--POKER_WIDGET_SHOW_ERROR");
  class Command extends WidgetsScopeCmd {}
  new ScreenController(ENTRY, "UNKNOWN").showError(new Error("no money"));
  new ScreenController(ENTRY, "UNKNOWN").showError(new SessionOverError());
  new Command(ENTRY, "UNKNOWN").showErrorScreen("no cashier");
  // Three calls give two alerts, since `showError` keeps silent about a `SessionOverError`.
  expect(alerts).toEqual([{ text: "no money" }, { text: "no cashier" }]);
});

test("a screen reports each change of its readiness, with its key if it has one", async () => {
  const reports = listen("WIDGET_READY_STATE_CHANGED");
  const keyless = new ScreenController(FAMILY, "UNKNOWN");
  keyless.setWidgetScreenReady(true);
  keyless.setWidgetScreenReady(true);
  const root = new WidgetRootModel(ENTRY, { widgetType: "cashier", widgetKey: "1" });
  Facade.instance().registerModel(root.getType(), root);
  new ScreenController(ENTRY, "UNKNOWN").setWidgetScreenReady(true, true);
  keyless.setWidgetScreenReady(false);
  await settle();
  // The repeated true is no change and is not sent. The deferred report comes last, although it
  // was asked for before the false one. Without a root model the type is the last segment of the
  // scope, "cashier", and there is no key.
  expect(reports).toEqual([
    { ready: true, widgetType: "cashier" },
    { ready: false, widgetType: "cashier" },
    { ready: true, widgetType: "cashier", widgetKey: "1" },
  ]);
});
