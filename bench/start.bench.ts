import { gzipSync } from "node:zlib";
import type { Browser, Response } from "playwright";
import { test } from "vitest";
import { bannerPlaces } from "../playground/web-api/data/banners.ts";
import { createGames } from "../playground/web-api/data/casino.ts";
import { toJson } from "../playground/web-api/documents.ts";
import { describeBannerPlaces } from "../playground/web-api/endpoints/banners.ts";
import { getWorld } from "../playground/web-api/world.ts";
import { serveBuild } from "../tools/serve-build.ts";
import { LATER, openSite, tellSession } from "./open-site.ts";

/**
 * At a sixth of its speed the page's own thread is about that of a phone of three years ago. The threads that compile its
 * scripts beside it are not slowed, so the figures at full speed say more about these.
 */
const SLOWDOWNS = [6, 1];
const RUNS = 15;
const WIDGETS = [
  "template",
  "change-display-name",
  "change-address",
  "change-phone",
  "change-avatar",
  "forgot-password",
  "user-activation",
  "user-verification",
  "tfa-operations",
  "tfa-settings",
  "cashier",
];

/** Widgets that show nothing without a web API: what they are told, and what the first of it is that players see. */
const CONTENT: Record<string, { props?: Record<string, unknown>; first: string }> = {
  "promo-list": { first: ".WidgetPromoListItemContainer" },
  promo: { props: { promoId: 7 }, first: ".WidgetPromoRewardListItemContainer" },
  referral: { first: ".WidgetReferralInvitePlayersContainer__form" },
  banner: {
    props: { bannerPlaceId: "2", bannerInfoJson: toJson(describeBannerPlaces(bannerPlaces)) },
    first: ".bannerSlide .image",
  },
  "casino-game": { props: { gameId: 2, currency: "EUR" }, first: ".game iframe" },
  "casino-game-list": { first: ".WidgetCasinoProvidersListItemContainer" },
  "sportsbook-game-list": { first: ".WidgetSportsbookGameListItemContainer" },
  "mini-games": { first: ".pw-mini-games-list > *" },
  "spin-top-winners": { first: ".top-spin-list-item" },
};

/** Those of a large casino: the time until they are read is part of the start. */
Object.assign(getWorld("bench").data.casino, createGames(5000));

interface Start {
  /** Until the page says "on-rendered" or shows its content, and until the picture has reached the screen. */
  milliseconds: [told: number, seen: number];
  files: Array<[name: string, bytes: number]>;
}

interface Site {
  url: string;
  widget?: string;
  webApiUrl: string;
}

/**
 * Opens a page in a fresh browser profile until it says that it has been drawn. It says so in the console: a question
 * from here would run on the page's own thread while it starts.
 */
async function open(browser: Browser, { url, widget = "", webApiUrl }: Site, slowdown: number): Promise<Start> {
  const { props, first } = CONTENT[widget] ?? {};
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const responses: Response[] = [];
  page.on("response", (response) => {
    if (response.url().startsWith(new URL(url).origin) && !LATER.test(response.url())) {
      responses.push(response);
    }
  });
  const client = await context.newCDPSession(page);
  await client.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  if (first) {
    await tellSession(page, webApiUrl, { widgetType: widget, widgetProps: props });
  }
  await page.addInitScript((first) => {
    const client = globalThis.PokerInterface;
    const tell = () => {
      const told = performance.now();
      // The first task after a frame: what has been drawn is on its way to the screen.
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => console.log(JSON.stringify([told, performance.now()]));
      requestAnimationFrame(() => port2.postMessage(null));
    };
    const watch = () => (!first || document.querySelector(first) ? tell() : requestAnimationFrame(watch));
    globalThis.PokerInterface = {
      sendPokerCommand: (address) => {
        client?.sendPokerCommand?.(address);
        if (address === "poker://on-rendered") {
          watch();
        }
      },
    };
  }, first);
  const drawn = page.waitForEvent("console");
  await page.goto(url, { waitUntil: "commit" });
  const milliseconds = JSON.parse((await drawn).text());
  const files = await Promise.all(
    responses.map(async (response): Promise<[string, number]> => {
      const name = new URL(response.url()).pathname.replace(/^.*\//, "") || "index.html";
      return [name, gzipSync(await response.body()).length];
    }),
  );
  await context.close();
  return { milliseconds, files };
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] as number;

const kB = (bytes: number) => `${(bytes / 1000).toFixed(1).padStart(6)} kB`;

function describeFiles(widget: string, files: Start["files"]): string[] {
  const all = files.reduce((sum, [, bytes]) => sum + bytes, 0);
  return [`${kB(all)}  ${widget}`, ...files.map(([name, bytes]) => `          ${kB(bytes)}  ${name}`)];
}

test("start of the page", async () => {
  const { url, webApiUrl, browser, close } = await openSite("page", "src/operator.ts");
  const bare = await serveBuild("bench-bare", { root: "bench/bare" });
  const widgets = [...WIDGETS, ...Object.keys(CONTENT)];
  const pages: [name: string, site: Site][] = [
    ["bare page", { url: bare.url, webApiUrl }],
    ...widgets.map((widget): [string, Site] => [
      widget,
      { url: `${url}?widgetType=${widget}&clientId=op1`, widget, webApiUrl },
    ]),
  ];
  const lines = [
    "",
    "Gzipped bytes that arrive before the widget is ready (aims: 100 kB for the template and banners, 120 kB for the cashier, promotions, the referral programme and the casino, 105 kB for a single game, 115 kB for the others)",
  ];

  for (const slowdown of SLOWDOWNS) {
    const starts = new Map<string, Start[]>(pages.map(([name]) => [name, []]));
    // Turn and turn about, so that whatever else the machine does meets all pages alike.
    for (let run = 0; run < RUNS; run++) {
      for (const [name, site] of pages) {
        starts.get(name)?.push(await open(browser, site, slowdown));
      }
    }
    if (slowdown === SLOWDOWNS[0]) {
      lines.push(...widgets.flatMap((widget) => describeFiles(widget, starts.get(widget)?.at(-1)?.files ?? [])));
    }
    const time = (name: string, moment: 0 | 1) =>
      median((starts.get(name) ?? []).map(({ milliseconds }) => milliseconds[moment]));
    const compare = (name: string, moment: 0 | 1) => {
      const ratio = time(name, moment) / time("bare page", moment);
      return `${time(name, moment).toFixed(0).padStart(6)} ms = ${ratio.toFixed(2)}`;
    };
    lines.push(
      "",
      `From opening the page, at ${slowdown === 1 ? "full speed" : `1/${slowdown} of the processor's speed`}, and how many times as long as a bare page that draws the same frame (aim for the template's picture: 2). The last ${Object.keys(CONTENT).length} wait for the web API, too`,
      '  "on-rendered"     picture on the screen',
      ...pages.map(([name]) => `${compare(name, 0)}  ${compare(name, 1)}  ${name}`),
    );
  }
  await Promise.all([close(), bare.close()]);
  console.log([...lines, ""].join("\n"));
});
