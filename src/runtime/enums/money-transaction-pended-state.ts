/*
 * Names the states of a transaction and sorts them into four groups that do not overlap. Several
 * codes can share a group, so ask the methods rather than compare with a single constant.
 */
import { BaseEnum } from "./base-enum";

/** How far a transaction has come: the web API's `pended`. */
export class MoneyTransactionPendedState extends BaseEnum {
  static readonly ACCEPTED = 0;
  static readonly PENDED = 1;
  static readonly DECLINED = 2;
  /**
   * In none of the four groups: all four methods return false for 3, as for an unlisted state.
   */
  static readonly DRAFT = 3;
  /** A cash-out that the player may still take back. */
  static readonly CANCELLABLE_PENDING = 4;
  static readonly ACCEPTED_9 = 9;
  static readonly ERROR = 100;
  static readonly ERROR_101 = 101;

  isAccepted(state: number): boolean {
    return state === MoneyTransactionPendedState.ACCEPTED || state === MoneyTransactionPendedState.ACCEPTED_9;
  }

  isDeclined(state: number): boolean {
    return state === MoneyTransactionPendedState.DECLINED;
  }

  /**
   * Both 1 and 4 count as pending.
   */
  isPended(state: number): boolean {
    return state === MoneyTransactionPendedState.PENDED || state === MoneyTransactionPendedState.CANCELLABLE_PENDING;
  }

  isError(state: number): boolean {
    return state === MoneyTransactionPendedState.ERROR || state === MoneyTransactionPendedState.ERROR_101;
  }
}

declare module "../names/params" {
  interface Params {
    moneyTransactionPendedStateEnum: MoneyTransactionPendedState;
  }
}
