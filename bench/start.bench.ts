import { gzipSync } from "node:zlib";
import { type Browser, chromium } from "playwright";
import { test } from "vitest";
import { serveBuild } from "../tools/serve-build.ts";

/** About a phone of three years ago. */
const SLOWDOWN = 6;
const RUNS = 21;

interface Start {
  /** Until the page says "on-rendered", and until the picture has reached the screen. */
  milliseconds: [told: number, seen: number];
  files: Array<[name: string, bytes: number]>;
}

/**
 * Opens a page in a fresh browser profile until it says that it has been drawn. It says so in the console: a question
 * from here would run on the page's own thread while it starts.
 */
async function open(browser: Browser, url: string): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const bodies: Array<Promise<[string, number]>> = [];
  page.on("response", (response) => {
    const name = new URL(response.url()).pathname.replace(/^.*\//, "") || "index.html";
    bodies.push(response.body().then((body) => [name, gzipSync(body).length]));
  });
  const client = await context.newCDPSession(page);
  await client.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });
  await page.addInitScript(() => {
    globalThis.PokerInterface = {
      sendPokerCommand: (address) => {
        if (address === "poker://on-rendered") {
          const told = performance.now();
          // The first task after a frame: what has been drawn is on its way to the screen.
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = () => console.log(JSON.stringify([told, performance.now()]));
          requestAnimationFrame(() => port2.postMessage(null));
        }
      },
    };
  });
  const drawn = page.waitForEvent("console");
  await page.goto(url, { waitUntil: "commit" });
  const start = { milliseconds: JSON.parse((await drawn).text()), files: await Promise.all(bodies) };
  await context.close();
  return start;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] as number;

test("start of the page", async () => {
  const whole = await serveBuild("bench-page");
  const bare = await serveBuild("bench-bare", { root: "bench/bare" });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const query = "?widgetType=template&clientId=op1";
  const times: Array<{ page: Start["milliseconds"]; bare: Start["milliseconds"] }> = [];
  let files: Start["files"] = [];
  // Turn and turn about, so that whatever else the machine does meets both pages alike.
  for (let run = 0; run < RUNS; run++) {
    const page = await open(browser, whole.url + query);
    const frame = await open(browser, bare.url + query);
    times.push({ page: page.milliseconds, bare: frame.milliseconds });
    files = page.files;
  }
  await browser.close();
  await Promise.all([whole.close(), bare.close()]);

  const kB = (bytes: number) => `${(bytes / 1000).toFixed(1).padStart(6)} kB`;
  const compare = (what: string, moment: 0 | 1) => {
    const page = median(times.map((time) => time.page[moment]));
    const bare = median(times.map((time) => time.bare[moment]));
    return `  ${page.toFixed(0).padStart(6)} ms  ${what}; bare page ${bare.toFixed(0)} ms: ${(page / bare).toFixed(2)} times as long`;
  };
  console.log(
    [
      "",
      "Bytes that arrive before the template widget is ready, gzipped (aim: at most 100 kB)",
      ...files.map(([name, bytes]) => `  ${kB(bytes)}  ${name}`),
      `  ${kB(files.reduce((sum, [, bytes]) => sum + bytes, 0))}  in all`,
      "",
      `From opening the page, at 1/${SLOWDOWN} of the processor's speed, beside a bare page that draws the same frame (aim: at most twice as long)`,
      compare('until "on-rendered"', 0),
      compare("until the picture is on the screen", 1),
      "",
    ].join("\n"),
  );
});
