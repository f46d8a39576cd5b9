/*
 * Gives the launcher a table of theme loaders, made once and asked by key, and lets each brand
 * register its class names after its parent has registered its own.
 */
import type { LoadThemeRequest } from "../theming/themes-controller";
import { PokerWidgetLauncher, type ThemeLoader } from "./launcher";

/** Themes that clients may ask for and that nobody has built. */
const MISSING_THEMES = ["DARK", "GRADIENT", "GRADIENT_WHITE"];

/** The base brand: what every operator's page has in common in its looks. */
export class BasePokerWidgetLauncher extends PokerWidgetLauncher {
  override initPokerWidgetEmbedded(): void {
    super.initPokerWidgetEmbedded();
    this.registerParam("rootContentClassName", "root-content base");
  }

  /**
   * Runs inside the parent's constructor: `modules` is set by then, but fields that a brand
   * declares itself are not.
   */
  override createThemeLoaders(): Record<string, ThemeLoader> {
    const loaders: Record<string, ThemeLoader> = {};
    for (const name of MISSING_THEMES) {
      // Handed over without its object, so it must not use `this`.
      loaders[`UI_PHONE_${name}`] = loaders[`UI_TABLET_${name}`] = this.skipThemeLoading;
    }
    for (const [key, load] of Object.entries(this.modules.themes)) {
      // The launcher's start may wait for this promise, and a rejection would end it: errors go to
      // `failed` instead.
      loaders[key] = async (success, failed) => {
        try {
          const Theme = await load();
          success(new Theme());
        } catch (error) {
          failed(error);
        }
      };
    }
    return loaders;
  }

  skipThemeLoading(_success: LoadThemeRequest["success"], failed: LoadThemeRequest["failed"]): void {
    failed(new Error("Theme not exist!"));
  }
}

export class ZorvekPokerWidgetLauncher extends BasePokerWidgetLauncher {
  override initPokerWidgetEmbedded(): void {
    super.initPokerWidgetEmbedded();
    this.registerParam("rootContentClassName", "root-content base zorvek");
  }
}

export class QuillfenPokerWidgetLauncher extends ZorvekPokerWidgetLauncher {
  override initPokerWidgetEmbedded(): void {
    super.initPokerWidgetEmbedded();
    // The root classes stay those that the parent registered.
    this.registerParam("mainClassName", "quillfen");
  }
}
