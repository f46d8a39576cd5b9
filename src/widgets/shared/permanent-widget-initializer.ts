import { checkScreen } from "../../runtime/dev-hints";
import { InitWidgetCmd, ResetWidgetCmd } from "../../runtime/entries/widget-state-commands";
import { PokerWidgetBaseInitializer } from "../../runtime/initializers/poker-widget-base-initializer";
import type { Components } from "../../runtime/names/components";
import type { ControllerName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import type { LocaleTexts, ModuleTexts } from "../../runtime/text/module-texts";

/**
 * Sets up a widget that stands alone on its page. It has no entries: models and controllers live in the scope of the
 * family, as long as the page does.
 */
export class PermanentWidgetInitializer extends PokerWidgetBaseInitializer {
  constructor(
    widgetsScope: string,
    widgetType: string,
    type: ControllerName,
    /** The name of the widget's content: a brand may register another one under it. */
    private readonly container: keyof Components,
    private readonly texts: ModuleTexts,
  ) {
    super(ScopeUtil.getName(widgetsScope, widgetType), type);
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    const wrapper = ScopeUtil.getName(this.getWidgetsScopeName(), "PokerWidgetWrapperContainer");
    this.addScopeAliasParam(scope, "wrapperContainer", wrapper);
    this.addScopeAliasScopeParam(scope, "contentContainer", this.container);
    this.registerScopeCommand(scope, "RESET_WIDGET", ResetWidgetCmd);
    this.registerScopeCommand(scope, "INIT_WIDGET", InitWidgetCmd);
  }

  override init(): void {
    super.init();
    if (import.meta.env.DEV) {
      checkScreen(this.getScopeName());
    }
  }

  /** What neither the widget nor a brand has said. */
  override afterInitPokerWidgetDefault(scope: string): void {
    super.afterInitPokerWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      screenType: "FULLSCREEN",
      baseWidth: 564,
      baseHeight: null,
      // For those that have codes sent.
      resendWaitTime: 60,
      codeLength: 6,
    });
  }

  override getLocales(): LocaleTexts {
    return this.texts.getLocales();
  }

  /** For widgets that fill a phone and stand in a window of the client's elsewhere, if its layout has room for one. */
  protected registerScreenTypeOfDesign(scope: string): void {
    const isPopup = this.getWidgetsScopeParam("design") === "desktop";
    this.registerScopeParam(scope, "screenType", isPopup ? "POPUP" : "FULLSCREEN");
  }
}
