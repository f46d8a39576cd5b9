import { operator } from "#operator";

declare global {
  /** What the playground has chosen in the operator's place. */
  var operatorChoices: object | undefined;
}

// Before the page's own modules, which read some of it while they start. Objects of the playground's window would not be
// plain objects here.
Object.assign(operator, structuredClone(globalThis.operatorChoices));
await import("../src/main");
