/*
 * Fills the shared facade with real models and formatters, so that a test can format and convert
 * money without opening a page. Six made-up currency records and a few rates go into the
 * currencies model, and the formats of the same records are laid over the English texts. The
 * models are registered first, the formatters follow as parameters, and the data formatter is made
 * last. What is returned are the registered instances themselves, so a change that a test makes to
 * a model is made to the one in the facade.
 */
import english from "../src/launcher/core/texts/en";
import { PokerWidgetCurrenciesModel } from "../src/launcher/currencies/currencies-model";
import { PokerWidgetCurrenciesProxyModel } from "../src/launcher/currencies/currencies-proxy-model";
import { buildCurrencyTables } from "../src/launcher/currencies/currency-tables";
import { PokerWidgetLocalizationModel } from "../src/launcher/localization/localization-model";
import { PokerWidgetLocalizationProxyModel } from "../src/launcher/localization/localization-proxy-model";
import { PokerWidgetCommonModel, PokerWidgetCommonProxyModel } from "../src/launcher/session/common-model";
import { CacheHelper } from "../src/launcher/util/cache-helper";
import { DigitGroupingType } from "../src/runtime/enums/digit-grouping-type";
import { LocaleCode } from "../src/runtime/enums/locale-code";
import { MoneyType } from "../src/runtime/enums/money-type";
import { Facade } from "../src/runtime/facade/facade";
import { type CurrencyInfoData, createCurrencyInfoData } from "../src/runtime/records/currency-info-data";
import { CurrencyHelper } from "../src/webapi/format/currency-helper";
import { DataFormatter } from "../src/webapi/format/data-formatter";
import { MoneyFormatter } from "../src/webapi/format/money-formatter";
import { NumberFormatter } from "../src/webapi/format/number-formatter";

/**
 * The numbered money types get the names of the currencies that the table below makes of them.
 */
export const { MONEY_01: EUR, MONEY_02: GBP, MONEY_03: BTC, MONEY_04: JPY, MONEY_05: PGK, MONEY_06: TND } = MoneyType;

const separators = { digitGroupSeparator: ",", digitGroupingType: DigitGroupingType.THOUSANDS };
/**
 * An entry that differs sets its own value after this spread, as the euro does with its group
 * separator. Before the spread it would be overwritten.
 */
const cents = { precision: 2, precisionForShow: 2, ...separators };

/**
 * Entries may leave fields out, as the yen does with both precisions: createCurrencyInfoData fills
 * the gaps. Bitcoin has an empty format, and its two precisions differ, 8 and 7.
 */
const currencies: Partial<CurrencyInfoData>[] = [
  {
    ...cents,
    id: 1,
    moneyType: EUR,
    isoCode: "EUR",
    name: "Euro",
    format: "{0} €",
    digitGroupSeparator: ".",
    decimalSeparator: ",",
  },
  { ...cents, id: 2, moneyType: GBP, isoCode: "GBP", name: "Pound", format: "£{0}" },
  { id: 3, moneyType: BTC, isoCode: "BTC", name: "Bitcoin", format: "", precision: 8, precisionForShow: 7 },
  { ...separators, id: 4, moneyType: JPY, isoCode: "JPY", name: "Yen", format: "¥{0}" },
  { ...cents, id: 5, moneyType: PGK, isoCode: "PGK", name: "Kina", format: "K{0}" },
  {
    ...cents,
    id: 6,
    moneyType: TND,
    isoCode: "TND",
    name: "Dinar",
    format: "TD {0}",
    precision: 3,
    precisionForShow: 3,
  },
];

/** One euro is half a pound or 160.5 yen, one pound is 0.00001 bitcoin or 1.00004 kina. There are no other rates. */
const rates = [
  { id: 1, currencyFrom: "EUR", currencyTo: "GBP", exchangeRate: 5, precision: 1 },
  { id: 2, currencyFrom: "EUR", currencyTo: "JPY", exchangeRate: 1605, precision: 1 },
  { id: 3, currencyFrom: "GBP", currencyTo: "BTC", exchangeRate: 1, precision: 5 },
  { id: 4, currencyFrom: "GBP", currencyTo: "PGK", exchangeRate: 100004, precision: 5 },
];

/** Registers the formatters with everything that they ask, as the page does, and a few currencies. */
export function registerFormatters() {
  const facade = Facade.instance();
  // The scope is read here and not set, so the facade has to know it before this function is
  // called.
  const scope = facade.getParam("pokerWidgetScopeName") as string;
  const moneyTypeEnum = new MoneyType();
  // New records are made at each call, and an entry's own values win over the defaults.
  const records = currencies.map((currency) => ({ ...createCurrencyInfoData(), ...currency }));
  // The euro gives a pair of its money type's text plus ".format" and "{0} €". These pairs are
  // spread last into the texts, so they replace English ones of the same key.
  const formats = records.map(({ moneyType, format }) => [`${moneyTypeEnum.toString(moneyType)}.format`, format]);
  const texts = { ...english, ...Object.fromEntries(formats) };
  const currenciesModel = new PokerWidgetCurrenciesModel(scope, buildCurrencyTables(records, rates));
  const localizationModel = new PokerWidgetLocalizationModel(scope, {
    currentLocale: "en",
    defaultLocale: "en",
    localeTexts: { en: texts },
  });
  const commonModel = new PokerWidgetCommonModel(scope);
  for (const model of [
    currenciesModel,
    localizationModel,
    commonModel,
    new PokerWidgetCurrenciesProxyModel(),
    new PokerWidgetLocalizationProxyModel(),
    new PokerWidgetCommonProxyModel(),
  ]) {
    facade.registerModel(model.getType(), model);
  }
  const cacheHelper = new CacheHelper();
  const numberFormatter = new NumberFormatter();
  const moneyFormatter = new MoneyFormatter();
  const currencyHelper = new CurrencyHelper();
  // The keys are also the names under which the facade gets the values. Renaming one of these
  // variables renames the parameter.
  const params = {
    cacheHelper,
    numberFormatter,
    moneyFormatter,
    currencyHelper,
    moneyTypeEnum,
    localeCodeEnum: new LocaleCode(),
  };
  for (const [name, value] of Object.entries(params)) {
    facade.registerParam(name, value);
  }
  // Made only now, when the models and the other formatters can already be found in the facade.
  const dataFormatter = new DataFormatter();
  facade.registerParam("dataFormatter", dataFormatter);
  return { ...params, dataFormatter, currenciesModel, localizationModel, commonModel };
}
