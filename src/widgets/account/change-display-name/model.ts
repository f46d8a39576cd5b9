import { dataModel } from "../../../runtime/models/data-model";
import type { AccountFormData } from "../../shared/account-form-controller";

export interface DisplayNameFields {
  displayName: string;
}

export const createFields = (): DisplayNameFields => ({ displayName: "" });

export class PokerWidgetChangeDisplayNameScreenModel extends dataModel(
  "POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL",
  (): DisplayNameFields & AccountFormData => ({ screenReady: false, isShown: false, errors: {}, ...createFields() }),
) {}

export class PokerWidgetChangeDisplayNameModel extends dataModel("POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL", () => ({
  changeDisplayNameRequested: false,
})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL: PokerWidgetChangeDisplayNameModel;
    POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL: PokerWidgetChangeDisplayNameScreenModel;
  }
}
