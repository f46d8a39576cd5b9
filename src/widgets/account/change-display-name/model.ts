/*
 * Holds the state of the form in two models: one for what is in the field, one for whether a save
 * is under way.
 */
import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";

export interface DisplayNameFields {
  displayName: string;
}

/**
 * The starting value comes from a function, so each call gives a new object and none is shared.
 */
export class PokerWidgetChangeDisplayNameScreenModel extends accountFormModel(
  "POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL",
  (): DisplayNameFields => ({ displayName: "" }),
) {}

/**
 * The flag has the same name that the request controller passes to writeToAccount, so both must be
 * renamed together.
 */
export class PokerWidgetChangeDisplayNameModel extends dataModel("POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL", () => ({
  changeDisplayNameRequested: false,
})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL: PokerWidgetChangeDisplayNameModel;
    POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL: PokerWidgetChangeDisplayNameScreenModel;
  }
}
