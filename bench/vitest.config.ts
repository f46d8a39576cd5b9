import { defineConfig } from "vitest/config";
import { findBrowser } from "../tools/browser.ts";

/** Measuring runs through the test runner for its TypeScript; nothing here can fail for being slow. */
export default defineConfig({
  test: {
    include: ["bench/**/*.bench.ts"],
    env: { CHROMIUM: findBrowser() },
    testTimeout: 1_200_000,
    // Nobody measures while another one works.
    fileParallelism: false,
    reporters: ["dot"],
  },
});
