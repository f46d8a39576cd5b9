/*
 * Times the formatting of 10,000 amounts of money without a browser, in three cases, and prints a
 * line for each. What stands in for the page and the scope's name are set before the formatters
 * are registered.
 */
import { test } from "vitest";
import { Facade } from "../src/runtime/facade/facade.ts";
import { GBP, registerFormatters } from "../tests/formatters.ts";
import { describeTimes } from "./measure.ts";

const AMOUNTS = 10_000;

test("money texts", () => {
  // All that the registry asks of a page.
  Object.assign(globalThis, { window: { addEventListener() {} } });
  Facade.instance().registerParam("pokerWidgetScopeName", "PokerWidgets");
  const { dataFormatter, currenciesModel } = registerFormatters();

  const measure = (what: string, format: (index: number) => string) => {
    const times = Array.from({ length: 15 }, () => {
      const start = performance.now();
      for (let index = 0; index < AMOUNTS; index++) {
        format(index);
      }
      return performance.now() - start;
    });
    return describeTimes(what, times);
  };
  // Both cases with different amounts share this counter. The first uses 0 to 149,999 in its 15
  // runs and the last goes on from 150,000, so no amount comes twice between them.
  let amount = 0;
  const lines = [
    measure("all different", () => dataFormatter.formatMoneyDigit(amount++, GBP)),
    measure("the same 50 again and again", (index) => dataFormatter.formatMoneyDigit(index % 50, GBP)),
  ];
  currenciesModel.setCurrencyForShow("PGK");
  lines.push(measure("all different, shown in another currency", () => dataFormatter.formatMoneyDigit(amount++, GBP)));
  console.log(["", `Formatting ${AMOUNTS.toLocaleString("en")} amounts`, ...lines, ""].join("\n"));
});
