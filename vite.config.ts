import { resolve } from "node:path";
import { defineConfig } from "vite";
import { playground } from "./playground/plugin.ts";
import { earlyFetch } from "./tools/early-fetch.ts";

/** The file with the operator's decisions; a build for another operator names its own. */
const operator = resolve(process.env.OPERATOR ?? "src/operator.ts");

export default defineConfig({
  // Relative addresses: the page works in any folder of a server and under an app's own scheme.
  base: "./",
  plugins: [playground(), earlyFetch()],
  resolve: { alias: { "#operator": operator } },
  build: {
    modulePreload: false,
    // Messages name the classes that they speak of.
    rolldownOptions: { output: { keepNames: true } },
  },
});
