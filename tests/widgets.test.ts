import type { Page } from "playwright";
import { expect, inject, test } from "vitest";
import { WebApiWorld } from "../playground/web-api/client";
import { modules } from "../src/modules";
import type { Props } from "../src/runtime/names/host-messages";
import type { RegistryAccess } from "../src/runtime/registry-access";
import { describeSession } from "./native-client";
import { openPage } from "./open-page";
import { type UsualWidget, usualWidgets } from "./usual-widgets";

const ROUNDS = 3;
/** More pages at once would take each other's time. */
const PAGES = 4;

declare global {
  /** The page's registry, as far as it is made before the first widget. */
  var tables: Set<Map<unknown, unknown>>;
}

function watchTables(): void {
  globalThis.tables = new Set();
  const { set } = Map.prototype;
  Map.prototype.set = function (name, value) {
    if (document.querySelector("#widget-root-spinner")) {
      globalThis.tables.add(this);
    }
    return set.call(this, name, value);
  };
}

/** The names in the registry; one with several listeners is there several times. */
const getNames = (page: Page): Promise<string[]> =>
  page.evaluate(() =>
    [...globalThis.tables]
      .flatMap((table) => [...table])
      .flatMap(([name, value]) => (Array.isArray(value) ? value.map(() => String(name)) : String(name))),
  );

/** Takes the page's widget away, and draws it anew with the given props, if any. */
const redraw = (page: Page, widgetProps?: Props) =>
  page.evaluate((widgetProps) => {
    const { prototype } = globalThis.pokerWidgets.render!("template")!.type as unknown as { prototype: RegistryAccess };
    const bridge = prototype.getParam("pokerWidgets");
    const { render } = bridge;
    bridge.render = (type, props, root) =>
      widgetProps ? render.call(bridge, type, { ...props, widgetProps }, root) : null;
    prototype.sendNotification("RENDER_ROOT");
    bridge.render = render;
  }, widgetProps);

const whenShown = (page: Page, content: string) => page.locator(content).first().waitFor({ state: "attached" });

const CONTROLS = "a, button, input, select, [role=button], [role=checkbox], [role=combobox], [role=radio]";

/** What a screen reader has no name for, and what it does not reach inside a button. */
async function findUnheard(page: Page): Promise<string[]> {
  // Some pages of a widget arrive after its data.
  await page.waitForLoadState("networkidle");
  const heard = await page.locator("body").ariaSnapshot();
  const nameless = heard.match(/- (button|checkbox|combobox|img|link|radio|switch|textbox)\b(?! ").*/g) ?? [];
  const hidden = await page
    .locator(`:is(a, button, [role=button]) :is(${CONTROLS}):not([inert] *)`)
    .evaluateAll((elements) => elements.map(({ className }) => `in a button: ${className}`));
  return [...nameless, ...hidden];
}

/** Opens a widget as its client does, and gives what has gone wrong. */
async function open(widget: UsualWidget): Promise<string[]> {
  const { type: widgetType, content, data, props, playerId } = widget;
  const world = new WebApiWorld(inject("webApiUrl"));
  await world.change(data);
  const page = await openPage(`?widgetType=${widgetType}&clientId=op1&design=phone&nick=fresh`, {
    prepare: watchTables,
    says: { "set-props": { widgetType, widgetProps: props }, ...describeSession(world.url, playerId) },
  });
  await whenShown(page, content);
  const unheard = await findUnheard(page);
  const left = modules.content[widgetType]?.load ? await comeAndGo(page, widget) : [];
  const alerts = (await page.evaluate(() => globalThis.commands)).filter((command) => /alert|unauth/.test(command));
  const errors = (await page.consoleMessages()).filter((message) => message.type() === "error");
  const refused = await page.evaluate(() => globalThis.refused);
  const faults = [
    ...left,
    ...unheard,
    ...alerts,
    ...errors.map((message) => `${message.text()} ${message.location().url}`),
    ...refused,
  ];
  await page.close();
  return faults.map((fault) => `${widgetType}: ${fault}`);
}

/** Gives the names that are left in the registry, and those that get another listener each time. */
async function comeAndGo(page: Page, { content, props }: UsualWidget): Promise<string[]> {
  await redraw(page);
  const before = await getNames(page);
  for (let round = 0; round < ROUNDS; round++) {
    await redraw(page, props);
    await whenShown(page, content);
    await redraw(page);
  }
  const after = await getNames(page);
  const count = (names: string[], name: string) => names.filter((other) => other === name).length;
  return [...new Set(after)].filter(
    (name) => /--.+--.+--/.test(name) || count(after, name) >= count(before, name) + ROUNDS,
  );
}

test("every widget shows its data, and those with keys leave nothing behind", { timeout: 180_000 }, async () => {
  const widgets = [...usualWidgets];
  const faults: string[] = [];
  const openNext = async (): Promise<void> => {
    for (let widget = widgets.shift(); widget; widget = widgets.shift()) {
      faults.push(...(await open(widget)));
    }
  };
  await Promise.all(Array.from({ length: PAGES }, openNext));
  expect(faults).toEqual([]);
});
