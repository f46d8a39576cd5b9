import { resolve } from "node:path";
import { defineConfig } from "vite";
import { playground } from "./playground/plugin.ts";
import { checkOperator } from "./tools/check-operator.ts";
import { earlyConnections } from "./tools/early-connections.ts";
import { earlyFetch } from "./tools/early-fetch.ts";

/** The file with the operator's decisions; a build for another operator names its own. */
const operator = resolve(process.env.OPERATOR ?? "src/operator.ts");

export default defineConfig({
  // Relative addresses: the page works in any folder of a server and under an app's own scheme.
  base: "./",
  plugins: [playground(), checkOperator(operator), earlyConnections(operator), earlyFetch()],
  resolve: { alias: { "#operator": operator } },
  build: {
    modulePreload: false,
    rolldownOptions: {
      output: {
        // Nearly all of a chunk runs as soon as it arrives. The browser then compiles it while it is being fetched,
        // instead of each function when it is first called.
        postBanner: "//# allFunctionsCalledOnLoad",
      },
    },
  },
});
