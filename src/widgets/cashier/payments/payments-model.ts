import { dataModel } from "../../../runtime/models/data-model";
import type { PaymentMethod, PaymentMethods } from "../../../webapi/parsers/payment-method";

/** What is known of the payments of one direction. In the model each name begins with "deposit" or "cashout". */
interface Payments {
  /** By id, as the list has them: without their forms. */
  Methods: Record<string, PaymentMethod>;
  /** The ids of all of them, in the web API's order: a record has those that are numbers first. */
  MethodsOrder: string[];
  /** The ids of those that the player is offered. */
  MethodsList: string[] | null;
  /** The methods that have been asked for one by one, with their forms. */
  MethodsEx: Record<string, PaymentMethod>;
  /** A notice above the list. */
  PaymentText: PaymentMethods["paymentText"] | null;
  // What is under way.
  MethodsRequested: boolean;
  /** The player waits for the form of a method. */
  MethodRequested: boolean;
  /** All that are on their way, also those that nobody waits for any more. */
  MethodRequests: unknown[];
  Requested: boolean;
}

export type PaymentsData = { [K in keyof Payments as `deposit${K}`]: Payments[K] } & {
  [K in keyof Payments as `cashout${K}`]: Payments[K];
};

/** Everything that the web API tells, until another player comes. */
export const createPaymentsContent = () => ({
  depositMethods: {},
  depositMethodsOrder: [],
  depositMethodsList: null,
  depositMethodsEx: {},
  depositPaymentText: null,
  cashoutMethods: {},
  cashoutMethodsOrder: [],
  cashoutMethodsList: null,
  cashoutMethodsEx: {},
  cashoutPaymentText: null,
});

/** How money can be paid in and out. Its controller alone writes here. */
export class PokerWidgetCashierPaymentsModel extends dataModel(
  "POKER_WIDGET_CASHIER_PAYMENTS_MODEL",
  (): PaymentsData => ({
    ...createPaymentsContent(),
    depositMethodsRequested: false,
    depositMethodRequested: false,
    depositMethodRequests: [],
    depositRequested: false,
    cashoutMethodsRequested: false,
    cashoutMethodRequested: false,
    cashoutMethodRequests: [],
    cashoutRequested: false,
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_PAYMENTS_MODEL: PokerWidgetCashierPaymentsModel;
  }
}
