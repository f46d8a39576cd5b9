import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import type { ExchangeRate } from "../../runtime/records/currency-exchange-rate-info-data";
import type { PokerWidgetCurrenciesController } from "./currencies-controller";

export class GetExchangeRatesCmd extends WidgetsScopeCmd {
  override execute(options?: { useCache?: boolean }): Promise<ExchangeRate[]> {
    const currencies = this.getWidgetsScopeController("POKER_WIDGET_CURRENCIES_CONTROLLER");
    return (currencies as PokerWidgetCurrenciesController).getExchangeRates(options);
  }
}

declare module "../../runtime/names/registry" {
  interface Commands {
    /** Without the cache when the rates that the page knows have turned out to be old. */
    GET_EXCHANGE_RATES: { data: { useCache?: boolean } | undefined; result: ExchangeRate[] };
  }
}
