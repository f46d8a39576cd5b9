import { gzipSync } from "node:zlib";
import type { Page, Response } from "playwright";
import { test } from "vitest";
import { createGames } from "../playground/web-api/data/casino.ts";
import { getWorld } from "../playground/web-api/world.ts";
import { serveBuild } from "../tools/serve-build.ts";
import { quantile, SLOWDOWN, slowDown } from "./measure.ts";
import { openSite, PHONE } from "./open-site.ts";
import { type Widget, widgets } from "./widgets.ts";

const ROUNDS = 7;
/** Whoever shows nothing by then never will. */
const NEVER_MS = 15_000;
const COLUMN = 8;
/** The files that follow when the page has nothing else to do. */
const LATER = /woff2$|\/(icons|later|context-menu)-/;

const { casino, lobbyOptions, registration } = getWorld("bench").data;
/** Those of a large casino: the time until they are read is part of the start. */
Object.assign(casino, createGames(5000));
Object.assign(lobbyOptions.other, { userActivationType: "phone" });
/** What a step needs besides plain fields arrives with it. */
registration.steps = [{ fields: registration.steps[0]!.fields.filter(({ type }) => type !== "select") }];

interface Start {
  milliseconds: number;
  files: [name: string, kilobytes: number][];
}

/**
 * Opens a page until its picture is on its way to the screen, with the data that it is to show. It says so in the console:
 * a question from here would run on the page's own thread while it starts.
 */
async function open(page: Page, address: string, widget?: Widget): Promise<Start> {
  const { told = "on-rendered", first, prepare } = widget ?? {};
  const responses: Response[] = [];
  page.on("response", (response) => responses.push(response));
  await page.addInitScript(
    ({ told, first }) => {
      const client = globalThis.PokerInterface;
      const watch = () => {
        if (first && !document.querySelector(first)) {
          requestAnimationFrame(watch);
          return;
        }
        // The first task after a frame: what has been drawn is on its way to the screen.
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => console.log("drawn", performance.now());
        requestAnimationFrame(() => port2.postMessage(null));
      };
      globalThis.PokerInterface = {
        sendPokerCommand: (address) => {
          client?.sendPokerCommand?.(address);
          if (address === `poker://${told}`) {
            watch();
          }
        },
      };
    },
    { told, first },
  );
  await prepare?.(page);
  await slowDown(page, SLOWDOWN);
  const drawn = page
    .waitForEvent("console", { predicate: (message) => message.text().startsWith("drawn"), timeout: NEVER_MS })
    .then((message) => Number(message.text().replace("drawn", "")))
    .catch(() => Number.POSITIVE_INFINITY);
  await page.goto(address, { waitUntil: "commit" });
  const milliseconds = await drawn;
  const { origin } = new URL(address);
  const own = responses.filter((response) => response.url().startsWith(origin) && !LATER.test(response.url()));
  const files = await Promise.all(
    own.map(async (response): Promise<Start["files"][number]> => {
      const name = new URL(response.url()).pathname.replace(/^.*\//, "") || "index.html";
      return [name, gzipSync(await response.body()).length / 1000];
    }),
  );
  await page.close();
  return { milliseconds, files };
}

const getSize = ({ files }: Start) => files.reduce((total, [, kilobytes]) => total + kilobytes, 0);

const describeRow = (...cells: [string, ...(string | number)[]]): string => {
  const [first, ...others] = cells;
  return [first.padEnd(COLUMN * 3), ...others.map((cell) => `${cell}`.padStart(COLUMN))].join("");
};

function describeWidget({ type, kilobytes, ratio, isDescribed }: Widget, starts: Start[], bareTime: number): string {
  const size = quantile(starts.map(getSize)).toFixed(1);
  const time = quantile(starts.map(({ milliseconds }) => milliseconds));
  const timesBare = (time / bareTime).toFixed(1);
  const missed = [
    Number(size) > kilobytes && `${(Number(size) - kilobytes).toFixed(1)} kB too many`,
    ratio && Number(timesBare) > ratio && "too slow",
    !isDescribed && "perhaps without its data, which widgets.ts does not name yet",
  ];
  const marks = missed.filter(Boolean).join(", ");
  return describeRow(type, size, kilobytes, time.toFixed(0), timesBare, ratio ?? "") + (marks && `  <- ${marks}`);
}

/** The largest first. */
const describeFiles = ([{ type }, starts]: [Widget, Start[]]): string[] => [
  "",
  type,
  ...starts
    .at(-1)!
    .files.sort(([, a], [, b]) => b - a)
    .map(([name, kilobytes]) => `${kilobytes.toFixed(1).padStart(COLUMN)}  ${name}`),
];

test("all widgets", async () => {
  const site = await openSite("start");
  const bare = await serveBuild("bench-bare", { root: "bench/bare" });
  const bareTimes: number[] = [];
  const all = widgets.map((widget): [Widget, Start[]] => [widget, []]);
  // Turn and turn about, so that whatever else the machine does meets all pages alike.
  for (let round = 0; round < ROUNDS; round++) {
    for (const [index, [widget, starts]] of all.entries()) {
      if (index % 4 === 0) {
        bareTimes.push((await open(await site.browser.newPage(PHONE), bare.url)).milliseconds);
      }
      const { type, params, playerId, props } = widget;
      const page = await site.newPage({ playerId, props: props && { widgetType: type, widgetProps: props } });
      starts.push(await open(page, site.getAddress(type, params), widget));
    }
  }
  await Promise.all([site.close(), bare.close()]);
  const bareTime = quantile(bareTimes);
  const lines = [
    "",
    "From opening the page until its first picture with all data",
    `kB: gzipped. ms: at 1/${SLOWDOWN} of the processor's speed. ratio: to a bare page, which takes ${bareTime.toFixed(0)} ms`,
    "",
    describeRow("", "kB", "aim", "ms", "ratio", "aim"),
    ...all.map(([widget, starts]) => describeWidget(widget, starts, bareTime)),
    ...(process.env.FILES ? all.flatMap(describeFiles) : ["", "FILES=1 npm run bench start  lists the files of each"]),
    "",
  ];
  console.log(lines.join("\n"));
});
