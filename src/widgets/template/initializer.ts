/*
 * Puts the template widget together. The constructor hands the names of its parts to the shared
 * initializer, and the two hooks for defaults register, scope by scope, the classes and values
 * that belong to those names. The subclass at the end adds the style sheet; it is the one that the
 * folder's index exports.
 */
import { withCommonContext, withThemeContext } from "../../runtime/components/contexts";
import { addStyleSheets } from "../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../shared/entry-widget";
import { WidgetTemplateRootController, WidgetTemplateScreenController } from "./controller";
import { WidgetTemplateRootModel, WidgetTemplateScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetTemplateRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The smallest widget there is: the pattern of all others. */
export class WidgetTemplateInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    // The container, screen model and screen controller named here have to be registered under the
    // same names in `initEntryWidgetDefault`.
    super(widgetsScope, {
      widgetType: PokerWidgetType.TEMPLATE,
      initializer: "WIDGET_TEMPLATE_INITIALIZER",
      contentContainerType: "WIDGET_TEMPLATE_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_TEMPLATE_SCREEN_MODEL",
      widgetScreenController: "WIDGET_TEMPLATE_SCREEN_CONTROLLER",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // The root model starts from 0 as well, so a new default has to be set in both places.
    this.registerScopeParamDefault(scope, "templateExampleParam", 0);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    // The common context goes around the container first and the theme context around the result;
    // what gets registered is this wrapped component, not the bare class.
    const container = withThemeContext(withCommonContext(WidgetTemplateRootContainer));
    this.registerScopeParamDefault(scope, "WIDGET_TEMPLATE_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetTemplateRootModel,
      WIDGET_TEMPLATE_SCREEN_MODEL: WidgetTemplateScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetTemplateRootController,
      WIDGET_TEMPLATE_SCREEN_CONTROLLER: WidgetTemplateScreenController,
    });
  }
}

export class BaseWidgetTemplateInitializer extends WidgetTemplateInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // An `?inline` import gives the CSS as a string and puts nothing on the page by itself, so
    // without this call the widget has no styles of its own.
    addStyleSheets("widgets", { template: styles });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Shows how a widget takes a prop with a default from its settings. */
    templateExampleParam: number;
  }
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    WIDGET_TEMPLATE_INITIALIZER: WidgetTemplateInitializer;
  }
}
