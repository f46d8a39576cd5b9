import type { BaseModel } from "../../runtime/models/base-model";
import type { ModelName, Models } from "../../runtime/names/registry";
import { type TextSource, withRegistry } from "../../runtime/registry-access";
import type { TextArguments } from "../../runtime/text/fill";
import type { CurrencyHelper } from "./currency-helper";

export interface FormatterOptions {
  /** The names under which the currencies and the texts are registered. */
  modelTypeCurrenciesModel?: ModelName;
  modelTypeLocalizationModel?: ModelName;
  /** Take the services that are registered for widgets alone. */
  helperForWidgets?: boolean;
}

/** What reads the currencies. Everything is looked up on each call: it may change at any time. */
export abstract class CurrenciesReader extends withRegistry(Object) {
  constructor(protected readonly options: FormatterOptions = {}) {
    super();
  }

  getCurrenciesModel(): Models["POKER_WIDGET_CURRENCIES_PROXY_MODEL"] {
    const name = this.options.modelTypeCurrenciesModel ?? "POKER_WIDGET_CURRENCIES_PROXY_MODEL";
    return this.getModel(name) as Models["POKER_WIDGET_CURRENCIES_PROXY_MODEL"];
  }

  getPreferredCurrencyModel(): Models["PREFERRED_CURRENCY_MODEL"] | undefined {
    return this.getModel("PREFERRED_CURRENCY_MODEL");
  }
}

/** What writes texts for the player. */
export abstract class BaseFormatter extends CurrenciesReader {
  override getLocalizationModel(): TextSource | undefined {
    const name = this.options.modelTypeLocalizationModel ?? "POKER_WIDGET_LOCALIZATION_PROXY_MODEL";
    return this.getModel(name) as TextSource | undefined;
  }

  getCommonModel(): Models["POKER_WIDGET_COMMON_PROXY_MODEL"] {
    return this.getModel("POKER_WIDGET_COMMON_PROXY_MODEL") as Models["POKER_WIDGET_COMMON_PROXY_MODEL"];
  }

  getCurrencyHelper(): CurrencyHelper {
    return this.getParam(this.options.helperForWidgets ? "currencyHelperForWidgets" : "currencyHelper");
  }

  /** A key without a text is a template itself. */
  formatTextString(key: string, args?: TextArguments): string {
    return this.getLocalizationModel()?.getLocalizedString(key, args) ?? key;
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    /** The currency that the player prefers and their amount in it. */
    PREFERRED_CURRENCY_MODEL: BaseModel & {
      getPreferredMoneyType(): number | null;
      getPreferredAmount(): number;
    };
  }
}
