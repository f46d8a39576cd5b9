import type { FieldErrors } from "../../shared/field-errors";
import { pageScreenModel } from "../../shared/screen-model";

export interface TransferFields {
  /** Who gets the money. */
  nick: string;
  /** As the player has typed it. */
  amount: string;
  notes: string;
  /** The code that confirms the transfer, asked for when the web API wants one. */
  tfaCode: string;
  showTfaCode: boolean;
  currentMoneyType: number | null;
  /** The player's money types that can be sent to others. */
  transferMoneyTypes: number[];
  /** Whom the native client has named: an emptied form begins with this nick. */
  externalNick: string;
  errors: FieldErrors;
}

/** What the player types, but for the nick. */
export const createInputs = () => ({ amount: "", notes: "", tfaCode: "", errors: {} });

export class PokerWidgetCashierTransferScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_TRANSFER_SCREEN_MODEL",
  (): TransferFields => ({
    ...createInputs(),
    nick: "",
    externalNick: "",
    showTfaCode: false,
    currentMoneyType: null,
    transferMoneyTypes: [],
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_TRANSFER_SCREEN_MODEL: PokerWidgetCashierTransferScreenModel;
  }
}
