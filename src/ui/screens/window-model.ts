import { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";

export interface WindowData {
  /** The inner size of the web view in CSS pixels. */
  width: number;
  height: number;
  /** The size of the page's text has been set once: content may be drawn. */
  rendered: boolean;
}

export class PokerWidgetWindowModel extends PokerWidgetBaseModel<WindowData> {
  constructor(scope: string, data?: Partial<WindowData>) {
    super(scope, "POKER_WIDGET_WINDOW_MODEL", { width: 0, height: 0, rendered: false, ...data });
  }

  setWidth(width: number): void {
    this.setParam("width", width);
  }

  getWidth(): number {
    return this.getParam("width");
  }

  setHeight(height: number): void {
    this.setParam("height", height);
  }

  getHeight(): number {
    return this.getParam("height");
  }

  setRendered(rendered: boolean): void {
    this.setParam("rendered", rendered);
  }

  getRendered(): boolean {
    return this.getParam("rendered");
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_WINDOW_MODEL: PokerWidgetWindowModel;
  }
}
