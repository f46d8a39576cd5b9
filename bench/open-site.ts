import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { type Browser, type BrowserContextOptions, chromium, devices, type Page } from "playwright";
import { createStandIns } from "../playground/stand-ins.ts";
import type { ClientMessages } from "../src/runtime/names/host-messages.ts";
import { describeSession, playClient } from "../tests/native-client.ts";
import { serveBuild } from "../tools/serve-build.ts";
import { openPhoneLine } from "./phone-line.ts";

export const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  userAgent: devices["Pixel 7"]?.userAgent,
};

interface Session {
  /** The name of the web API. */
  world?: string;
  /** 0 for a guest. */
  playerId?: number;
  /** What the client says besides. */
  says?: Partial<ClientMessages>;
  /** The page whose place it takes, in the same browser. */
  former?: Page;
}

export type Visits = ReturnType<typeof describeVisits>;

const describeVisits = (
  pageUrl: string,
  webApiUrl: string,
  openEmptyPage: (device: BrowserContextOptions, former?: Page) => Promise<Page>,
) => ({
  getAddress: (widgetType: string, params: Record<string, string> = {}) =>
    `${pageUrl}?${new URLSearchParams({ widgetType, clientId: "op1", design: "phone", ...params })}`,
  /** An empty page in a browser that has seen none. Its client tells all it knows as soon as a page listens. */
  newPage: async ({ world = "bench", playerId = 1, says, former }: Session = {}, device = PHONE) => {
    const page = await openEmptyPage(device, former);
    await page.addInitScript(playClient, { ...says, ...describeSession(`${webApiUrl}/${world}`, playerId) });
    return page;
  },
});

/** The built page of an operator, the playground's web API, and a browser to open both with. */
export async function openSite(name: string, operator = "src/operator.ts") {
  process.env.OPERATOR = resolve(operator);
  const build = await serveBuild(`bench-${name}`);
  const server = createServer(createStandIns());
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const photograph = await takePhotograph(browser);
  const webApi = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return {
    browser,
    ...describeVisits(build.url, webApi, (device) => browser.newPage(device)),
    /** The same site as players on their way reach it. */
    openFromAfar: async () => {
      const { newPage, close } = await openPhoneLine({ "page.example": build.url, "api.example": webApi });
      return { ...describeVisits("https://page.example/", "https://api.example", newPage), close };
    },
    /** In place of the playground's drawings. These are documents, which the page's own thread would have to lay out. */
    takePhotographs: (page: Page) => answer(page, "*.svg", "image/jpeg", photograph),
    close: async () => {
      await browser.close();
      server.close();
      await build.close();
    },
  };
}

/** Answers in place of a server. With `page.route` the browser would keep no files. */
export async function answer(page: Page, urlPattern: string, contentType: string, body: Buffer): Promise<void> {
  const client = await page.context().newCDPSession(page);
  const responseHeaders = [{ name: "Content-Type", value: contentType }];
  client.on("Fetch.requestPaused", ({ requestId }) =>
    client
      .send("Fetch.fulfillRequest", { requestId, responseCode: 200, responseHeaders, body: body.toString("base64") })
      // The page may be closed already.
      .catch(() => undefined),
  );
  await client.send("Fetch.enable", { patterns: [{ urlPattern }] });
}

async function takePhotograph(browser: Browser): Promise<Buffer> {
  const page = await browser.newPage({ viewport: { width: 400, height: 240 } });
  await page.setContent('<body style="background: linear-gradient(45deg, gold, navy)">');
  const photograph = await page.screenshot({ type: "jpeg" });
  await page.close();
  return photograph;
}
