import { deepEqual } from "../deep-equal";
import { PokerWidgetBaseModel } from "../models/poker-widget-base-model";
import type { ModelName } from "../names/registry";

/** How a screen covers what lies below it. */
export type ScreenType = "POPUP" | "FULLSCREEN";

/** A screen over a widget: every member becomes a prop of the container that shows it. */
export interface Screen {
  /** Given by the model: 1, 2, 3 and so on, never used twice. */
  id?: number;
  /** The registered name of the container that shows the screen. */
  prototype: string;
  /** The scope of whoever asked for the screen. */
  scopeName?: string;
  /** Where `prototype` is looked up: "" for the unscoped registry, nothing for the default of the root. */
  containerScopeName?: string;
  /** The scope of the one widget that shows it; without one every widget on the page does. */
  widgetScope?: string;
  type?: ScreenType;
  /** At most one screen of this prototype: another one only brings new data. */
  unique?: boolean;
  modal?: boolean;
  data?: Record<string, unknown>;
  screenName?: string;
}

/** A popup that stands in the scope of all widgets, once at a time. */
export const sharedPopup = (scope: string, prototype: string): Screen => ({
  scopeName: scope,
  containerScopeName: scope,
  prototype,
  type: "POPUP",
  unique: true,
  modal: false,
});

/** Which screens to hide: all that have one of these values. */
export type HideScreenRequest = Partial<Pick<Screen, "id" | "prototype" | "scopeName" | "widgetScope">>;

export interface ScreenStackData {
  lastScreenId: number;
  /** The oldest first. */
  screens: Screen[];
}

/** A stack of screens: popups, prompts and pages that lie over a widget. */
export class ScreenStackModel<D extends ScreenStackData = ScreenStackData> extends PokerWidgetBaseModel<D> {
  constructor(scope: string, type: ModelName, data: D) {
    super(scope, type, data);
  }

  nextScreenId(): number {
    const id = this.getParam("lastScreenId") + 1;
    this.setParam("lastScreenId", id as D["lastScreenId"]);
    return id;
  }

  /** Gives the screen that is to be announced as shown: nothing when the same one is there already. */
  appendScreen(screen: Screen): Screen | undefined {
    const shown = screen.unique ? this.getScreensByProperty("prototype", screen.prototype)[0] : undefined;
    if (shown) {
      if (deepEqual(shown.data, screen.data ?? {})) {
        return undefined;
      }
      shown.data = screen.data ?? {};
    } else {
      screen.id = this.nextScreenId();
      screen.modal ??= false;
      screen.data ??= {};
      this.getScreens().push(screen);
    }
    this.onChangeParam("screens");
    return screen;
  }

  getScreens(): Screen[] {
    return this.getParam("screens");
  }

  removeScreenById(id: number): Screen[] {
    return this.removeScreenByProperty("id", id);
  }

  removeScreenByPrototype(prototype: string): Screen[] {
    return this.removeScreenByProperty("prototype", prototype);
  }

  removeScreenByScopeName(scope: string): Screen[] {
    return this.removeScreenByProperty("scopeName", scope);
  }

  /** Gives what was removed, the topmost first. */
  removeScreenByProperty<K extends keyof Screen>(name: K, value: Screen[K]): Screen[] {
    const screens = this.getScreens();
    const removed = this.getScreensByProperty(name, value).reverse();
    for (const screen of removed) {
      screens.splice(screens.indexOf(screen), 1);
    }
    if (removed.length > 0) {
      this.onChangeParam("screens");
    }
    return removed;
  }

  /** Removes by each member of the request in turn and gives what the last of these removals took. */
  removeScreens(request: HideScreenRequest): Screen[] {
    let removed: Screen[] = [];
    for (const name of ["id", "prototype", "scopeName", "widgetScope"] as const) {
      if (request[name] !== undefined) {
        removed = this.removeScreenByProperty(name, request[name]);
      }
    }
    return removed;
  }

  getScreensByName(name: string): Screen[] {
    return this.getScreensByProperty("screenName", name);
  }

  getScreensByProperty<K extends keyof Screen>(name: K, value: Screen[K]): Screen[] {
    return this.getScreens().filter((screen) => screen[name] === value);
  }
}
