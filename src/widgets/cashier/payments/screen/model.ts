import type { FieldErrors } from "../../../shared/field-errors";
import { pageScreenModel } from "../../../shared/screen-model";

/** What the player has entered into a method's form, by the pointers of its fields. */
export type FieldValues = Readonly<Record<string, unknown>>;

export interface PaymentFields {
  /** The method that the player has before them: the key of its form among those that have been asked for. */
  paymentMethodId: string | null;
  /** There is none that the page can choose: the player has to. */
  needsMethod: boolean;
  /** The last method that the player has tapped could not be had. */
  requestMethodError: boolean;
  /** The player has come back, and its form has not been read since: accounts that it names may be others by now. */
  formDue: boolean;
  /** 1 while a payment goes on with one of a gateway's methods. */
  paymentStep: number;
  // Currencies are ISO codes. The current one is that of the player's money, the bill's is what is charged or paid out.
  currentCurrency: string | null;
  billCurrency: string | null;
  /** The currencies that the method takes. */
  paymentCurrencies: string[];
  paymentBillCurrencies: string[];
  /** Those that the money can go to from where it comes. */
  toCurrencies: string[];
  /** The player has to choose one, or to know that their money is exchanged, also where the operator leaves that out. */
  needsCurrency: boolean;
  /** The two can be different ones. */
  useBillCurrencySelector: boolean;
  /** The rate between the two, the way that the money goes; -1 without any. */
  exchangeRateId: number;
  /** As the player has typed it, and in the smallest unit of the current currency. */
  amountString: string;
  amount: number;
  /** What the amount comes to in the bill's currency. */
  billAmount: number;
  /** Why nothing can be paid, by ISO code: codes of `DepositLimitErrorCode`. */
  paymentLimitErrors: Readonly<Record<string, number>>;
  /** By method: who looks at another one finds their form as they left it. */
  values: Readonly<Record<string, FieldValues>>;
  /** The code of the second factor is asked for when the web API wants one. */
  showTfaCode: boolean;
  errors: FieldErrors;
  /**
   * The last payment goes on in a window of its own, whose page may perhaps be opened again. The player may also have left it,
   * and nobody has told how it ended.
   */
  paymentWindow: { amount: string; canOpenAgain: boolean; isLeft?: boolean } | null;
  /** The script that the method needs is being loaded. */
  jsTagScriptLoad: boolean;
}

/** What the player has entered. */
export const createInputs = () => ({ amountString: "", amount: 0, billAmount: 0, values: {}, errors: {} });

export const createPaymentFields = (): PaymentFields => ({
  ...createInputs(),
  paymentMethodId: null,
  needsMethod: false,
  requestMethodError: false,
  formDue: false,
  paymentStep: 0,
  currentCurrency: null,
  billCurrency: null,
  paymentCurrencies: [],
  paymentBillCurrencies: [],
  toCurrencies: [],
  needsCurrency: false,
  useBillCurrencySelector: false,
  exchangeRateId: -1,
  paymentLimitErrors: {},
  showTfaCode: false,
  paymentWindow: null,
  jsTagScriptLoad: false,
});

export class PokerWidgetCashierDepositScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_MODEL",
  createPaymentFields,
) {}

export class PokerWidgetCashierCashoutScreenModel extends pageScreenModel(
  "POKER_WIDGET_CASHIER_CASHOUT_SCREEN_MODEL",
  createPaymentFields,
) {}

declare module "../../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_MODEL: PokerWidgetCashierDepositScreenModel;
    POKER_WIDGET_CASHIER_CASHOUT_SCREEN_MODEL: PokerWidgetCashierCashoutScreenModel;
  }
}
