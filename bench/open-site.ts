import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { chromium, type Page } from "playwright";
import { createStandIns } from "../playground/stand-ins.ts";
import type { ClientMessages } from "../src/runtime/names/host-messages.ts";
import { serveBuild } from "../tools/serve-build.ts";

/** The files that follow when the page has nothing else to do. */
export const LATER = /woff2$|\/(icons|later|context-menu)-/;

/** The built page of an operator, the web API of the world "bench", and a browser to open both with. */
export async function openSite(name: string, operator = `bench/${name}-operator.ts`) {
  process.env.OPERATOR = resolve(operator);
  const build = await serveBuild(`bench-${name}`);
  const server = createServer(createStandIns());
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

/** A client that tells the page all it wants to know of player 1, as soon as it listens. It keeps no values. */
export async function tellSession(page: Page, webApiUrl: string, props?: ClientMessages["set-props"]): Promise<void> {
  await page.addInitScript(
    ({ webApiUrl, props }) => {
      globalThis.PokerInterface = {
        sendPokerCommand: (command) => {
          const { send } = globalThis.pokerWidgets;
          if (command === "poker://on-ready") {
            if (props) {
              send?.("set-props", props);
            }
            send?.("change-web-api-url", { webApiUrl });
            send?.("change-auth", { auth: "session-1" });
            send?.("change-player-id", { playerId: 1 });
          } else if (command.startsWith("poker://storage-get")) {
            send?.("storage-item", { key: "cashier-tab", value: "" });
          }
        },
      };
    },
    { webApiUrl, props },
  );
}
