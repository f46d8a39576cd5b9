/*
 * Provokes the console hints of development and compares the complete list of messages, so a hint
 * too many fails a test just as a missing one does. Names, models and services go into the shared
 * Facade first, then screens look them up, read them or mount, while a silenced console collects
 * what is said. The last test does the same with errors that a listener throws.
 */
import { afterEach, expect, test, vi } from "vitest";
import { BaseComponent } from "./components/base-component";
import type { ModelDeclarations } from "./components/base-container";
import { PokerWidgetBaseContainer } from "./components/scope-container";
import { checkScreen, controlSets, lateServices } from "./dev-hints";
import { HandledError } from "./errors";
import { Facade } from "./facade/facade";
import { BaseModel } from "./models/base-model";
import type { AnyParamName } from "./names/params";
import { uncheckedTextKey } from "./names/texts";

/**
 * The state type has `page`, but models() names only `rows`. That gap is what makes a read of
 * `page` worth a hint.
 */
class Screen extends PokerWidgetBaseContainer<object, { list: { rows: string[]; page?: number } | null }> {
  override models() {
    const list: object = { model: "LIST_MODEL", fields: ["rows"], scope: true };
    return { list } as ModelDeclarations;
  }
}

/**
 * Without the call to `super` the container never counts as mounted, which is what the check
 * around componentDidMount() looks for.
 */
class ForgetfulScreen extends Screen {
  override afterMount() {}
}

const setting = (name: string) => name as AnyParamName;

// `find` sits on an object of the module and would outlast the test that set it.
afterEach(() => {
  controlSets.find = undefined;
  vi.restoreAllMocks();
});

test("who looks for something in vain reads once where it is", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const facade = Facade.instance();
  // Null is enough here: a look-up counts as successful when the name is registered, whatever its
  // value. For a screen in "PokerWidgets--promo--7" the names cover no scope, the scope of all
  // widgets, the parent and its own; "o--e" stands in a scope that is not searched, so a miss of
  // "e" stays silent.
  for (const name of ["a", "i", "PokerWidgets--b", "PokerWidgets--promo--c", "PokerWidgets--promo--7--d", "o--e"]) {
    facade.registerParam(name, null);
  }
  facade.registerParam("PokerWidgets--ICON", BaseComponent);
  facade.registerParam("dataFormatter", {});
  // A late service is told although the look-up finds it.
  lateServices.add("dataFormatter");
  // The answer for "pw-error" differs from its key, which tells the check that texts have arrived.
  // Any other key comes back unchanged and so counts as having no text.
  const texts = Object.assign(new BaseModel(), {
    getLocalizedString: (key: string) => (key === "pw-error" ? "!" : key),
  });
  facade.registerModel("PokerWidgets--POKER_WIDGET_LOCALIZATION_MODEL", texts);
  facade.registerModel("PokerWidgets--PREFERRED_CURRENCY_MODEL", new BaseModel());
  controlSets.find = async (name) => (name === "SELECT" ? "selects" : undefined);

  const screen = new Screen({ scopeName: "PokerWidgets--promo--7" });
  // The second round repeats the misses, yet each message may appear only once in the list below.
  for (const later of ["g", "h"]) {
    screen.getScopeParam(setting("a"));
    screen.getScopeParam(setting("b"));
    screen.getParam(setting("c"));
    screen.getParentScopeParam(setting("d"));
    screen.getScopePrototypeComponent("ICON");
    screen.getScopeModel("PREFERRED_CURRENCY_MODEL");
    screen.getParam("tfaWebService");
    screen.getParam("currencyHelper");
    screen.getParam("dataFormatter");
    screen.getScopeController("WIDGET_FORM_CONTROLLER");
    new BaseComponent({}).getComponent("ICON");
    screen.getComponent("SELECT");
    screen.getComponent("TABLE");
    screen.getLocalizedString(uncheckedTextKey("none"));
    // These may well be absent, or are found in the end.
    screen.getScopeParam(setting("e"));
    screen.getScopeParam(setting("f"));
    // The first look-up finds "i" with null, so `??` goes on to the scope. That miss is ignored
    // because the same owner has just found the same name.
    screen.getParam(setting("i")) ?? screen.getScopeParam(setting("i"));
    // The first look-up notes a miss and the second one finds the name, which withdraws all noted
    // misses of "b" by this screen. The earlier getScopeParam() for "b" goes with them, so no
    // message names "b".
    screen.getParam(setting("b")) ?? screen.getWidgetsScopeParam(setting("b"));
    // The look-up runs before the registration, when the name stands nowhere, and so leaves no
    // miss. Each round needs a fresh name: in the second one "g" would already be found in the
    // scope of all widgets and be told.
    facade.registerParam(`PokerWidgets--${later}`, screen.getParam(setting(later)));
    // Misses are explained in a microtask, and the set of a component is awaited after that. A
    // timer lets both finish before the next round.
    await new Promise((resolve) => setTimeout(resolve));
  }
  const entry = 'the scope "PokerWidgets--promo--7"';
  // Sorted, because messages about missing components wait for `find` and come after others. The
  // advice for a service follows from its name without the ending: "tfaWebService" leaves "tfa",
  // which leads to registerTfaServices.
  expect(warn.mock.calls.flat().sort()).toEqual([
    '"dataFormatter" may come too late for Screen: call registerControls(formatters) in the widget\'s initializer.',
    'BaseComponent looks for "ICON" in no scope, but it stands in the scope "PokerWidgets".',
    `Screen looks for "ICON" in ${entry}, but it stands in the scope "PokerWidgets": use getWidgetsScopePrototypeComponent.`,
    `Screen looks for "PREFERRED_CURRENCY_MODEL" in ${entry}, but it stands in the scope "PokerWidgets": use getWidgetsScopeModel.`,
    `Screen looks for "a" in ${entry}, but it stands in no scope: use getParam.`,
    'Screen looks for "c" in no scope, but it stands in the scope "PokerWidgets--promo": use getParentScopeParam.',
    `Screen looks for "d" in the scope "PokerWidgets--promo", but it stands in ${entry}: use getScopeParam.`,
    `There is no "WIDGET_FORM_CONTROLLER" yet: register it in the widget's initializer.`,
    `There is no "currencyHelper" yet: call registerControls(formatters) in the widget's initializer.`,
    `There is no "tfaWebService" yet: call registerTfaServices in the widget's initializer.`,
    `There is no component "SELECT", so nothing is drawn: add registerControls(selects) to the widget's initializer.`,
    `There is no component "TABLE", so nothing is drawn: register it in the widget's initializer.`,
    'There is no text "none", so players read the key: add it to texts/en.ts and to the other languages.',
  ]);
});

test("what a widget shows or names, but has not got, is told", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const facade = Facade.instance();
  const entry = "PokerWidgets--list--7";
  const model = new BaseModel(`${entry}--LIST_MODEL`, { rows: ["a"], page: 1 });
  facade.registerModel(model.getType(), model);
  facade.registerParam(`${entry}--widgetScreenModel`, "LIST_MODEL");
  const { list } = new Screen({ scopeName: entry }).state;
  // Reading `page` calls a getter that warns and gives undefined. The getter is not enumerable, so
  // the spread copies `rows` alone.
  expect([list?.rows, list?.page, { ...list }]).toEqual([["a"], undefined, { rows: ["a"] }]);
  model.setParam("pgae" as "page", 2);
  // The screen's model is named and registered, so only the controller is told.
  checkScreen(entry);
  new ForgetfulScreen({ scopeName: entry }).componentDidMount();

  // Set before the screen exists, so that its wait for the model runs on the fake clock and
  // runAllTimers() can end it at once.
  vi.useFakeTimers();
  // LIST_MODEL is registered one scope further down, in "PokerWidgets--list--7". Only the screen's
  // own scope and those above are searched, hence the advice to register it.
  const lost = new Screen({ scopeName: "PokerWidgets--list" });
  lost.afterMount();
  vi.runAllTimers();
  vi.useRealTimers();
  const family = 'the scope "PokerWidgets--list"';
  expect(warn.mock.calls.flat()).toEqual([
    'Screen reads "page" of LIST_MODEL: name it in models().',
    `${entry}--LIST_MODEL has no field "pgae".`,
    `The widget in the scope "${entry}" has no widgetScreenController: register it in its initializer.`,
    "ForgetfulScreen never draws again: call `super` in its componentDidMount() or afterMount().",
    `Screen shows LIST_MODEL of ${family}: register it in the widget's initializer.`,
  ]);
});

test("errors of our own stand in the console; those that the player has read about don't", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const errors = [new TypeError("own"), new HandledError("told")];
  Facade.instance().addNotificationListener("PW_BACK", (error) => {
    throw error;
  });
  // Both errors pass through the same listener, so only their class can make the difference in the
  // log.
  errors.forEach((error) => Facade.instance().sendNotification("PW_BACK", error));
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(log.mock.calls).toEqual([[errors[0]]]);
});
