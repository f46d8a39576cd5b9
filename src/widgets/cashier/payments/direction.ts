import type { PaymentMethod, PaymentMethods, PaymentPreset } from "../../../webapi/parsers/payment-method";
import type { PaymentResult } from "../../../webapi/parsers/payments-data-parser";
import type { RequestFailure, RequestResult } from "../../../webapi/request";

/** All that differs between money that comes in and money that goes out. */
export const directions = {
  deposit: {
    type: "deposit",
    calls: { getMethods: "getDeposits", getMethod: "getDeposit", pay: "doDeposit" },
    fields: {
      methods: "depositMethods",
      list: "depositMethodsList",
      details: "depositMethodsEx",
      text: "depositPaymentText",
      methodsRequested: "depositMethodsRequested",
      methodRequested: "depositMethodRequested",
      requested: "depositRequested",
    },
    notes: {
      getMethods: "DEPOSIT_GET_METHODS_REQUEST",
      methodsChanged: "DEPOSITS_CHANGED",
      methodsSuccess: "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHODS_SUCCESS",
      methodsFailed: "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHODS_FAILED",
      getMethod: "DEPOSIT_GET_METHOD_REQUEST",
      methodChanged: "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_CHANGED",
      methodSuccess: "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_SUCCESS",
      methodFailed: "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_FAILED",
      changeStep: "PW_CASHIER_CHANGE_DEPOSIT_STEP",
      forgetMethod: "PW_CASHIER_CLEAR_DEPOSIT_METHOD_DATA",
      pay: "PW_CASHIER_DEPOSIT_REQUEST",
      paid: "DEPOSIT_PAYMENT_SUCCESS",
      payFailed: "CASHIER_DEPOSIT_PAYMENT_FAILED",
    },
    name: ({ paymentMethods, paymentMethodsList, paymentText }: PaymentMethods) => ({
      depositMethods: paymentMethods,
      depositMethodsList: paymentMethodsList,
      paymentText,
    }),
  },
  cashout: {
    type: "withdrawal",
    calls: { getMethods: "getWithdrawals", getMethod: "getWithdrawal", pay: "doWithdrawal" },
    fields: {
      methods: "cashoutMethods",
      list: "cashoutMethodsList",
      details: "cashoutMethodsEx",
      text: "cashoutPaymentText",
      methodsRequested: "cashoutMethodsRequested",
      methodRequested: "cashoutMethodRequested",
      requested: "cashoutRequested",
    },
    notes: {
      getMethods: "CASHOUT_GET_METHODS_REQUEST",
      methodsChanged: "CASHOUTS_CHANGED",
      methodsSuccess: "PW_CASHIER_CASHOUT_PAYMENT_GET_METHODS_SUCCESS",
      methodsFailed: "PW_CASHIER_CASHOUT_PAYMENT_GET_METHODS_FAILED",
      getMethod: "CASHOUT_GET_METHOD_REQUEST",
      methodChanged: "PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_CHANGED",
      methodSuccess: "PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_SUCCESS",
      methodFailed: "PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_FAILED",
      changeStep: "PW_CASHIER_CHANGE_CASHOUT_STEP",
      forgetMethod: "PW_CASHIER_CLEAR_CASHOUT_METHOD_DATA",
      pay: "PW_CASHIER_CASHOUT_REQUEST",
      paid: "CASHOUT_PAYMENT_SUCCESS",
      payFailed: "CASHIER_CASHOUT_PAYMENT_FAILED",
    },
    name: ({ paymentMethods, paymentMethodsList, paymentText }: PaymentMethods) => ({
      cashoutMethods: paymentMethods,
      cashoutMethodsList: paymentMethodsList,
      paymentText,
    }),
  },
} as const;

export type Direction = (typeof directions)[keyof typeof directions];
/** The methods under the names that the direction gives them. */
type NamedMethods = ReturnType<Direction["name"]>;

/** The choice of the operator's through which the player came to a method. */
export interface PresetPayload {
  isPreset: boolean;
  fromPreset?: PaymentPreset;
}

export interface MethodRequest {
  /** The method's own id, whatever the player chose it through. */
  paymentMethodId: string;
  payload?: PresetPayload | null;
}

export interface PaymentRequest {
  id: string;
  /** The form as the method wants it. */
  data: Record<string, unknown>;
  payload?: PresetPayload | null;
}

interface Paid {
  result: RequestResult<PaymentResult>;
  /** What was sent, of a deposit. */
  payload?: Record<string, unknown>;
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    DEPOSIT_GET_METHODS_REQUEST: undefined;
    DEPOSITS_CHANGED: NamedMethods;
    PW_CASHIER_DEPOSIT_PAYMENT_GET_METHODS_SUCCESS: RequestResult<NamedMethods>;
    PW_CASHIER_DEPOSIT_PAYMENT_GET_METHODS_FAILED: RequestFailure;
    DEPOSIT_GET_METHOD_REQUEST: MethodRequest;
    /** The player has this method before them now; none if the web API does not offer it to them any more. */
    PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_CHANGED: PaymentMethod | undefined;
    PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_SUCCESS: RequestResult<NamedMethods>;
    PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_FAILED: RequestFailure;
    /** A payment goes on with a choice among the methods of a gateway. */
    PW_CASHIER_CHANGE_DEPOSIT_STEP: PaymentResult;
    /** The id of a method whose form is out of date. */
    PW_CASHIER_CLEAR_DEPOSIT_METHOD_DATA: string;
    PW_CASHIER_DEPOSIT_REQUEST: PaymentRequest;
    DEPOSIT_PAYMENT_SUCCESS: Paid;
    CASHIER_DEPOSIT_PAYMENT_FAILED: RequestFailure;

    // The same for cash-outs.
    CASHOUT_GET_METHODS_REQUEST: undefined;
    CASHOUTS_CHANGED: NamedMethods;
    PW_CASHIER_CASHOUT_PAYMENT_GET_METHODS_SUCCESS: RequestResult<NamedMethods>;
    PW_CASHIER_CASHOUT_PAYMENT_GET_METHODS_FAILED: RequestFailure;
    CASHOUT_GET_METHOD_REQUEST: MethodRequest;
    PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_CHANGED: PaymentMethod | undefined;
    PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_SUCCESS: RequestResult<NamedMethods>;
    PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_FAILED: RequestFailure;
    PW_CASHIER_CHANGE_CASHOUT_STEP: PaymentResult;
    PW_CASHIER_CLEAR_CASHOUT_METHOD_DATA: string;
    PW_CASHIER_CASHOUT_REQUEST: PaymentRequest;
    CASHOUT_PAYMENT_SUCCESS: Paid;
    CASHIER_CASHOUT_PAYMENT_FAILED: RequestFailure;
  }
}
