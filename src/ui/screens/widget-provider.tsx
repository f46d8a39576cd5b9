/*
 * Takes the window's size and the applied theme from two models in the widgets' scope and passes
 * them down through two contexts. `models` names the state keys and the fields they carry, and
 * `render` reads the same keys, so both have to change together.
 */
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../runtime/components/base-container";
import { type AppliedTheme, CommonContext, ThemeContext, type ThemeTable } from "../../runtime/components/contexts";
import { ScopeContainer } from "../../runtime/components/scope-container";
import type { WindowData } from "./window-model";

interface State {
  pokerWidgetWindowModel: Pick<WindowData, "width" | "height"> | null;
  pokerWidgetThemesModel: (AppliedTheme & { theme: ThemeTable }) | null;
}

/**
 * Made once out here, so that renders without a model pass on the same object. A literal inside
 * `render` would be a new context value each time and draw the context's readers again.
 */
const NO_THEME = { theme: {} };
const NO_WINDOW = {};

/** Hands the theme and the size of the window to everything inside a widget. */
export class WidgetProvider extends ScopeContainer<{ children?: ComponentChildren }, State> {
  override models(): ModelDeclarations {
    const scope = this.getWidgetsScopeName();
    return {
      pokerWidgetWindowModel: { model: "POKER_WIDGET_WINDOW_MODEL", fields: ["width", "height"], scope },
      pokerWidgetThemesModel: {
        model: "POKER_WIDGET_THEMES_MODEL",
        fields: ["theme", "themeVariant", "themeColor", "themeVersion"],
        scope,
      },
    };
  }

  override render() {
    const { commonContext, children } = this.props;
    const { pokerWidgetWindowModel, pokerWidgetThemesModel } = this.state;
    // A widget inside another one lives in the window of the outer one.
    const isNested = commonContext && Object.keys(commonContext).length > 0;
    // Only the window gives way to the outer widget: the theme comes from this provider's own
    // state even when nested.
    return (
      <CommonContext.Provider value={isNested ? commonContext : (pokerWidgetWindowModel ?? NO_WINDOW)}>
        <ThemeContext.Provider value={pokerWidgetThemesModel ?? NO_THEME}>{children}</ThemeContext.Provider>
      </CommonContext.Provider>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    WIDGET_PROVIDER: typeof WidgetProvider;
  }
}
