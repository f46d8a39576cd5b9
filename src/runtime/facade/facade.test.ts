/*
 * Checks what the facade's param lookup answers, who hears a notification and in which order
 * registration goes about its steps. Errors are reported through setTimeout, so the tests about
 * them use fake timers and run them by hand. The last test gathers its observations in one list,
 * where their order shows what could be found at which moment.
 */
import { expect, test, vi } from "vitest";
import { BaseController } from "../controllers/base-controller";
import { BaseModel } from "../models/base-model";
import { Facade } from "./facade";

test("a param is replaced by priority, through aliases too", () => {
  const facade = Facade.instance();
  const write = (name: string, value: unknown, priority: number) => {
    facade.registerParam(name, value, priority);
    return facade.getParam(name);
  };
  // Priority 0 only fills an empty name, so 2 is refused. A positive priority also replaces its
  // equal: 4 follows 3 at priority 1, but 6 cannot follow 5, which is held at 10.
  expect(write("a", 1, 0)).toBe(1);
  expect(write("a", 2, 0)).toBe(1);
  expect(write("a", 3, 1)).toBe(3);
  expect(write("a", 4, 1)).toBe(4);
  expect(write("a", 5, 10)).toBe(5);
  expect(write("a", 6, 1)).toBe(5);

  facade.addParamAlias("alias", "a");
  expect(facade.getParam("alias")).toBe(5);
  // The alias leads to the entry of "a" with priority 10, so 0 is refused and 10 gets in. That
  // value is stored under the alias's own name and hides the target, which keeps 5.
  expect(write("alias", 7, 0)).toBe(5);
  expect(write("alias", 8, 10)).toBe(8);
  expect(facade.getParam("a")).toBe(5);

  expect(write("empty", null, 1)).toBe(null);
  expect(write("empty", "default", 0)).toBe(null);
  facade.getParamsManager().reject("alias");
  expect(facade.getParamsManager().hasValue("alias")).toBe(false);
});

test("a failing listener ends its delivery, not the sender, and is reported later", () => {
  vi.useFakeTimers();
  const facade = Facade.instance();
  const heard: unknown[] = [];
  const error = new Error("B");
  facade.addNotificationListener("X", () => {
    heard.push("A");
    facade.addNotificationListener("X", () => heard.push("late"));
  });
  facade.addNotificationListener("X", () => {
    throw error;
  });
  // The throw before it ends the delivery, so neither this listener nor the late one is reached.
  facade.addNotificationListener("X", () => heard.push("C"));
  facade.addNotificationListener("INTERNAL_ERROR", (data) => heard.push(data));
  facade.sendNotification("X");
  expect(heard).toEqual(["A"]);
  vi.runAllTimers();
  expect(heard).toEqual(["A", { error, errorType: 0 }]);
  vi.useRealTimers();
});

test("an error raised while an error is reported goes to the console and is not sent again", async () => {
  vi.useFakeTimers();
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const controller = new BaseController("C");
  const reports = vi.fn();
  controller.setNoteHandler("INTERNAL_ERROR", async () => {
    reports();
    // Sent while INTERNAL_ERROR is still being delivered. The nested call puts the flag back to
    // true, not false, so the failure in ALERT is logged and does not start a second report.
    Facade.instance().sendNotification("ALERT");
    throw new Error("in the report");
  });
  Facade.instance().registerController("C", controller);
  Facade.instance().addNotificationListener("ALERT", () => {
    throw new Error("host object");
  });
  controller.showInternalError(new Error("first"));
  await vi.runAllTimersAsync();
  expect(reports).toHaveBeenCalledTimes(1);
  expect(log.mock.calls.map(([error]) => (error as Error).message)).toEqual(["first", "host object", "in the report"]);
  log.mockRestore();
  vi.useRealTimers();
});

test("registrations are announced, found and refused by name", () => {
  const facade = Facade.instance();
  const announced: unknown[] = [];
  facade.addNotificationListener("MODEL_REGISTERED", (name) =>
    announced.push([name, facade.getModel(name)?.getType()]),
  );
  class Model extends BaseModel {
    override init() {
      announced.push(facade.hasModel("M"));
    }
  }
  facade.registerModel("M", new Model("M"));
  expect(announced).toEqual([false, ["M", "M"]]);
  // Refused before `init` is called, so the list stays at two entries, which the slice below
  // relies on.
  expect(() => facade.registerModel("M", new Model("M"))).toThrow("Model M exist!");
  expect(() => facade.executeCommand("none")).toThrow('Command "none" not registered.');

  class Controller extends BaseController {
    constructor() {
      super("C");
      // Set in the constructor, since the facade subscribes the handlers before it calls `init`.
      this.setNoteHandler("RENDER_ROOT", () => announced.push("heard"));
    }
    override init() {
      this.sendNotification("RENDER_ROOT");
    }
  }
  facade.registerController("C", new Controller());
  facade.removeController("C");
  facade.sendNotification("RENDER_ROOT");
  expect(announced.slice(2)).toEqual(["heard"]);
});
