/*
 * Times how long a large answer with payment methods takes to read, apart for the JSON and for the
 * parser that makes methods of it. The document is built and turned into text once. Each run then
 * starts from that text, and the two durations of all runs are summed up in a line each.
 */
import { test } from "vitest";
import type { ApiDocument, Resource } from "../src/webapi/json-api.ts";
import { PaymentsDataParser } from "../src/webapi/parsers/payments-data-parser.ts";
import { describeTimes } from "./measure.ts";

const METHODS = 200;
const RUNS = 200;

/** Payment methods as an operator with many of them has them: each offered through two presets, in four currencies. */
function createDocument(): ApiDocument {
  const included: Resource[] = [];
  const data = Array.from({ length: METHODS }, (_, index): Resource => {
    const id = `method-${index}`;
    const field = (name: string) => ({ name, type: "text", value: "", label: `Your ${name}`, required: true });
    // Eight resources for each method: four limits, two presets, the depended values and a form.
    // With 200 methods that makes 1,600 in the document.
    const related: Resource[] = [
      ...["EUR", "USD", "GBP", "BRL"].map((currency) => ({
        type: "payment-limits",
        id: `${index}-${currency}`,
        attributes: { type: 0, limit: 100_000, daily: 10_000, weekly: 50_000, monthly: 100_000, feeRate: 2 },
      })),
      ...["card", "bank"].map((preset) => ({
        type: "payment-gateway-preset",
        id: `${id}-${preset}`,
        attributes: { label: `${preset} ${index}`, parameters: { [id]: { service: preset, country: "" } } },
        parameters: { moneyType: { ...field("moneyType"), multiOptions: { EUR: "Euro", USD: "Dollar" } } },
      })),
      {
        type: "depended-values",
        id,
        attributes: { elementName: "country", possibleValues: { DE: { service: "giro" }, BR: { service: "pix" } } },
      },
      { type: "form", id, attributes: { action: "/pay", method: "post", elements: { auth: { type: "hidden" } } } },
    ];
    included.push(...related);
    return {
      type: "payment-methods",
      id,
      attributes: {
        label: `Method ${index}`,
        logo: `/${id}.svg`,
        moneyTypes: ["EUR", "USD"],
        minAmount: { EUR: 1000 },
      },
      relationships: Object.fromEntries(
        related.map(({ type }) => {
          // A relationship holds only type and id, by which the resource is found among the
          // included ones. The four limits yield the same entry four times, and as equal keys fall
          // together, four relationships remain of eight entries.
          const data = related.filter((resource) => resource.type === type).map(({ type, id }) => ({ type, id }));
          return [type, { data }];
        }),
      ),
      parameters: {
        amount: field("amount"),
        [id]: { service: field("service"), country: field("country"), name: field("name"), iban: field("iban") },
      },
    };
  });
  return { data, included };
}

test("reading payment methods", () => {
  const text = JSON.stringify(createDocument());
  const parser = new PaymentsDataParser();
  const times = Array.from({ length: RUNS }, () => {
    const start = performance.now();
    // Parsed anew in each run, so the parser never gets objects that an earlier run has had in its
    // hands.
    const document = JSON.parse(text);
    const read = performance.now();
    parser.parsePaymentsData(document);
    return [read - start, performance.now() - read];
  });
  const line = (what: string, step: number) => {
    // The step picks one of the two durations: 0 for the JSON, 1 for the parser. The first run is
    // told apart because its code has not warmed up yet; the median is that of the other 199.
    const [first = 0, ...later] = times.map((time) => time[step] as number);
    return describeTimes(`${what}; the first time ${first.toFixed(1)} ms`, later);
  };
  console.log(
    [
      "",
      `An answer with ${METHODS} payment methods, ${Math.round(text.length / 1000)} kB`,
      line("read as JSON", 0),
      line("made into methods", 1),
      "",
    ].join("\n"),
  );
});
