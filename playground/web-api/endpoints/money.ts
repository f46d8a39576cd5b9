/*
 * Lists currencies and exchange rates, exchanges money and hands out play money. Amounts are whole
 * numbers in a currency's smallest unit. An exchange is worked out and checked in full before its
 * two bookings are made.
 */
import { MoneyTransactionType as Type } from "../../../src/runtime/enums/money-transaction-type";
import { available, book, isAmount, TOO_MUCH } from "../accounts";
import { refuseFields, resources, result } from "../documents";
import type { Endpoints } from "./endpoint";

/** Whoever has so much play money gets no more. */
const ENOUGH_PLAY_MONEY = 50_000_00;

export const money: Endpoints = {
  "GET v2/money/currencies": ({ language, data }) => ({
    data: resources(
      "currency",
      data.currencies.map(({ texts, ...currency }) => ({
        ...currency,
        ...(language === "es" ? texts.es : texts.en),
      })),
    ),
  }),

  "GET v2/money/exchange/rates": ({ data }) => {
    // A rate is shown only if both of its currencies are in the data.
    const isKnown = (code: string) => data.currencies.some(({ isoCode }) => isoCode === code);
    const known = data.exchangeRates.filter(
      ({ currencyFrom, currencyTo }) => isKnown(currencyFrom) && isKnown(currencyTo),
    );
    return { data: resources("exchange-rate", known) };
  },

  "POST v2/money/exchange": ({ player, fields, data }) => {
    const { currencyFrom = "", currencyTo = "", exchangeAmount } = fields;
    const amount = Number(exchangeAmount);
    // Rates have a direction: one for the way back does not count.
    const rate = data.exchangeRates.find(
      (rate) => rate.currencyFrom === currencyFrom && rate.currencyTo === currencyTo,
    );
    const precisionOf = (code: string) => data.currencies.find(({ isoCode }) => isoCode === code)?.precision ?? 0;
    // The rate is a whole number with its own decimals. With a rate of 15000 at precision 4, from
    // 2 decimals to none, digits is 4 + 2 - 0 = 6, and an amount of 1000 buys 1000 * 15000 / 10^6
    // = 15.
    const digits = (rate?.precision ?? 0) + precisionOf(currencyFrom) - precisionOf(currencyTo);
    const bought = Math.round((amount * (rate?.exchangeRate ?? 0)) / 10 ** digits);
    // The first problem with the amount is the one told. "Too little" needs a rate, since without
    // one bought is 0 and the currencies are already refused.
    refuseFields({
      currencyTo: !rate && "These currencies cannot be exchanged.",
      exchangeAmount:
        (!isAmount(amount) && "Please enter an amount.") ||
        (amount > available(player, currencyFrom) && TOO_MUCH) ||
        (!!rate && bought < 1 && "This is too little to be exchanged."),
    });
    const accepted = [fields.acceptExchangeRate, fields.acceptPrecision].map(Number);
    // The player must have agreed to the very rate used here. Missing fields become NaN, which
    // equals nothing, so nothing is booked then either.
    if (accepted[0] !== rate?.exchangeRate || accepted[1] !== rate?.precision) {
      return result("The exchange rate has changed. Please look at the new amount.");
    }
    // The two sides are separate bookings, the amount going out negative and the bought one coming
    // in positive.
    book(data.players, player, { type: Type.CONVERT_OUT, currency: currencyFrom, value: -amount });
    book(data.players, player, { type: Type.CONVERT_IN, currency: currencyTo, value: bought });
    return result();
  },

  "POST v2/money/add/play": ({ player, data }) => {
    // The limit is checked before the gift, not after: at 4,999,999 there is another 1,000,000, at
    // 5,000,000 there is none.
    if (available(player, "PLAY") >= ENOUGH_PLAY_MONEY) {
      return result("You have enough play money for now.");
    }
    book(data.players, player, { type: Type.SYSTEM_ADJUSTMENT, currency: "PLAY", value: 10_000_00 });
    return result();
  },
};
