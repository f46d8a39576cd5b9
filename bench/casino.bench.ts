/*
 * Measures a casino list of 5,000 games in the browser, as a phone and as a desktop, at full speed
 * and slowed down. The games and the options of the live feed go into the world "bench" before a
 * page opens, since that is the web API the pages ask. For each design, three pages serve only to
 * time the start. A fourth stays open for the search, the pointer, the live figures and the
 * scrolling, so each step finds the list as the one before has left it.
 */
import type { Page } from "playwright";
import { test } from "vitest";
import { createGames, getLiveTables, liveFeed } from "../playground/web-api/data/casino.ts";
import { getWorld } from "../playground/web-api/world.ts";
import { atBothSpeeds, measure, measureKeys, slowDown } from "./measure.ts";
import { openSite, PHONE } from "./open-site.ts";

const GAMES = 5000;
/**
 * The names go into the address as the design, the values to the browser as the device.
 */
const DESIGNS = {
  phone: PHONE,
  desktop: { viewport: { width: 1280, height: 800 }, hasTouch: false },
};

const TILE = ".WidgetCasinoGameListItemContainer";
const PANEL = ".WidgetCasinoGameListContainer__games_scroll_panel";
/** Each letter leaves fewer of them, and each one taken back brings some again. */
const KEYS = ["o", "l", "Backspace", "Backspace", "g", "o", "l", "d", "Backspace", "Backspace"];

declare global {
  /** From the games' answer to the first tile on the screen. */
  var firstTiles: number | undefined;
}

/** Notes down when the first tile is drawn, and has a live feed that says only what it is told to. */
const prepare = (page: Page) =>
  page.addInitScript((tile) => {
    const watch = () => {
      if (!document.querySelector(tile)) {
        requestAnimationFrame(watch);
        return;
      }
      // Counting from the end of the answer leaves out what the server and the way to it have
      // taken. Both numbers come from the page's own clock.
      const games = performance.getEntriesByType("resource").find(({ name }) => name.includes("v2/casino/games"));
      globalThis.firstTiles = performance.now() - (games as PerformanceResourceTiming).responseEnd;
    };
    requestAnimationFrame(watch);
    Object.assign(globalThis, { dga: { connect() {}, available() {}, subscribe() {}, disconnect() {} } });
  }, TILE);

/** To the end of what can be scrolled to: more games follow. */
const scrollOn = (page: Page) =>
  page.evaluate((panel) => {
    // What scrolls may be the panel or something within it, so all of them are set. An element
    // that cannot scroll stays where it is.
    for (const element of document.querySelectorAll(`${panel}, ${panel} *`)) {
      element.scrollTop = element.scrollHeight;
    }
  }, PANEL);

/**
 * One run ends before the next begins, so they do not compete for the processor.
 */
async function repeat(count: number, act: () => Promise<number>): Promise<number[]> {
  const times: number[] = [];
  while (times.length < count) {
    times.push(await act());
  }
  return times;
}

test(`a casino with ${GAMES} games`, async () => {
  const { data } = getWorld("bench");
  Object.assign(data.casino, createGames(GAMES));
  Object.assign(data.lobbyOptions.customOptions, liveFeed);
  const { getAddress, newPage, takePhotographs, close } = await openSite("casino");
  const [tableId = ""] = getLiveTables(data.casino.games);
  const tableLimits = { minBet: 1, maxBet: 100, maxPlayers: 9 };
  await atBothSpeeds(async (slowdown, report) => {
    for (const [design, options] of Object.entries(DESIGNS)) {
      const open = async () => {
        const page = await newPage({}, options);
        // All three have to come before the page is opened: a script added later would miss this
        // load, and so would pictures already asked for.
        await prepare(page);
        await takePhotographs(page);
        await slowDown(page, slowdown);
        await page.goto(getAddress("casino-game-list", { page: "pwcp-game-list", design }));
        await page.waitForFunction(() => globalThis.firstTiles !== undefined);
        return page;
      };
      const starts = await repeat(3, async () => {
        const page = await open();
        const time = await page.evaluate(() => globalThis.firstTiles!);
        await page.close();
        return time;
      });
      const page = await open();
      const search = page.locator(".search-input input");
      await search.click();
      // The first letter is reported by itself, the other nine keys together. They leave "go" in
      // the field, which is why it is emptied afterwards, outside of what is measured.
      const [first = 0, ...keys] = await measureKeys(page, KEYS);
      await search.fill("");
      const point = async (index: number) => {
        const tile = page.locator(TILE).nth(index);
        return measure(page, () => (options.hasTouch ? tile.tap() : tile.hover()));
      };
      const pointers = [await point(0), await point(1), await point(3), await point(4)];
      let totalSeatedPlayers = 0;
      const figures = await repeat(5, () =>
        measure(page, async () => {
          // The number goes up before it is sent, from 1 to 5, so that no message repeats the one
          // before.
          const news = { tableId, tableName: "Table", currency: "EUR", totalSeatedPlayers: ++totalSeatedPlayers };
          await page.evaluate((message) => globalThis.dga?.onMessage?.(message), {
            ...news,
            tableLimits,
          });
          // The list waits whether more of them come.
          await page.waitForTimeout(300);
        }),
      );
      // Seven times 50 more, on top of a first 50, make the 400 tiles of the last report.
      const scrolls = await repeat(7, () => measure(page, () => scrollOn(page)));
      await search.click();
      // The field has been empty since the first search, so this is a first letter again, now with
      // a longer list behind it.
      const late = await measureKeys(page, ["o"]);
      report(`${design}: from the games' answer to the first tiles`, starts);
      report(`${design}: the first letter of a search`, [first]);
      report(`${design}: each further one`, keys);
      report(`${design}: ${options.hasTouch ? "a tap on" : "the pointer over"} a tile`, pointers);
      report(`${design}: a live figure`, figures);
      report(`${design}: 50 more tiles`, scrolls);
      report(`${design}: the first letter after 400 tiles`, late);
      await page.close();
    }
  });
  await close();
});
