import { operator as defaults, type Operator } from "../src/operator";

/** An operator who names the host of the web API. */
export const operator: Operator = { ...defaults, webApiHosts: ["api.example"] };
