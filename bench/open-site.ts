import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { chromium } from "playwright";
import { createWebApi } from "../playground/web-api/server.ts";
import { serveBuild } from "../tools/serve-build.ts";

/** The built page of an operator, the web API of the world "bench", and a browser to open both with. */
export async function openSite(name: string, operator = `bench/${name}-operator.ts`) {
  process.env.OPERATOR = resolve(operator);
  const build = await serveBuild(`bench-${name}`);
  const server = createServer(createWebApi());
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  return {
    url: build.url,
    webApiUrl: `http://127.0.0.1:${(server.address() as AddressInfo).port}/bench`,
    browser,
    close: async () => {
      await browser.close();
      server.close();
      await build.close();
    },
  };
}
