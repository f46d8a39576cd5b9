import { resolve } from "node:path";
import { defineConfig } from "vite";

/** The file with the operator's decisions; a build for another operator names its own. */
const operator = resolve(process.env.OPERATOR ?? "src/operator.ts");

export default defineConfig({
  base: "./",
  resolve: { alias: { "#operator": operator } },
  build: { target: ["chrome100", "safari15.4"], modulePreload: { polyfill: false } },
});
