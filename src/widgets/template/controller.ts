import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import { WidgetRootController } from "../../runtime/entries/widget-root-controller";
import type { RestartableScreen } from "../../runtime/entries/widget-state-commands";
import type { Props } from "../../runtime/names/host-messages";
import type { WidgetTemplateRootModel, WidgetTemplateScreenModel } from "./model";

export class WidgetTemplateRootController extends WidgetRootController {
  override getDefaultProps(): Props {
    return {
      ...super.getDefaultProps(),
      templateExampleParam: this.getParentScopeParam("templateExampleParam"),
    };
  }
}

/** Fills the widget's screen, empties it, and says when there is something to see. */
export class WidgetTemplateScreenController extends PokerWidgetBaseController implements RestartableScreen {
  constructor(scope: string) {
    super(scope, "WIDGET_TEMPLATE_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("WIDGET_MOUNDED", () => this.handleWidgetMounded());
    this.setScopeNoteHandler("WIDGET_UNMOUNDED", () => this.handleWidgetUnmounded());
    this.setScopeNoteHandler("WIDGET_PROPS_CHANGED", (changed) => this.handleWidgetPropsChanged(changed));
    this.setScopeNoteHandler("PW_ON_SHOW", () => this.handleOnShow());
    this.setScopeNoteHandler("PW_ON_HIDE", () => this.handleOnHide());
  }

  override get screenModel(): WidgetTemplateScreenModel {
    return this.getScopeModel("WIDGET_TEMPLATE_SCREEN_MODEL") as WidgetTemplateScreenModel;
  }

  getRootModel(): WidgetTemplateRootModel | undefined {
    return this.getScopeModel("WIDGET_ROOT_MODEL") as WidgetTemplateRootModel | undefined;
  }

  getPokerWidgetClientModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  handleWidgetMounded(): void {
    this.resetWidget();
    this.initWidget();
  }

  handleWidgetUnmounded(): void {
    this.resetWidget();
  }

  /** Where a widget answers to new props. */
  handleWidgetPropsChanged(_changed: Props): void {}

  handleOnShow(): void {
    this.screenModel.setIsShown(true);
  }

  handleOnHide(): void {
    this.screenModel.setIsShown(false);
  }

  resetWidget(): void {
    this.screenModel.batch(() => {
      this.setWidgetScreenReady(false);
      this.screenModel.setScreenError(false);
    });
  }

  initWidget(): void {
    this.requestData();
    this.checkScreenReady();
  }

  /** Where a widget asks for what it shows. */
  requestData(): void {}

  checkScreenReady(failed = false): void {
    if (failed) {
      this.screenModel.setScreenError(true);
    }
    this.setWidgetScreenReady(!failed);
  }
}
