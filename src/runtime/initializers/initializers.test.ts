/*
 * Drives initializers against the shared facade and reads back what they leave there. The first
 * two tests use a plain initializer to check creation and removal by scope; the later ones
 * register a widget family, whose entries are then created and destroyed by key. The facade is one
 * instance for the whole program, and the exact lists of models expected in the first tests hold
 * only if it starts without any. The param util has to be in place before an initializer is
 * constructed, hence the setup functions at the start of each test.
 */
import { expect, test } from "vitest";
import { ScopeCmd } from "../commands/scope-cmd";
import { BaseController } from "../controllers/base-controller";
import { PokerWidgetBaseController } from "../controllers/poker-widget-base-controller";
import { WidgetRootController } from "../entries/widget-root-controller";
import { WidgetRootModel } from "../entries/widget-root-model";
import { Facade } from "../facade/facade";
import { HelperModel } from "../helper/helper-model";
import { BaseModel } from "../models/base-model";
import { PokerWidgetBaseModel } from "../models/poker-widget-base-model";
import type { OwnParam } from "../names/params";
import { ScopeUtil } from "../scope-util";
import { BaseInitializer } from "./base-initializer";
import { PokerWidgetBaseInitializer } from "./poker-widget-base-initializer";

/**
 * An entry adds its key, as in "PokerWidgets--games--1", and the last part, "games", is what
 * settings name as "widget-games".
 */
const FAMILY = "PokerWidgets--games";

function setUp(): Facade {
  const facade = Facade.instance();
  // The facade itself serves as the util, so what initializers write can be read straight from it.
  facade.registerParam("registerParamUtil", facade);
  facade.registerParam("helperModel", new HelperModel());
  return facade;
}

/**
 * Fixes the type, since `initModels` passes nothing but the scope: "A" gives the name
 * "A--UNKNOWN".
 */
class Model extends PokerWidgetBaseModel {
  constructor(scope: string) {
    super(scope, "UNKNOWN");
  }
}
class BrandModel extends Model {}

test("classes are created for the scope that is set up, and the others forgotten", () => {
  const facade = setUp();
  const initializer = new BaseInitializer("I");
  initializer.registerScopeModel("A", "UNKNOWN", Model);
  initializer.registerScopeModel("B", "UNKNOWN", Model);
  // Takes the place of the class recorded for "A" two lines above, as a brand's would.
  initializer.registerScopeModel("A", "UNKNOWN", BrandModel);
  // Also drops the record for "B", so the next call finds nothing to create.
  initializer.initModels("A");
  initializer.initModels("B");
  expect([...facade.getModels()].map(([name, model]) => [name, model.constructor])).toEqual([
    ["A--UNKNOWN", BrandModel],
  ]);

  // The earlier record was used up, so the class is recorded anew; the instance from the first
  // round still holds the name and makes the call throw.
  initializer.registerScopeModel("A", "UNKNOWN", Model);
  initializer.registerModels([new BaseModel("M")]);
  expect(() => initializer.initModels("A")).toThrow("Model A--UNKNOWN exist!");
  // "N" comes before the name that is taken and therefore stays, as the list below shows.
  expect(() => initializer.registerModels([new BaseModel("N"), new BaseModel("M")])).toThrow("Model M exist!");
  expect([...facade.getModels().keys()]).toEqual(["A--UNKNOWN", "M", "N"]);
});

test("what lies in a scope goes, controllers first, and nothing else", () => {
  const facade = setUp();
  const initializer = new BaseInitializer("I");
  const log: string[] = [];
  class Controller extends BaseController {
    override destroy() {
      super.destroy();
      // Written while the controller is being destroyed: true means that its model is still
      // registered.
      log.push(`${this.getType()} ${facade.hasModel(this.getType())}`);
    }
  }
  // The first is the scope to remove and the second lies in it. "w.10" merely begins with the same
  // letters, and "wx1" would fit if the dot were read as a pattern.
  for (const scope of ["w.1", "w.1--0", "w.10", "wx1"]) {
    const name = ScopeUtil.getName(scope, "UNKNOWN");
    facade.registerController(name, new Controller(name));
    facade.registerModel(name, new BaseModel(name));
    initializer.registerScopeParam(scope, "rootID", scope);
    // The alias points to the bare "rootID", so "w.10--page" gives the "/" set below and not
    // "w.10".
    initializer.addScopeAliasParam(scope, "page", "rootID");
  }
  facade.registerParam("rootID", "/");
  initializer.removeByScopePattern("w.1");
  expect(log).toEqual(["w.1--UNKNOWN true", "w.1--0--UNKNOWN true"]);
  expect([...facade.getModels().keys()]).toEqual(["w.10--UNKNOWN", "wx1--UNKNOWN"]);
  // "w.1--page" is undefined although "rootID" still has a value: the alias itself is gone.
  expect(["w.1--rootID", "w.1--page", "w.10--rootID", "w.10--page"].map((name) => facade.getParam(name))).toEqual([
    undefined,
    undefined,
    "w.10",
    "/",
  ]);

  // An initializer without a scope of its own must not take an empty one for everything there is.
  initializer.removeByScopePattern("");
  expect(facade.getModels().size).toBe(2);
});

class Command extends ScopeCmd {}

/** A widget whose controller follows a model that all widgets share. */
class ScreenController extends PokerWidgetBaseController {
  /**
   * Shared by all instances and not reset between tests, so a later expectation of zero also
   * covers the controllers of earlier ones.
   */
  static heard = 0;
  constructor(scope: string) {
    super(scope, "UNKNOWN");
    this.setNoteHandler("WINDOW_MESSAGE", () => ScreenController.heard++);
  }
  override init() {
    super.init();
    // Tests that create entries register this model first, since the subscription is made as the
    // controller starts.
    this.subscribeModelChange("PokerWidgets--UNKNOWN", () => ScreenController.heard++);
  }
}

class GamesInitializer extends PokerWidgetBaseInitializer {
  readonly steps: string[] = [];
  /**
   * Filled by `initHandlers`, which runs inside the base constructor. An initial value here would
   * be set afterwards and replace the array the handler pushes to.
   */
  declare heard: unknown[];

  constructor() {
    super(FAMILY, "UNKNOWN");
  }
  override initHandlers() {
    super.initHandlers();
    this.heard = [];
    this.setScopeNoteHandler("WINDOW_MESSAGE", (data) => this.heard.push(data));
  }
  /**
   * Fixed, so that the phone hooks run whatever the test environment reports about itself.
   */
  override isPhone() {
    return true;
  }
  override initPokerWidgetDefault(scope: string) {
    super.initPokerWidgetDefault(scope);
    this.registerScopeParamDefault(scope, "rootID", "default");
    // The empty scope stands for the family, which makes this "PokerWidgets--games--UNKNOWN".
    this.registerScopeModel("", "UNKNOWN", Model);
  }
  override initPokerWidgetQtMobile(scope: string) {
    super.initPokerWidgetQtMobile(scope);
    this.registerScopeParamDefault(scope, "page", "phone");
  }
  /**
   * Not reached while `isPhone` is true; "desktop" showing up as the page would mean that the
   * wrong branch ran.
   */
  override initPokerWidgetQt(scope: string) {
    this.registerScopeParam(scope, "page", "desktop");
  }
  override initEntryWidgetDefault(scope: string) {
    super.initEntryWidgetDefault(scope);
    // Written with priority 1 before the settings are copied in, so a "rootID" among these with
    // priority 15 prevails.
    this.registerScopeParam(scope, "rootID", scope);
    // Leads to the entry's own "rootID", so each entry's page follows its own root.
    this.addScopeAliasScopeParam(scope, "page", "rootID");
    this.registerScopeModel(scope, "WIDGET_ROOT_MODEL", WidgetRootModel);
    this.registerScopeController(scope, "WIDGET_ROOT_CONTROLLER", WidgetRootController);
    this.registerScopeController(scope, "UNKNOWN", ScreenController);
    this.registerScopeCommand(scope, "UNKNOWN", Command);
  }
  override getLocales() {
    return { en: { play: "Play" } };
  }
}

function setUpWidget(): { facade: Facade; initializer: GamesInitializer } {
  const facade = setUp();
  const initializer = new GamesInitializer();
  // Registering runs `init`, so the family scope is already filled when this function returns.
  facade.registerController(initializer.getType(), initializer);
  return { facade, initializer };
}

test("a widget takes the settings that are meant for it, and adds its texts", () => {
  const texts: unknown[] = [];
  // Listens before the widget is set up, because the texts are sent while it starts.
  Facade.instance().addNotificationListener("PokerWidgets--POKER_WIDGET_ADD_LOCALES", (table) => texts.push(table));
  // Just the first has the form "widget-games[name]". Two pairs of brackets do not fit, and
  // "widget-games2" leaves "2[page]" after the prefix, which does not begin with a bracket.
  const settings = {
    "widget-games[rootID]": "set",
    "widget-games[a][b]": 1,
    "widget-games2[page]": 2,
    // Whoever let this pass has seen a "page".
    "widget-games[scope&login=1&z][page]": "eve",
  };
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`PokerWidgets--${name}`, value, 15);
  }
  const { facade, initializer } = setUpWidget();
  const family = [...facade.getParamsManager().getAllValues()].filter(([name]) => name.startsWith(`${FAMILY}--`));
  // The setting replaced the default "rootID" and kept its priority of 15, while "page" has the 0
  // of a default.
  expect(family).toEqual([
    [`${FAMILY}--rootID`, { object: "set", priority: 15 }],
    [`${FAMILY}--page`, { object: "phone", priority: 0 }],
  ]);
  facade.registerModel("PokerWidgets--UNKNOWN", new Model("PokerWidgets"));
  initializer.createWidgetEntry({ widgetType: "games", widgetKey: "1" });
  expect(facade.getParam(`${FAMILY}--1--rootID`)).toBe("set");
  expect(facade.hasModel(`${FAMILY}--UNKNOWN`)).toBe(true);
  // One table, though an entry was created too: texts are sent for the family and not again for
  // its entries.
  expect(texts).toEqual([{ en: { play: "Play" } }]);
  facade.sendNotification(`${FAMILY}--WINDOW_MESSAGE`, "own scope");
  expect(initializer.heard).toEqual(["own scope"]);
  // The scope is checked before the base constructor runs, and the message names the class being
  // constructed.
  expect(() => new PokerWidgetBaseInitializer("", "UNKNOWN")).toThrow('in "PokerWidgetBaseInitializer"!');
});

test("a param may hold something else in each widget", () => {
  const { initializer } = setUpWidget();
  // Both constants are the same string at run time; what differs is the type of value each allows.
  const list = "pages" as OwnParam<"pages", string[]>;
  const table = "pages" as OwnParam<"pages", { first: string }>;
  initializer.registerScopeParamDefault("PokerWidgets--a", list, ["first"]);
  // @ts-expect-error: the other widget's
  initializer.registerScopeParamDefault("PokerWidgets--a", table, ["first"]);
  initializer.registerScopeParamDefault("PokerWidgets--b", table, { first: "FIRST_PAGE" });
  // Compiles just because the table's type is known here; a param of unknown type would have no
  // `first`.
  const first: string = initializer.getScopeParam(table, "PokerWidgets--b").first;
  expect([...initializer.getScopeParam(list, "PokerWidgets--a"), first]).toEqual(["first", "FIRST_PAGE"]);
});

test("entries come and go without a trace, each for itself", () => {
  const { facade, initializer } = setUpWidget();
  const shared = new Model("PokerWidgets");
  facade.registerModel(shared.getType(), shared);
  const { values, aliases } = facade.getParamsManager();
  const count = () =>
    [facade.getModels(), facade.getControllers(), facade.getCommands(), values, aliases].map((map) => map.size);
  // Counted after the family is set up, so what belongs to it is part of the baseline.
  const before = count();
  // The same key each time: a model left behind would make the next turn throw, and a param or
  // alias left behind would raise the counts.
  for (let turn = 0; turn < 100; turn++) {
    initializer.createWidgetEntry({ widgetType: "games", widgetKey: "1" });
    initializer.destroyWidgetEntry({ widgetType: "games", widgetKey: "1" });
  }
  expect(count()).toEqual(before);
  // A destroyed controller that still followed the shared model would count this change, and one
  // still listening would count the message after it.
  shared.setParam("a", 1);
  facade.sendNotification("WINDOW_MESSAGE");
  expect(ScreenController.heard).toBe(0);

  // "10" begins with "1", so removing entry "1" by its bare name would take this one along.
  initializer.createWidgetEntry({ widgetType: "games", widgetKey: "10" });
  const entry = [...facade.getCommands().keys(), ...facade.getModels().keys(), ...facade.getControllers().keys()];
  initializer.createWidgetEntry({ widgetType: "games", widgetKey: "1" });
  initializer.destroyWidgetEntry({ widgetType: "games", widgetKey: "1" });
  // Commands, models and controllers in turn, each in the order of recording: the inherited hook's
  // come before the widget's own. The filter leaves out the family and the shared model.
  expect(entry.filter((name) => name.startsWith(`${FAMILY}--10`)).map(ScopeUtil.getLastSegment)).toEqual([
    "RESET_WIDGET",
    "INIT_WIDGET",
    "UNKNOWN",
    "WIDGET_SCREENS_MODEL",
    "WIDGET_ROOT_MODEL",
    "WIDGET_SCREENS_CONTROLLER",
    "WIDGET_ROOT_CONTROLLER",
    "UNKNOWN",
  ]);
  expect([...facade.getCommands().keys(), ...facade.getModels().keys(), ...facade.getControllers().keys()]).toEqual(
    entry,
  );
  // No settings are registered in this test, so the alias leads to the "rootID" the entry gave
  // itself, which is its own scope.
  expect(facade.getParam(`${FAMILY}--10--page`)).toBe(`${FAMILY}--10`);
});
