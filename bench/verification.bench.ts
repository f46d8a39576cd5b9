import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { chromium } from "playwright";
import { test } from "vitest";
import { createWebApi } from "../playground/web-api/server.ts";
import { serveBuild } from "../tools/serve-build.ts";
import { describeSpeed, describeTimes, measure, SLOWDOWN, slowDown } from "./measure.ts";

const DOCUMENTS = 4;
const BYTES = 10_000_000;

test("papers with large photos", async () => {
  process.env.OPERATOR = resolve("bench/verification-operator.ts");
  const build = await serveBuild("bench-verification");
  const server = createServer(createWebApi());
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
  const webApiUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}/bench`;
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const lines: string[] = [];

  for (const slowdown of [1, SLOWDOWN]) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    await page.addInitScript(
      ({ webApiUrl, bytes }) => {
        globalThis.PokerInterface = {
          sendPokerCommand: (command) => {
            const { send } = globalThis.pokerWidgets;
            const [, id] = /select-file\/\?id=(\d+)/.exec(command) ?? [];
            if (command === "poker://on-ready") {
              send?.("change-web-api-url", { webApiUrl });
              send?.("change-auth", { auth: "session-1" });
              send?.("change-player-id", { playerId: 1 });
            } else if (id) {
              // As from a client: a text of its own, which nobody has seen before.
              const image = JSON.parse(`"data:image/png;base64,${id.repeat((bytes * 4) / 3)}"`);
              setTimeout(() => send?.("file-selected", { id, image, fileName: `${id}.png` }));
            }
          },
        };
      },
      { webApiUrl, bytes: BYTES },
    );
    await page.goto(`${build.url}?widgetType=user-verification&clientId=op1`);
    const buttons = page.locator(".file-field .upload-button:not(.disable)");
    await buttons.nth(DOCUMENTS - 1).waitFor();
    for (let index = 0; index < DOCUMENTS; index++) {
      await buttons.nth(index).click();
      await page.locator(".file-field .selected").nth(index).waitFor();
    }
    await page.locator(".passportNum-field input").click();
    await slowDown(page, slowdown);
    const keys: number[] = [];
    for (const key of "AB123456789") {
      keys.push(await measure(page, () => page.keyboard.press(key)));
    }
    lines.push(
      ...describeSpeed(slowdown),
      describeTimes(`a key in a field beside ${DOCUMENTS} documents of ${BYTES / 1_000_000} MB`, keys),
    );
    await page.close();
  }
  await browser.close();
  server.close();
  await build.close();
  console.log([...lines, ""].join("\n"));
});
