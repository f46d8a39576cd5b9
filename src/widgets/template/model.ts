import { type WidgetRootData, WidgetRootModel } from "../../runtime/entries/widget-root-model";
import { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";

/** The props that the widget takes. */
export interface TemplateProps extends WidgetRootData {
  templateExampleParam: number;
}

export class WidgetTemplateRootModel extends WidgetRootModel<TemplateProps> {
  constructor(scope: string, data?: Partial<TemplateProps>) {
    super(scope, { ...data, templateExampleParam: 0 });
  }

  setTemplateExampleParam(value: number): void {
    this.setParam("templateExampleParam", value);
  }

  getTemplateExampleParam(): number {
    return this.getParam("templateExampleParam");
  }
}

/** What the widget's screen shows. */
export interface TemplateScreenData {
  isShown: boolean;
  screenReady: boolean;
  screenError: boolean;
}

export class WidgetTemplateScreenModel extends PokerWidgetBaseModel<TemplateScreenData> {
  constructor(scope: string) {
    super(scope, "WIDGET_TEMPLATE_SCREEN_MODEL", { isShown: false, screenReady: false, screenError: false });
  }

  setIsShown(isShown: boolean): void {
    this.setParam("isShown", isShown);
  }

  setScreenReady(ready: boolean): void {
    this.setParam("screenReady", ready);
  }

  getScreenReady(): boolean {
    return this.getParam("screenReady");
  }

  setScreenError(error: boolean): void {
    this.setParam("screenError", error);
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    WIDGET_TEMPLATE_SCREEN_MODEL: WidgetTemplateScreenModel;
  }
}
