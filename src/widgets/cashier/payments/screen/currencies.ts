import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import type { PaymentFields } from "./model";

/** Whether money can go between a currency of the player's and one that is charged or paid out. */
export type IsPair = (currency: string, billCurrency: string) => boolean;

type MethodCurrencies = Pick<PaymentFields, "paymentCurrencies" | "paymentBillCurrencies" | "useBillCurrencySelector">;
type CurrencyPair = Pick<PaymentFields, "currentCurrency" | "billCurrency">;

/**
 * The currencies of a method, in the operator's order: those of the player's money that it takes and, for a method that
 * names any, those in which it charges or pays out.
 */
export function getMethodCurrencies(
  method: PaymentMethod | undefined,
  all: readonly string[],
  offered: readonly string[],
  isPair: IsPair,
): MethodCurrencies {
  const billOptions = Object.values(method?.parameters?.billCurrency?.multiOptions ?? {});
  const bills = all.filter((code) => billOptions.includes(code));
  const currencies = all.filter((code) => method && offered.includes(code) && isTaken(method, code));
  if (bills.length === 0) {
    return { paymentCurrencies: currencies, paymentBillCurrencies: [], useBillCurrencySelector: false };
  }
  return {
    paymentCurrencies: currencies.filter((code) => bills.some((bill) => isPair(code, bill))),
    paymentBillCurrencies: bills.filter((bill) => currencies.some((code) => isPair(code, bill))),
    useBillCurrencySelector: currencies.some((code) => bills.some((bill) => code !== bill && isPair(code, bill))),
  };
}

/** Whether there is another currency to be chosen. */
export const hasChoice = (lists: MethodCurrencies): boolean =>
  lists.useBillCurrencySelector || lists.paymentCurrencies.length > 1 || lists.paymentBillCurrencies.length > 1;

const isTaken = ({ moneyTypes }: PaymentMethod, code: string) => moneyTypes?.includes(code) ?? true;

const getOnly = (codes: readonly string[]): string | null => (codes.length === 1 ? codes[0]! : null);

/**
 * For a method with other currencies than the one before. What the player has chosen stays if it can, at first without an
 * exchange. Nobody chooses for them which of their money it is, unless there is only one.
 */
export function choosePair(
  lists: MethodCurrencies,
  { currentCurrency, billCurrency }: CurrencyPair,
  isPair: IsPair,
  /** For a page on which nobody can choose. */
  preferred: string | null = null,
): CurrencyPair {
  const { paymentCurrencies, paymentBillCurrencies } = lists;
  const own =
    [currentCurrency, preferred].find((code) => paymentCurrencies.includes(code ?? "")) ?? getOnly(paymentCurrencies);
  if (!own) {
    return { currentCurrency: null, billCurrency: getOnly(paymentBillCurrencies) };
  }
  const isKept = own === currentCurrency && paymentBillCurrencies.includes(billCurrency ?? "");
  return pairCurrency(own, lists, isKept ? billCurrency : own, isPair);
}

export const NO_CURRENCY: CurrencyPair = { currentCurrency: null, billCurrency: null };

/** Whether the player can do without a word about currencies: there is nothing to choose, and nothing is exchanged. */
export const isPlain = (lists: MethodCurrencies, { currentCurrency, billCurrency }: CurrencyPair): boolean =>
  lists.paymentCurrencies.length === 0 ||
  (currentCurrency !== null && (lists.paymentBillCurrencies.length === 0 || billCurrency === currentCurrency));

/** What the player chooses stands. The other currency goes when no money can go between the two. */
export function pairCurrency(currentCurrency: string, lists: MethodCurrencies, bill: string | null, isPair: IsPair) {
  const partners = lists.paymentBillCurrencies.filter((code) => isPair(currentCurrency, code));
  return { currentCurrency, billCurrency: getOnly(partners) ?? partners.find((code) => code === bill) ?? null };
}

export function pairBillCurrency(billCurrency: string, currency: string | null, isPair: IsPair): CurrencyPair {
  return { billCurrency, currentCurrency: currency && isPair(currency, billCurrency) ? currency : null };
}
