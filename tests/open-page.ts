import { type Browser, chromium, type Page } from "playwright";
import { afterAll, afterEach, beforeAll, expect, inject } from "vitest";
import type { ClientMessages } from "../src/runtime/names/host-messages";
import { playClient } from "./native-client";

declare global {
  /** What the page's own policy has kept from running. */
  var refused: string[];
}

let browser: Browser;

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
});

afterEach(async () => {
  const contexts = browser.contexts();
  const pages = contexts.flatMap((context) => context.pages());
  const refused = await Promise.all(pages.map((page) => page.evaluate(() => globalThis.refused)));
  await Promise.all(contexts.map((context) => context.close()));
  expect(refused.flat()).toEqual([]);
});
afterAll(() => browser?.close());

export interface OpenOptions {
  /** Runs in the page before its own scripts: what the native client has prepared. */
  prepare?: () => void;
  /** What the client says as soon as the page listens. */
  says?: Partial<ClientMessages>;
  /** Addresses that cannot be fetched. */
  unreachable?: RegExp;
}

/** Opens the built page as a native client does, which notes down every command and keeps no values. */
export async function openPage(query: string, { prepare, says = {}, unreachable }: OpenOptions = {}): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  if (unreachable) {
    await page.route(unreachable, (route) => route.abort());
  }
  // The chat's own service cannot be reached from here.
  await page.route("https://static.zdassets.com/**", async (route) => {
    const url = `${inject("webApiUrl")}/providers/page-test/chats/zendesk.js`;
    await route.fulfill({ response: await route.fetch({ url }) });
  });
  await page.addInitScript(() => {
    globalThis.refused = [];
    addEventListener("securitypolicyviolation", ({ blockedURI }) => globalThis.refused.push(blockedURI));
  });
  await page.addInitScript(playClient, says);
  if (prepare) {
    await page.addInitScript(prepare);
  }
  await page.goto(inject("pageUrl") + query);
  return page;
}

/** The commands so far, as soon as one of them begins with the given text. */
export async function commandsUntil(page: Page, start: string): Promise<string[]> {
  await page.waitForFunction((text) => globalThis.commands.some((address) => address.startsWith(text)), start);
  return page.evaluate(() => globalThis.commands);
}
