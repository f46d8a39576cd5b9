/*
 * Measures typing an amount and changing the method in a cashier with 200 ways to deposit. The
 * world is filled before the page opens.
 */
import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import { atBothSpeeds, measure, measureKeys, slowDown } from "./measure.ts";
import { openSite } from "./open-site.ts";

const METHODS = 200;

test("deposits by many methods", async () => {
  const { payments } = getWorld("bench").data;
  const [first] = payments.deposits;
  // The copies differ in their id alone, by which the tiles are found below.
  payments.deposits = Array.from({ length: METHODS }, (_, index) => ({ ...first!, id: `method-${index}` }));
  const { getAddress, newPage, close } = await openSite("payments", "bench/payments-operator.ts");
  await atBothSpeeds(async (slowdown, report) => {
    const page = await newPage();
    await page.goto(getAddress("cashier"));
    await page.locator(".currencies-list select").selectOption("EUR");
    const amount = page.locator(".amount-field input:enabled");
    await amount.click();
    // Slowed down only now, so that loading and choosing the currency pass quickly.
    await slowDown(page, slowdown);
    report(`a key in the amount beside ${METHODS} methods`, await measureKeys(page, "1250.75125075"));
    const taps: number[] = [];
    // Neighbours in this list differ, so each tap changes the method. The second three return to
    // methods chosen before.
    for (const index of [1, 2, 3, 1, 2, 3]) {
      const tile = page.locator(`.method-${index}.payment-method-item`);
      taps.push(await measure(page, () => tile.evaluate((element) => (element as HTMLElement).click())));
    }
    report("another method", taps);
    await page.close();
  });
  await close();
});
