import { operator as defaults, type Operator } from "../src/operator";

/** The operator of the tests. */
export const operator: Operator = {
  ...defaults,
  moduleParams: { "widget-template[templateExampleParam]": 7 },
  settings: { fpRegion: "eu" },
  // Where the playground's providers have their scripts.
  scriptHosts: [...defaults.scriptHosts, "http://pay.localhost:*"],
  attributes: { deliveryRatio: "pointsPerUnit" },
};
