import { operator } from "#operator";
import type { ThemeTable } from "../../runtime/components/contexts";
import { showThemeSheets } from "../../runtime/components/style-sheets";
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { ClientMessages } from "../../runtime/names/host-messages";
import { themeColours } from "../../runtime/names/theme-keys";
import type { LoadStatus } from "../start/page-modules";
import type { GameThemeRecord } from "./theme-parser";
import type { PokerWidgetThemesModel } from "./themes-model";

const CHANGE_ERROR = "Failed change theme!";

/** A theme as its module makes it. */
export interface LoadedTheme {
  getData(): unknown;
}

export interface LoadThemeRequest {
  themeKey: string;
  /** The theme of a game's table instead of one for the page. */
  isGame?: boolean;
  success: (theme: LoadedTheme) => void;
  failed: (error: unknown) => void;
}

export interface UiThemeRequest {
  themeKey: string;
  /** In place of what the theme gives to the root of the page. */
  variant?: string;
  color?: string;
  success?: () => void;
  failed?: (error: { message: string }) => void;
}

interface ThemeCallbacks {
  success?: (loaded: { themeKey: string; theme: unknown }) => void;
  failed?: (error: unknown) => void;
}

/** A change of theme that may still come to pass. */
interface Change {
  request: UiThemeRequest;
  state: "LOADING" | "LOADED" | "LOAD_ERROR";
}

/**
 * Gives the page its looks: the first theme at the start, another one when the native client asks for it. The newest
 * request wins. One that fails gives its place back to the one before.
 */
export class PokerWidgetThemesController extends PokerWidgetBaseController {
  private readonly callbacks = new Map<string, ThemeCallbacks[]>();
  /** The oldest first; all that come before the applied one are gone. */
  private changes: Change[] = [];
  private readonly model = this.getScopeModel("POKER_WIDGET_THEMES_MODEL") as PokerWidgetThemesModel;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_THEMES_CONTROLLER");
    this.setScopeNoteHandler("PW_CHANGE_THEME", (message) => this.handlePwChangeTheme(message));
  }

  override init(): void {
    super.init();
    const themeKey = this.getScopeParam("uiThemeKey");
    // Known before the theme is: the page begins with them.
    this.model.setParams({
      themeKey,
      themeVariant: this.getScopeParam("variant"),
      themeColor: this.getScopeParam("color"),
    });
    this.applyUiTheme({ themeKey });
  }

  getPokerWidgetThemesModel(): PokerWidgetThemesModel {
    return this.model;
  }

  handlePwChangeTheme({ data }: Partial<ClientMessages["change-theme"]>): void {
    const themeKey = data?.[operator.wireNames.themeKey];
    if (themeKey) {
      this.applyUiTheme({ ...data, themeKey });
    }
  }

  applyUiTheme(request: UiThemeRequest): void {
    const change: Change = { request, state: "LOADING" };
    this.changes.push(change);
    this.updatePendingKey();
    this.loadTheme({
      themeKey: request.themeKey,
      success: () => {
        change.state = "LOADED";
        this.applyNewest();
        if (change.state === "LOADED") {
          request.success?.();
        }
      },
      failed: (error) => {
        this.drop(change, error);
        this.applyNewest();
      },
    });
  }

  private applyNewest(): void {
    const newest = this.changes.at(-1);
    if (newest?.state !== "LOADED") {
      return;
    }
    try {
      this.changeUITheme(newest.request);
      this.changes = [];
      this.updatePendingKey();
    } catch (error) {
      this.drop(newest, error);
      this.applyNewest();
    }
  }

  private drop(change: Change, error: unknown): void {
    console.error(error);
    change.state = "LOAD_ERROR";
    this.changes = this.changes.filter((other) => other !== change);
    this.updatePendingKey();
    if (change.request.failed) {
      change.request.failed({ message: CHANGE_ERROR });
    } else {
      this.sendScopeNotification("POKER_WIDGET_SHOW_ERROR", { text: CHANGE_ERROR });
    }
  }

  private updatePendingKey(): void {
    this.model.setPendingUiThemeKey(this.changes.at(-1)?.request.themeKey ?? null);
  }

  /**
   * The page's own settings say which root of the theme it has; a request may replace what that root gives. For settings
   * that the theme does not know the page keeps its looks; one that has none yet takes the theme's first root.
   */
  changeUITheme({ themeKey, variant, color }: UiThemeRequest): void {
    const { model } = this;
    const theme = model.getThemeByKey(themeKey);
    const key = `v_${this.getScopeParam("variant")}_c_${this.getScopeParam("color")}`;
    const roots = theme?.root?.styles ?? {};
    const root = (roots[key] ?? (model.getTheme() ? undefined : Object.values(roots)[0]))?.POKER_WIDGETS;
    if (!root) {
      throw new Error(`Theme "${themeKey}" has no root for "${key}"`);
    }
    showThemeSheets(themeColours(themeKey));
    model.setParams({
      themeKey,
      themeVariant: variant || (root.variant as string),
      themeColor: color || (root.color as string),
      theme,
      themeVersion: model.getThemeVersion() + 1,
    });
  }

  /** Loads a theme once, however many ask for it. */
  loadTheme({
    themeKey,
    isGame = false,
    success,
    failed,
  }: ThemeCallbacks & { themeKey: string; isGame?: boolean }): void {
    const { model } = this;
    const state = model.getThemeLoadState(themeKey);
    this.addLoadThemeCallback(themeKey, success, failed);
    if (state === "LOADED") {
      this.callLoadThemeCallback(themeKey, state);
    } else if (state !== "LOADING") {
      model.setThemeLoadState(themeKey, "LOADING");
      this.sendNotification("LOAD_THEME_REQUEST", {
        themeKey,
        isGame,
        success: (theme) => this.onLoadThemeSuccess(themeKey, theme, { isGame }),
        failed: (error) => this.callLoadThemeCallback(themeKey, "LOAD_ERROR", error),
      });
    }
  }

  onLoadThemeSuccess(themeKey: string, theme: LoadedTheme, options: { isGame: boolean }): void {
    this.addTheme(themeKey, theme, options);
    this.callLoadThemeCallback(themeKey, "LOADED");
  }

  addTheme(themeKey: string, theme: LoadedTheme, { isGame }: { isGame: boolean }): void {
    const { model } = this;
    const data = isGame ? this.parseGameTheme(theme) : this.parseUITheme(theme);
    model.setThemes({ ...model.getThemes(), [themeKey]: data as ThemeTable });
  }

  parseUITheme(theme: LoadedTheme): ThemeTable {
    // Containers copy the records that they show. This one is none, and has all that the theme adds to its table later.
    return Object.create(theme.getData() as ThemeTable);
  }

  parseGameTheme(theme: LoadedTheme): object {
    return this.getParam("themeParser").parse([theme.getData() as GameThemeRecord[]]);
  }

  addLoadThemeCallback(themeKey: string, success: ThemeCallbacks["success"], failed: ThemeCallbacks["failed"]): void {
    this.callbacks.set(themeKey, [...(this.callbacks.get(themeKey) ?? []), { success, failed }]);
  }

  /** Answers everybody who waits for a theme, the last one first. */
  callLoadThemeCallback(themeKey: string, state: LoadStatus, error?: unknown): void {
    const { model } = this;
    const waiting = this.callbacks.get(themeKey) ?? [];
    this.callbacks.delete(themeKey);
    model.setThemeLoadState(themeKey, state);
    for (const { success, failed } of waiting.reverse()) {
      if (state === "LOADED") {
        success?.({ themeKey, theme: model.getThemeByKey(themeKey) });
      } else {
        failed?.(error);
      }
    }
  }
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_THEMES_CONTROLLER: PokerWidgetThemesController;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    LOAD_THEME_REQUEST: LoadThemeRequest;
  }
}
