import { operator } from "#operator";
import type { Operator } from "../src/operator";

declare global {
  /** What the playground has chosen in the operator's place. */
  var operatorChoices: Partial<Operator> | undefined;
}

// Objects of the playground's window would not be plain objects in the page.
Object.assign(operator, structuredClone(globalThis.operatorChoices));
