import { dataModel } from "../../../runtime/models/data-model";

export interface ErrorData {
  /** The oldest first. */
  listErrors: string[];
  /** The list lies over the widget. */
  showed: boolean;
}

export class PokerWidgetErrorModel extends dataModel(
  "POKER_WIDGET_ERROR_MODEL",
  (): ErrorData => ({ listErrors: [], showed: false }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_ERROR_MODEL: PokerWidgetErrorModel;
  }
}
