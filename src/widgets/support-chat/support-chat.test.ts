/*
 * Drives the support chat in a launched page from the client's side and checks what the client
 * hears and what the player sees. `openChat` prepares a web API world, launches the page and signs
 * a player in; tests then send commands and compare the words with `hears`, which also empties the
 * record. The window itself is read through `getWindow` and `getField`. Service scripts stay in
 * the document from one test to the next, so the order of the tests matters.
 */
import { expect, inject, onTestFinished, test, vi } from "vitest";
import { getChatScripts, getProvidersAddress } from "../../../playground/providers/address";
import { WebApiWorld } from "../../../playground/web-api/client";
import type { Trouble } from "../../../playground/web-api/troubles";
import { launchPage } from "../../../tests/launch-page";
import { Facade } from "../../runtime/facade/facade";
import { wait } from "../../runtime/timing";

/** Opens the chat as a native client does, with a stand-in for its service. */
async function openChat(
  provider: string,
  { playerId = 1, manner = "", troubles = [] as Trouble[], options = {}, linked = "" } = {},
) {
  const world = new WebApiWorld(inject("webApiUrl"));
  await world.change({ lobbyOptions: { customOptions: options } });
  // Options and troubles are in place before the page is launched, so that its first requests
  // already meet them.
  await world.setTroubles(...troubles);
  // Clients may leave a design empty.
  const page = await launchPage(
    `widgetType=support-chat&design=&widget-support-chat[provider]=${provider}&webApiUrl=${encodeURIComponent(linked)}`,
  );
  const providers = getProvidersAddress(new URL(world.url).host, world.name);
  const setServices = (manner?: string) => {
    for (const [name, value] of Object.entries(getChatScripts(providers, manner))) {
      Facade.instance().registerParam(`PokerWidgets--support-chat--${name}`, value);
    }
  };
  await page.hear("on-ready");
  // The script addresses have to be registered before `signIn` below, as the chat needs them once
  // it starts for a player.
  setServices(manner);
  const nameWebApi = () => page.send("change-web-api-url", { webApiUrl: world.url });
  if (!linked) {
    nameWebApi();
  }
  page.signIn(playerId);
  /** What the client has heard of the chat: its states, that it has opened or closed, and alerts. */
  const getHeard = () =>
    page.sent
      .map((command) => /(?<=state=)[^&]+|(?<=poker:..)(on-open|on-close|alert.*)/.exec(command)?.[0] ?? "")
      // Whatever begins anew says so.
      .filter((word, index, all) => word && !(word === "none" && all.indexOf(word) < index));
  return {
    getHeard,
    send: page.send,
    signIn: page.signIn,
    world,
    nameWebApi,
    // Without a manner the services get their ordinary scripts, whatever `openChat` was given.
    repair: () => setServices(),
    /** Waits until the client has heard just this since the last time. */
    async hears(...expected: string[]) {
      await vi.waitFor(() => expect(getHeard()).toEqual(expected));
      // Whoever tells too much does so soon.
      await wait(250);
      expect(getHeard()).toEqual(expected);
      // Empties the array that the page itself writes to, so the next `hears` counts from here. A
      // bare `vi.waitFor` on `getHeard` leaves the words in, and a later `hears` has to list them
      // as well.
      page.sent.length = 0;
    },
  };
}

/** The service's window, as far as the player sees one. Those of the others stay in the page, too. */
const getWindow = () =>
  [...document.querySelectorAll<HTMLIFrameElement>(".support-chat-root iframe")].find((frame) =>
    frame.checkVisibility({ visibilityProperty: true }),
  )?.contentDocument;

/**
 * Undefined both when no window can be seen and when its form lacks the field. Tests for several
 * services cover the second case with `??`.
 */
const getField = (name: string) => getWindow()?.querySelector<HTMLInputElement>(`input[name="${name}"]`)?.value;

const type = (text: string) => {
  getWindow()!.querySelector<HTMLInputElement>('input[name="Message"]')!.value = text;
};

const PROVIDERS = ["zendesk", "freshdesk", "facebook", "livechat"];

/** The window's own button. */
const close = () => {
  const buttons = [...(getWindow()?.querySelectorAll("button") ?? [])];
  // Throws while the button is missing, which is what lets `vi.waitFor(close)` try again until the
  // window is drawn.
  buttons.find(({ textContent }) => textContent === "Close")!.click();
};

const INTERNAL = "alert/Something went wrong. Please try again. If it keeps happening, contact support.//Error";

// The scripts of services that have been reached stay in the page, so these come first.
test.each([
  ["has no script", "freshdesk", { troubles: [{ kind: "error", request: "providers" } as const] }, ["load-error"]],
  ["breaks off", "facebook", { manner: "throws" }, ["load-error", INTERNAL]],
  ["never starts", "livechat", { manner: "silent" }, ["load-error"]],
  ["fetches only its first script", "zendesk", { manner: "silent" }, ["load-error"]],
])("a service that %s can be opened once it is back", async (_case, provider, wrong, told) => {
  // The real function is kept from before the spy; calling the global one inside the mock would
  // call the mock again.
  const { setTimeout } = globalThis;
  const hurry = vi
    .spyOn(globalThis, "setTimeout")
    .mockImplementation(((run: () => void, ms?: number) =>
      setTimeout(run, ms === 30_000 ? 1000 : ms)) as typeof setTimeout);
  onTestFinished(() => hurry.mockRestore());
  const chat = await openChat(provider, wrong);
  await chat.hears("none", "loading", ...told);
  await chat.world.setTroubles();
  chat.repair();
  // The failed start must have left nothing behind that stops a new one: `forgetScript` has
  // dropped the script, so this opening fetches it again and runs through all the states.
  chat.send("open", { widgetType: "support-chat" });
  await chat.hears("none", "loading", "ready", "on-open");
});

test.each([
  ["an unknown service", "carrier-pigeon", "Unknown provider!"],
  ["a service without a key", "zendesk", "WebWidget key is missing!"],
])("the player is told of %s", async (_case, provider, text) => {
  const chat = await openChat(provider, { options: { zendeskWebWidgetKey: "" } });
  await chat.hears("none", "loading", "load-error", `alert/${text}//Error`);
});

test.each([
  ["why", "You have excluded yourself until 1 May.", "You have excluded yourself until 1 May."],
  ["so, also where nobody says why", undefined, "The settings could not be loaded. Please try again later."],
])("who is blocked is told %s", async (_how, detail, text) => {
  const chat = await openChat("zendesk", {
    troubles: [{ kind: "error", request: "lobby/options", errors: [{ status: 403, detail }] }],
  });
  // No "loading" is expected: without the lobby options the start does not get as far as the
  // service.
  await chat.hears("none", `alert/${text}//Error`);
});

test("who has sent a link with a web API puts no words into the client's alerts", async () => {
  const stranger = new WebApiWorld(inject("webApiUrl"));
  await stranger.setTroubles({
    kind: "error",
    errors: [{ status: 403, detail: "Call Eve, and have your password ready." }],
  });
  const chat = await openChat("zendesk", { linked: stranger.url });
  const alert = "alert/No answer from the server. Check your connection.//Error";
  await vi.waitFor(() => expect(chat.getHeard()).toContain(alert));
  // Compared as sets, because the same alert may come more than once. The text sent by the
  // stranger's web API would be a third member and fail the test.
  expect(new Set(chat.getHeard())).toEqual(new Set(["none", alert]));
});

test.each(PROVIDERS)("players open and close the window of %s, however often they come", async (provider) => {
  const chat = await openChat(provider);
  await chat.hears("none", "loading", "ready", "on-open");
  // Each visit closes by the window's own button, opens by the client's command and then starts
  // the whole widget anew. Listeners left over from earlier starts would show up as words told
  // twice.
  for (let visit = 0; visit < 3; visit++) {
    await vi.waitFor(close);
    await chat.hears("on-close");
    chat.send("open", { widgetType: "support-chat" });
    await chat.hears("on-open");
    Facade.instance().sendNotification("RENDER_ROOT");
    await chat.hears("none", "loading", "ready", "on-open");
  }
  // The service tells of the end when the next chat has begun.
  chat.send("close", { widgetType: "support-chat" });
  chat.send("open", { widgetType: "support-chat" });
  // Just the last word is checked, since closings may be told in between. The window must then be
  // visible, so a late closing has not hidden the new chat.
  await vi.waitFor(() => expect(chat.getHeard().at(-1)).toBe("on-open"));
  expect(getWindow()).toBeTruthy();
  chat.send("close", { widgetType: "support-chat" });
  await vi.waitFor(() => expect(getWindow()).toBeUndefined());
});

test.each(PROVIDERS)(
  "who has sent a link with a web API learns nothing by %s, and is gone with it",
  async (provider) => {
    const stranger = new WebApiWorld(inject("webApiUrl"));
    // The stranger's options give all four services the key "eve", so the window's "Key" field
    // shows whose support it belongs to.
    const keys = ["zendesk", "freshdesk", "facebookChat", "livechat"].map((name) => [`${name}WebWidgetKey`, "eve"]);
    await stranger.change({ lobbyOptions: { customOptions: Object.fromEntries(keys) } });
    const chat = await openChat(provider, { linked: stranger.url });
    await vi.waitFor(() => expect(chat.getHeard().at(-1)).toBe("on-open"));
    await vi.waitFor(() => expect(getField("Key")).toBe("eve"));
    // The name of the signed-in player must not reach this window. Facebook, for one, is told no
    // name by its `setUp`.
    expect(getField("Name") ?? "").toBe("");
    chat.nameWebApi();
    // Takes a key of at least one character other than "eve" itself. While the old window is gone
    // and the new one not yet drawn, the field is undefined, and the wait goes on.
    await vi.waitFor(() => expect(getField("Key")).toMatch(/^(?!eve$)./));
    expect(getField("Name") ?? "river").toBe("river");
  },
);

test("the next player gets a chat of their own, and nothing else disturbs one", async () => {
  const chat = await openChat("livechat");
  await chat.hears("none", "loading", "ready", "on-open");
  expect(getField("Name")).toBe("river");
  type("Where is my");
  chat.signIn(1, await chat.world.renewToken(1));
  chat.send("change-locale", { locale: "es" });
  chat.send("change-theme", { data: { themeKey: "UI_PHONE_BLUE" } });
  chat.send("refresh", { widgetType: "support-chat" });
  // A renewed token for the same player, another language, another theme and a refresh must all
  // pass unheard. The typed text shows that the window has not been loaded anew either.
  await chat.hears();
  expect(getField("Message")).toBe("Where is my");

  chat.signIn(2);
  // Checked without any wait: the window of the player before has to vanish in the same step as
  // the sign-in.
  expect(getWindow()).toBeUndefined();
  await chat.hears("none", "loading", "ready", "on-open");
  expect(getField("Name")).toBe("monsoon");
  // Nobody is a guest as long as the client may still name somebody.
  chat.send("change-player-id", { playerId: 0 });
  await chat.hears("none");
  chat.send("change-auth", { auth: "" });
  await vi.waitFor(() => expect(chat.getHeard().at(-1)).toBe("on-open"));
  // The service keeps the last name it was given, so blanks here mean that the guest's start has
  // overwritten "monsoon".
  expect([getField("Name"), getField("E-mail")]).toEqual(["", ""]);
});

test("a start that another player or the end of the visit has overtaken does nothing more", async () => {
  const chat = await openChat("zendesk");
  await chat.hears("none", "loading", "ready", "on-open");
  await chat.world.setTroubles({ kind: "held", request: "providers/chats/zendesk.js" });
  const fetching = vi.spyOn(window, "fetch");
  onTestFinished(() => fetching.mockRestore());
  chat.signIn(2);
  // The second player's start has to be under way, held at the script, before the third one
  // overtakes it.
  await vi.waitFor(() => expect(chat.getHeard()).toEqual(["none", "loading"]));
  chat.signIn(3);
  await vi.waitFor(() => expect(chat.getHeard()).toEqual(["none", "loading", "loading"]));
  // The browser would answer the second question after the first.
  expect(fetching.mock.calls.filter(([address]) => String(address).includes("zendesk.js"))).toHaveLength(1);
  await chat.world.release();
  await vi.waitFor(() => expect(chat.getHeard().at(-1)).toBe("on-open"));
  expect(getField("Name")).toBe("everest");
  // Two starts were waiting for the script, yet just the newest may open the chat once it is
  // released.
  expect(chat.getHeard().filter((word) => word.startsWith("on-"))).toEqual(["on-open"]);
});

test("a player who has gone before a service answers is not named to it, also where the site brings the service", async () => {
  const chat = await openChat("livechat", { manner: "usual" });
  await chat.hears("none", "loading", "ready", "on-open");
  // With this flag `setUp` does not call `loadScript`, and so skips the check for a departed
  // player that ends it.
  Object.assign(globalThis.__lc!, { asyncInit: true });
  onTestFinished(() => void delete globalThis.__lc?.asyncInit);
  await chat.world.setTroubles({ kind: "held", request: "providers/chats/livechat.js", times: 1 });
  chat.signIn(2);
  await chat.hears("none", "loading");
  // Browsers ask the same address one after the other.
  chat.repair();
  chat.signIn(3);
  await chat.hears("none", "loading", "ready", "on-open");
  await chat.world.release();
  // Gives the overtaken start time to go on after the release. Had it named its player, "everest"
  // would be replaced.
  await wait(250);
  expect(getField("Name")).toBe("everest");
});

test("a window that has come too late can be opened", async () => {
  const chat = await openChat("zendesk");
  await chat.hears("none", "loading", "ready", "on-open");
  await vi.waitFor(close);
  await chat.hears("on-close");
  const launcher = document.getElementById("launcher")!;
  // `FrameWait` looks the element up by its id, so without it the window seems never to come.
  launcher.id = "";
  chat.send("open", { widgetType: "support-chat" });
  // The wait gives up after 30 looks, 100 ms apart, so "on-close" comes after about 3000 ms; the
  // limit here has to be longer.
  await vi.waitFor(() => expect(chat.getHeard()).toEqual(["on-close"]), 6000);
  launcher.id = "launcher";
  chat.send("open", { widgetType: "support-chat" });
  // The "on-close" is still the one from the timeout, as nothing has emptied the record since. The
  // opening is found because `isLate` makes `openChat` look for the frame itself.
  await chat.hears("on-close", "on-open");
  expect(getWindow()).toBeTruthy();
});

test("a window that the service puts elsewhere has not been closed", async () => {
  const chat = await openChat("freshdesk");
  await chat.hears("none", "loading", "ready", "on-open");
  const frame = document.getElementById("freshworks-frame-wrapper")!;
  // Appending an element that is already there moves it. The observer gets a removal for that too,
  // but the frame is still connected, and no "on-close" may follow.
  frame.parentElement!.append(frame);
  await chat.hears();
});

test("a chat that the client closes before it has opened is told as closed", async () => {
  const chat = await openChat("facebook");
  await vi.waitFor(() => expect(chat.getHeard()).toContain("ready"));
  // Sent after "ready" but before the dialog shows. The service has no closing to tell of then, so
  // the "on-close" comes from `closeChat` itself.
  chat.send("close", { widgetType: "support-chat" });
  await chat.hears("none", "loading", "ready", "on-close");
});

test("until the service is ready the client's last word decides", async () => {
  const chat = await openChat("zendesk");
  const say = (word: "open" | "close") => chat.send(word, { widgetType: "support-chat" });
  say("open");
  say("close");
  // The closing is answered at once, before "loading". The service is still set up to the end, but
  // no "on-open" follows "ready", and the chat waits for the next command.
  await chat.hears("none", "on-close", "loading", "ready");
  expect(getWindow()).toBeUndefined();
  say("open");
  await chat.hears("on-open");
});
