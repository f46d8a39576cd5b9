import type { ThemeTable } from "../../runtime/components/contexts";
import { dataModel } from "../../runtime/models/data-model";
import type { LoadStatus } from "../start/page-modules";

export interface ThemesData {
  /** The look that the page has; null until the first theme has arrived. */
  theme: ThemeTable | null;
  /** Every theme that has been loaded, by key. */
  themes: Record<string, ThemeTable>;
  themeKey: string;
  /** What the root of the page has of the theme, and with it everything that nobody gives a look of its own. */
  themeVariant: string;
  themeColor: string;
  /** Raised with each change, so that everything draws again. */
  themeVersion: number;
  /** The key of the theme that the page is waiting for. */
  pendingUiThemeKey: string | null;
  themeLoadStates: Record<string, LoadStatus>;
}

const ThemesFields = dataModel(
  "POKER_WIDGET_THEMES_MODEL",
  (): ThemesData => ({
    theme: null,
    themes: {},
    themeKey: "",
    themeVariant: "",
    themeColor: "",
    themeVersion: 0,
    pendingUiThemeKey: null,
    themeLoadStates: {},
  }),
  // At once: a page that waits for its batch would be seen without its looks.
  { async: false, alwaysAnnounced: ["theme", "themes", "themeLoadStates"] },
);

/** The theme of the page and those that it has had. */
export class PokerWidgetThemesModel extends ThemesFields {
  getThemeByKey(key: string): ThemeTable | null {
    return this.getThemes()[key] ?? null;
  }

  getCurrentUiThemeKey(): string {
    return this.getThemeKey();
  }

  setCurrentUiThemeKey(key: string): void {
    this.setThemeKey(key);
  }

  getActiveVariant(): string {
    return this.getThemeVariant();
  }

  setActiveVariant(variant: string): void {
    this.setThemeVariant(variant);
  }

  getActiveColor(): string {
    return this.getThemeColor();
  }

  setActiveColor(color: string): void {
    this.setThemeColor(color);
  }

  getThemeLoadState(key: string): LoadStatus {
    return this.getThemeLoadStates()[key] ?? "NONE";
  }

  setThemeLoadState(key: string, state: LoadStatus): void {
    this.setThemeLoadStates({ ...this.getThemeLoadStates(), [key]: state });
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_THEMES_MODEL: PokerWidgetThemesModel;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Which of a theme's roots the page has. */
    variant: string;
    color: string;
  }
}
