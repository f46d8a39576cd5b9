import { resources } from "../documents";
import type { Endpoints } from "./endpoint";

export const money: Endpoints = {
  "GET v2/money/currencies": ({ query, data }) => ({
    data: resources(
      "currency",
      data.currencies.map(({ texts, ...currency }) => ({
        ...currency,
        ...(query.locale === "es" ? texts.es : texts.en),
      })),
    ),
  }),

  "GET v2/money/exchange/rates": ({ data }) => ({ data: resources("exchange-rate", data.exchangeRates) }),
};
