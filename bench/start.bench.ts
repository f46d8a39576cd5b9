import { gzipSync } from "node:zlib";
import type { Page, Response } from "playwright";
import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import { LATER, type UsualWidget, usualWidgets } from "../tests/usual-widgets.ts";
import { serveBuild } from "../tools/serve-build.ts";
import { quantile, SLOWDOWN, slowDown } from "./measure.ts";
import { answer, openSite, PHONE, type Visits } from "./open-site.ts";

const ROUNDS = 5;
/** Each of them opens browsers of its own, and takes seconds. */
const FAR_ROUNDS = 3;
/** What a web API may take for an answer. The playground's own answers at once. */
const API_MS = 100;
/** Whoever shows nothing by then never will. */
const NEVER_MS = 15_000;
const COLUMN = 8;

/** The most that may arrive until a widget stands there with its data, in kB gzipped. */
const USUAL_AIM = 115;
const AIMS: Record<string, number> = {
  "support-chat": 90,
  template: 100,
  banner: 100,
  "casino-game": 105,
  "tfa-settings": 110,
  cashier: 120,
  promo: 120,
  "promo-list": 120,
  referral: 120,
  "casino-game-list": 120,
  "sportsbook-game-list": 120,
  "mini-games": 120,
  "spin-top-winners": 120,
  form: 130,
  "registration-form": 130,
};
/** The longest that it may take, in times of a bare page. */
const RATIO_AIMS: Record<string, number> = { template: 2 };

/** They begin with many pictures. */
const PICTURES = ["casino-game-list", "sportsbook-game-list", "mini-games", "promo-list"];

interface Start {
  milliseconds: number;
  files: [name: string, kilobytes: number][];
}

/** Runs in the page: says when the picture with this element is on its way to the screen. */
function watchFor(content: string): void {
  const watch = () => {
    if (!document.querySelector(content)) {
      requestAnimationFrame(watch);
      return;
    }
    // The first task after a frame.
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => console.log("drawn", performance.now());
    requestAnimationFrame(() => port2.postMessage(null));
  };
  requestAnimationFrame(watch);
}

/**
 * Opens a page and gives the milliseconds until it shows something. It says so in the console: a question from here would run
 * on the page's own thread while it starts.
 */
async function open(page: Page, address: string, content: string): Promise<number> {
  await page.addInitScript(watchFor, content);
  await slowDown(page, SLOWDOWN);
  const drawn = page
    .waitForEvent("console", { predicate: (message) => message.text().startsWith("drawn"), timeout: NEVER_MS })
    .then((message) => Number(message.text().replace("drawn", "")))
    .catch(() => Number.POSITIVE_INFINITY);
  await page.goto(address, { waitUntil: "commit" });
  return drawn;
}

/** What has arrived of the page's own files by the time that `opening` ends. */
async function weigh(page: Page, opening: () => Promise<number>): Promise<Start> {
  const responses: Response[] = [];
  page.on("response", (response) => responses.push(response));
  const milliseconds = await opening();
  const { origin } = new URL(page.url());
  const early = await page.evaluate(() => [...document.querySelectorAll("link")].map(({ href }) => href));
  const isEarly = (url: string) => url.startsWith(origin) && (early.includes(url) || !LATER.test(url));
  const own = responses.filter((response) => isEarly(response.url()));
  const files = await Promise.all(
    own.map(async (response): Promise<Start["files"][number]> => {
      const name = new URL(response.url()).pathname.replace(/^.*\//, "") || "index.html";
      return [name, gzipSync(await response.body()).length / 1000];
    }),
  );
  return { milliseconds, files };
}

const getSize = ({ files }: Start) => files.reduce((total, [, kilobytes]) => total + kilobytes, 0);

const describeRow = (name: string, ...cells: (string | number)[]): string =>
  name.padEnd(3 * COLUMN) + cells.map((cell) => `${cell}`.padStart(COLUMN)).join("");

interface Starts {
  near: Start[];
  /** The milliseconds through a phone's line: of a first visit, of one with a web API that takes its time, and of a later one. */
  far: number[];
  slow: number[];
  again: number[];
}

function describeWidget({ type }: UsualWidget, { near, ...phone }: Starts, bareTime: number): string {
  const [aim, ratioAim = Number.POSITIVE_INFINITY] = [AIMS[type] ?? USUAL_AIM, RATIO_AIMS[type]];
  const size = quantile(near.map(getSize)).toFixed(1);
  const time = quantile(near.map(({ milliseconds }) => milliseconds));
  const ratio = (time / bareTime).toFixed(1);
  const missed = [
    Number(size) > aim && `${(Number(size) - aim).toFixed(1)} kB too many`,
    Number(ratio) > ratioAim && "too slow",
  ];
  const marks = missed.filter(Boolean).join(", ");
  const cells = [size, aim, time.toFixed(0), ratio, RATIO_AIMS[type] ?? ""];
  cells.push(...[phone.far, phone.slow, phone.again].map((times) => quantile(times).toFixed(0)));
  return describeRow(type, ...cells) + (marks && `  <- ${marks}`);
}

/** The largest first. */
const describeFiles = ([{ type }, { near }]: [UsualWidget, Starts]): string[] => [
  "",
  type,
  ...near
    .at(-1)!
    .files.sort(([, a], [, b]) => b - a)
    .map(([name, kilobytes]) => `${kilobytes.toFixed(1).padStart(COLUMN)}  ${name}`),
];

/** Runs in the page: as much of a chat service as opening it takes, without the time of a real one. */
function createChat(): void {
  const listeners: Record<string, () => void> = {};
  const window = document.body.appendChild(document.createElement("div"));
  globalThis.zE = (call, ...[name, listener]) => {
    if (typeof call === "function") {
      call();
    } else if (call === "webWidget:on") {
      listeners[String(name)] = listener as () => void;
    } else if (name === "open") {
      window.innerHTML = '<div id="launcher"></div>';
      listeners.open?.();
    }
  };
}

/** Each widget has a web API of its own, as the playground has it for that. */
function prepareWorlds(): void {
  for (const { type, data } of usualWidgets) {
    getWorld(type).change(data);
  }
  // Sites have them in files, as photographs.
  for (const promotion of getWorld("promo-list").data.promotions) {
    promotion.image &&= "https://pictures.example/promotion.svg";
  }
  // On phones the playground's first game has a window of its own.
  const game = getWorld("casino-game").data.casino.games.find(({ id }) => id === 1);
  Object.assign(game!, { launchOptions: { strategy: "iframe" } });
  // What a step needs besides plain fields arrives with it.
  for (const type of ["form", "registration-form"]) {
    const { registration } = getWorld(type).data;
    registration.steps = [{ fields: registration.steps[0]!.fields.filter((field) => field.type !== "select") }];
  }
}

test("all widgets", async () => {
  prepareWorlds();
  const site = await openSite("start", "bench/start-operator.ts");
  const far = await site.openFromAfar();
  const bare = await serveBuild("bench-bare", { root: "bench/bare" });
  const openBare = async () => {
    const page = await site.browser.newPage(PHONE);
    const time = await open(page, bare.url, ".WidgetTemplateRootContainer__content");
    await page.context().close();
    return time;
  };
  const newPage = async ({ type, playerId, props }: UsualWidget, visits: Visits, former?: Page) => {
    const says = { "set-props": { widgetType: type, widgetProps: props } };
    const page = await visits.newPage({ world: type, playerId, says, former });
    if (type === "support-chat") {
      await answer(page, "https://static.zdassets.com/*", "text/javascript", Buffer.from(`(${createChat})()`));
    }
    if (PICTURES.includes(type)) {
      await site.takePhotographs(page);
    }
    return page;
  };
  const openWidget = (page: Page, { type, content }: UsualWidget, { getAddress }: Visits) =>
    open(page, getAddress(type, { nick: "fresh" }), content);
  const openNear = async (widget: UsualWidget) => {
    const page = await newPage(widget, site);
    const start = await weigh(page, () => openWidget(page, widget, site));
    await page.context().close();
    return start;
  };
  const openFar = async (widget: UsualWidget, starts: Starts) => {
    const first = await newPage(widget, far);
    starts.far.push(await openWidget(first, widget, far));
    await first.context().close();
    const world = getWorld(widget.type);
    world.setTroubles({ kind: "slow", delay: API_MS });
    const slow = await newPage(widget, far);
    starts.slow.push(await openWidget(slow, widget, far));
    world.setTroubles();
    const again = await newPage(widget, far, slow);
    starts.again.push(await openWidget(again, widget, far));
    await again.context().close();
  };
  const bareTimes: number[] = [];
  const all = usualWidgets.map((widget): [UsualWidget, Starts] => [widget, { near: [], far: [], slow: [], again: [] }]);
  // Turn and turn about, so that whatever else the machine does meets all pages alike.
  for (let round = 0; round < ROUNDS; round++) {
    for (const [index, [widget, starts]] of all.entries()) {
      if (index % 4 === 0) {
        bareTimes.push(await openBare());
      }
      starts.near.push(await openNear(widget));
      if (round < FAR_ROUNDS) {
        await openFar(widget, starts);
      }
    }
  }
  far.close();
  await Promise.all([site.close(), bare.close()]);
  const bareTime = quantile(bareTimes);
  const lines = [
    "",
    "From opening the page until its first picture with all data",
    `kB: gzipped. ms: at 1/${SLOWDOWN} of the processor's speed. ratio: to a bare page, which takes ${bareTime.toFixed(0)} ms`,
    "phone: the same ms through a phone's line, with new connections to the page and to the web API",
    `+${API_MS}: with a web API that takes ${API_MS} ms. again: a later visit, when the browser has kept all files but "index.html"`,
    "",
    describeRow("", "kB", "aim", "ms", "ratio", "aim", "phone", `+${API_MS}`, "again"),
    ...all.map(([widget, starts]) => describeWidget(widget, starts, bareTime)),
    ...(process.env.FILES ? all.flatMap(describeFiles) : ["", "FILES=1 npm run bench start  lists the files of each"]),
    "",
  ];
  console.log(lines.join("\n"));
});
