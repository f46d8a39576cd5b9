import { operator as defaults, type Operator } from "../src/operator";

/** An operator with a page for deposits. */
export const operator: Operator = {
  ...defaults,
  moduleParams: { "widget-cashier[cashierTabs]": ["deposit"], "widget-cashier[openDepositInIFrame]": false },
};
