/*
 * Seeds the playground's web API with currencies, a converter for sample amounts and a table of
 * exchange rates. Seven entries are written out in full, and a longer list adds more of them from
 * short tuples. One table of dollar values feeds both the converter and the rates, so the two
 * agree with each other. The converter also needs the longer list, from which it takes the digits
 * of the smallest unit. Play money and points have no dollar value and therefore no rates.
 */
import { DigitGroupingType } from "../../../src/runtime/enums/digit-grouping-type";
import { MoneyType } from "../../../src/runtime/enums/money-type";
import { RoundingType } from "../../../src/runtime/enums/rounding-type";

interface CurrencyTexts {
  name: string;
  fullName: string;
  /**
   * "%1" is the place of the number, so the sign can stand on either side: "$%1" in English and
   * "%1 $" in Spanish.
   */
  format: string;
}

interface Currency {
  id: number;
  isoCode: string;
  moneyType: number;
  /** Digits of the smallest unit. */
  precision: number;
  /**
   * Left out for play money and points, where it reads as undefined and not as false.
   */
  allowPointToPoint?: boolean;
  texts: Record<"en" | "es", CurrencyTexts>;
  /**
   * Lets entries carry attributes such as precisionForShow or the separators without declaring
   * them. The price is that a misspelt attribute still compiles, and that one read by name is of
   * type unknown.
   */
  [attribute: string]: unknown;
}

/**
 * Entries spread this first, so whatever they set afterwards wins. Play money and points do not
 * spread it and name the few flags they need, which also leaves them without a roundingType.
 */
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

/**
 * Has to be spread before an entry's own attributes. Rupees and bitcoins then replace the grouping
 * and play money the separator; spread last, it would undo those changes.
 */
const POINT = { decimalSeparator: ".", digitGroupSeparator: ",", digitGroupingType: DigitGroupingType.THOUSANDS };

/** Chosen to differ in everything that can go wrong with an amount. */
export const currencies: Currency[] = [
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
  {
    ...POINT,
    id: 7,
    isoCode: "CGP",
    moneyType: MoneyType.MONEY_18,
    active: true,
    onlyForExchange: true,
    precision: 0,
    precisionForShow: 0,
    texts: {
      en: { name: "Points", fullName: "Player points", format: "%1" },
      es: { name: "Puntos", fullName: "Puntos de jugador", format: "%1" },
    },
  },
];

/**
 * The labels only document the order. English and Spanish are both strings, so swapping them would
 * still compile.
 */
type Further = [
  isoCode: string,
  moneyType: number,
  precision: number,
  format: string,
  english: string,
  spanish: string,
];

/**
 * The position decides the id: GBP at index 0 gets 7 + 0 + 1 = 8 and KWD gets 14, so a row put in
 * between renumbers those after it. A new code also needs a dollar value in WORTH, or one unit
 * counts as one dollar.
 */
const FURTHER: Further[] = [
  ["GBP", MoneyType.MONEY_06, 2, "£%1", "British pound", "Libra esterlina"],
  ["BRL", MoneyType.MONEY_07, 2, "R$%1", "Brazilian real", "Real brasileño"],
  ["TRY", MoneyType.MONEY_08, 2, "₺%1", "Turkish lira", "Lira turca"],
  ["CHF", MoneyType.MONEY_09, 2, "CHF %1", "Swiss franc", "Franco suizo"],
  ["IDR", MoneyType.MONEY_10, 0, "Rp%1", "Indonesian rupiah", "Rupia indonesia"],
  [
    "BAM",
    MoneyType.MONEY_11,
    2,
    "%1 KM",
    "Bosnia-Herzegovina convertible mark",
    "Marco convertible de Bosnia y Herzegovina",
  ],
  ["KWD", MoneyType.MONEY_12, 3, "KD %1", "Kuwaiti dinar", "Dinar kuwaití"],
];

/** For a site that has a dozen of them, beside play money and points. */
export const manyCurrencies: Currency[] = [
  ...currencies,
  ...FURTHER.map(([isoCode, moneyType, precision, format, english, spanish], index) => ({
    ...REAL_MONEY,
    ...POINT,
    id: currencies.length + index + 1,
    isoCode,
    moneyType,
    precision,
    precisionForShow: precision,
    texts: {
      en: { name: english, fullName: english, format },
      es: { name: spanish, fullName: spanish, format },
    },
  })),
];

/** What one whole unit is worth in dollars. Nobody buys play money. */
const WORTH: Record<string, number> = {
  USD: 1,
  EUR: 1.08,
  INR: 0.012,
  JPY: 0.0067,
  BTC: 64_000,
  GBP: 1.27,
  BRL: 0.18,
  TRY: 0.026,
  CHF: 1.13,
  IDR: 0.000_061,
  BAM: 0.55,
  KWD: 3.25,
};

/** About so many dollars, as a round number in the smallest unit of another currency. */
export function inCurrency(dollars: number, isoCode: string): number {
  // An unknown code falls back to the empty object and so to a precision of 0.
  const { precision = 0 } = manyCurrencies.find((currency) => currency.isoCode === isoCode) ?? {};
  // Two significant digits make the amount round: 20 dollars in EUR are 1851.85 cents, toPrecision
  // gives "1.9e+3", and Number turns that into 1900. Math.round matters for results below ten,
  // which can still have a fraction.
  return Math.round(Number(((dollars / (WORTH[isoCode] ?? 1)) * 10 ** precision).toPrecision(2)));
}

/** The rates that there are not: rupees cannot be bought with bitcoins, only the other way round. */
const MISSING = ["BTC-INR"];

/**
 * Significant digits that a rate keeps, as long as it has no more than these before the decimal
 * point.
 */
const DIGITS = 6;

/**
 * Pairs each of the 12 currencies with the 11 others, less the missing pair, which makes 131
 * rates. The ids are given after filtering and flattening, so they run from 1 without a gap, but
 * shift when a currency is added.
 */
export const exchangeRates = Object.entries(WORTH)
  .flatMap(([currencyFrom, from]) =>
    Object.entries(WORTH)
      .filter(([currencyTo]) => currencyTo !== currencyFrom && !MISSING.includes(`${currencyFrom}-${currencyTo}`))
      .map(([currencyTo, to]) => {
        // Small rates get more decimals: INR to USD is 0.012, the logarithm rounds up to -1, and
        // the precision is 7. BTC to IDR is above a billion and would get -4, hence the lower
        // bound of 0.
        const precision = Math.max(0, DIGITS - Math.ceil(Math.log10(from / to)));
        // A whole number, to be divided by 10 ** precision: EUR to USD is 108000 with a precision
        // of 5, that is 1.08.
        const exchangeRate = Math.round((from / to) * 10 ** precision);
        return { currencyFrom, currencyTo, exchangeRate, precision, createDate: "2025-03-01 08:00:00" };
      }),
  )
  .map((rate, index) => ({ id: index + 1, ...rate }));
