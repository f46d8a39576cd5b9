import { expect, test } from "vitest";
import { BTC, EUR, GBP, JPY, registerFormatters, TND } from "../../../../tests/formatters";
import { formatCash } from "./format-cash";
import { readTypedAmount } from "./typed-amount";

test.each([
  ["1,5", EUR, 150],
  ["€ 1 250.75", EUR, 125075],
  ["١٢٫٥", EUR, 1250],
  ["2,500.75", EUR, 0],
  ["Rs.500", EUR, 50000],
  ["रु. 500", EUR, 50000],
  ["500 د.إ.", EUR, 50000],
  ["12€50", EUR, 0],
  ["15 50", EUR, 0],
  ["20,–", EUR, 2000],
  ["500/-", EUR, 50000],
  ["1’250.75 €", EUR, 125075],
  ["ten", EUR, 0],
  ["€-5", EUR, 0],
  ["−5", EUR, 0],
  ["5-", EUR, 0],
  ["5 US-$", EUR, 500],
  ["5½", EUR, 0],
  ["5万", JPY, 0],
  ["𝟝", JPY, 5],
  // Two and a half to some, two and a half thousand to others, unless the currency has such parts.
  ["2,500", EUR, 0],
  ["2.500", JPY, 0],
  ["0.005", BTC, 500_000],
  ["2,500", BTC, 250_000_000],
  ["2,500", TND, 0],
  ["2.500", TND, 2500],
  // Nobody can pay half a yen.
  ["1.5", JPY, 0],
  ["0.015", EUR, 0],
])("%j, typed as money of type %i, is %i", (text, moneyType, amount) => {
  const { dataFormatter, currenciesModel } = registerFormatters();
  currenciesModel.setCurrencyForShow("GBP");
  expect(readTypedAmount(dataFormatter, text, moneyType, false)).toBe(amount);
});

test("what is typed in the currency for show becomes money of the other one", () => {
  const { dataFormatter, currenciesModel } = registerFormatters();
  currenciesModel.setCurrencyForShow("GBP");
  expect([EUR, GBP].map((moneyType) => readTypedAmount(dataFormatter, "1,5", moneyType, true))).toEqual([300, 150]);
});

test.each([
  // One cent more or less is the same in pounds.
  ["50", EUR, 9999],
  ["1,234.5", EUR, 246_899],
  ["1234.50", EUR, 246_899],
  // Nobody sees the last digit of a bitcoin.
  ["0.0123457", BTC, 1_234_566],
  // Fifteen hundred dinars stand there with a comma: with a point they are one and a half.
  ["1,500", TND, 1_500_000],
  ["1.500", TND, 1500],
])("%j, read on the page as money of type %i, means the %i that stand there", (text, moneyType, amount) => {
  const { dataFormatter, currenciesModel } = registerFormatters();
  currenciesModel.setCurrencyForShow("GBP");
  expect(readTypedAmount(dataFormatter, text, moneyType, true, [9999, 246_899, 1_234_566, 1_500_000])).toBe(amount);
});

test("an amount in a currency that the site does not list has its decimals and its code, or nobody reads one", () => {
  const { dataFormatter } = registerFormatters();
  const format = (isoCode: string) => formatCash(dataFormatter as never, 1250, isoCode, false);
  expect(["EUR", "SEK", "KWD", "KRW", "XYZ", "USDT-TRC20"].map(format)).toEqual([
    ...["12,5 €", "12.5 SEK", "1.25 KWD", "1250 KRW"],
    ...["", ""],
  ]);
});
