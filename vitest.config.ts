import { resolve } from "node:path";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findBrowser } from "./tools/browser.ts";

export default defineConfig({
  resolve: { alias: { "#operator": resolve("tests/operator.ts") } },
  test: {
    name: "modules",
    include: ["src/**/*.test.{ts,tsx}"],
    setupFiles: ["tests/setup.ts"],
    browser: {
      enabled: true,
      headless: true,
      screenshotFailures: false,
      provider: playwright({ launchOptions: { executablePath: findBrowser() } }),
      instances: [{ browser: "chromium" }],
    },
  },
});
