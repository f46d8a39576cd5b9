import { dataModel } from "../../runtime/models/data-model";

export interface WindowData {
  /** The inner size of the web view in CSS pixels. */
  width: number;
  height: number;
  /** The size of the page's text has been set once: content may be drawn. */
  rendered: boolean;
}

export class PokerWidgetWindowModel extends dataModel(
  "POKER_WIDGET_WINDOW_MODEL",
  (): WindowData => ({ width: 0, height: 0, rendered: false }),
) {}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_WINDOW_MODEL: PokerWidgetWindowModel;
  }
}
