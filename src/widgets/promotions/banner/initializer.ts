/*
 * Wires the banner widget into the runtime: services, controls, command, models, controllers and
 * view. The constructor hands the base class names, `initPokerWidgetDefault` sets up what the
 * widget relies on, and `initEntryWidgetDefault` registers the classes behind those names for one
 * scope. `BaseWidgetBannerInitializer` puts the stylesheet on top of that.
 */
import { registerBannerServices } from "../../../launcher/core/banner-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { carousels } from "../../../ui/controls/carousel";
import { registerControls } from "../../../ui/controls/control-set";
import { lineClamps } from "../../../ui/controls/line-clamp";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetBannerRootController, WidgetBannerScreenController } from "./controller";
import { GetBannerPlaceInfoCmd } from "./get-banner-place-info-cmd";
import { WidgetBannerRootModel, WidgetBannerScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetBannerRootContainer } from "./view";
import styles from "./view.scss?inline";

/** What the operator shows in one place of the client. */
export class WidgetBannerInitializer extends EntryWidgetInitializer {
  /**
   * The container, screen model and screen controller are passed as names, not as classes.
   * `initEntryWidgetDefault` registers the classes under the same names, so a rename must be made
   * in both places.
   */
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.BANNER,
      initializer: "WIDGET_BANNER_INITIALIZER",
      contentContainerType: "WIDGET_BANNER_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_BANNER_SCREEN_MODEL",
      widgetScreenController: "WIDGET_BANNER_SCREEN_CONTROLLER",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerBannerServices();
    registerControls(carousels, lineClamps);
    // A repeated call keeps the first command, and with it the `requests` model through which
    // callers share an answer. A second instance would have a model of its own and ask again for a
    // place already on its way.
    if (!this.hasCommand("GET_BANNER_PLACE_INFO")) {
      const command = new GetBannerPlaceInfoCmd(this.getWidgetsScopeName(), "GET_BANNER_PLACE_INFO");
      this.registerCommandInstance("GET_BANNER_PLACE_INFO", command);
    }
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetBannerRootContainer));
    this.registerScopeParamDefault(scope, "WIDGET_BANNER_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetBannerRootModel,
      WIDGET_BANNER_SCREEN_MODEL: WidgetBannerScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetBannerRootController,
      WIDGET_BANNER_SCREEN_CONTROLLER: WidgetBannerScreenController,
    });
  }
}

/**
 * The styles are added at this level, so a class that extends `WidgetBannerInitializer` directly
 * has to bring its own.
 */
export class BaseWidgetBannerInitializer extends WidgetBannerInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { banner: styles });
  }
}
