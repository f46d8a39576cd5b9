/*
 * Measures controls with long lists in a browser the size of a phone: typing and scrolling in
 * 5,000 rows, and opening a select. One build and one browser serve both speeds, while each speed
 * gets pages of its own.
 */
import { chromium } from "playwright";
import { test } from "vitest";
import { serveBuild } from "../tools/serve-build.ts";
import { atBothSpeeds, measure, measureKeys, slowDown } from "./measure.ts";
import { PHONE } from "./open-site.ts";

test("long lists", async () => {
  const build = await serveBuild("bench-controls", {
    plugins: [
      {
        name: "all-controls",
        transformIndexHtml: {
          order: "pre",
          // The page loads the playground's controls in place of the widget. This has to happen
          // before the build reads the script's address, hence the early order.
          handler: (html) => html.replace("/src/main.ts", "/playground/controls/main.ts"),
        },
      },
    ],
  });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  await atBothSpeeds(async (slowdown, report) => {
    const open = async (section: string) => {
      const page = await browser.newPage(PHONE);
      await slowDown(page, slowdown);
      await page.goto(`${build.url}?widgetType=template&section=${section}`);
      return page;
    };

    const lists = await open("lists");
    const search = lists.getByPlaceholder("Player");
    await search.click();
    const keys = ["a", "d", "a", "1", "Backspace", "Backspace", "Backspace", "Backspace", "e", "m", "i", "l"];
    report("a keystroke in the search of 5,000 rows", await measureKeys(lists, keys));
    await search.fill("");
    const steps: number[] = [];
    const scroll = lists.locator(".scroll-panel").nth(1);
    for (let step = 1; step <= 12; step++) {
      // The position counts from the top, not from the last step: 400, 800 and so on up to 4,800
      // pixels.
      steps.push(await measure(lists, () => scroll.evaluate((panel, top) => panel.scrollTo(0, top), 400 * step)));
    }
    report("half a screen further in the 5,000 rows", steps);

    const selects = await open("select");
    const button = selects.locator(".Select__button").first();
    // The pointer is there beforehand, so its arrival does not count towards the first opening.
    await button.hover();
    const openings: number[] = [];
    for (let run = 0; run < 5; run++) {
      // Only the opening is measured. The key and the click elsewhere come after it, so that the
      // next run starts from a closed select.
      openings.push(await measure(selects, () => button.click()));
      await selects.keyboard.press("Escape");
      await selects.mouse.click(380, 700);
    }
    report("opening a select with 250 countries", openings);
    await Promise.all([lists.close(), selects.close()]);
  });
  await browser.close();
  await build.close();
});
