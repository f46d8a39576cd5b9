import type { Params } from "../../../runtime/names/params";
import type { PaymentMethod, PaymentMethods, PaymentPreset } from "../../../webapi/parsers/payment-method";
import type { PaymentResult } from "../../../webapi/parsers/payments-data-parser";
import type { RequestFailure, RequestResult } from "../../../webapi/request";

/** Which way the money goes, in the words of the web API. */
export type PaymentType = "deposit" | "withdrawal";

/** All that differs between money that comes in and money that goes out. */
export const directions = {
  deposit: {
    type: "deposit",
    page: "deposit",
    screenModel: "POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_MODEL",
    screenController: "POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER",
    params: {
      defaultMethod: "defaultDepositMethodId",
      methodPages: "depositMethodsPages",
      showMethods: "displayDepositPaymentsBlock",
      showCurrencies: "displayDepositCurrenciesBlock",
      showAmount: "displayDepositAmountBlock",
      showInfo: "displayDepositInfoBlock",
      showButtons: "displayDepositPaymentButtonsBlock",
    },
    calls: { getMethods: "getDeposits", getMethod: "getDeposit", pay: "doDeposit" },
    fields: {
      methods: "depositMethods",
      order: "depositMethodsOrder",
      list: "depositMethodsList",
      details: "depositMethodsEx",
      text: "depositPaymentText",
      methodsRequested: "depositMethodsRequested",
      methodRequested: "depositMethodRequested",
      methodRequests: "depositMethodRequests",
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
      made: "PW_CASHIER_MADE_DEPOSIT",
      started: "PW_CASHIER_DEPOSIT_INIT",
      // What the player does on the page
      changeMethod: "CASHIER_DEPOSIT_PAYMENT_CHANGE_PAYMENT_METHOD",
      openPage: "CASHIER_DEPOSIT_PAYMENT_REDIRECT",
      changeCurrency: "CASHIER_DEPOSIT_PAYMENT_CHANGE_CURRENT_CURRENCY",
      changeBillCurrency: "PW_CASHIER_DEPOSIT_PAYMENT_CHANGE_BILL_CURRENCY",
      changeAmount: "PW_CASHIER_DEPOSIT_PAYMENT_AMOUNT_CHANGE",
      changeField: "PW_CASHIER_DEPOSIT_PAYMENT_FIELD_VALUE_CHANGE",
      submit: "PW_CASHIER_DEPOSIT_DO_PAYMENT",
      cancel: "PW_CASHIER_DEPOSIT_CANCEL_PAYMENT",
    },
    name: ({ paymentMethods, paymentMethodsList, paymentText }: PaymentMethods) => ({
      depositMethods: paymentMethods,
      depositMethodsList: paymentMethodsList,
      paymentText,
    }),
  },
  cashout: {
    type: "withdrawal",
    page: "cashout",
    screenModel: "POKER_WIDGET_CASHIER_CASHOUT_SCREEN_MODEL",
    screenController: "POKER_WIDGET_CASHIER_CASHOUT_SCREEN_CONTROLLER",
    params: {
      defaultMethod: "defaultCashoutMethodId",
      methodPages: "cashoutMethodsPages",
      showMethods: "displayCashoutPaymentsBlock",
      showCurrencies: "displayCashoutCurrenciesBlock",
      showAmount: "displayCashoutAmountBlock",
      showInfo: "displayCashoutInfoBlock",
      showButtons: "displayCashoutPaymentButtonsBlock",
    },
    calls: { getMethods: "getWithdrawals", getMethod: "getWithdrawal", pay: "doWithdrawal" },
    fields: {
      methods: "cashoutMethods",
      order: "cashoutMethodsOrder",
      list: "cashoutMethodsList",
      details: "cashoutMethodsEx",
      text: "cashoutPaymentText",
      methodsRequested: "cashoutMethodsRequested",
      methodRequested: "cashoutMethodRequested",
      methodRequests: "cashoutMethodRequests",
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
      made: "PW_CASHIER_MADE_CASH_OUT",
      started: "PAYMENT_INIT",
      changeMethod: "CASHIER_CASHOUT_PAYMENT_CHANGE_PAYMENT_METHOD",
      openPage: "CASHIER_CASHOUT_PAYMENT_REDIRECT",
      changeCurrency: "CASHIER_CASHOUT_PAYMENT_CHANGE_CURRENT_CURRENCY",
      changeBillCurrency: "PW_CASHIER_CASHOUT_PAYMENT_CHANGE_BILL_CURRENCY",
      changeAmount: "PW_CASHIER_CASHOUT_PAYMENT_AMOUNT_CHANGE",
      changeField: "PW_CASHIER_CASHOUT_PAYMENT_FIELD_VALUE_CHANGE",
      submit: "PW_CASHIER_CASHOUT_DO_PAYMENT",
      cancel: "PW_CASHIER_CASHOUT_CANCEL_PAYMENT",
    },
    name: ({ paymentMethods, paymentMethodsList, paymentText }: PaymentMethods) => ({
      cashoutMethods: paymentMethods,
      cashoutMethodsList: paymentMethodsList,
      paymentText,
    }),
  },
} as const;

export type PaymentPage = keyof typeof directions;
export type Direction = (typeof directions)[PaymentPage];

export const findDirection = (paymentType: PaymentType): Direction =>
  Object.values(directions).find(({ type }) => type === paymentType)!;

/** What operators decide for each of the pages. */
export type PageSettings = Pick<Params, Direction["params"][keyof Direction["params"]]>;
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

/** The player has changed a field of a method's form. */
export interface FieldChange {
  paymentMethodId: string;
  /** The parameter's pointer. */
  key: string;
  value: unknown;
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The id of a method, or of a choice of the operator's. */
    CASHIER_DEPOSIT_PAYMENT_CHANGE_PAYMENT_METHOD: string;
    /** The address of a method that is a page of its own. */
    CASHIER_DEPOSIT_PAYMENT_REDIRECT: string;
    /** ISO codes: the player's money, and what is charged or paid out. */
    CASHIER_DEPOSIT_PAYMENT_CHANGE_CURRENT_CURRENCY: string;
    PW_CASHIER_DEPOSIT_PAYMENT_CHANGE_BILL_CURRENCY: string;
    PW_CASHIER_DEPOSIT_PAYMENT_AMOUNT_CHANGE: { paymentMethodId: string; value: string };
    PW_CASHIER_DEPOSIT_PAYMENT_FIELD_VALUE_CHANGE: FieldChange;
    /** The player pays by the method with this id. */
    PW_CASHIER_DEPOSIT_DO_PAYMENT: string;
    /** The player goes back from the gateway's methods. */
    PW_CASHIER_DEPOSIT_CANCEL_PAYMENT: undefined;
    /** The page begins anew. */
    PW_CASHIER_DEPOSIT_INIT: undefined;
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
    CASHIER_CASHOUT_PAYMENT_CHANGE_PAYMENT_METHOD: string;
    CASHIER_CASHOUT_PAYMENT_REDIRECT: string;
    CASHIER_CASHOUT_PAYMENT_CHANGE_CURRENT_CURRENCY: string;
    PW_CASHIER_CASHOUT_PAYMENT_CHANGE_BILL_CURRENCY: string;
    PW_CASHIER_CASHOUT_PAYMENT_AMOUNT_CHANGE: { paymentMethodId: string; value: string };
    PW_CASHIER_CASHOUT_PAYMENT_FIELD_VALUE_CHANGE: FieldChange;
    PW_CASHIER_CASHOUT_DO_PAYMENT: string;
    PW_CASHIER_CASHOUT_CANCEL_PAYMENT: undefined;
    PAYMENT_INIT: undefined;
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
