import { operator as defaults, type Operator } from "../src/operator";

/** The operator of the tests. */
export const operator: Operator = {
  ...defaults,
  moduleParams: { "widget-template[templateExampleParam]": 7 },
  settings: { fpRegion: "eu", useCurrencyConversion: false },
  attributes: { deliveryRatio: "pointsPerUnit" },
};
