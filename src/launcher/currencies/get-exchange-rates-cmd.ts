import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import type { ExchangeRate } from "../../runtime/records/currency-exchange-rate-info-data";

export class GetExchangeRatesCmd extends WidgetsScopeCmd {
  override execute(options?: { useCache?: boolean }): Promise<ExchangeRate[]> {
    return this.getWidgetsScopeController("POKER_WIDGET_CURRENCIES_CONTROLLER")!.getExchangeRates(options);
  }
}

declare module "../../runtime/names/registry" {
  interface Commands {
    /** Without the cache when the rates that the page knows have turned out to be old. */
    GET_EXCHANGE_RATES: { data: { useCache?: boolean } | undefined; result: ExchangeRate[] };
  }
}
