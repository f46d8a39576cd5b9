/*
 * Puts screens through their life, from waiting to ready or to an error and back, and checks both
 * what they show and which requests have reached the web API. Many tests build a bare template
 * widget with openScreen around the needs they are about; others open one of the real widgets with
 * openForm. A test arranges the answers in a WebApiWorld, speaks as the native client through
 * send, nameWebApi or signIn, and then waits for the effect with becomes or getRequests. Troubles
 * for the first reading have to be set before nameWebApi, which lets it begin. Models and
 * controllers are looked up in the one Facade instance.
 */
import { expect, inject, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { WebApiWorld } from "../../../playground/web-api/client";
import { promotions } from "../../../playground/web-api/data/promotions";
import type { Changes, Data } from "../../../playground/web-api/world";
import { launchPage } from "../../../tests/launch-page";
import { openForm } from "../../../tests/open-form";
import { getModel, notify } from "../../../tests/open-session";
import {
  balance,
  countries,
  currencies,
  lobbyOptions,
  type Need,
  permissions,
  userDetails,
} from "../../launcher/session/needs";
import { TfaType } from "../../runtime/enums/tfa-type";
import { Facade } from "../../runtime/facade/facade";
import { SESSION_CHANGE_TIME } from "../../webapi/base-web-service";
import { PokerWidgetChangeDisplayNameContainer } from "../account/change-display-name/view";
import { WidgetPromoListRootContainer } from "../promotions/promo-list/view";
import { WidgetTemplateScreenController } from "../template/controller";
import { BaseWidgetTemplateInitializer } from "../template/initializer";
import { WidgetTemplateScreenModel } from "../template/model";
import { ScreenController } from "./screen-controller";

const OPTIONS = "lobby/options";
const PERMISSIONS = "v2/users/permissions";

/** Opens a widget that waits for these things, without a word from the native client yet. */
async function openScreen(needs: readonly Need[], query = "") {
  const world = new WebApiWorld(inject("webApiUrl"));
  // Within this function the name hides the imported ScreenController, which the test of a
  // widget's pages extends further down.
  class ScreenController extends WidgetTemplateScreenController {
    /**
     * The same need objects come back on every call. The screen keeps what was refused, doubted or
     * due by object, so needs created here anew would never be found again.
     */
    protected override getNeeds() {
      return needs;
    }
  }
  class Initializer extends BaseWidgetTemplateInitializer {
    override initEntryWidgetDefault(scope: string): void {
      super.initEntryWidgetDefault(scope);
      // Registered after the default entry widget has been set up and under the template's own
      // controller name, so that this name leads to the class with the needs above.
      this.registerScopeController(scope, "WIDGET_TEMPLATE_SCREEN_CONTROLLER", ScreenController);
    }
  }
  const template = {
    controllerType: "WIDGET_TEMPLATE_INITIALIZER" as const,
    // Has the shape of a dynamic import, so that a class made within the test can stand where a
    // module would be loaded.
    load: async () => ({ default: Initializer }),
  };
  const page = await launchPage(`widgetType=template${query}`, { content: { template } });
  await page.hear("on-rendered");
  // An error is looked at first. screenError is either a flag or the very words of the web API, so
  // anything truthy counts; with neither flag set, as resetWidget leaves them, the screen is
  // waiting.
  const getScreen = () => {
    const { screenReady, screenError } = getEntryModel().getData();
    return screenError ? "error" : screenReady ? "ready" : "waiting";
  };
  return {
    ...page,
    world,
    getScreen,
    // Without an argument the client names the world of this test. Another world, or anything else
    // with a url, can be given to move the page elsewhere.
    nameWebApi: ({ url } = world) => page.send("change-web-api-url", { webApiUrl: url }),
    // Tries again until the state is there, and is content at once if it already is. It proves a
    // change only where the state before was a different one.
    becomes: (state: ReturnType<typeof getScreen>) => vi.waitFor(() => expect(getScreen()).toBe(state)),
    alerts: () => page.sent.filter((command) => command.startsWith("poker://alert")),
  };
}

/**
 * Looked up on each call, and only once a test runs, so it may stand below the function that uses
 * it. The 0 belongs to the scope name of the template widget opened here.
 */
const getEntryModel = () =>
  Facade.instance().getModel("PokerWidgets--template--0--WIDGET_TEMPLATE_SCREEN_MODEL") as WidgetTemplateScreenModel;

test("a guest's screen asks when the web API is named, and again when somebody wants to try again", async () => {
  const { world, nameWebApi, becomes, getScreen, alerts, send } = await openScreen([lobbyOptions]);
  expect([getScreen(), await world.getRequests()]).toEqual(["waiting", []]);
  // One failure only: the first reading ends in the error, and the refresh below meets a web API
  // that answers. That makes two requests in all.
  await world.setTroubles({ kind: "error", times: 1 });
  nameWebApi();
  await becomes("error");
  expect(alerts()).toHaveLength(1);
  send("refresh", { widgetType: "template" });
  // Read without waiting, because start() takes away the error in the same call that asks again.
  // Any pause here could let the answer in and show "ready" instead.
  expect(getScreen()).toBe("waiting");
  await becomes("ready");
  expect(await world.getRequests(OPTIONS)).toHaveLength(2);
});

test("currencies that cannot be found are asked for again when the screen starts anew, and others are not", async () => {
  const { world, nameWebApi, becomes, send } = await openScreen([currencies]);
  const refresh = () => send("refresh", { widgetType: "template" });
  const findEuro = () => getModel("POKER_WIDGET_CURRENCIES_MODEL").getCurrencyByIsoCode("EUR");
  const { currencies: right } = await world.getData();
  // Only the euro loses its code. The list as a whole still arrives, so the screen becomes ready
  // although this one currency cannot be found.
  await world.change({ currencies: right.map((one) => ({ ...one, isoCode: one.isoCode.replace("EUR", "") })) });
  nameWebApi();
  await becomes("ready");
  expect(findEuro()).toBeNull();
  await world.change({ currencies: right });
  refresh();
  await vi.waitFor(() => expect(findEuro()?.name).toBe("Euro"));
  // By now the list is in order, so this refresh must ask for nothing. The total stays at two: one
  // request at the opening and one for the first refresh. The pause gives a third one time to show
  // itself.
  refresh();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await world.getRequests("v2/money/currencies")).toHaveLength(2);
});

test("currencies that are odd on purpose are asked for twice, and no more", async () => {
  const { world, nameWebApi, becomes, send } = await openScreen([currencies]);
  const { currencies: usual } = await world.getData();
  await world.change({ currencies: usual.map((one) => ({ ...one, isoCode: one.isoCode.toLowerCase() })) });
  nameWebApi();
  // These are totals: 1 for the opening, 2 after the first refresh has read the odd list once
  // more, and still 2 after the second. The last round sends a third refresh, whose effect is
  // checked below the loop.
  for (const count of [1, 2, 2]) {
    await becomes("ready");
    await vi.waitFor(async () => expect(await world.getRequests("v2/money/currencies")).toHaveLength(count));
    await new Promise((resolve) => setTimeout(resolve, 100));
    send("refresh", { widgetType: "template" });
  }
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await world.getRequests("v2/money/currencies")).toHaveLength(2);
});

test("an answer that nobody keeps is an error screen, and the console says why", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // The request succeeds, but the need never counts as there. ask() therefore files it under what
  // was refused, and checkScreenReady makes an error of it instead of letting the screen wait for
  // ever.
  const { nameWebApi, becomes } = await openScreen([{ isThere: () => false, ask: async () => "lost" }]);
  nameWebApi();
  await becomes("error");
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("isThere()"));
  warn.mockRestore();
});

test("who could not be answered at one address asks again at the next one", async () => {
  const { world, nameWebApi, becomes } = await openScreen([lobbyOptions]);
  // Without `times` this world goes on failing, so the screen can only become ready through the
  // second one.
  await world.setTroubles({ kind: "error" });
  nameWebApi();
  await becomes("error");
  nameWebApi(new WebApiWorld(inject("webApiUrl")));
  await becomes("ready");
});

test("what another widget has got ends the error of this one", async () => {
  const { world, nameWebApi, becomes } = await openScreen([lobbyOptions]);
  await world.setTroubles({ kind: "error", times: 1 });
  nameWebApi();
  await becomes("error");
  // Stands for the request of another widget. The screen itself asks for nothing here: it has
  // subscribed to the shared client model and looks again when that changes. What was refused no
  // longer matters once it is there.
  notify("WA_GET_LOBBY_OPTIONS_REQUEST");
  await becomes("ready");
});

test("a ready screen outlives its token, but not its player", async () => {
  const { world, nameWebApi, becomes, getScreen, send } = await openScreen([permissions, lobbyOptions]);
  nameWebApi();
  send("change-auth", { auth: "session-1" });
  // A token alone says nothing of whose it is.
  expect(await world.getRequests(PERMISSIONS)).toHaveLength(0);
  send("change-player-id", { playerId: 1 });
  await becomes("ready");

  // Only permissions fail from here on. The renewed token has them read a second time, and that
  // failure must stay beneath the ready screen, since checkScreenReady leaves a ready screen
  // alone.
  await world.setTroubles({ kind: "error", request: PERMISSIONS });
  send("change-auth", { auth: await world.renewToken(1) });
  await world.getRequests(PERMISSIONS, 2);
  // The request has been counted, but its answer may still be on the way. Without this pause the
  // check could pass before the failure has had any effect.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getScreen()).toBe("ready");

  // Another player does empty the screen, and at once. The trouble with permissions still lasts,
  // so the first reading for player 2 ends in an error, and the refresh makes the second.
  send("change-player-id", { playerId: 2 });
  send("change-auth", { auth: "session-2" });
  expect(getScreen()).toBe("waiting");
  await becomes("error");
  await world.setTroubles();
  send("refresh", { widgetType: "template" });
  await becomes("ready");
  // The second one's token never went with the first one's id, nor the other way round.
  const tokens = (await world.getRequests(PERMISSIONS)).map(({ query }) => query.auth);
  // The first two requests belong to player 1, with the first and the renewed token. The other two
  // are player 2's: the one that failed and the one after the refresh.
  expect(tokens.slice(2)).toEqual(["session-2", "session-2"]);
});

test("the next token brings back what could not be read, but hides nothing else that has failed", async () => {
  const { world, nameWebApi, becomes, getScreen, send, signIn } = await openScreen([userDetails, lobbyOptions]);
  const renew = async () => send("change-auth", { auth: await world.renewToken(1) });
  const name = "PokerWidgets--template--0--WIDGET_TEMPLATE_SCREEN_CONTROLLER";
  const screen = Facade.instance().getController(name) as WidgetTemplateScreenController;
  nameWebApi();
  signIn(1);
  await becomes("ready");
  // Puts all needs in doubt although they are still there. Reading them again with the next token
  // removes the doubt, and with it the error.
  screen.failToRead();
  expect(getScreen()).toBe("error");
  await renew();
  await becomes("ready");
  // This sets hasFailed, which only a reset clears, and resetWidget does nothing for a renewed
  // token of the same player. So the screen keeps its error even when failToRead's doubts have
  // been settled.
  screen.checkScreenReady(true);
  screen.failToRead();
  await renew();
  // The third reading follows the opening and the two renewals. Once it has been answered nothing
  // is missing any more, so an error that is still there comes from hasFailed alone.
  await world.getRequests("users/me", 3);
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getScreen()).toBe("error");
});

test.each([
  ["while they are away", true],
  ["when they are back", false],
])("whose phone cuts a connection %s gets what was on its way", async (_when, isAway) => {
  const { world, nameWebApi, becomes, alerts } = await openScreen([lobbyOptions]);
  const hidden = vi.spyOn(document, "hidden", "get");
  // Restored even when the test fails: a page that went on saying it is hidden would keep the
  // screens of later tests from renewing anything.
  onTestFinished(() => void hidden.mockRestore());
  const turn = (isHidden: boolean) => {
    hidden.mockReturnValue(isHidden);
    document.dispatchEvent(new Event("visibilitychange"));
  };
  // The connection breaks 200 ms after the request. Those who stay away for 400 ms miss that; the
  // others are back at once and have the page before them when it happens. Both must get their
  // screen without an alert.
  await world.setTroubles({ kind: "broken", times: 1, delay: 200 });
  nameWebApi();
  turn(true);
  if (isAway) {
    await new Promise((resolve) => setTimeout(resolve, 400));
  }
  turn(false);
  await becomes("ready");
  expect(alerts()).toEqual([]);
});

/** The player comes back to the page after so many minutes. */
function comeBack(minutes: number) {
  const { now } = Date;
  // When a test calls this again, Date.now is still the mocked one, so the minutes add up, and the
  // clock stands still in between. After 0.5 and then 2 it shows 2.5 minutes past the first start.
  const start = now();
  const clock = vi.spyOn(Date, "now").mockImplementation(() => start + minutes * 60_000);
  onTestFinished(() => void clock.mockRestore());
  // The page was never really hidden, so document.hidden is false and the event alone reads as a
  // return.
  document.dispatchEvent(new Event("visibilitychange"));
}

test("who comes back after a while sees what has changed elsewhere, and nothing else is asked for", async () => {
  const { world, nameWebApi, becomes, signIn } = await openScreen([userDetails, countries]);
  const getName = () => getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.displayName;
  nameWebApi();
  signIn(1);
  await becomes("ready");
  await world.change({ players: { 1: { details: { displayName: "Elsewhere" } } } });
  // Half a minute is less than FRESH_TIME, so nothing becomes due. The wait of 1200 ms leaves room
  // for a request that should not come.
  comeBack(0.5);
  await new Promise((resolve) => setTimeout(resolve, 1200));
  expect(getName()).not.toBe("Elsewhere");
  comeBack(2);
  await vi.waitFor(() => expect(getName()).toBe("Elsewhere"), 3000);
  // Countries need no player and go out as soon as the web API is named; the user's details follow
  // the sign-in. Only the details are read again, because countries are not among what is
  // `renewed`.
  expect((await world.getRequests()).map(({ path }) => path)).toEqual(["countries", "users/me", "users/me"]);
  // What is on its way when they come back once more may be old by then.
  await world.setTroubles({ kind: "held" });
  comeBack(4);
  await world.getRequests("users/me", 3);
  // Both of these returns fall into the reading that is held. The need is put back into `due`, a
  // set, and the wish to catch up is one flag, so the two together lead to a single further
  // reading: the fourth.
  comeBack(6);
  comeBack(8);
  // Ends the trouble for requests still to come; the one already held goes on waiting until
  // release().
  await world.setTroubles();
  await world.release();
  await world.getRequests("users/me", 4);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await world.getRequests("users/me")).toHaveLength(4);
});

test.each([
  ["the next token", { kind: "unauthorized" }, "change-auth"],
  ["the line", { kind: "unauthorized" }, "online"],
  ["a pause", { kind: "broken" }, ""],
] as const)(
  "what could not be read when the player came back is read with %s, and they hear of nothing",
  async (_name, trouble, event) => {
    // Two needs, so that one can fail while the other is held. readDue waits for both, which lets
    // the token or the line come back in the middle of a reading.
    const { world, nameWebApi, becomes, getScreen, send, signIn, sent, alerts } = await openScreen([
      balance,
      userDetails,
    ]);
    const getMoney = () => JSON.stringify(getModel("POKER_WIDGET_CLIENT_MODEL").getBalance());
    nameWebApi();
    signIn(1);
    await becomes("ready");
    const before = getMoney();
    // It does not matter if something else is still on its way then.
    await world.setTroubles({ kind: "held", request: "users/me" }, trouble);
    comeBack(2);
    await world.getRequests("v2/users/me/balance", 2);
    await new Promise((resolve) => setTimeout(resolve, 300));
    expect([getScreen(), getMoney(), alerts()]).toEqual(["ready", before, []]);
    // The rows with an event are the ones where the web API answers "unauthorized", and the native
    // client is told of that. A broken connection has no event to wait for: a timer reads again
    // after FIRST_PAUSE.
    expect(sent.some((command) => command.includes("unauthorized"))).toBe(event !== "");
    await world.setTroubles();
    if (event === "change-auth") {
      send(event, { auth: await world.renewToken(1) });
    } else if (event) {
      window.dispatchEvent(new Event(event));
    }
    // Let go only after the event, which has found a reading under way. catchUp must have
    // remembered it and go round once more; otherwise the balance would not be asked for a third
    // time.
    await world.release();
    await world.getRequests("v2/users/me/balance", 3);
  },
);

/**
 * The 4 in the name is what the test types into the search field of the promotion list, so the
 * renamed promotions still match while that text stands there.
 */
const renamed = promotions.map((promotion) => ({ ...promotion, name: "Elsewhere 4", description: "Elsewhere" }));

// A row gives the widget, what changes elsewhere, a text that shows the change has arrived and,
// where there is one, the field that the player has typed into. Without a field both readings of
// it are undefined and so the same.
test.each<[string, Changes<Data>, string, string?]>([
  ["change-phone", { players: { 1: { details: { phoneNumber: "+353 85 000" } } } }, "+353 85 000", ".new-number input"],
  ["change-address", { players: { 1: { details: { address: "Elsewhere" } } } }, "Elsewhere", ".zipCode-field input"],
  ["user-verification", { players: { 1: { details: { verified: true } } } }, "verified"],
  ["tfa-operations", { players: { 1: { secondFactor: { type: TfaType.SMS } } } }, "Login"],
  ["tfa-settings", { players: { 1: { secondFactor: { type: TfaType.SMS } } } }, "Login"],
  ["promo", { promotions: renamed }, "Elsewhere"],
  ["promo-list", { promotions: renamed }, "Elsewhere", "input.search_input, .search_form_field input"],
  [
    "referral",
    { players: { 1: { referral: { campaigns: [{ id: 3, name: "Elsewhere" }] } } } },
    "Elsewhere",
    "[name=email]",
  ],
])(
  "%s is as it would be if it was opened anew, but for what the player has typed",
  async (type, changes, text, field) => {
    Facade.instance().registerParam("PokerWidgets--widget-promo[promoId]", 7, 5);
    const details = type === "change-address" ? { zipCode: "" } : undefined;
    const { root, world, whenReady, alerts } = await openForm(type, { details });
    await whenReady();
    // What stands in an input is not part of textContent, yet for the phone number and the address
    // that is where the change shows.
    const getText = () =>
      [root.textContent, ...[...root.querySelectorAll("input")].map(({ value }) => value)].join("\n");
    // Were the text there from the start, the wait for it further down would succeed without
    // anything having been read.
    expect(getText()).not.toContain(text);
    if (field) {
      await userEvent.fill(root.querySelector(field)!, "4");
    }
    // Read back from the field and not taken to be "4", since a field may write what is typed in
    // its own way. What counts is that it is the same before and after.
    const getTyped = () => field && root.querySelector<HTMLInputElement>(field)?.value;
    const typed = getTyped();
    await world.change(changes);
    comeBack(120);
    await vi.waitFor(() => expect(getText()).toContain(text), 5000);
    expect([getTyped(), alerts()]).toEqual([typed, []]);
  },
);

test("who comes back with a photo can go on at once", async () => {
  const { world, whenReady, isBusy } = await openForm("change-avatar");
  await whenReady();
  await world.setTroubles({ kind: "held" });
  comeBack(2);
  await world.getRequests("v2/users/me/avatars", 2);
  // The second reading is still held at this moment. It goes on beneath the screen and must not
  // keep the player from using it.
  expect(isBusy()).toBe(false);
});

test("a player who is named before their token keeps nothing that the former one's has fetched", async () => {
  const { world, nameWebApi, becomes, getScreen, send } = await openScreen([userDetails]);
  const getName = () => getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.displayName;
  nameWebApi();
  send("change-auth", { auth: "session-1" });
  send("change-player-id", { playerId: 1 });
  await becomes("ready");

  // Renewed a moment ago, it is still the former player's.
  send("change-auth", { auth: await world.renewToken(1) });
  send("change-player-id", { playerId: 2 });
  // The id of player 2 and the token of player 1 pass for one session here, so the screen fills
  // with what that token fetches.
  await becomes("ready");
  send("change-auth", { auth: "session-2" });
  // Looked at before any answer can come: the token of player 2 has to take away the ready state
  // and the name in the same moment, not just when the new details arrive.
  expect([getScreen(), getName()]).toEqual(["waiting", undefined]);
  await becomes("ready");
  expect(getName()).toBe("Monsoon");
});

test("the former player's token gets nothing for the next one, unless it stays the only one", async () => {
  const { world, nameWebApi, becomes, getScreen, send } = await openScreen([userDetails]);
  const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  nameWebApi();
  send("change-auth", { auth: "session-1" });
  send("change-player-id", { playerId: 1 });
  await becomes("ready");
  // Lets the token grow old before the next player is named. In the test above it had just been
  // renewed and was used at once; here it counts as the former player's, and 300 ms later nothing
  // new has been asked for. Only as no other token follows is it used after all.
  await pause(SESSION_CHANGE_TIME);
  send("change-player-id", { playerId: 2 });
  await pause(300);
  expect([getScreen(), (await world.getRequests("users/me")).length]).toEqual(["waiting", 1]);
  await becomes("ready");
});

test("the pages of a widget begin anew with it, if they are open", async () => {
  const { nameWebApi, becomes, send } = await openScreen([]);
  const scope = "PokerWidgets--template--0";
  // Not the model that the Facade holds, though the scope is the same. The page thus has a ready
  // state of its own, apart from that of the whole widget.
  const model = new WidgetTemplateScreenModel(scope);
  const clear = vi.fn();
  let isOpen = false;
  // Shares the widget's scope and is no WidgetScreenController: by these two marks getPages()
  // finds it once it is registered below.
  class Page extends ScreenController {
    readonly screenModel = model;
    protected override readonly clear = clear;
    protected override isOpen = () => isOpen;
    protected override getNeeds = () => [userDetails];
  }
  const page = new Page(scope, "UNKNOWN");
  Facade.instance().registerController(page.getType(), page);
  nameWebApi();
  send("change-auth", { auth: "session-1" });
  send("change-player-id", { playerId: 1 });
  await becomes("ready");
  // The widget has no needs and is ready, but initWidget of a page that is not open returns before
  // it asks for anything.
  expect(model.getScreenReady()).toBe(false);

  isOpen = true;
  const report = vi.fn();
  // A refresh changes the widget's state twice, to not ready and back to ready. The page goes
  // through the same two steps, but writes them to its model alone; if it reported them too, there
  // would be more than two calls.
  Facade.instance().addNotificationListener("WIDGET_READY_STATE_CHANGED", report);
  send("refresh", { widgetType: "template" });
  await vi.waitFor(() => expect(model.getScreenReady()).toBe(true));
  // The launcher hears of the whole alone.
  expect(report).toHaveBeenCalledTimes(2);
  // The refresh has emptied the page as well. Forgetting that leaves exactly one call to expect,
  // from the change of player.
  clear.mockClear();
  send("change-player-id", { playerId: 2 });
  expect([model.getScreenReady(), clear.mock.calls.length]).toEqual([false, 1]);
});

test.each(["webApiUrl", "webApiUrl[]"])("nothing stays of a web API that a link has named: %s", async (name) => {
  const other = new WebApiWorld(inject("webApiUrl"));
  await other.change({ lobbyOptions: { connection: { clientTrustedHosts: ["evil.example"] } } });
  const { nameWebApi, becomes, getScreen } = await openScreen([lobbyOptions], `&${name}=${other.url}`);
  await becomes("ready");
  const getHosts = () => getModel("POKER_WIDGET_CLIENT_MODEL").getLobbyOptions()?.clientTrustedHosts;
  expect(getHosts()).toEqual(["evil.example"]);
  // Keeps a second request to the linked address on its way while the client names another. When
  // it is released later, its answer must not overwrite what the new address has given.
  await other.setTroubles({ kind: "held" });
  notify("WA_GET_LOBBY_OPTIONS_REQUEST");
  await other.getRequests(OPTIONS, 2);

  nameWebApi();
  expect([getScreen(), getHosts()]).toEqual(["waiting", undefined]);
  await other.release();
  await becomes("ready");
  expect(getHosts()).toEqual(["example.com"]);

  // Whom the client has named once may move.
  nameWebApi(other);
  expect([getScreen(), getHosts()]).toEqual(["ready", ["example.com"]]);
});

test("a web API that is named late, or in other words, is the same one", async () => {
  const { world, nameWebApi, becomes, getScreen } = await openScreen([lobbyOptions]);
  getModel("POKER_WIDGET_CLIENT_MODEL").setParams({ webApiUrl: world.url, webApiKnown: true });
  notify("WA_GET_LOBBY_OPTIONS_REQUEST");
  await becomes("ready");
  // The same address with its scheme in capitals and a slash at the end. It must not count as a
  // move, so the options are not read again. Only `url` is used of the object, hence the cast.
  nameWebApi({ url: `${world.url.replace("http://", "HTTP://")}/` } as WebApiWorld);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([getScreen(), (await world.getRequests(OPTIONS)).length]).toEqual(["ready", 1]);
  notify("WA_GET_LOBBY_OPTIONS_REQUEST");
  await world.getRequests(OPTIONS, 2);
});

test("a player is the same one when their id comes as text, or their token from the page's address, too", async () => {
  const { world, nameWebApi, becomes, getScreen, send } = await openScreen([userDetails], "&auth=session-1&playerId=1");
  nameWebApi();
  await becomes("ready");
  send("change-auth", { auth: "session-1" });
  send("change-player-id", { playerId: "1" });
  send("change-auth", { auth: await world.renewToken(1) });
  // No waiting here: another player would have emptied the screen within send(), before anything
  // could be loaded again.
  expect(getScreen()).toBe("ready");
});

test("a guest is the same one whether their id is 0, less or nothing", async () => {
  const { nameWebApi, becomes, getScreen, send } = await openScreen([lobbyOptions]);
  nameWebApi();
  await becomes("ready");
  // With each of these the token is taken away too, so no round describes anybody but a guest.
  for (const playerId of [-1, null, "0"]) {
    send("change-player-id", { playerId });
    send("change-auth", { auth: null });
  }
  expect(getScreen()).toBe("ready");
});

test("what was refused is there when the client says that the same token is good", async () => {
  const { world, nameWebApi, becomes, send } = await openScreen([balance], "&auth=session-1&playerId=1");
  await world.setTroubles({ kind: "unauthorized" });
  nameWebApi();
  await becomes("error");
  await world.setTroubles();
  // The token is the one from the page's address, so nothing about it is new. That the client
  // sends it is reason enough to ask again for what was refused.
  send("change-auth", { auth: "session-1" });
  await becomes("ready");
});

test("an empty list of what no page can do without is none", async () => {
  const { world, nameWebApi, becomes, send } = await openScreen([currencies, countries, lobbyOptions]);
  const { currencies: list } = await world.getData();
  // The request is answered without trouble, but an empty list does not make the need count as
  // there, and one such need is enough for the error.
  await world.change({ currencies: [] });
  nameWebApi();
  await becomes("error");
  await world.change({ currencies: list });
  send("refresh", { widgetType: "template" });
  await becomes("ready");
});

test("what the web API words follows the player's language, beneath a screen that can be used", async () => {
  const { world, nameWebApi, becomes, getScreen, send } = await openScreen([countries]);
  nameWebApi();
  await becomes("ready");
  // The handler for a new language asks again for needs marked `translated`, although they are
  // there. The screen is ready and stays so meanwhile.
  send("change-locale", { locale: "es" });
  const requests = await world.getRequests("countries", 2);
  expect(requests.map(({ query }) => query.locale)).toEqual(["en", "es"]);
  expect(getScreen()).toBe("ready");
});

test("without a name the page asks its own host, and the web API as soon as there is one", async () => {
  const { nameWebApi, becomes } = await openScreen([lobbyOptions]);
  await becomes("error");
  nameWebApi();
  await becomes("ready");
});

test.each([
  ["change-display-name", PokerWidgetChangeDisplayNameContainer, ".display-name"],
  ["promo-list", WidgetPromoListRootContainer, ".WidgetPromoListRootContainer__list_item"],
])("a page of %s that could not be drawn is drawn with what there is then", async (widgetType, Container, content) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { world, root, send, signIn, find, isBusy } = await openForm(widgetType);
  // Taken before the spy replaces it; called from within the spy, Container.prototype.render would
  // call itself without end.
  const { render } = Container.prototype;
  // A function and not an arrow, since it needs the component as `this`. It fails as long as
  // "Broken" stands anywhere in the state, so the data alone decides whether the page can be
  // drawn.
  vi.spyOn(Container.prototype, "render").mockImplementation(function (this: never) {
    if (JSON.stringify((this as { state: object }).state).includes("Broken")) {
      throw new Error("Broken");
    }
    return render.call(this);
  });
  // One name goes to both players and to all promotions, so that it reaches either widget, and
  // still does after player 2 has signed in.
  const setName = (name: string) =>
    world.change({
      players: { 1: { details: { displayName: name } }, 2: { details: { displayName: name } } },
      promotions: promotions.map((promotion) => ({ ...promotion, name })),
    });
  // The ways run in this order on one and the same page, and each begins with a page that has just
  // failed again. The change of player comes last, as no other way brings player 1 back.
  const ways = {
    refresh: () => send("refresh", { widgetType }),
    button: () => find<HTMLElement>(".refresh-widget-button").click(),
    close: () => send("close", { widgetType }),
    player: () => signIn(2),
  };
  for (const [name, begin] of Object.entries(ways)) {
    await setName("Broken");
    send("refresh", { widgetType });
    await vi.waitFor(() => expect(root.textContent, name).toContain("Something went wrong"));
    await setName("Right");
    begin();
    await vi.waitFor(() => expect([root.querySelector(content) !== null, isBusy()], name).toEqual([true, false]));
  }
});

test.each([
  ["change-address", "GET users/me", 403],
  // Some web APIs name no status.
  ["change-address", "GET users/me", undefined],
  ["change-avatar", "GET v2/avatars/presets", 403],
  ["cashier", "GET v2/users/me/balance", 403],
  ["promo-list", "GET promotions", 403],
  ["referral", "GET users/me/referral-programs/campaigns", 403],
  ["casino-game-list", "GET v2/casino/games", undefined],
])(
  "who is blocked reads so in %s, and nothing of what only the operator understands",
  async (type, request, status) => {
    const detail = "You have excluded yourself until 1 May.";
    // The trouble is handed over with the opening, because the very first reading has to meet it.
    const { texts, find, world, alerts } = await openForm(type, {
      trouble: { kind: "error", request, errors: [{ status, title: "Forbidden", detail }] },
    });
    const message = () => texts(".screen-error-message");
    // The whole list is compared, so the title "Forbidden" may not stand beside the detail. The
    // same words must not come as an alert as well.
    await vi.waitFor(() => expect(message()).toEqual([detail]));
    expect(alerts()).toEqual([]);
    await world.setTroubles();
    find<HTMLElement>(".refresh-widget-button").click();
    await vi.waitFor(() => expect(message()).toEqual([]));
  },
);
