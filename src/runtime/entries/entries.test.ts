/*
 * Exercises the screens, the props and the start of a widget entry through the real facade. The
 * tests register models and controllers under one shared scope, drive them by notifications or
 * direct calls, and compare what the listeners have heard. Where order matters, model updates,
 * notifications and messages to the client go into a single log, which is emptied at each look.
 */
import { expect, test, vi } from "vitest";
import { BaseController } from "../controllers/base-controller";
import { Facade } from "../facade/facade";
import type { Props } from "../names/host-messages";
import { WidgetRootController } from "./widget-root-controller";
import { type WidgetRootData, WidgetRootModel } from "./widget-root-model";
import { WidgetScreensController } from "./widget-screens-controller";
import { WidgetScreensModel } from "./widget-screens-model";
import { InitWidgetCmd } from "./widget-state-commands";

const SCOPE = "PokerWidgets--games--1";

/**
 * Cuts the scope off the logged name, so a scoped notification begins with "--" and an unscoped
 * one of the same name does not.
 */
function listen(log: unknown[], ...names: string[]): void {
  for (const name of names) {
    Facade.instance().addNotificationListener(name, (data) => log.push([name.replace(SCOPE, ""), data]));
  }
}

test("screens are shown and hidden, and told when something has changed", () => {
  const facade = Facade.instance();
  const model = new WidgetScreensModel(SCOPE);
  const controller = new WidgetScreensController(SCOPE);
  facade.registerModel(model.getType(), model);
  facade.registerController(controller.getType(), controller);
  const log: unknown[] = [];
  listen(log, `${SCOPE}--W_SCREEN_SHOWN`, `${SCOPE}--W_SCREENS_HIDDEN`);
  // Empties the array in place, as the listeners hold on to it; each look thus sees only what came
  // since the last one.
  const take = () => log.splice(0);
  const screens = () => model.getScreens().map(({ id, prototype, data }) => [id, prototype, data]);

  controller.sendScopeNotification("W_SHOW_SCREEN", { prototype: "page" });
  // Without `unique` an equal request opens a second screen.
  controller.sendScopeNotification("W_SHOW_SCREEN", { prototype: "page" });
  controller.sendScopeNotification("W_SHOW_SCREEN", { prototype: "popup", unique: true, data: { text: "a" } });
  expect(take()).toHaveLength(3);
  // The popup is there already with equal data, so nothing is announced.
  controller.sendScopeNotification("W_SHOW_SCREEN", { prototype: "popup", unique: true, data: { text: "a" } });
  expect(take()).toEqual([]);
  const changed = vi.fn();
  model.addListener("UPDATED", changed);
  // New data goes into the popup that is open, which keeps id 3. What is announced is the request
  // itself, and that has no id.
  controller.sendScopeNotification("W_SHOW_SCREEN", { prototype: "popup", unique: true, data: { text: "b" } });
  expect(take()).toEqual([["--W_SCREEN_SHOWN", { prototype: "popup", unique: true, data: { text: "b" } }]]);
  expect(changed).toHaveBeenCalledTimes(1);
  expect(screens()).toEqual([
    [1, "page", {}],
    [2, "page", {}],
    [3, "popup", { text: "b" }],
  ]);

  // No screen has this id, so there is nothing to tell.
  controller.sendScopeNotification("W_HIDE_SCREEN", { id: 9 });
  expect(take()).toEqual([]);
  controller.sendScopeNotification("W_HIDE_SCREEN", { prototype: "page" });
  expect(take()).toMatchObject([["--W_SCREENS_HIDDEN", [{ id: 2 }, { id: 1 }]]]);
  // Ids go on from the last one given: this screen gets 4, though 1 and 2 are gone.
  controller.sendScopeNotification("W_SHOW_SCREEN", { prototype: "page", screenName: "help", modal: true });
  expect(model.getScreensByName("help")).toMatchObject([{ id: 4, modal: true }]);
  expect(screens().map(([id]) => id)).toEqual([3, 4]);
});

interface GamesProps extends WidgetRootData {
  category: string;
  filter: object;
}

/**
 * The fields given here are the props that the model knows besides `widgetType` and `widgetKey`.
 */
class RootModel extends WidgetRootModel<GamesProps> {
  constructor(scope: string) {
    super(scope, { category: "", filter: {} });
  }
}

class RootController extends WidgetRootController {
  /**
   * `category` has a default and `filter` has none, which decides what happens to each when it is
   * left out.
   */
  override getDefaultProps(): Props {
    return { ...super.getDefaultProps(), category: "all" };
  }
}

test("a widget takes the props that it knows and tells what has changed", () => {
  const facade = Facade.instance();
  const model = new RootModel(SCOPE);
  const root = new RootController(SCOPE);
  facade.registerModel(model.getType(), model);
  facade.registerController(root.getType(), root);
  const log: unknown[] = [];
  facade.registerParam("pokerWidgets", { send: (type: string, data: unknown) => log.push([type, data]) });
  listen(log, `${SCOPE}--WIDGET_MOUNDED`, `${SCOPE}--WIDGET_PROPS_CHANGED`, "WIDGET_PROPS_CHANGED");
  // The model's own batch is logged without a name, so it stands bare in the expectations.
  model.addListener("UPDATED", (batch) => log.push(batch));
  const take = () => log.splice(0);
  const widget = { widgetType: "games", widgetKey: "1" };
  // What one change sets off, in order: the model's update, the scoped notification, the unscoped
  // one, then the message to the client.
  const told = (changed: object) => [
    changed,
    ["--WIDGET_PROPS_CHANGED", changed],
    ["WIDGET_PROPS_CHANGED", { ...widget, widgetProps: changed }],
    ["props-changed", { ...widget, data: changed }],
  ];

  // The type and the key come from the defaults, which are cut from the scope: "games" and "1".
  // Neither the page nor the client hears of first props.
  root.onMount({ category: "slots", filter: { new: true } });
  expect(take()).toEqual([{ ...widget, category: "slots", filter: { new: true } }, ["--WIDGET_MOUNDED", undefined]]);
  // Only `category` counts: `filter` is a new object with equal content, and the model has no
  // field for the other two, not even for a name that all objects inherit.
  root.setProps({ category: "tables", filter: { new: true }, toString: "x", stranger: 1 });
  expect(take()).toEqual(told({ category: "tables" }));
  root.setProps({ category: "tables" });
  root.setProps();
  expect(take()).toEqual([]);
  // All props are replaced: `category` falls back to "all", while `filter` keeps its value for
  // want of a default.
  root.updateProps({});
  expect(take()).toEqual(told({ category: "all" }));
  expect(model.getData()).toEqual({ ...widget, category: "all", filter: { new: true } });
});

test("where a widget needs a list, anything else leaves the prop as it is", () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const model = new WidgetRootModel<WidgetRootData & { rules: unknown }>(SCOPE, { widgetType: "games", rules: [] });
  const defaults = { rules: ["usual"] };
  // The number is dropped, and a full update then takes the default for the missing prop.
  model.updateProps({ rules: 7 }, defaults);
  expect(model.getData().rules).toEqual(["usual"]);
  // Here a dropped prop is not among the names to change, so even the default is not looked at.
  for (const rules of ["text", {}, [null], true]) {
    model.setProps({ rules }, defaults);
  }
  // One warning came from the number and four from the loop.
  expect([model.getData().rules, warn.mock.calls.length]).toEqual([["usual"], 5]);
  model.setProps({ rules: [{}] }, defaults);
  expect(model.getData().rules).toEqual([{}]);
  warn.mockRestore();
});

test("passwords and tokens stay in the page", () => {
  const facade = Facade.instance();
  const secrets = { password: "p", auth: "a", accessToken: "t" };
  // The secrets must be fields of the model, or they would be ignored before the filter for the
  // client is reached.
  const model = new WidgetRootModel<WidgetRootData & typeof secrets & { login: string }>(SCOPE, {
    password: "",
    auth: "",
    accessToken: "",
    login: "",
  });
  const root = new WidgetRootController(SCOPE);
  facade.registerModel(model.getType(), model);
  facade.registerController(root.getType(), root);
  const send = vi.fn();
  facade.registerParam("pokerWidgets", { send });
  root.setProps({ ...secrets, login: "ann" });
  // Only `auth` changes; once it is filtered out nothing is left, so no second message goes to the
  // client.
  root.setProps({ ...secrets, auth: "b" });
  expect(model.getData()).toMatchObject({ ...secrets, auth: "b", login: "ann" });
  expect(send.mock.calls.map(([, { data }]) => data)).toEqual([{ login: "ann" }]);
});

test("a screen that fails to start is told of, unless it has been closed meanwhile", async () => {
  const facade = Facade.instance();
  // Fails only after a wait, which leaves time to remove the controller between the call and the
  // error.
  class Screen extends BaseController {
    async initWidget() {
      await Promise.resolve();
      throw new Error("no model");
    }
  }
  const name = `${SCOPE}--POKER_WIDGET_CONTROLLER`;
  // The param holds the name without the scope, while the controller is registered under the full
  // one.
  facade.registerParam(`${SCOPE}--widgetScreenController`, "POKER_WIDGET_CONTROLLER");
  facade.registerController(name, new Screen(name));
  const command = new InitWidgetCmd(SCOPE, "INIT_WIDGET");
  const change = { authChanged: true, playerIdChanged: true };
  await expect(command.execute(change)).rejects.toThrow("no model");
  // The call has already reached the controller when it is removed, so the later error finds it
  // gone and is swallowed.
  const end = command.execute(change);
  facade.removeController(name);
  await end;
});
