import { gzipSync } from "node:zlib";
import type { Response } from "playwright";
import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import type { FieldDescription } from "../src/runtime/names/form-fields.ts";
import { describeSpeed, describeTimes, measureKeys, SLOWDOWN, slowDown } from "./measure.ts";
import { LATER, openSite } from "./open-site.ts";

const FIELDS = 30;
const COUNTRIES = 250;

const plainFields: FieldDescription[] = [
  { name: "login", type: "string", subtype: "login", label: "Login", required: true },
  { name: "email", type: "email", label: "E-mail", required: true },
  { name: "password", type: "password", label: "Password", required: true, confirm: true },
];

/** A step with something of everything that depends on what is typed. */
const fields = Array.from({ length: FIELDS }, (_, index): FieldDescription => {
  const name = `field-${index}`;
  const depends = index > 0 ? ([{ name: "field-0", place: "hidden", condition: "equally", value: "x" }] as const) : [];
  return index % 5 === 4
    ? { name, type: "select", resourceType: "country", label: "Country", depends }
    : { name, type: index % 5 === 3 ? "checkbox" : "string", label: `Field <b>${index}</b>`, required: true, depends };
});

test("a registration", async () => {
  const { data } = getWorld("bench");
  const [country] = data.countries;
  const { url, webApiUrl, browser, close } = await openSite("registration", "src/operator.ts");
  const open = async (selector: string) => {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    const responses: Response[] = [];
    page.on("response", (response) => responses.push(response));
    await page.addInitScript((webApiUrl) => {
      globalThis.PokerInterface = {
        sendPokerCommand: (command) => {
          if (command === "poker://on-ready") {
            globalThis.pokerWidgets.send?.("change-web-api-url", { webApiUrl });
          }
        },
      };
    }, webApiUrl);
    await page.goto(`${url}?widgetType=registration-form&clientId=op1`);
    await page.locator(selector).waitFor();
    const files = responses.filter((response) => response.url().startsWith(url) && !LATER.test(response.url()));
    const sizes = await Promise.all(files.map(async (response) => gzipSync(await response.body()).length));
    return { page, kilobytes: sizes.reduce((sum, size) => sum + size, 0) / 1000 };
  };

  data.registration.steps = [{ fields: plainFields }];
  const { page, kilobytes } = await open(".login input");
  await page.close();
  const lines = ["", `${kilobytes.toFixed(1)} kB gzipped until a step of plain fields stands (aim: 130)`];

  data.countries = Array.from({ length: COUNTRIES }, (_, id) => ({ ...country!, id, name: `Country ${id}` }));
  data.registration.steps = [{ fields }];
  for (const slowdown of [1, SLOWDOWN]) {
    const { page } = await open(".field-0 input");
    await page.locator(".widget-form:not(.spinner-showed) .field-0 input").click();
    await slowDown(page, slowdown);
    const keys = await measureKeys(page, "abcdefghijkl");
    lines.push(
      ...describeSpeed(slowdown),
      describeTimes(`a key in a step of ${FIELDS} fields with ${COUNTRIES} countries`, keys),
    );
    await page.close();
  }
  await close();
  console.log([...lines, ""].join("\n"));
});
