import type { Accessors } from "../../runtime/models/data-model";
import type { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";
import type { TfaOperations } from "./operations";

/** What the account says of its second factor, and what is under way about it. */
export interface TfaAccountData {
  /** The code of the method in use; that of "unknown" when there is none. */
  tfaType: number | null;
  tfaOperations: TfaOperations | null;
  tfaTypeRequested: boolean;
  tfaOperationsRequested: boolean;
  sendCodeRequested: boolean;
  checkCodeRequested: boolean;
  changeTfaTypeRequested: boolean;
  changeTfaOperationsRequested: boolean;
}

export type TfaAccountModel = PokerWidgetBaseModel<TfaAccountData> & Accessors<TfaAccountData>;

export const createTfaAccount = (): TfaAccountData => ({
  tfaType: null,
  tfaOperations: null,
  tfaTypeRequested: false,
  tfaOperationsRequested: false,
  sendCodeRequested: false,
  checkCodeRequested: false,
  changeTfaTypeRequested: false,
  changeTfaOperationsRequested: false,
});

/** The player waits for what becomes of these. */
export const WRITE_FLAGS = [
  "sendCodeRequested",
  "checkCodeRequested",
  "changeTfaTypeRequested",
  "changeTfaOperationsRequested",
] as const satisfies (keyof TfaAccountData)[];

/** What both widgets have on their forms. */
export interface TfaFields {
  /** What the player wants to protect. */
  operations: TfaOperations;
  code: string;
  /** A code has been sent for what the player is doing now. */
  codeWasSent: boolean;
}
