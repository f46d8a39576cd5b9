import { withCommonContext, withThemeContext } from "../../runtime/components/contexts";
import { addStyleSheets } from "../../runtime/components/style-sheets";
import { PokerWidgetBaseInitializer } from "../../runtime/initializers/poker-widget-base-initializer";
import { PokerWidgetType } from "../../runtime/names/widget-types";
import { ScopeUtil } from "../../runtime/scope-util";
import type { LocaleTexts } from "../../runtime/text/module-texts";
import { WidgetTemplateRootController, WidgetTemplateScreenController } from "./controller";
import { WidgetTemplateRootModel, WidgetTemplateScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetTemplateRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The smallest widget there is: the pattern of all others. */
export class WidgetTemplateInitializer extends PokerWidgetBaseInitializer {
  constructor(widgetsScope: string) {
    super(ScopeUtil.getName(widgetsScope, PokerWidgetType.TEMPLATE), "WIDGET_TEMPLATE_INITIALIZER");
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    this.registerScopeParamDefault(scope, "templateExampleParam", 0);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefault(scope, "baseWidth", 564);
    this.registerScopeParamDefault(scope, "baseHeight", null);
    this.registerScopeParamDefault(scope, "screenType", "FULLSCREEN");
    this.addScopeAliasParam(
      scope,
      "wrapperContainer",
      ScopeUtil.getName(this.getWidgetsScopeName(), "PokerWidgetWrapperContainer"),
    );
    this.registerScopeParamDefault(scope, "contentContainerType", "WIDGET_TEMPLATE_ROOT_CONTAINER");
    this.registerScopeParamDefault(scope, "widgetScreenModel", "WIDGET_TEMPLATE_SCREEN_MODEL");
    this.registerScopeParamDefault(scope, "widgetScreenController", "WIDGET_TEMPLATE_SCREEN_CONTROLLER");
    this.registerScopeParamDefault(
      scope,
      "WIDGET_TEMPLATE_ROOT_CONTAINER",
      withThemeContext(withCommonContext(WidgetTemplateRootContainer)),
    );
    this.registerScopeModel(scope, "WIDGET_ROOT_MODEL", WidgetTemplateRootModel);
    this.registerScopeModel(scope, "WIDGET_TEMPLATE_SCREEN_MODEL", WidgetTemplateScreenModel);
    this.registerScopeController(scope, "WIDGET_ROOT_CONTROLLER", WidgetTemplateRootController);
    this.registerScopeController(scope, "WIDGET_TEMPLATE_SCREEN_CONTROLLER", WidgetTemplateScreenController);
  }

  override getLocales(): LocaleTexts {
    return texts.getLocales();
  }
}

export class BaseWidgetTemplateInitializer extends WidgetTemplateInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { template: styles });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Shows how a widget takes a prop with a default from its settings. */
    templateExampleParam: number;
  }
}
