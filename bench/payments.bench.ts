import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import { describeSpeed, describeTimes, measure, measureKeys, SLOWDOWN, slowDown } from "./measure.ts";
import { openSite, tellSession } from "./open-site.ts";

const METHODS = 200;

test("deposits by many methods", async () => {
  const { payments } = getWorld("bench").data;
  const [first] = payments.deposits;
  payments.deposits = Array.from({ length: METHODS }, (_, index) => ({ ...first!, id: `method-${index}` }));
  const { url, webApiUrl, browser, close } = await openSite("payments");
  const lines: string[] = [];

  for (const slowdown of [1, SLOWDOWN]) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    await tellSession(page, webApiUrl);
    await page.goto(`${url}?widgetType=cashier&clientId=op1`);
    await page.locator(".currencies-list select").selectOption("EUR");
    const amount = page.locator(".amount-field input:enabled");
    await amount.click();
    await slowDown(page, slowdown);
    const keys = await measureKeys(page, "1250.75125075");
    const taps: number[] = [];
    for (const index of [1, 2, 3, 1, 2, 3]) {
      const tile = page.locator(`.method-${index}.payment-method-item`);
      taps.push(await measure(page, () => tile.evaluate((element) => (element as HTMLElement).click())));
    }
    lines.push(
      ...describeSpeed(slowdown),
      describeTimes(`a key in the amount beside ${METHODS} methods`, keys),
      describeTimes("another method", taps),
    );
    await page.close();
  }
  await close();
  console.log([...lines, ""].join("\n"));
});
