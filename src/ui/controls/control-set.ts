import { addStyleSheets } from "../../runtime/components/style-sheets";
import { Facade } from "../../runtime/facade/facade";
import type { AnyParamName, ParamValue } from "../../runtime/names/params";

/** Controls that belong together and arrive together. */
export interface ControlSet {
  /** The sets whose controls these ones find by name. */
  needs?: readonly ControlSet[];
  params: { readonly [N in AnyParamName]?: ParamValue<N> };
  /** Their layout, by name; the colours are a theme's. */
  styles?: Readonly<Record<string, string>>;
}

/**
 * Makes controls known by their names. A page fetches only those that its widget uses: each widget's initializer names
 * its sets before anything else.
 */
export function registerControls(...sets: readonly ControlSet[]): void {
  for (const { needs = [], params, styles = {} } of sets) {
    registerControls(...needs);
    for (const [name, value] of Object.entries(params)) {
      Facade.instance().registerParamDefault(name, value);
    }
    addStyleSheets("base", styles);
  }
}
