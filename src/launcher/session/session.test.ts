/*
 * Plays conversations between a native client, the widgets and a simulated web API, and checks
 * what the session's models hold afterwards. Each test opens a session, speaks as the client
 * through signIn and send and as a widget through notify and execute, then looks at the
 * notifications told, the commands sent and the requests that reached the world. Several tests
 * hold requests back, change the session meanwhile and release them, so the order of those steps
 * is what they are about.
 */
import { expect, test, vi } from "vitest";
import { getModel, notify, openSession } from "../../../tests/open-session";
import { Facade } from "../../runtime/facade/facade";

const execute = (name: string, data?: unknown) => Facade.instance().executeCommand(`PokerWidgets--${name}`, data);

test("a player's details, balance and permissions arrive when somebody asks for them", async () => {
  const { signIn, send, told, alerts, world } = await openSession();
  const model = getModel("POKER_WIDGET_CLIENT_MODEL");
  expect([model.getGuest(), model.getChannel()]).toEqual([true, "clients"]);
  signIn(1);
  expect(model.getGuest()).toBe(false);
  // The second request of a kind is served by the first.
  for (const _twice of [1, 2]) {
    send("update-user-details");
    notify("PW_GET_BALANCE_REQUEST");
    notify("WA_GET_COUNTRIES_REQUEST");
    notify("PW_GET_LEVELS_REQUEST");
    notify("WA_GET_LOBBY_OPTIONS_REQUEST");
    notify("WA_GET_AFFILIATE_BONUS_CODE_REQUEST");
  }
  const permissions = await Promise.all([execute("UPDATE_USER_PERMISSIONS"), execute("UPDATE_USER_PERMISSIONS")]);
  // Permissions were asked for by a command and add nothing here: six notifications, but seven
  // requests on the next line, although each of the seven kinds was asked for twice.
  await vi.waitFor(() => expect(told).toHaveLength(6));
  expect(await world.getRequests()).toHaveLength(7);
  expect((await world.getRequests("users/me"))[0]?.query).toEqual({
    clientId: "quillfen",
    auth: "session-1",
    skinKey: "quillfen",
    locale: "en",
    include: "rakeback-info,affiliate-profit-unpaid",
  });

  expect(model.getData()).toMatchObject({
    userDetails: { displayName: "River", registerStamp: new Date(2021, 3, 17, 19, 30, 5) },
    userCountryCode: "IE",
    currencies: ["EUR", "USD", "PLAY", "CGP"],
    balance: { EUR: { total: 1_284_56, bonus: 10_00 } },
    rakebackUnpaidCurrencies: ["EUR"],
    hasRakebackUnpaidInfo: true,
    affiliateProfitUnpaidCurrencies: ["EUR"],
    lobbyOptions: { clientTrustedHosts: ["example.com"] },
    userDetailsRequested: false,
  });
  const common = getModel("POKER_WIDGET_COMMON_MODEL");
  expect([common.isDepositAllowed(), common.getPermissions()]).toEqual([true, permissions[0]]);
  expect(alerts()).toEqual([]);

  signIn(0);
  expect(model.getData()).toMatchObject({ guest: true, userDetails: null, balance: null, userCountryCode: null });
  expect([common.isDepositAllowed(), common.getPermissions()]).toEqual([false, null]);
});

test("the player's country is found in a list that is still in another language", async () => {
  const { signIn, send, world, told } = await openSession();
  notify("WA_GET_COUNTRIES_REQUEST");
  await vi.waitFor(() => expect(told).toHaveLength(1));
  const { countries } = await world.getData();
  // The loaded list still says Ireland while the details will say ¡Ireland!, so comparing the two
  // names alone would find nothing.
  await world.change({ countries: countries.map((country) => ({ ...country, name: `¡${country.name}!` })) });
  signIn(1);
  send("update-user-details");
  await vi.waitFor(() => expect(told).toHaveLength(2));
  const { userDetails, userCountryCode } = getModel("POKER_WIDGET_CLIENT_MODEL").getData();
  expect([userDetails?.country, userCountryCode]).toEqual(["¡Ireland!", "IE"]);
});

test("an answer for a former player is never shown to the next one", async () => {
  const { signIn, send, world, told } = await openSession();
  const model = getModel("POKER_WIDGET_CLIENT_MODEL");
  signIn(1);
  await world.setTroubles({ kind: "held" });
  send("update-user-details");
  notify("PW_GET_BALANCE_REQUEST");
  const permissions = execute("UPDATE_USER_PERMISSIONS");
  // All three requests must have left for the first player before the second signs in, or there
  // would be no late answer to keep out.
  await world.getRequests(undefined, 3);
  signIn(2);
  // Whoever loads for the new player joins the request that is under way.
  send("update-user-details");
  await world.setTroubles();
  await world.release();
  await vi.waitFor(() => expect(told).toHaveLength(2));
  expect(model.getData()).toMatchObject({ userDetails: { displayName: "Monsoon" }, currencies: ["INR", "BTC"] });
  // The promise that was made for the first player settles with the second one's four permissions;
  // the change of player does not make it fail.
  expect(await permissions).toEqual(getModel("POKER_WIDGET_COMMON_MODEL").getPermissions());
  expect(await permissions).toHaveLength(4);
});

test("a player who is named before their token does not get the former one's details", async () => {
  const { signIn, send, world, told } = await openSession();
  const model = getModel("POKER_WIDGET_CLIENT_MODEL");
  signIn(1);
  await world.setTroubles({ kind: "held" });
  // Until the token changes, too, the session pairs player 2 with the token of player 1, so a
  // request sent in between would be answered with River's details.
  send("change-player-id", { playerId: 2 });
  send("update-user-details");
  await world.getRequests("users/me", 1);
  send("change-auth", { auth: "session-2" });
  await world.setTroubles();
  await world.release();
  await vi.waitFor(() => expect(told).toHaveLength(1));
  expect(model.getUserDetails()?.displayName).toBe("Monsoon");
});

test("a page that comes back as it was left asks and does nothing until the client has said for whom", async () => {
  const { signIn, sent, hear, world, told } = await openSession();
  signIn(1);
  // Nobody leaves before the first picture: what listens for it comes after that.
  await vi.waitFor(() => {
    // Dispatched again on each try, as the listener may not be there yet. One on-ready comes from
    // opening the session; a second one proves that the return was noticed.
    dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
    expect(sent.filter((command) => command.startsWith("poker://on-ready")).length).toBeGreaterThan(1);
  });
  // Clears what was sent so far, so that the on-rendered awaited below is the one that ends the
  // return.
  sent.length = 0;
  notify("PW_GET_BALANCE_REQUEST");
  const cover = document.body.lastElementChild;
  expect(document.elementFromPoint(5, 5)).toBe(cover);
  signIn(2);
  await hear("on-rendered");
  expect(cover?.isConnected).toBe(false);
  await vi.waitFor(() => expect(told).toEqual(["PW_GET_BALANCE_SUCCESS"]));
  // The balance was asked for while the page was covered, and just one request came of it, with
  // the new token.
  expect((await world.getRequests("v2/users/me/balance")).map(({ query }) => query.auth)).toEqual(["session-2"]);
});

test("after a sign-out only what guests may know arrives", async () => {
  const { signIn, send, world, told, alerts } = await openSession();
  const model = getModel("POKER_WIDGET_CLIENT_MODEL");
  signIn(1);
  await world.setTroubles({ kind: "held" });
  send("update-user-details");
  notify("WA_GET_LOBBY_OPTIONS_REQUEST");
  // The expectation is attached before the sign-out, since a rejection that nobody handles yet
  // would count as an error of the run.
  const refused = expect(execute("UPDATE_USER_PERMISSIONS")).rejects.toThrow();
  await world.getRequests(undefined, 3);
  signIn(0);
  await world.release();
  await refused;
  // The answers come in any order.
  await vi.waitFor(() => expect(model.getLobbyOptions()).not.toBeNull());
  await vi.waitFor(() => expect(model.getUserDetailsRequested()).toBe(false));
  // Details that are dropped at a sign-out are announced neither as a success nor as a failure.
  expect(told).toEqual(["WA_GET_LOBBY_OPTIONS_SUCCESS"]);
  expect([model.getUserDetails(), model.getLobbyOptions() !== null]).toEqual([null, true]);
  expect(alerts()).toEqual([]);
});

test("a renewed token repeats what the old one was refused for, and the client need not renew that one", async () => {
  const { signIn, send, world, told, sent } = await openSession();
  const model = getModel("POKER_WIDGET_CLIENT_MODEL");
  signIn(1);
  await world.setTroubles({ kind: "held", request: "users/me", times: 1 });
  // The world renews the token before the client tells of it, so the request below still leaves
  // with the old one.
  const auth = await world.renewToken(1);
  send("update-user-details");
  await world.getRequests("users/me", 1);
  send("change-auth", { auth });
  await world.release();
  await vi.waitFor(() => expect(told).toEqual(["WA_GET_USER_DETAILS_SUCCESS"]));
  expect(model.getUserDetails()?.displayName).toBe("River");
  expect(sent.filter((command) => command === "poker://unauthorized-error")).toEqual([]);
});

test("a client hears once that its token is refused, and not for ever that the next ones are", async () => {
  const { signIn, send, told, sent, world, alerts } = await openSession();
  signIn(1);
  await world.setTroubles({ kind: "unauthorized" });
  // The first round repeats the token that is in use already. Five tokens with two refused
  // requests each make ten refusals, of which the client hears only three times.
  for (const auth of ["session-1", "b", "c", "d", "e"]) {
    send("change-auth", { auth });
    told.length = 0;
    notify("PW_GET_BALANCE_REQUEST");
    notify("WA_GET_COUNTRIES_REQUEST");
    await vi.waitFor(() => expect(told).toHaveLength(2));
  }
  expect(sent.filter((command) => command === "poker://unauthorized-error")).toHaveLength(3);
  // They would lie over the client's login.
  expect(alerts()).toEqual([]);
});

test("details are asked for five times before the one alert that tells of it", async () => {
  const { signIn, send, world, alerts, told } = await openSession();
  const failure = vi.fn();
  Facade.instance().addNotificationListener("PokerWidgets--WA_GET_USER_DETAILS_FAILED", failure);
  signIn(1);
  // The real function is taken before the spy replaces it; otherwise the spy would call itself for
  // ever. Only waits of exactly 1000 ms are cut to 10, so that the repeated attempts do not take
  // seconds.
  const { setTimeout } = window;
  vi.spyOn(window, "setTimeout").mockImplementation(((run: () => void, delay = 0) =>
    setTimeout(run, delay === 1000 ? 10 : delay)) as typeof setTimeout);
  await world.setTroubles({ kind: "error", request: "users/me" });
  send("update-user-details");
  await vi.waitFor(() => expect(told).toEqual(["WA_GET_USER_DETAILS_FAILED"]));
  expect(failure.mock.calls[0]?.[0]).toEqual({ success: false, data: "Internal server error" });
  expect(await world.getRequests("users/me")).toHaveLength(5);
  expect(alerts()).toEqual(["poker://alert/Your account details could not be loaded. Please try again later.//Error"]);

  // Two bad answers stay below the five attempts, so the third request brings the details.
  await world.setTroubles({ kind: "html", request: "users/me", times: 2 });
  send("update-user-details");
  await vi.waitFor(() => expect(told.at(-1)).toBe("WA_GET_USER_DETAILS_SUCCESS"));
  vi.restoreAllMocks();
});

test.each([["error"], ["html"], ["cut"], ["broken"], ["empty"]] as const)(
  "%s: countries that cannot be loaded are told of once",
  async (kind) => {
    const { world, alerts, told } = await openSession();
    const model = getModel("POKER_WIDGET_CLIENT_MODEL");
    await world.setTroubles({ kind });
    notify("WA_GET_COUNTRIES_REQUEST");
    await vi.waitFor(() => expect(told).toEqual(["WA_GET_COUNTRIES_FAILED"]));
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(alerts()).toEqual([
      "poker://alert/The list of countries could not be loaded. Please try again later.//Error",
    ]);
    expect(model.getCountriesRequested()).toBe(false);
  },
);

test("whoever hears of a failure may ask again at once", async () => {
  const { world, told } = await openSession();
  await world.setTroubles({ kind: "error", times: 1 });
  // This asks from within the announcement of the failure. Were the request still marked as
  // running at that moment, the new question would be taken for a repeat and get lost.
  const askAgain = () => notify("WA_GET_COUNTRIES_REQUEST");
  Facade.instance().addNotificationListener("PokerWidgets--WA_GET_COUNTRIES_FAILED", askAgain);
  notify("WA_GET_COUNTRIES_REQUEST");
  await vi.waitFor(() => expect(told).toEqual(["WA_GET_COUNTRIES_FAILED", "WA_GET_COUNTRIES_SUCCESS"]));
});

test("a question about what a link's web API has told is over when the client names another one", async () => {
  const confirm = vi.fn();
  const { send } = await openSession("&webApiUrl=https://linked.test", "template", async () =>
    notify("POKER_WIDGET_SHOW_CONFIRM", { content: "Join for 0 €?", confirm }),
  );
  // The question was raised while the session was being opened. An answer that comes now must no
  // longer run its callback.
  send("confirm", { value: 1 });
  expect(confirm).not.toHaveBeenCalled();
});

test("what widgets want outside the page goes to the client", async () => {
  const { sent } = await openSession();
  // A "&target=" inside the link could be read as the command's own parameter. Its first letter is
  // therefore written as %74, the code of "t", while "&b", which names no parameter, stays as it
  // is.
  notify("OPEN_LINK", { url: "https://a.com/?b&target=_self" });
  notify("OPEN_IFRAME", { url: "https://a.com/?b&className=c" });
  notify("SHOW_APPLICATION_PAGE", { deepLinkPageType: "lobby", deepLinkOptions: { tab: 1, name: "a&pageType=b" } });
  expect(sent.slice(-3)).toEqual([
    "poker://open-link/?url=https://a.com/?b&%74arget=_self&target=_blank",
    "poker://open-iframe/?url=https://a.com/?b&%63lassName=c&className=null",
    String.raw`poker://show-application-page/?pageType=lobby&opt={"tab":1,"name":"a\u0026pageType=b"}`,
  ]);
});
