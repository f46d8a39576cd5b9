import { afterEach, expect, test, vi } from "vitest";
import { BaseComponent } from "./components/base-component";
import { PokerWidgetBaseContainer } from "./components/scope-container";
import { controlSets } from "./dev-hints";
import { HandledError } from "./errors";
import { Facade } from "./facade/facade";
import { BaseModel } from "./models/base-model";
import type { ParamName } from "./names/params";
import { uncheckedTextKey } from "./names/texts";

class Screen extends PokerWidgetBaseContainer {}

const setting = (name: string) => name as ParamName;

afterEach(() => {
  controlSets.find = undefined;
  vi.restoreAllMocks();
});

test("who looks for something in vain reads once where it is", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const facade = Facade.instance();
  for (const name of ["a", "i", "PokerWidgets--b", "PokerWidgets--promo--c", "PokerWidgets--promo--7--d", "o--e"]) {
    facade.registerParam(name, null);
  }
  facade.registerParam("PokerWidgets--ICON", BaseComponent);
  const texts = Object.assign(new BaseModel(), {
    getLocalizedString: (key: string) => (key === "pw-error" ? "!" : key),
  });
  facade.registerModel("PokerWidgets--POKER_WIDGET_LOCALIZATION_MODEL", texts);
  controlSets.find = async (name) => (name === "SELECT" ? "selects" : undefined);

  const screen = new Screen({ scopeName: "PokerWidgets--promo--7" });
  for (const later of ["g", "h"]) {
    screen.getScopeParam(setting("a"));
    screen.getScopeParam(setting("b"));
    screen.getParam(setting("c"));
    screen.getParentScopeParam(setting("d"));
    screen.getScopePrototypeComponent("ICON");
    new BaseComponent({}).getComponent("ICON");
    screen.getComponent("SELECT");
    screen.getComponent("TABLE");
    screen.getLocalizedString(uncheckedTextKey("none"));
    // These may well be absent, or are found in the end.
    screen.getScopeParam(setting("e"));
    screen.getScopeParam(setting("f"));
    screen.getParam(setting("i")) ?? screen.getScopeParam(setting("i"));
    screen.getParam(setting("b")) ?? screen.getWidgetsScopeParam(setting("b"));
    facade.registerParam(`PokerWidgets--${later}`, screen.getParam(setting(later)));
    await new Promise((resolve) => setTimeout(resolve));
  }
  const entry = 'the scope "PokerWidgets--promo--7"';
  expect(warn.mock.calls.flat().sort()).toEqual([
    'BaseComponent looks for "ICON" in no scope, but it stands in the scope "PokerWidgets".',
    `Screen looks for "ICON" in ${entry}, but it stands in the scope "PokerWidgets": use getWidgetsScopePrototypeComponent.`,
    `Screen looks for "a" in ${entry}, but it stands in no scope: use getParam.`,
    'Screen looks for "c" in no scope, but it stands in the scope "PokerWidgets--promo": use getParentScopeParam.',
    `Screen looks for "d" in the scope "PokerWidgets--promo", but it stands in ${entry}: use getScopeParam.`,
    `There is no component "SELECT", so nothing is drawn: add registerControls(selects) to the widget's initializer.`,
    `There is no component "TABLE", so nothing is drawn: register it in the widget's initializer.`,
    'There is no text "none", so players read the key: add it to texts/en.ts and to the other languages.',
  ]);
});

test("errors of our own stand in the console; those that the player has read about don't", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const errors = [new TypeError("own"), new HandledError("told")];
  Facade.instance().addNotificationListener("PW_BACK", (error) => {
    throw error;
  });
  errors.forEach((error) => Facade.instance().sendNotification("PW_BACK", error));
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(log.mock.calls).toEqual([[errors[0]]]);
});
