import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";
import { resendModel } from "../../shared/resend-countdown";
import { createTfaAccount, type TfaAccountData, type TfaFields } from "../model";
import type { TfaPageName } from "./flows";

export interface SettingsFields extends TfaFields {
  page: TfaPageName | null;
  /** The methods that the player can choose from, and the one that they have picked. */
  tfaTypes: readonly number[];
  tfaType: number | null;
  /** Where codes go in what the player is doing now. */
  address: string;
}

export interface SettingsData extends TfaAccountData {
  /** What the player's app makes its codes from: an address of a picture to scan, and the same as a text. */
  tfaGoogleInfo: { url?: string; accessToken?: string } | null;
  tfaGoogleInfoRequested: boolean;
  /** The player waits for one of the pages that arrive later. */
  flowPagesRequested: boolean;
}

export class PokerWidgetTfaSettingsModel extends dataModel(
  "POKER_WIDGET_TFA_SETTINGS_MODEL",
  (): SettingsData => ({
    ...createTfaAccount(),
    tfaGoogleInfo: null,
    tfaGoogleInfoRequested: false,
    flowPagesRequested: false,
  }),
) {}

export class PokerWidgetTfaSettingsScreenModel extends accountFormModel(
  "POKER_WIDGET_TFA_SETTINGS_SCREEN_MODEL",
  (): SettingsFields => ({
    page: null,
    tfaTypes: [],
    tfaType: null,
    operations: {},
    address: "",
    code: "",
    codeWasSent: false,
  }),
) {}

export class PokerWidgetTfaSettingsTimerModel extends resendModel("POKER_WIDGET_TFA_SETTINGS_TIMER_MODEL") {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_TFA_SETTINGS_MODEL: PokerWidgetTfaSettingsModel;
    POKER_WIDGET_TFA_SETTINGS_SCREEN_MODEL: PokerWidgetTfaSettingsScreenModel;
    POKER_WIDGET_TFA_SETTINGS_TIMER_MODEL: PokerWidgetTfaSettingsTimerModel;
  }
}
