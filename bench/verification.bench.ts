import { test } from "vitest";
import { atBothSpeeds, measureKeys, slowDown } from "./measure.ts";
import { openSite } from "./open-site.ts";

const DOCUMENTS = 4;
/**
 * A one-digit id is repeated 13,333,333 times, the base64 length of 10,000,000 bytes, as repeat
 * drops the fraction.
 */
const BYTES = 10_000_000;

/** Runs in the page: the client picks a file whenever it is asked to. */
function pickFiles(bytes: number): void {
  const client = globalThis.PokerInterface;
  globalThis.PokerInterface = {
    sendPokerCommand: (command) => {
      client?.sendPokerCommand?.(command);
      const [, id] = /select-file\/\?id=(\d+)/.exec(command) ?? [];
      if (id) {
        // As from a client: a text of its own, which nobody has seen before.
        const image = JSON.parse(`"data:image/png;base64,${id.repeat((bytes * 4) / 3)}"`);
        // The timer lets sendPokerCommand return before the answer arrives.
        setTimeout(() => globalThis.pokerWidgets.send?.("file-selected", { id, image, fileName: `${id}.png` }));
      }
    },
  };
}

test("papers with large photos", async () => {
  const { getAddress, newPage, close } = await openSite("verification", "bench/verification-operator.ts");
  await atBothSpeeds(async (slowdown, report) => {
    const page = await newPage();
    // Playwright sends the function as source, so it can use nothing from this module.
    await page.addInitScript(pickFiles, BYTES);
    await page.goto(getAddress("user-verification"));
    const buttons = page.locator(".file-field .upload-button:not(.disable)");
    await buttons.nth(DOCUMENTS - 1).waitFor();
    for (let index = 0; index < DOCUMENTS; index++) {
      await buttons.nth(index).click();
      await page.locator(".file-field .selected").nth(index).waitFor();
    }
    await page.locator(".passportNum-field input").click();
    // Slowing down only now keeps the uploads at full speed.
    await slowDown(page, slowdown);
    const keys = await measureKeys(page, "AB123456789");
    report(`a key in a field beside ${DOCUMENTS} documents of ${BYTES / 1_000_000} MB`, keys);
    await page.close();
  });
  await close();
});
