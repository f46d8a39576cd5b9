import { type WidgetRootData, WidgetRootModel } from "../../runtime/entries/widget-root-model";
import { dataModel } from "../../runtime/models/data-model";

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

export class WidgetTemplateScreenModel extends dataModel(
  "WIDGET_TEMPLATE_SCREEN_MODEL",
  (): TemplateScreenData => ({ isShown: false, screenReady: false, screenError: false }),
) {}

declare module "../../runtime/names/registry" {
  interface Models {
    WIDGET_TEMPLATE_SCREEN_MODEL: WidgetTemplateScreenModel;
  }
}
