/*
 * Serves the playground with Vite and opens it in Chromium: the query picks widget and language,
 * the widget answers inside its iframe, and the page around it shows the session.
 */
import { chromium } from "playwright";
import { createServer } from "vite";
import { expect, onTestFinished, test } from "vitest";

test("the playground opens a widget in the language of choice, and shows what its page knows", async () => {
  const server = await createServer({ cacheDir: "node_modules/.cache/playground", server: { port: 0, open: false } });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  // Registered before anything can fail on the page, so browser and server end either way.
  onTestFinished(() => Promise.all([browser.close(), server.close()]).then(() => {}));
  await server.listen();
  const page = await browser.newPage();
  await page.goto(`${server.resolvedUrls?.local[0]}playground/?widget=change-display-name&language=es`);
  await page.frameLocator("iframe").getByRole("button", { name: "Aceptar" }).waitFor();
  await expect.poll(() => page.locator(".session output").textContent()).toContain("River · 17/04/2021");
  expect(await page.getByText("alert", { exact: true }).count()).toBe(0);
});
