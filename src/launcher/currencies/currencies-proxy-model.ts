/*
 * Offers the reading methods of the scoped currencies model under a second model name, by a list
 * of method names handed to `forwardingModel`. The list has no setters: changes are made on the
 * scoped model itself. A reading method added there has to be named here too.
 */
import { forwardingModel } from "../util/forwarding-model";

/** Gives the currencies to whatever lives in no scope. */
export class PokerWidgetCurrenciesProxyModel extends forwardingModel(
  "POKER_WIDGET_CURRENCIES_PROXY_MODEL",
  "POKER_WIDGET_CURRENCIES_MODEL",
  [
    "getCurrencyForShow",
    "getCurrenciesById",
    "getCurrencyIds",
    "getCurrencyList",
    "getMoneyTypesById",
    "getIsoCodesById",
    "getIdsByMoneyType",
    "getCurrencyExchangeRates",
    "getRateIndexByIds",
    "getRateIndexByMoneyTypes",
    "getRateIndexByIsoCodes",
    "getDefaultCurrencyIsoCode",
    "getCurrencyById",
    "getCurrencyByIsoCode",
    "getCurrencyByMoneyType",
    "getCurrencyIdByIsoCode",
    "getCurrencyIdByMoneyType",
    "getMoneyTypeById",
    "getMoneyTypeByIsoCode",
    "getIsoCodeByMoneyType",
    "getExchangeRateByIds",
    "getExchangeRateByMoneyTypes",
    "getExchangeRateByIsoCodes",
    "getExchangeRateByIndex",
    "makePairKey",
  ],
) {
  /**
   * For callers that want the scoped model itself and not single values from it.
   */
  getPokerWidgetCurrenciesModel() {
    return this.getTarget();
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CURRENCIES_PROXY_MODEL: PokerWidgetCurrenciesProxyModel;
  }
}
