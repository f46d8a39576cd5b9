/*
 * Mounts containers into a page element and checks which states they draw while models, themes and
 * scoped registry entries change around them. Most of the model tests share one path:
 * `registerGames` puts a model into the facade, `show` renders `Games` over it, and `takeDrawn`
 * waits and hands over the states drawn since the last call. An expectation therefore covers the
 * number of drawings as well as their content, and each step builds on the ones before it. Other
 * tests call methods on containers that were constructed but never mounted, which works because
 * those methods go straight to the facade.
 */
import { type ComponentChildren, render } from "preact";
import { afterEach, expect, test, vi } from "vitest";
import { BaseAnimation } from "../animation/base-animation";
import { Facade } from "../facade/facade";
import { BaseModel } from "../models/base-model";
import { BaseContainer, type ModelDeclarations } from "./base-container";
import { ThemeContext, withThemeContext } from "./contexts";
import { PokerWidgetBaseContainer, ScopeContainer } from "./scope-container";

interface Row {
  id: number;
}

interface GamesData {
  rows: Row[];
  search: string;
  hidden: number;
}

interface State {
  games: Pick<GamesData, "rows" | "search"> | null;
}

const page = document.createElement("div");
/**
 * A timer runs after the pending microtasks, and Preact queues the drawing for a `setState` as a
 * microtask, so that drawing is done when this resolves.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

// All tests draw into the same element. Unmounting here makes the containers drop their listeners
// before the next test.
afterEach(() => render(null, page));

/** Shows the games of its scope and keeps each state that it has drawn. */
class Games extends BaseContainer<{ title?: string; children?: ComponentChildren }, State> {
  static drawn: Array<State["games"]> = [];
  override models(): ModelDeclarations {
    // With `scope: true` the name is built from the `scopeName` prop, so `s` gives `s--UNKNOWN`,
    // the name that `registerGames` uses. `hidden` is left out of the fields on purpose: tests
    // change it to show that an undeclared field causes no drawing.
    return { games: { model: "UNKNOWN", fields: ["rows", "search"], scope: true } };
  }
  override render() {
    Games.drawn.push(this.state.games);
    return this.props.children;
  }
}

function registerGames(async = false): BaseModel<GamesData> {
  const rows = [{ id: 1 }, { id: 2 }];
  const model = new BaseModel<GamesData>("s--UNKNOWN", { rows, search: "", hidden: 0 }, { async });
  Facade.instance().registerModel("s--UNKNOWN", model as BaseModel);
  return model;
}

function show(title = "", child?: ComponentChildren): void {
  render(
    <Games scopeName="s" title={title}>
      {child}
    </Games>,
    page,
  );
}

async function takeDrawn(): Promise<Array<State["games"]>> {
  await settle();
  // Taking the entries out empties the list, so the next call sees only later drawings and an
  // empty array means that nothing was drawn.
  return Games.drawn.splice(0);
}

test("a container follows a model through its whole life", async () => {
  show();
  expect(await takeDrawn()).toEqual([null]);
  const model = registerGames();
  expect(await takeDrawn()).toEqual([{ rows: [{ id: 1 }, { id: 2 }], search: "" }]);
  // Both changes fall into one tick and are drawn once, with the last value. A drawing for each
  // would put `a` before `ab` in the list.
  model.setParam("search", "a");
  model.setParam("search", "ab");
  expect(await takeDrawn()).toMatchObject([{ search: "ab" }]);
  Facade.instance().removeModel("s--UNKNOWN");
  expect(await takeDrawn()).toEqual([null]);
  // The container kept an empty entry for the name when the first model went, and that entry lets
  // `onRegisterModel` follow a successor. The change right after the registration shows that the
  // new model is listened to, and one drawing carries both.
  const next = registerGames();
  next.setParam("search", "next");
  expect(await takeDrawn()).toMatchObject([{ search: "next" }]);

  // A listener left on the model would call `getChangedData` during the update, even if nothing
  // were drawn. The spy catches that where the list of drawings could not.
  const read = vi.spyOn(next, "getChangedData");
  render(null, page);
  next.setParam("search", "nobody looks");
  Facade.instance().removeModel("s--UNKNOWN");
  expect(await takeDrawn()).toEqual([]);
  expect(read).not.toHaveBeenCalled();
});

test("what changes before a container listens is not lost", async () => {
  const model = registerGames();
  class Child extends BaseContainer {
    /**
     * Preact calls `componentDidMount` on children before their parents, so this change comes
     * after `Games` has built its first state but before it subscribes. The second drawing exists
     * because `subscribeToModels` reads the whole model again once it listens.
     */
    override afterMount() {
      model.setParam("search", "from a child");
    }
  }
  show("", <Child />);
  expect(await takeDrawn()).toMatchObject([{ search: "" }, { search: "from a child" }]);
});

test("a container draws again only for something new, and what is the same stays the same object", async () => {
  const model = registerGames();
  const read = vi.fn(() => 1);
  // The getter counts how often the first row is looked into, whether for copying or for
  // comparing. The first drawing has to read it, hence the `mockClear` before the part that
  // matters.
  Object.defineProperty(model.getParam("rows")[0], "id", { get: read, enumerable: true });
  show();
  const [first] = await takeDrawn();
  read.mockClear();
  model.setParam("search", "a");
  const [second] = await takeDrawn();
  expect(second?.rows).toBe(first?.rows);
  // Thousands of rows cost nothing while the player types.
  expect(read).not.toHaveBeenCalled();

  // Three things that must not draw: a field that is not declared gives an empty update, new rows
  // with equal content lead back to the copies already held, and rendering with equal props is
  // stopped by `shouldComponentUpdate`.
  model.setParam("hidden", 1);
  model.setParam("rows", [{ id: 1 }, { id: 2 }]);
  show();
  expect(await takeDrawn()).toEqual([]);

  // The row is changed in place, so `setParam` is not involved and `onChangeParam` has to announce
  // it. The change can be noticed only because the state holds copies: the earlier copy still says
  // 2 when the model says 3. The untouched first row keeps its identity.
  (model.getParam("rows")[1] as Row).id = 3;
  model.onChangeParam("rows");
  const [third] = await takeDrawn();
  expect(third?.rows).toEqual([{ id: 1 }, { id: 3 }]);
  expect(third?.rows[0]).toBe(first?.rows[0]);
  expect(first?.rows[1]).toEqual({ id: 2 });

  show("new");
  expect(await takeDrawn()).toHaveLength(1);
});

test("a model's data can be asked for at any time, an asynchronous one's changes only in a batch", () => {
  const container = new Games({ scopeName: "s" });
  const ask = (all = false) => container.getModelData("games", "s--UNKNOWN", ["search"], all);
  expect(ask()).toEqual({ games: null });
  registerGames();
  expect(ask()).toEqual({ games: { search: "" } });
  Facade.instance().removeModel("s--UNKNOWN");
  const model = registerGames(true);
  // Outside a batch an asynchronous model has no changed fields to report, so the plain question
  // gives an empty update. Passing `all` reads the whole data regardless.
  expect([ask(), ask(true)]).toEqual([{}, { games: { search: "" } }]);
  const batches: object[] = [];
  // Asking inside the listener matters, since changed fields are known only while a batch is
  // delivered. The second batch has changed just `hidden`, which was not asked for, and so gives
  // an empty update.
  model.addListener("UPDATED", () => batches.push(ask()));
  model.setParam("search", "a");
  model.setParam("hidden", 1);
  model.dispatchChange();
  expect(batches).toEqual([{ games: { search: "a" } }, {}]);
});

test("a theme gives a child its look by the component's type, variant and colour", () => {
  const looks: unknown[] = [];
  class Menu extends BaseContainer {
    override render() {
      looks.push(
        this.getThemeStyle("icon"),
        this.getThemeStyle("icon", { color: "blue" }),
        this.getThemeStyle("icon", { type: "TABLE" }),
        this.getThemeStyle("title"),
      );
      return null;
    }
  }
  const ThemedMenu = withThemeContext(Menu);
  expect(ThemedMenu).toHaveProperty("kind", "Menu");
  const styles = { v_default_c_dark: { icon: { color: "white" } }, v_default_c_blue: { icon: { color: "navy" } } };
  // The table is a new object at each call while `styles` stays the same. Rendering from the root
  // is synchronous, so the looks can be taken at once without waiting.
  const draw = (look: object, color?: string) => {
    render(
      <ThemeContext.Provider value={{ theme: { FILTERS: { styles } }, ...look }}>
        <ThemedMenu t="FILTERS" color={color} />
      </ThemeContext.Provider>,
      page,
    );
    return looks.splice(0);
  };
  // A look that is not found comes back as an object whose `themeKey` spells out the path that was
  // tried, for example `FILTERS['v_default_c_dark']['title']`.
  const missing = (type: string, key: string, child = "icon") => ({
    themeKey: `${type}['${key}']['${child}'] !INVALID keys: ${key}`,
  });
  expect(draw({ themeVariant: "default", themeColor: "dark" })).toEqual([
    { color: "white" },
    { color: "navy" },
    missing("TABLE", "v_default_c_dark"),
    missing("FILTERS", "v_default_c_dark", "title"),
  ]);
  // The table alone is no reason to draw again: with a new one the version changes too.
  expect(draw({ themeVariant: "default", themeColor: "dark" })).toEqual([]);
  expect(draw({ themeVariant: "default", themeColor: "dark", themeVersion: 2 })).toHaveLength(4);
  expect(draw({ themeVariant: "default", themeColor: "dark" }, "blue")[0]).toEqual({ color: "navy" });
  // Without a variant from the theme or the props, the key is built with `unknown` in its place.
  expect(draw({ themeColor: "dark" })[0]).toEqual(missing("FILTERS", "v_unknown_c_dark"));
});

test("a container finds what belongs to its scope, to the one above and to a module", () => {
  const facade = Facade.instance();
  const family = "PokerWidgets--games";
  const entry = `${family}--1`;
  class Spin extends BaseAnimation {}
  // Each `baseWidth` holds the name of its own scope, so the value that comes back tells where it
  // was found.
  for (const scope of ["PokerWidgets", family, entry, "module"]) {
    facade.registerParam(`${scope}--baseWidth`, scope);
    facade.registerParam(`${scope}--LINEAR_TIMER_ANIMATION`, Spin);
  }
  facade.registerParam("baseWidth", "none");
  facade.registerParam(`${family}--Panel`, Games);
  class Screen extends PokerWidgetBaseContainer {}
  const screen = new Screen({ scopeName: entry });
  // From `PokerWidgets--games--1` the parent is `PokerWidgets--games` and the widgets' scope is
  // `PokerWidgets`. A module lookup without a module name uses the bare name and finds `none`. The
  // last line shows that the topmost scope counts as its own parent.
  expect([
    screen.getScopeParam("baseWidth"),
    screen.getScopeParam("baseWidth", "module"),
    screen.getParentScopeParam("baseWidth"),
    screen.getWidgetsScopeParam("baseWidth"),
    screen.getModuleParam("baseWidth"),
    screen.getModuleParam("baseWidth", "module"),
    screen.getWidgetScopeName(),
    new ScopeContainer({ scopeName: "PokerWidgets" }).getParentScopeParam("baseWidth"),
  ]).toEqual([entry, "module", family, "PokerWidgets", "none", "module", family, "PokerWidgets"]);
  expect(screen.getParentScopePrototypeComponent("Panel")).toBe(Games);
  // `Panel` is registered for the family only. Looking in the entry's own scope does not climb to
  // the parent but falls back to `BaseContainer`.
  expect(screen.createScopeContainerByPrototype("Panel", { title: "x" }).type).toBe(BaseContainer);
  expect(screen.createScopeAnimation("LINEAR_TIMER_ANIMATION")).toBeInstanceOf(Spin);
  expect(() => screen.createAnimation("baseWidth")).toThrow(
    'Animation "baseWidth" must be inherited from BaseAnimation',
  );
  expect(screen.getLocalizedString("pw-error")).toBe("");
  expect(() => new Screen({})).toThrow('Scope name is not defined in "Screen"!');

  const heard: unknown[] = [];
  for (const name of ["WINDOW_MESSAGE", `${entry}--WINDOW_MESSAGE`, "o--WINDOW_MESSAGE"]) {
    facade.addNotificationListener(name, (data) => heard.push([name, data]));
  }
  screen.sendScopeNotification("WINDOW_MESSAGE", 1);
  screen.sendScopeNotification("WINDOW_MESSAGE", 2, "o");
  // A plain `BaseContainer` adds no prefix of its own, whereas the scoped screen above sends into
  // its own scope unless told otherwise.
  new BaseContainer({}).sendScopeNotification("WINDOW_MESSAGE", 3);
  expect(heard).toEqual([
    [`${entry}--WINDOW_MESSAGE`, 1],
    ["o--WINDOW_MESSAGE", 2],
    ["WINDOW_MESSAGE", 3],
  ]);
});

test("a native renderer gets every combination of modifiers, and props merged to a depth of five", () => {
  const container = new BaseContainer({});
  // The blank is dropped and the repeated `a` adds nothing, not even `a_a`. Then `b` adds itself
  // and `a_b`, and `c` adds itself and a combination with each of the three entries before it.
  expect(container.createDeepModifiers(["a", "a", "", "b", "c"]).join()).toBe("a,b,a_b,c,a_c,b_c,a_b_c");
  // Each level's style is the depth still below it, so `nest(7)` has 7 at the top and 2 after five
  // steps inwards. That is the deepest level merged; the sixth `in` is left out.
  const nest = (depth: number): object => (depth > 0 ? { style: depth, in: nest(depth - 1) } : { style: 0 });
  const merged = container.createDeepNativeProps(null, { style: ["own"] }, { ...nest(7), animation: { a: {} } });
  expect(merged).toMatchObject({ style: ["own", 7], in: { style: [6], in: { in: { in: { in: { style: [2] } } } } } });
  // `animation` is taken over whole. Merged like other members, it would have gained a `style`
  // list at each level.
  expect(merged).toHaveProperty("animation", { a: {} });
  expect(merged).not.toHaveProperty("in.in.in.in.in.in");
});
