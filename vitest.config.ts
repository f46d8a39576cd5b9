import { resolve } from "node:path";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findBrowser } from "./tools/browser.ts";

const executablePath = findBrowser();
const alias = { "#operator": resolve("tests/operator.ts") };

export default defineConfig({
  test: {
    globalSetup: ["tests/web-api.ts"],
    projects: [
      {
        resolve: { alias },
        test: {
          name: "modules",
          include: ["src/**/*.test.{ts,tsx}", "playground/**/*.test.{ts,tsx}"],
          setupFiles: ["tests/setup.ts"],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath } }),
            instances: [{ browser: "chromium" }],
          },
        },
      },
      {
        resolve: { alias },
        test: {
          name: "page",
          include: ["tests/**/*.test.ts"],
          globalSetup: ["tests/built-page.ts"],
          env: { CHROMIUM: executablePath },
        },
      },
    ],
  },
});
