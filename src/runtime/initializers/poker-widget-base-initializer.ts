import { withScopeHandlers } from "../controllers/scope-handlers";
import { WidgetScreensController } from "../entries/widget-screens-controller";
import { WidgetScreensModel } from "../entries/widget-screens-model";
import { InitWidgetCmd, ResetWidgetCmd } from "../entries/widget-state-commands";
import { Facade } from "../facade/facade";
import { MobileDetect } from "../mobile-detect";
import type { ControllerName } from "../names/registry";
import { withScope } from "../registry-access";
import { requireScope, ScopeUtil } from "../scope-util";
import type { LocaleTexts } from "../text/module-texts";
import { BaseInitializer } from "./base-initializer";

/**
 * The name of a widget's setting, or of a member of a list. It is taken as it stands: who lets names of an address pass has
 * looked at these very letters.
 */
const SETTING = /^\[([^[\]]+(?:\[\d+\])?)\]$/;

export interface WidgetEntry {
  widgetType: string;
  widgetKey: string;
  widgetProps?: Record<string, unknown>;
}

abstract class ScopedInitializer extends BaseInitializer {
  constructor(scope: string, type: ControllerName) {
    super(ScopeUtil.getName(scope, type));
  }

  /** Read from the type: the hook that sets the handlers needs it before there are fields here. */
  override get _scopeName(): string {
    return ScopeUtil.getParentScope(this._type);
  }

  getScopeName(): string {
    return this._scopeName;
  }
}

/**
 * Sets a widget up. The family scope `PokerWidgets--<type>` is filled once, when the module has loaded; each mounted
 * widget key has an entry scope below it, with its own screens, models and controllers, that comes and goes.
 *
 * Widgets override the hooks, call the inherited one first and record what they need in the scope they are given.
 */
export class PokerWidgetBaseInitializer extends withScopeHandlers(withScope(ScopedInitializer)) {
  constructor(scope: string, type: ControllerName) {
    requireScope(scope, new.target);
    super(scope, type);
  }

  override init(): void {
    const scope = this.getScopeName();
    this.initPokerWidgetDefault(scope);
    this.initPokerWidgetEmbedded(scope);
    this.initPokerQtDefault(scope);
    if (this.isPhone()) {
      this.initPokerWidgetQtMobile(scope);
    } else {
      this.initPokerWidgetQt(scope);
    }
    this.afterInitPokerWidgetDefault(scope);
    this.initModuleParams(scope);
    this.initCommands(scope);
    this.initModels(scope);
    this.initControllers(scope);
    this.initLocales();
  }

  initPokerWidgetDefault(_scope: string): void {}
  initPokerWidgetEmbedded(_scope: string): void {}
  initPokerQtDefault(_scope: string): void {}
  initPokerWidgetQt(_scope: string): void {}
  initPokerWidgetQtMobile(_scope: string): void {}
  afterInitPokerWidgetDefault(_scope: string): void {}

  /**
   * Takes the settings written `widget-<type>[<name>]` in the scope above the family into a scope of the widget: some
   * are read in that of the family, some in those of its entries.
   */
  initModuleParams(scope: string): void {
    const family = this.getScopeName();
    const parent = ScopeUtil.getParentScope(family);
    if (!parent) {
      return;
    }
    const prefix = ScopeUtil.getName(parent, `widget-${ScopeUtil.getLastSegment(family)}`);
    const params = Facade.instance().getParamsManager().getAllValues();
    // There are hundreds, and every widget comes by here: a list of them all would be garbage before the first picture.
    params.forEach(({ object, priority }, name) => {
      const key = name.startsWith(prefix) && SETTING.exec(name.slice(prefix.length))?.[1];
      if (key) {
        this._registerParamUtil.registerParam(this.scoped(scope, key), object, priority);
      }
    });
  }

  createWidgetEntry({ widgetKey }: WidgetEntry): void {
    const scope = ScopeUtil.getName(this.getScopeName(), widgetKey);
    this.initEntryWidgetDefault(scope);
    this.initEntryWidgetEmbedded(scope);
    this.initEntryQtDefault(scope);
    if (this.isPhone()) {
      this.initEntryWidgetQtMobile(scope);
    } else {
      this.initEntryWidgetQt(scope);
    }
    this.initModuleParams(scope);
    this.initCommands(scope);
    this.initModels(scope);
    this.initControllers(scope);
  }

  destroyWidgetEntry({ widgetKey }: WidgetEntry): void {
    this.removeByScopePattern(ScopeUtil.getName(this.getScopeName(), widgetKey));
  }

  initEntryWidgetDefault(scope: string): void {
    this.registerScopeModel(scope, "WIDGET_SCREENS_MODEL", WidgetScreensModel);
    this.registerScopeController(scope, "WIDGET_SCREENS_CONTROLLER", WidgetScreensController);
    this.registerScopeCommand(scope, "RESET_WIDGET", ResetWidgetCmd);
    this.registerScopeCommand(scope, "INIT_WIDGET", InitWidgetCmd);
  }

  initEntryWidgetEmbedded(_scope: string): void {}
  initEntryQtDefault(_scope: string): void {}
  initEntryWidgetQt(_scope: string): void {}
  initEntryWidgetQtMobile(_scope: string): void {}

  initLocales(): void {
    const locales = this.getLocales();
    if (locales) {
      this.sendParentScopeNotification("POKER_WIDGET_ADD_LOCALES", locales);
    }
  }

  /** The widget's texts that travel with its module. */
  getLocales(): LocaleTexts | undefined {
    return undefined;
  }

  isPhone(): boolean {
    return Boolean(new MobileDetect().phone());
  }

  getParentScope(): string {
    return this.getParentScopeName();
  }
}

declare module "../names/notifications" {
  interface Notifications {
    /** Texts of a module, to its parent scope. */
    POKER_WIDGET_ADD_LOCALES: LocaleTexts;
  }
}
