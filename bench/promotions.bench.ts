import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import { describeSpeed, describeTimes, measureKeys, SLOWDOWN, slowDown } from "./measure.ts";
import { openSite, tellSession } from "./open-site.ts";

const PROMOTIONS = 200;

test("a search among many promotions", async () => {
  const { data } = getWorld("bench");
  const { promotions } = data;
  data.promotions = Array.from({ length: PROMOTIONS }, (_, index) => ({
    ...promotions[index % promotions.length]!,
    id: index + 1,
    name: `Race ${index + 1}`,
    isHidden: false,
    players: undefined,
  }));
  const { url, webApiUrl, browser, close } = await openSite("promotions", "src/operator.ts");
  const lines: string[] = [];
  for (const slowdown of [1, SLOWDOWN]) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    await tellSession(page, webApiUrl, { widgetType: "promo-list", widgetProps: {} });
    await page.goto(`${url}?widgetType=promo-list&clientId=op1`);
    await page.locator(".WidgetPromoListItemContainer").first().waitFor();
    await page.locator(".WidgetPromoListRootContainer input").click();
    await slowDown(page, slowdown);
    // Each letter leaves fewer of them, and each one taken back brings some again.
    const keys = await measureKeys(page, ["r", "a", "1", "9", "Backspace", "Backspace", "7", "Backspace"]);
    lines.push(...describeSpeed(slowdown), describeTimes(`a key in the search beside ${PROMOTIONS} promotions`, keys));
    await page.close();
  }
  await close();
  console.log([...lines, ""].join("\n"));
});
