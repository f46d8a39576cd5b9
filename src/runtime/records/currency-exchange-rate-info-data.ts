/** What one currency is worth in another one. The other way round is a rate of its own, if there is one. */
export interface CurrencyExchangeRateInfoData {
  id: number;
  currencyFromId: number;
  currencyToId: number;
  /** A whole number, of which the last `precision` digits are decimals. */
  exchangeRate: number;
  createDate: string;
  precision: number;
}

/** A rate as the web API tells it: its currencies by their ISO codes. */
export interface ExchangeRate extends Pick<CurrencyExchangeRateInfoData, "id" | "exchangeRate" | "precision"> {
  currencyFrom: string;
  currencyTo: string;
  createDate?: string;
}
