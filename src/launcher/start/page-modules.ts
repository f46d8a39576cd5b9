import type { BaseController } from "../../runtime/controllers/base-controller";
import type { ControllerName } from "../../runtime/names/registry";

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
}

export interface ContentModule {
  /** The name of the module's initializer within the scope of the widget's family. */
  controllerType: ControllerName;
  /** Without one there is nothing to fetch: the type only counts its mounts. */
  load?: LoadModule;
}

export type LoadStatus = "NONE" | "LOADING" | "LOADED" | "LOAD_ERROR";
