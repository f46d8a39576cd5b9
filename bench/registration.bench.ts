/*
 * Measures typing into the first field of a registration with 30 fields and 250 countries. Both
 * are put into the world before a guest opens the form.
 */
import { test } from "vitest";
import { getWorld } from "../playground/web-api/world.ts";
import type { FieldDescription } from "../src/runtime/names/form-fields.ts";
import { atBothSpeeds, measureKeys, slowDown } from "./measure.ts";
import { openSite } from "./open-site.ts";

const FIELDS = 30;
const COUNTRIES = 250;

/** A step with something of everything that depends on what is typed. */
const fields = Array.from({ length: FIELDS }, (_, index): FieldDescription => {
  const name = `field-${index}`;
  // All fields but the first depend on the first one's value. The letters typed below never make
  // it "x", so the condition stays unmet throughout.
  const depends = index > 0 ? ([{ name: "field-0", place: "hidden", condition: "equally", value: "x" }] as const) : [];
  // Of every five fields, three are texts, the fourth is a checkbox and the fifth a choice of
  // country: 18, 6 and 6 in all.
  return index % 5 === 4
    ? { name, type: "select", resourceType: "country", label: "Country", depends }
    : { name, type: index % 5 === 3 ? "checkbox" : "string", label: `Field <b>${index}</b>`, required: true, depends };
});

test("a registration", async () => {
  const { data } = getWorld("bench");
  const [country] = data.countries;
  data.countries = Array.from({ length: COUNTRIES }, (_, id) => ({ ...country!, id, name: `Country ${id}` }));
  data.registration.steps = [{ fields }];
  const { getAddress, newPage, close } = await openSite("registration");
  await atBothSpeeds(async (slowdown, report) => {
    const page = await newPage({ playerId: 0 });
    await page.goto(getAddress("registration-form"));
    // Matches only once the form no longer shows its spinner, so the click waits for that.
    await page.locator(".widget-form:not(.spinner-showed) .field-0 input").click();
    await slowDown(page, slowdown);
    const keys = await measureKeys(page, "abcdefghijkl");
    report(`a key in a step of ${FIELDS} fields with ${COUNTRIES} countries`, keys);
    await page.close();
  });
  await close();
});
