/*
 * Measures typing into the search of a list with 200 promotions. They replace those of the world
 * before the page opens, and the keys follow once the first item is there.
 */
import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import { atBothSpeeds, measureKeys, slowDown } from "./measure.ts";
import { openSite } from "./open-site.ts";

const PROMOTIONS = 200;

test("a search among many promotions", async () => {
  const { data } = getWorld("bench");
  const { promotions } = data;
  // The playground's promotions are taken in turn, from the first again when they run out. Each
  // copy gets a number of its own and is shown, even if its model is hidden.
  data.promotions = Array.from({ length: PROMOTIONS }, (_, index) => ({
    ...promotions[index % promotions.length]!,
    id: index + 1,
    name: `Race ${index + 1}`,
    isHidden: false,
    players: undefined,
  }));
  const { getAddress, newPage, close } = await openSite("promotions");
  await atBothSpeeds(async (slowdown, report) => {
    const page = await newPage();
    await page.goto(getAddress("promo-list"));
    await page.locator(".WidgetPromoListItemContainer").first().waitFor();
    await page.locator(".WidgetPromoListRootContainer input").click();
    await slowDown(page, slowdown);
    // Each letter leaves fewer of them, and each one taken back brings some again.
    const keys = await measureKeys(page, ["r", "a", "1", "9", "Backspace", "Backspace", "7", "Backspace"]);
    report(`a key in the search beside ${PROMOTIONS} promotions`, keys);
    await page.close();
  });
  await close();
});
