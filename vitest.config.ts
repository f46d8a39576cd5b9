import { resolve } from "node:path";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findBrowser } from "./tools/browser.ts";

const executablePath = findBrowser();
const alias = { "#operator": resolve("tests/operator.ts") };

export default defineConfig({
  test: {
    globalSetup: ["tests/web-api.ts"],
    // Many tests make something fail, and the console says so.
    silent: "passed-only",
    projects: [
      {
        resolve: { alias },
        // One that turned up in the middle of a run would have the pages of running tests loaded anew.
        optimizeDeps: { include: ["clsx", "dompurify", "preact", "preact/hooks", "preact/jsx-dev-runtime"] },
        test: {
          name: "modules",
          include: ["src/**/*.test.{ts,tsx}", "playground/**/*.test.{ts,tsx}"],
          setupFiles: ["tests/setup.ts"],
          testTimeout: 30_000,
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
          // A busy machine takes its time with a browser and all its windows.
          testTimeout: 60_000,
          expect: { poll: { timeout: 10_000 } },
        },
      },
    ],
  },
});
