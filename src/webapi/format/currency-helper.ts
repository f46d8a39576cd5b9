import type { CurrencyExchangeRateInfoData } from "../../runtime/records/currency-exchange-rate-info-data";
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import { CurrenciesReader } from "./base-formatter";

/** An amount: a whole number of the money type's smallest unit. */
export interface Money {
  cash: number;
  moneyType: number;
}

/** Halves go up. What cannot be computed for want of a rate is 0. */
const roundCash = (cash: number) => (Number.isFinite(cash) ? Math.round(cash) : 0);

/** The first wish that can be had, else the first thing to be had. */
const choose = <T>(priority: readonly (T | null | undefined)[], available: readonly T[]): T | undefined =>
  priority.find((item): item is T => Boolean(item) && available.includes(item as T)) ?? available[0];

/** Converts amounts between currencies and knows in which one a player wants to see them. */
export class CurrencyHelper extends CurrenciesReader {
  /** Read from its text: `10 ** -5` is a little off. */
  getExchangeRatePrecisionDivider(exponent: number): number {
    return Number(`1e${exponent}`);
  }

  /** The player's choice, as long as there is a rate into it. */
  getMoneyTypeForShow(moneyType: number): number {
    const isoCode = this.getCurrenciesModel().getCurrencyForShow();
    const forShow = isoCode && this.getMoneyTypeByIsoCode(isoCode);
    return forShow && this.getExchangeRateByMoneyTypes(moneyType, forShow) ? forShow : moneyType;
  }

  /** With `byTo` the rate from the currency for show counts, the other way round. */
  convertCashToMoneyTypeForShow(cash: number, moneyType: number, { byTo = false } = {}): Money {
    const forShow = this.getMoneyTypeForShow(moneyType);
    if (forShow === moneyType) {
      return { cash, moneyType };
    }
    return {
      cash: byTo
        ? this.convertCashByToAmount(cash, moneyType, forShow)
        : this.getCashUseConversionByFromAmount(cash, moneyType, forShow),
      moneyType: forShow,
    };
  }

  convertCashFromMoneyTypeForShow(cash: number, moneyType: number): Money {
    const forShow = this.getMoneyTypeForShow(moneyType);
    return { cash: forShow === moneyType ? cash : this.convertCashByToAmount(cash, forShow, moneyType), moneyType };
  }

  /** A player who picks one of the fixed amounts gets just that one, whatever the rate makes of it and back. */
  convertCashFromMoneyTypeForShowWithCorrection(
    cash: number,
    moneyType: number,
    fixedValues: readonly number[] = [],
  ): Money {
    const fixed =
      this.getMoneyTypeForShow(moneyType) === moneyType
        ? undefined
        : fixedValues.find((value) => this.convertCashToMoneyTypeForShow(value, moneyType).cash === Math.trunc(cash));
    return fixed === undefined ? this.convertCashFromMoneyTypeForShow(cash, moneyType) : { cash: fixed, moneyType };
  }

  /** By what one unit of `from` is worth. */
  getCashUseConversionByFromAmount(cash: number, from: number, to: number): number {
    const rate = this.getExchangeRateByMoneyTypes(from, to);
    return rate ? this.currencyConversionByFromAmount(cash, rate.exchangeRate, this.getScale(rate, from, to)) : 0;
  }

  /** By what one unit of `to` is worth. */
  convertCashByToAmount(cash: number, from: number, to: number): number {
    const rate = this.getExchangeRateByMoneyTypes(to, from);
    return rate ? this.currencyConversionByToAmount(cash, rate.exchangeRate, this.getScale(rate, to, from)) : 0;
  }

  /** The decimals of a rate that counts in smallest units instead of whole ones. */
  private getScale({ precision }: CurrencyExchangeRateInfoData, from: number, to: number): number {
    const fromCurrency = this.getCurrencyByMoneyType(from);
    const toCurrency = this.getCurrencyByMoneyType(to);
    return fromCurrency && toCurrency ? precision + fromCurrency.precision - toCurrency.precision : 0;
  }

  currencyConversionByFromAmount(cash: number, exchangeRate: number, precision: number): number {
    return roundCash((cash * exchangeRate) / this.getExchangeRatePrecisionDivider(precision));
  }

  currencyConversionByToAmount(cash: number, exchangeRate: number, precision: number): number {
    return roundCash((cash * this.getExchangeRatePrecisionDivider(precision)) / exchangeRate);
  }

  getPreferredCurrencyMoneyTypeForShow(): number | undefined {
    const preferred = this.getPreferredCurrencyModel()?.getPreferredMoneyType();
    return preferred ? this.getMoneyTypeForShow(preferred) : undefined;
  }

  convertPreferredAmountTo(moneyType: number): number {
    const model = this.getPreferredCurrencyModel();
    const preferred = model?.getPreferredMoneyType();
    return model && preferred
      ? this.getCashUseConversionByFromAmount(model.getPreferredAmount(), preferred, moneyType)
      : 0;
  }

  /** Whether amounts are shown converted from the preferred currency. */
  useConversion(moneyType: number): boolean {
    const preferred = this.useCurrencyConversion() && this.getPreferredCurrencyModel()?.getPreferredMoneyType();
    return Boolean(preferred && preferred !== moneyType && this.getExchangeRateByMoneyTypes(preferred, moneyType));
  }

  useCurrencyConversion(): boolean {
    return Boolean(this.getParam("useCurrencyConversion"));
  }

  allowDepositMoneyType(moneyType: number): boolean {
    return this.getCurrencyByMoneyType(moneyType)?.allowDeposit ?? false;
  }

  isRealMoneyType(moneyType: number): boolean {
    return this.getCurrencyByMoneyType(moneyType)?.isRealMoneyType ?? false;
  }

  isPlayMoneyType(moneyType: number): boolean {
    return this.getCurrencyByMoneyType(moneyType)?.isPlayMoneyType ?? false;
  }

  useCasino(moneyType: number): boolean {
    return this.getCurrencyByMoneyType(moneyType)?.useCasino ?? false;
  }

  computePriorityMoneyType(
    priority: readonly (number | null | undefined)[],
    available: readonly number[],
  ): number | undefined {
    return choose(priority, available);
  }

  computePriorityCurrency(
    priority: readonly (string | null | undefined)[],
    available: readonly string[],
  ): string | undefined {
    return choose(priority, available);
  }

  getExchangeRateByIds(from: number, to: number): CurrencyExchangeRateInfoData | null {
    return this.getCurrenciesModel().getExchangeRateByIds(from, to);
  }

  getExchangeRateByMoneyTypes(from: number, to: number): CurrencyExchangeRateInfoData | null {
    return this.getCurrenciesModel().getExchangeRateByMoneyTypes(from, to);
  }

  getExchangeRateByIsoCodes(from: string, to: string): CurrencyExchangeRateInfoData | null {
    return this.getCurrenciesModel().getExchangeRateByIsoCodes(from, to);
  }

  getMoneyTypeById(id: number): number | null {
    return this.getCurrenciesModel().getMoneyTypeById(id);
  }

  getMoneyTypeByIsoCode(isoCode: string): number | null {
    return this.getCurrenciesModel().getMoneyTypeByIsoCode(isoCode);
  }

  getCurrencyIdByMoneyType(moneyType: number): number | null {
    return this.getCurrenciesModel().getCurrencyIdByMoneyType(moneyType);
  }

  getIsoCodeByMoneyType(moneyType: number): string | null {
    return this.getCurrenciesModel().getIsoCodeByMoneyType(moneyType);
  }

  getCurrencyById(id: number): CurrencyInfoData | null {
    return this.getCurrenciesModel().getCurrencyById(id);
  }

  getCurrencyByMoneyType(moneyType: number): CurrencyInfoData | null {
    return this.getCurrenciesModel().getCurrencyByMoneyType(moneyType);
  }

  getCurrencyByIsoCode(isoCode: string): CurrencyInfoData | null {
    return this.getCurrenciesModel().getCurrencyByIsoCode(isoCode);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    currencyHelper: CurrencyHelper;
    currencyHelperForWidgets: CurrencyHelper;
    /** Whether amounts may be shown in the currency that the player prefers. */
    useCurrencyConversion?: boolean;
  }
}
