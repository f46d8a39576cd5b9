/*
 * Drives the built page in a browser and checks what shows only there: which files are fetched and
 * when, what the page's policy lets run, and what the native client hears. A client inside the
 * page collects the commands, and commandsUntil waits for one by its beginning and returns all so
 * far. Forms also get a player and a web API through openForm. Failures are played by routes that
 * abort or answer requests. After each test a hook closes the pages and expects that no script was
 * refused, so a test that provokes refusals has to empty that list itself.
 */
import { resolve } from "node:path";
import type { Locator, Page } from "playwright";
import { expect, inject, test, vi } from "vitest";
import { dependencies } from "../package.json";
import { WebApiWorld } from "../playground/web-api/client";
import { serveBuild } from "../tools/serve-build";
import { describeSession } from "./native-client";
import { commandsUntil, type OpenOptions, openPage } from "./open-page";
import { LATER } from "./usual-widgets";

const TEMPLATE = "?widgetType=template&clientId=op1";

// The commands are compared as a whole list, so an additional one or another order fails, too. The
// root's font size follows the width: 390 / 564 × 100 is about 69.15 pixels.
test("the client hears that the page listens, how long the widget took, and that it stands there", async () => {
  const page = await openPage(TEMPLATE);
  const commands = await commandsUntil(page, "poker://on-rendered");
  // The measured time differs from run to run and is cut off before comparing.
  expect(commands.map((address) => address.replace(/timingValue=.*/, "timingValue="))).toEqual([
    "poker://on-ready",
    "poker://analytics-send-timing/?timingVar=loading&timingCategory=pw:widgets&timingLabel=template&timingValue=",
    "poker://on-rendered",
  ]);
  expect(await page.locator("#rootUI .WidgetTemplateRootContainer__content").count()).toBe(1);
  expect(await page.locator(".spinner").count()).toBe(0);
  // Designed 564 wide, shown on 390.
  expect(await page.evaluate(() => Number.parseFloat(document.documentElement.style.fontSize))).toBeCloseTo(69.15, 1);
});

// A file that is found only while another one runs costs a further round trip. So whatever was
// fetched must also be named in the head, apart from what LATER allows.
test.each(["template", "casino-game", "registration-form", "promo"])(
  "all that the first picture of %s needs is asked for side by side",
  async (widgetType) => {
    const page = await openPage(`?widgetType=${widgetType}&clientId=op1&locale=ru-RU`);
    await commandsUntil(page, "poker://on-rendered");
    const late = await page.evaluate(() => {
      const inHead = [...document.querySelectorAll<HTMLLinkElement | HTMLScriptElement>("head :is(link, script)")];
      // Links have their address in href, scripts in src. Both properties give the full address,
      // as the performance entries do, so the two can be compared as they are.
      const early = inHead.map((element) => ("href" in element ? element.href : element.src));
      return performance.getEntriesByType("resource").flatMap(({ name }) => (early.includes(name) ? [] : name));
    });
    // What comes afterwards, in no hurry, may be on its way by now.
    expect(late.filter((name) => !LATER.test(name))).toEqual([]);
  },
);

// The client says 5 as soon as the page is ready. Later 5 and 6 are sent, and only 6 may count as
// a change. Had the first 5 been lost, the second one would be answered with a command as well.
test("props that the client sends at once reach the widget", async () => {
  const page = await openPage(TEMPLATE, {
    says: { "set-props": { widgetType: "template", widgetProps: { templateExampleParam: 5 } } },
  });
  await commandsUntil(page, "poker://on-rendered");
  const sent = await page.evaluate(() => {
    // Counted within the same call that sends the props, so the slice holds just what these two
    // messages set off at once.
    const before = globalThis.commands.length;
    for (const templateExampleParam of [5, 6]) {
      globalThis.pokerWidgets.send?.("set-props", { widgetType: "template", widgetProps: { templateExampleParam } });
    }
    return globalThis.commands.slice(before);
  });
  expect(sent).toEqual(["poker://props-changed/?templateExampleParam=6"]);
});

// "constructor" is inherited by every plain object, so a bare lookup by name would find something
// for it. The third case asks for a widget that exists, but its file is kept from arriving.
test.each([
  ["an unknown widget", "?widgetType=unknown", undefined, 'Unknown widget type "unknown"!//Error'],
  ["a name that every object has", "?widgetType=constructor", undefined, 'Unknown widget type "constructor"!//Error'],
  ["a widget that cannot be fetched", TEMPLATE, /assets\/template-/, "Failed to load widget module!//Error"],
])("%s ends in an alert", async (_case, query, unreachable, alert) => {
  const page = await openPage(query, { unreachable });
  expect(await commandsUntil(page, "poker://alert")).toContain(`poker://alert/${alert}`);
  expect(await page.locator(".WidgetTemplateRootContainer").count()).toBe(0);
});

test("a message without its data is told to the player and stops nothing", async () => {
  const page = await openPage(TEMPLATE);
  await commandsUntil(page, "poker://on-rendered");
  // If one of these calls threw, evaluate would reject and the test would end here.
  await page.evaluate(() => {
    globalThis.pokerWidgets.send?.("change-locale");
    globalThis.pokerWidgets.send?.("no-such-message");
  });
  const commands = await commandsUntil(page, "poker://alert");
  // The alert has to be the last command: the unknown message after it has added none.
  expect(commands.at(-1)).toMatch(/^poker:\/\/alert\/Something went wrong.*\/\/Error$/);
});

test("without a native client every command opens a window", async () => {
  const page = await openPage(TEMPLATE, {
    prepare: () => {
      // The same array goes on being filled, now by window.open, so commandsUntil works as it does
      // with a client. The three commands expected are those of the first test.
      const { commands } = globalThis;
      globalThis.PokerInterface = undefined;
      window.open = (address) => {
        commands.push(String(address));
        return null;
      };
    },
  });
  expect(await commandsUntil(page, "poker://on-rendered")).toHaveLength(3);
});

/** Opens a form and tells the page who is there. */
async function openForm(widgetType: string, playerId: number, options?: OpenOptions): Promise<Page> {
  // The options are spread last, so a "says" among them replaces the whole session. The locale is
  // Spanish, which is why the tests below look for Spanish words.
  const page = await openPage(`?widgetType=${widgetType}&clientId=op1&locale=es`, {
    says: describeSession(`${inject("webApiUrl")}/page-test`, playerId),
    ...options,
  });
  await commandsUntil(page, "poker://on-rendered");
  return page;
}

test("a player changes their name", async () => {
  const page = await openForm("change-display-name", 1);
  await page.fill("input:enabled", "Delta");
  await page.tap("text=Aceptar");
  expect(await commandsUntil(page, "poker://on-complete")).toContain("poker://on-complete/?displayName=Delta");
});

// A new token alone must not disturb a running game. Only after the game has asked does the next
// token give it another session.
test("a game plays on in its frame, until it asks for another session", async () => {
  const page = await openForm("casino-game", 3);
  const say = (type: string, data: object) =>
    page.evaluate(([type, data]) => globalThis.pokerWidgets.send?.(type, data), [type, data] as const);
  await say("set-props", { widgetType: "casino-game", widgetProps: { gameId: 2, currency: -1 } });
  const game = page.frameLocator(".game iframe");
  const getSession = () => game.locator("#session").textContent();
  const first = await getSession();
  // Renews player 3's token in the world that the page talks to, then tells the page, as the
  // client would.
  const renewToken = async () =>
    say("change-auth", { auth: await new WebApiWorld(inject("webApiUrl"), "page-test").renewToken(3) });
  await renewToken();
  // That nothing happens cannot be polled for, so the page gets a moment in which it could go
  // wrong.
  await page.waitForTimeout(200);
  expect(await getSession()).toBe(first);

  await game.getByRole("button", { name: "New session" }).click();
  await commandsUntil(page, "poker://session-refresh");
  await renewToken();
  // The frame needs time to show its new session, so the text is read again until it differs.
  await expect.poll(getSession).not.toBe(first);
  await game.getByRole("button", { name: "Back" }).click();
  const commands = await commandsUntil(page, "poker://on-back");
  // Both on-back and session-refresh have been waited for, so a count of two means one of each and
  // no on-close.
  expect(commands.filter((command) => /on-back|session-refresh|on-close/.test(command))).toHaveLength(2);
});

// The file with the games is aborted at first, which brings up the refresh button. Once the routes
// are gone, the same button has to bring the games without a new page.
test("the games of the casino follow its first picture, and who does not get them can ask once more", async () => {
  const page = await openForm("casino-game-list", 1, { unreachable: /assets\/games-part-/ });
  await page.locator(".WidgetCasinoProvidersListItemContainer").first().tap();
  await page.locator(".refresh-widget-button").waitFor();
  await page.unrouteAll();
  await page.tap(".refresh-widget-button");
  await page.locator(".WidgetCasinoGameListItemContainer").first().waitFor();
});

// Each case names the answer to a HEAD request for the page's program, the script that a freshly
// fetched page names, and how often the page has loaded in the end. A 404 or an HTML answer means
// that the program is gone. The page is loaded anew only if that is so and the fetched page names
// another program.
test.each([
  ["is loaded anew once the server has a newer one", { status: 404 }, "assets/index-newer.js", 2],
  [
    "is loaded anew where the server gives a page in place of missing files",
    { contentType: "text/html" },
    "newer.js",
    2,
  ],
  ["stays as long as its own program is there", { contentType: "text/javascript" }, "assets/index-newer.js", 1],
  ["stays where there is no other page", { status: 404 }, undefined, 1],
])("a page of which a part does not arrive %s", async (_case, program, newer, times) => {
  const page = await openForm("cashier", 1, { unreachable: /assets\/part-/ });
  await page.locator(".money-item.EUR").waitFor();
  // Only the HEAD request is answered here. The program itself still comes from the server, so the
  // page can start again.
  await page.route(/assets\/index-/, (route) =>
    route.request().method() === "HEAD" ? route.fulfill(program) : route.continue(),
  );
  // Navigations get the real page. The made-up one goes only to the page's own request for its
  // address, and only in cases that name a newer script.
  await page.route(/widgetType=cashier/, async (route) => {
    const body = newer && `<script type="module" src="${newer}"></script>`;
    await (route.request().isNavigationRequest() || !newer ? route.continue() : route.fulfill({ body }));
  });
  await page.tap(".cashier-tab.history");
  // The first load is over before the listener is added, so it is counted by hand.
  let loads = 1;
  page.on("domcontentloaded", () => loads++);
  await page.tap(".refresh-widget-button");
  await expect.poll(() => loads).toBe(times);
  // Nothing goes on by itself.
  await page.waitForTimeout(500);
  // The missing part still cannot be fetched after a reload, so a page that reloaded by itself
  // would have gone beyond the count by now.
  expect(loads).toBe(times);
  // A reload starts the list of commands afresh, so on-ready and on-rendered here come from the
  // page that stands now.
  expect(await commandsUntil(page, "poker://on-rendered")).toContain("poker://on-ready");
});

test("a page of the cashier arrives in the player's language when they open it", async () => {
  const page = await openForm("cashier", 1);
  await page.locator(".money-item.EUR").waitFor();
  // What the page is made of is asked for side by side: its own file need not be there to say what else there is.
  const other = page.waitForRequest(/assets\/paged-list-/);
  // The part is held back until the other file is asked for. If that request came only after the
  // part had arrived, each would wait for the other and the test would time out.
  await page.route(/assets\/part-/, async (route) => {
    await other;
    await route.continue();
  });
  await page.tap(".cashier-tab.history");
  expect(await page.locator(".history-item, .accordion-history-item").first().textContent()).toContain("Depósito");
});

// The page goes offline before the tab is pressed, so the history can open only if it was fetched
// beforehand. With saveData it must not have been, and the count is 0.
test.each([
  [false, 1],
  [true, 0],
])("the cashier's other pages follow the first one, unless the device saves data: %s", async (saveData, count) => {
  const page = await openForm("cashier", 1);
  // Set before the wait for the first page's content and the three seconds in which the other
  // pages may follow.
  await page.evaluate((saveData) => {
    Object.defineProperty(navigator, "connection", { value: { saveData } });
  }, saveData);
  await page.locator(".money-item.EUR").waitFor();
  await page.waitForTimeout(3000);
  await page.context().setOffline(true);
  await page.tap(".cashier-tab.history");
  await page.waitForTimeout(1000);
  expect(await page.locator(".pw-cashier-history").count()).toBe(count);
});

/** The keyboard of an iPhone changes nothing but what can be seen of the page. */
const coverPage = (page: Page, height: number) =>
  page.evaluate((height) => {
    // An own property hides the browser's getter. It has to be configurable because a test sets
    // the height twice, to 300 and then to 240, and the second call would throw otherwise.
    Object.defineProperty(visualViewport, "height", { configurable: true, value: height });
    // Overwriting the height fires no event, so the page has to be told.
    visualViewport!.dispatchEvent(new Event("resize"));
  }, height);

// On Android the whole viewport shrinks. On the iPhone the layout keeps its size and only the
// visual viewport gets lower.
test.each([
  ["Android", (page: Page, height: number) => page.setViewportSize({ width: 390, height })],
  ["iPhone", coverPage],
])(
  "the keyboard of an %s leaves its field and the button below in sight, and the form scrolls beside it",
  async (_phone, openKeyboard) => {
    const page = await openForm("change-address", 2);
    const lastField = page.locator(".input-field:enabled").last();
    await lastField.tap();
    await openKeyboard(page, 300);
    const isSeen = (locator: Locator) =>
      locator.evaluate((element) => {
        // The rectangle is measured from the top of the viewport, so an element is in sight if it
        // lies wholly between 0 and the height that the keyboard leaves.
        const { top, bottom } = element.getBoundingClientRect();
        return top >= 0 && bottom <= visualViewport!.height;
      });
    await expect.poll(() => isSeen(lastField)).toBe(true);
    expect(await isSeen(page.locator(".success-button"))).toBe(true);
    // The wheel acts where the pointer is, so it is first moved over the form.
    await page.mouse.move(200, 200);
    await page.mouse.wheel(0, -2000);
    await expect.poll(() => isSeen(page.locator(".field-block").first())).toBe(true);
    // What is wrong may stand far above the button. It is shown again at the second try.
    await openKeyboard(page, 240);
    // A tap scrolls the button into view if need be, which can push the error out of sight again.
    // The second round checks that the form goes back to it, although the error is not new.
    for (const _ of [1, 2]) {
      await page.tap(".success-button");
      await expect.poll(() => isSeen(page.locator(".field-error").first())).toBe(true);
      // Sooner it would be a double tap.
      await page.waitForTimeout(300);
    }
  },
);

// The widget is unknown, so no texts but the core ones are needed. Each language may be fetched
// only when it is used: Russian at the start, Spanish after the change.
test("a player gets one language, from the start and after a change", async () => {
  const page = await openPage("?widgetType=unknown&locale=ru");
  // The alert is the very first command, and its title is already Russian.
  expect((await commandsUntil(page, "poker://alert"))[0]).toMatch(/\/\/Ошибка$/);
  // Reads the languages from the files fetched so far: a name that ends in "core.ru.js" within a
  // texts folder gives "core.ru". Other files give undefined and are filtered out.
  const languages = () =>
    page.evaluate(() =>
      performance
        .getEntriesByType("resource")
        .map(({ name }) => /texts-\w+\/(.+)\.js/.exec(name)?.[1])
        .filter(Boolean),
    );
  expect(new Set(await languages())).toEqual(new Set(["core.ru"]));
  await page.evaluate(() => globalThis.pokerWidgets.send?.("change-locale", { locale: "es" }));
  expect(await commandsUntil(page, "poker://change-locale-key")).toContain(
    "poker://change-locale-key/?currentLocale=es",
  );
  expect(new Set(await languages())).toEqual(new Set(["core.ru", "core.es"]));
});

test("a page whose program does not arrive says so, to the client and to the player", async () => {
  const page = await openPage(TEMPLATE, {
    unreachable: /assets\/index-/,
    // The player's alert is noted down among the commands, so that its text and its place after
    // the client's alert can be checked.
    prepare: () => {
      window.alert = (text) => globalThis.commands.push(`alert ${text}`);
    },
  });
  expect(await commandsUntil(page, "alert")).toEqual([
    "poker://alert/Failed to load widget module!//error",
    "alert Error loading widgets!",
  ]);
});

test("no scripts run but the page's own and those of hosts that the operator knows", async () => {
  const page = await openPage(TEMPLATE);
  await commandsUntil(page, "poker://on-rendered");
  const known = ["https://www.google.com/recaptcha/api.js?hl=en", "https://www.gstatic.com/recaptcha/releases/a.js"];
  // The first shares its host with a known script but not the path, the second only begins like a
  // known host, and the third brings its code in the address.
  const unknown = [
    "https://www.google.com/search?callback=attack",
    "https://www.google.com.evil.example/recaptcha/a.js",
    "data:text/javascript,commands.push('data')",
  ];
  // Every https address answers with a script that reports itself, so only the policy decides
  // which ones run, not the network.
  await page.route(/^https:/, (route) =>
    route.fulfill({ contentType: "text/javascript", body: "commands.push(document.currentScript.src)" }),
  );
  const ran = await page.evaluate(
    async (addresses) => {
      const before = globalThis.commands.length;
      document.body.insertAdjacentHTML("beforeend", `<img src="data:," onerror="commands.push('inline')">`);
      for (const src of addresses) {
        // One script after the other, whether it loads or is refused, so that both lists have a
        // fixed order.
        await new Promise((resolve) =>
          document.head.append(
            Object.assign(document.createElement("script"), { src, onload: resolve, onerror: resolve }),
          ),
        );
      }
      return globalThis.commands.slice(before);
    },
    [...known, ...unknown],
  );
  expect(ran).toEqual(known);
  // Taking the entries out leaves the list empty for the hook that runs after each test. The
  // browser reports an inline handler as "inline" and a data address by its scheme alone.
  expect(await page.evaluate(() => globalThis.refused.splice(0))).toEqual(["inline", unknown[0], unknown[1], "data"]);
});

test("a page whose operator names hosts of the web API connects to them at once", async () => {
  // The operator has to be set before the build starts, and it is put back as soon as the build is
  // done.
  vi.stubEnv("OPERATOR", resolve("bench/start-operator.ts"));
  const { url, close } = await serveBuild("early-connections");
  vi.unstubAllEnvs();
  // The shared page, built for another operator, is the counterpart: without named hosts it must
  // have no such link, and match then gives null.
  const pages = await Promise.all([url, inject("pageUrl")].map(async (address) => (await fetch(address)).text()));
  await close();
  expect(pages.map((page) => page.match(/<link rel="preconnect".*>/g))).toEqual([
    ['<link rel="preconnect" href="https://api.example" crossorigin>'],
    null,
  ]);
});

test("beside the page stands whose work is in it", async () => {
  const licenses = (await (await fetch(`${inject("pageUrl")}licenses.txt`)).text()).toLowerCase();
  // An entry counts if the name begins the line after one that ends in "program". The names that
  // are missing are compared with an empty list, so a failure says which they are.
  expect(Object.keys(dependencies).filter((name) => !licenses.includes(`program\n${name}`))).toEqual([]);
});
