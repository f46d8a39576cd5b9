import { test } from "vitest";
import { describeSpeed, describeTimes, measureKeys, SLOWDOWN, slowDown } from "./measure.ts";
import { openSite } from "./open-site.ts";

const DOCUMENTS = 4;
const BYTES = 10_000_000;

test("papers with large photos", async () => {
  const { url, webApiUrl, browser, close } = await openSite("verification");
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
    await page.goto(`${url}?widgetType=user-verification&clientId=op1`);
    const buttons = page.locator(".file-field .upload-button:not(.disable)");
    await buttons.nth(DOCUMENTS - 1).waitFor();
    for (let index = 0; index < DOCUMENTS; index++) {
      await buttons.nth(index).click();
      await page.locator(".file-field .selected").nth(index).waitFor();
    }
    await page.locator(".passportNum-field input").click();
    await slowDown(page, slowdown);
    const keys = await measureKeys(page, "AB123456789");
    lines.push(
      ...describeSpeed(slowdown),
      describeTimes(`a key in a field beside ${DOCUMENTS} documents of ${BYTES / 1_000_000} MB`, keys),
    );
    await page.close();
  }
  await close();
  console.log([...lines, ""].join("\n"));
});
