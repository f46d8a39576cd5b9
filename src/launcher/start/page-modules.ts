import type { BaseController } from "../../runtime/controllers/base-controller";
import type { ControllerName } from "../../runtime/names/registry";
import type { UiThemeKey } from "../../runtime/names/theme-keys";
import type { LoadedTheme } from "../theming/themes-controller";

/** What arrives when a module is fetched: its initializer. */
export interface PageModule {
  default: new (widgetsScope: string) => BaseController;
}

export type LoadModule = () => Promise<PageModule>;

/** How the program is cut into pieces that arrive when they are needed. */
export interface PageModules {
  /** What every widget stands on. */
  core: LoadModule;
  /** The widgets that stand alone on their page, by type: fetched at the start when the page's address names them. */
  start: Readonly<Record<string, LoadModule | undefined>>;
  /** The widgets that may be mounted many times, by type: fetched on the first mount. */
  content: Readonly<Record<string, ContentModule | undefined>>;
  /** The types of widgets that a widget draws inside itself, by its type: fetched together with it. */
  nested: Readonly<Record<string, readonly string[]>>;
  /** What every page has of its looks before a theme has arrived: style sheets by name. */
  skin: Readonly<Record<string, string>>;
  /** Fetched after the first picture: the rest of it, services that few pages need, and a look at the operator's file. */
  later: () => Promise<{
    skin: Readonly<Record<string, string>>;
    registerRareServices: (widgetsScope: string) => void;
    checkSettings: () => void;
  }>;
  themes: { readonly [K in UiThemeKey]?: () => Promise<new () => LoadedTheme> };
  /** The rules that show the flags of countries: fetched for the first list of languages. */
  flags: () => Promise<string>;
}

export interface ContentModule {
  /** The name of the module's initializer within the scope of the widget's family. */
  controllerType: ControllerName;
  load: LoadModule;
}

export type LoadStatus = "NONE" | "LOADING" | "LOADED" | "LOAD_ERROR";
