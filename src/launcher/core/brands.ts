/*
 * Layers theme settings over the core initializer, one class on top of another. Each override
 * calls its parent first and then registers its own value under the same scope, so the parent's
 * set-up is in place before the looks are changed.
 */
import { PokerWidgetCoreInitializer } from "./core-initializer";

/** The base brand: what every operator's page has in common in its looks. */
export class BasePokerWidgetCoreInitializer extends PokerWidgetCoreInitializer {
  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScopeParam(scope, "color", "dark");
    this.registerScopeParam(scope, "uiThemeKey", "UI_TABLET_BLACK");
  }

  override initPokerWidgetQtMobile(scope: string): void {
    super.initPokerWidgetQtMobile(scope);
    this.registerScopeParam(scope, "uiThemeKey", "UI_PHONE_BLACK");
  }
}

/**
 * Sets themes for two further set-ups; the Qt overrides of the base brand are inherited as they
 * are.
 */
export class ZorvekPokerWidgetCoreInitializer extends BasePokerWidgetCoreInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    this.registerScopeParam(scope, "uiThemeKey", "UI_TABLET_BLUE");
  }

  override initPokerQtDefault(scope: string): void {
    super.initPokerQtDefault(scope);
    this.registerScopeParam(scope, "uiThemeKey", "UI_TABLET_BLACK");
  }
}

export class QuillfenPokerWidgetCoreInitializer extends ZorvekPokerWidgetCoreInitializer {}
