import { DigitGroupingType } from "../../../src/runtime/enums/digit-grouping-type";
import { MoneyType } from "../../../src/runtime/enums/money-type";
import { RoundingType } from "../../../src/runtime/enums/rounding-type";

interface CurrencyTexts {
  name: string;
  fullName: string;
  format: string;
}

const REAL_MONEY = {
  active: true,
  isRealMoneyType: true,
  isAllowedMoneyType: true,
  isDisplayMoneyType: true,
  allowTableCreation: true,
  allowTournamentCreation: true,
  allowDeposit: true,
  allowPointToPoint: true,
  allowConvertToPrefered: true,
  allowAsPreferred: true,
  useForCasino: true,
  useForRake: true,
  roundingType: RoundingType.DOWN,
};

const POINT = { decimalSeparator: ".", digitGroupSeparator: ",", digitGroupingType: DigitGroupingType.THOUSANDS };

/** Chosen to differ in everything that can go wrong with an amount. */
export const currencies = [
  {
    ...REAL_MONEY,
    ...POINT,
    id: 1,
    isoCode: "USD",
    moneyType: MoneyType.MONEY_01,
    precision: 2,
    precisionForShow: 2,
    useAsDefault: true,
    texts: {
      en: { name: "Dollar", fullName: "US dollar", format: "$%1" },
      es: { name: "Dólar", fullName: "Dólar estadounidense", format: "%1 $" },
    },
  },
  {
    ...REAL_MONEY,
    id: 2,
    isoCode: "EUR",
    moneyType: MoneyType.MONEY_02,
    decimalSeparator: ",",
    digitGroupSeparator: ".",
    digitGroupingType: DigitGroupingType.THOUSANDS,
    precision: 2,
    precisionForShow: 2,
    texts: {
      en: { name: "Euro", fullName: "Euro", format: "%1 €" },
      es: { name: "Euro", fullName: "Euro", format: "%1 €" },
    },
  },
  {
    ...REAL_MONEY,
    ...POINT,
    id: 3,
    isoCode: "INR",
    moneyType: MoneyType.MONEY_03,
    digitGroupingType: DigitGroupingType.THREE_THEN_TWO,
    precision: 2,
    precisionForShow: 2,
    texts: {
      en: { name: "Rupee", fullName: "Indian rupee", format: "₹%1" },
      es: { name: "Rupia", fullName: "Rupia india", format: "%1 ₹" },
    },
  },
  {
    ...REAL_MONEY,
    ...POINT,
    id: 4,
    isoCode: "JPY",
    moneyType: MoneyType.MONEY_04,
    precision: 0,
    precisionForShow: 0,
    texts: {
      en: { name: "Yen", fullName: "Japanese yen", format: "¥%1" },
      es: { name: "Yen", fullName: "Yen japonés", format: "%1 ¥" },
    },
  },
  {
    ...REAL_MONEY,
    ...POINT,
    id: 5,
    isoCode: "BTC",
    moneyType: MoneyType.MONEY_05,
    digitGroupingType: DigitGroupingType.NONE,
    precision: 8,
    precisionForShow: 8,
    texts: {
      en: { name: "Bitcoin", fullName: "Bitcoin", format: "₿%1" },
      es: { name: "Bitcoin", fullName: "Bitcoin", format: "%1 ₿" },
    },
  },
  {
    ...POINT,
    id: 6,
    isoCode: "PLAY",
    moneyType: MoneyType.MONEY_17,
    active: true,
    isPlayMoneyType: true,
    isAllowedMoneyType: true,
    allowTableCreation: true,
    digitGroupSeparator: " ",
    precision: 2,
    precisionForShow: 0,
    texts: {
      en: { name: "Play money", fullName: "Play money", format: "%1 chips" },
      es: { name: "Dinero ficticio", fullName: "Dinero ficticio", format: "%1 fichas" },
    },
  },
] satisfies { texts: Record<"en" | "es", CurrencyTexts>; [attribute: string]: unknown }[];

/** What one whole unit is worth in dollars. Nobody buys play money. */
const WORTH = { USD: 1, EUR: 1.08, INR: 0.012, JPY: 0.0067, BTC: 64_000 };

/** The rates that there are not: rupees cannot be bought with bitcoins, only the other way round. */
const MISSING = ["BTC-INR"];

const DIGITS = 6;

export const exchangeRates = Object.entries(WORTH).flatMap(([currencyFrom, from]) =>
  Object.entries(WORTH)
    .filter(([currencyTo]) => currencyTo !== currencyFrom && !MISSING.includes(`${currencyFrom}-${currencyTo}`))
    .map(([currencyTo, to]) => {
      const precision = Math.max(0, DIGITS - Math.ceil(Math.log10(from / to)));
      const exchangeRate = Math.round((from / to) * 10 ** precision);
      return { currencyFrom, currencyTo, exchangeRate, precision, createDate: "2025-03-01 08:00:00" };
    }),
);
