/*
 * Sends errors of many shapes through the notifications and window.onerror, then compares the
 * model's list with the expected entries, in order of arrival.
 */
import { afterEach, expect, test, vi } from "vitest";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../../controls/control-set";
import { errorLog } from ".";
import type { PokerWidgetErrorModel } from "./error-model";

/**
 * Kept from before the test, because the controller puts its own handler on the window, which
 * would outlive the test.
 */
const { onerror } = window;

afterEach(() => {
  window.onerror = onerror;
});

test("whatever goes wrong gives an entry that can be read", () => {
  window.onerror = vi.fn();
  registerControls(errorLog);
  const facade = Facade.instance();
  const model = facade.getModel("PokerWidgets--POKER_WIDGET_ERROR_MODEL") as PokerWidgetErrorModel;
  const changes = vi.fn();
  model.addListener("UPDATED", changes);

  const error = new Error("no balance");
  // An object that holds itself makes JSON.stringify throw, so its entry comes from String
  // instead.
  const circle: Record<string, unknown> = {};
  circle.self = circle;
  // The same error stands here twice because repeats are kept. A stack without its message gets
  // the message in front; a message without a stack ends in a bare line break.
  const cases: [thrown: unknown, entry: string][] = [
    [error, error.stack ?? ""],
    [error, error.stack ?? ""],
    [Object.assign(new Error("seen"), { stack: "render@main.js:1:2" }), "seen\nrender@main.js:1:2"],
    [{ message: "no stack" }, "no stack\n"],
    [{ code: 5 }, '{"code":5}'],
    [circle, "[object Object]"],
    ["a text", "a text"],
    [undefined, "undefined"],
    [null, "null"],
  ];
  cases.forEach(([thrown]) => facade.sendNotification("INTERNAL_ERROR", { error: thrown, errorType: 0 }));
  facade.sendNotification("LOG_WIDGET_MESSAGE", "a part of the page says so");
  // Anything but nothing would keep the error from the console.
  expect(window.onerror?.("Uncaught Error: x", "main.js", 1, 2, error)).toBe(undefined);

  expect(model.getListErrors()).toEqual([
    ...cases.map(([, entry]) => entry),
    "a part of the page says so",
    "Uncaught Error: x",
  ]);
  // One update for each entry: nine cases, the logged line and the window error make 11.
  expect(changes).toHaveBeenCalledTimes(cases.length + 2);
});
