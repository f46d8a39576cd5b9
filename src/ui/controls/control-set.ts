import { addStyleSheets, addThemeSheets, type StyleLayer } from "../../runtime/components/style-sheets";
import { controlSets, lateServices } from "../../runtime/dev-hints";
import { Facade } from "../../runtime/facade/facade";
import type { ControllerClass, ModelClass } from "../../runtime/initializers/base-initializer";
import type { AnyParamName, ParamValue } from "../../runtime/names/params";
import type { ControllerName, ControllerOf, ModelName, ModelOf } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";

/** What stands in a scope, by name. */
export interface ScopeContent {
  params?: { readonly [N in AnyParamName]?: ParamValue<N> };
  models?: { readonly [N in ModelName]?: ModelClass<ModelOf<N>> };
  controllers?: { readonly [N in ControllerName]?: ControllerClass<ControllerOf<N>> };
}

/** Controls that belong together and arrive together. */
export interface ControlSet {
  /** The sets whose controls these ones find by name. */
  needs?: readonly ControlSet[];
  params?: ScopeContent["params"];
  /** What stands in the scope of all widgets instead: the containers of screens, and what works behind them. */
  shared?: ScopeContent;
  /** Their layout, by name; the colours are a theme's. */
  styles?: Readonly<Record<string, string>>;
  /** Their looks in the black theme, which pages begin with. The other themes arrive whole. */
  black?: Readonly<Record<string, string>>;
  /** Screens stand above the controls that they are made of. */
  layer?: StyleLayer;
}

// Which set a forgotten control is in stands in the files of the sets. They are read, not run: nobody has asked for them.
if (import.meta.env.DEV) {
  const files = import.meta.glob<string>(["./**/*.ts", "../screens/**/*.ts", "!../**/*.test.ts"], {
    query: "?raw",
    import: "default",
  });
  controlSets.find = async (name) => {
    for (const text of await Promise.all(Object.values(files).map((load) => load()))) {
      const [, set, content = ""] = text.match(/export const (\w+): ControlSet = (.*?)\n?};?\n/s) ?? [];
      if (new RegExp(`\\b${name}\\b`).test(content)) {
        return set;
      }
    }
    return undefined;
  };
}

/**
 * Makes controls known by their names. A page fetches only those that its widget uses: each widget's initializer names
 * its sets before anything else.
 */
export function registerControls(...sets: readonly ControlSet[]): void {
  for (const { needs = [], params = {}, shared, styles = {}, black, layer = "base" } of sets) {
    registerControls(...needs);
    for (const [name, value] of Object.entries(params)) {
      Facade.instance().registerParamDefault(name, value);
      if (import.meta.env.DEV) {
        lateServices.delete(name);
      }
    }
    if (shared) {
      fillScope(Facade.instance().getParam("pokerWidgetScopeName") as string, shared);
    }
    addStyleSheets(layer, styles);
    if (black) {
      addThemeSheets("black", black);
    }
  }
}

/** Adds what is not there yet: whoever comes first, such as a brand, decides. */
export function fillScope(scope: string, { params = {}, models = {}, controllers = {} }: ScopeContent): void {
  const facade = Facade.instance();
  for (const [name, value] of Object.entries(params)) {
    facade.registerParamDefault(ScopeUtil.getName(scope, name), value);
  }
  for (const [type, Model] of Object.entries(models)) {
    const name = ScopeUtil.getName(scope, type);
    if (!facade.hasModel(name)) {
      facade.registerModel(name, new Model(scope));
    }
  }
  for (const [type, Controller] of Object.entries(controllers)) {
    const name = ScopeUtil.getName(scope, type);
    if (!facade.hasController(name)) {
      facade.registerController(name, new Controller(scope));
    }
  }
}
