/*
 * Runs the casino game widget in a page with a simulated server and native client. openGame opens
 * the page, sends the props as the client would and adds helpers that look at the frames, the
 * session requests and the commands to the client. The tests then change props, token, language or
 * player and count sessions and frames, since one too many means that a game was started anew.
 * Where nothing may happen, a short wait comes before the check, because an unwanted start would
 * show only later.
 */
import { render } from "preact";
import { expect, onTestFinished, test, vi } from "vitest";
import { openForm } from "../../../../tests/open-form";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { Facade } from "../../../runtime/facade/facade";
import type { HelperModel } from "../../../runtime/helper/helper-model";
import type { Props } from "../../../runtime/names/host-messages";
import { wait } from "../../../runtime/timing";

const TYPE = "casino-game";
/**
 * The prefix of the names under which the tests reach the widget's parameters and notifications.
 */
const FAMILY = `PokerWidgets--${TYPE}`;

/** Opens the widget and hands it to somebody who plays, and to their native client. */
async function openGame(props: Props, { playerId = 1, widgetType = TYPE } = {}) {
  const page = await openForm(widgetType, { playerId });
  // The message always names the casino game, even if openGame has opened another widget around
  // it.
  const setProps = (widgetProps: Props) => page.send("set-props", { widgetType: TYPE, widgetProps });
  // Frames inside other frames are not found, as a query does not enter their documents.
  const frames = () => [...page.root.querySelectorAll("iframe")];
  const game = {
    ...page,
    setProps,
    frames,
    /** The game's frame, once it stands and nothing covers it. */
    whenStarted: async () => {
      // Both values are compared in one go, so a frame that stands while the spinner still turns
      // does not count as started.
      await vi.waitFor(() => expect([frames().length, page.isBusy()]).toEqual([1, false]));
      return frames()[0]!;
    },
    /** Waits for another frame in place of this one. */
    whenReplaced: async (former: HTMLIFrameElement) => {
      // Between two games there may be no frame at all. The fallback to the former one keeps the
      // wait going then, where undefined would pass for a new frame.
      await vi.waitFor(() => expect(frames()[0] ?? former).not.toBe(former));
      expect(former.isConnected).toBe(false);
      return game.whenStarted();
    },
    // Each entry is like ["2/session", "EUR", "session-1"]: the end of the path, the currency and
    // the token. A count of 0 gives the whole list, because slice(-0) is slice(0).
    sessions: async (count = 0) =>
      (await page.world.getRequests(undefined, 0))
        .filter(({ path }) => path.includes("/session"))
        .map(({ path, fields, query }) => [path.split("/").slice(-2).join("/"), fields.currency, query.auth])
        .slice(-count),
    renewToken: async (playerId = 1) => page.send("change-auth", { auth: await page.world.renewToken(playerId) }),
    // Gives undefined when no error is on show.
    error: () => page.root.querySelector(".WidgetErrorContainer__text")?.textContent,
    // Counts from the opening of the page on, so a later check has to expect the earlier commands
    // too.
    says: (type: string) => page.heard().filter((command) => command.startsWith(`poker://${type}`)).length,
  };
  setProps(props);
  return game;
}

/** What a game's window posts to the page. */
const post = (source: Window | null, message: object | string) =>
  dispatchEvent(
    new MessageEvent("message", { data: typeof message === "string" ? message : JSON.stringify(message), source }),
  );

test("a running game is left alone, until its own page wants another session", async () => {
  const game = await openGame({ gameId: 2, currency: "EUR" });
  const loaded: unknown[] = [];
  // Load events do not bubble, so the root hears those of its frames only while capturing.
  game.root.addEventListener("load", ({ target }) => loaded.push(target), true);
  const frame = await game.whenStarted();
  await vi.waitFor(() => expect(loaded).toContain(frame));
  // The id is made of the widget type, the widget's key, here 0, and the game's id.
  const place = frame.parentElement!;
  expect([place.id, place.className, frame.getAttribute("allowfullscreen")]).toEqual([
    "casino-game-0-2",
    "game",
    "true",
  ]);
  expect(game.heard().filter((command) => command.includes("start_"))).toEqual([]);
  // With the "&" at the end, start_2 cannot match a longer id such as start_25.
  expect(game.sent.filter((command) => command.includes("timingLabel=casino-game:start_2&"))).toHaveLength(1);

  // None of what follows may restart the game: the same id as text, a currency that goes and comes
  // back, a theme, new texts, a refresh of another widget or a new token.
  await game.renewToken();
  game.setProps({ gameId: "2", currency: "EUR", defaultStrategy: "redirect" });
  game.setProps({ currency: "" });
  game.setProps({ currency: "EUR" });
  // What the casino list has told of the game was text.
  game.setProps({ gameId: "2", isDemo: "false" });
  game.send("change-theme", { data: { themeKey: "UI_PHONE_BLUE" } });
  game.send("change-converters", { converters: { "pw-error": "Oh" } });
  game.send("refresh", { widgetType: "mini-games" });
  Facade.instance().sendNotification(`${FAMILY}--0--PW_ON_SHOW`);
  // Another window cannot have it loaded anew.
  post(window, { casinoGame: 1, type: "onSessionRefresh" });
  await game.renewToken();
  // The new theme shows that the messages have got through, so the checks below do not pass merely
  // because nothing has been handled yet.
  await vi.waitFor(() => expect(game.root.querySelector(".PokerWidgets_old_widgets_c_blue")).toBeTruthy());
  await wait(100);
  // The same element is not proof enough: a frame that is moved in the document loads again. So
  // its load events are counted as well.
  const loads = loaded.filter((target) => target === frame).length;
  expect([game.frames(), loads, (await game.sessions()).length]).toEqual([[frame], 1, 1]);

  // This time the message comes from the game's own window. Listeners run during the dispatch, so
  // the command can be checked without waiting.
  post(frame.contentWindow, { casinoGame: 1, type: "onSessionRefresh" });
  expect(game.says("session-refresh")).toBe(2);
  // The props may have become others meanwhile: it is the same game that goes on.
  game.setProps({ currency: "" });
  await game.renewToken();
  const second = await game.whenReplaced(frame);
  // The wish for a new session is used up by the first new token. A second one leaves the game
  // alone.
  await game.renewToken();
  await wait(100);
  expect(game.frames()).toEqual([second]);

  game.send("change-locale", { locale: "es" });
  const third = await game.whenReplaced(second);
  expect(third.src).toContain("language=es");
  game.setProps({ currency: "USD" });
  const fourth = await game.whenReplaced(third);
  const friend = await game.world.addPlayer();
  game.signIn(friend.details.id);
  const last = await game.whenReplaced(fourth);
  expect(last.src).toContain(`currency=USD&player=${friend.details.id}`);
  // In order: the start, the refresh, the language, the currency and the player. The second and
  // third are still in EUR, although the currency had been emptied before them.
  expect((await game.sessions()).map(([, currency]) => currency)).toEqual(["EUR", "EUR", "EUR", "USD", "USD"]);
});

test("one session is asked for, however late the client says who plays in which language", async () => {
  const game = await openGame({ gameId: 2, currency: "EUR" }, { playerId: 0 });
  // Leaves time for a start without a player, which the single session expected below rules out.
  await wait(100);
  game.send("change-locale", { locale: "ru" });
  game.signIn(1);
  expect((await game.whenStarted()).src).toContain("player=1&language=ru");
  expect([await game.sessions(), game.says("unauthorized-error")]).toEqual([[["2/session", "EUR", "session-1"]], 0]);
});

test("a start that fails says why, and is tried again until the player has seen enough", async () => {
  const game = await openGame({ gameId: 8, currency: -1 });
  const whenFailed = (text: string) => vi.waitFor(() => expect(game.error()).toBe(text));
  await whenFailed("This game is closed for today.");
  // Neighbouring texts differ, so whenFailed cannot pass on the error of the game before.
  for (const [gameId, text] of [
    [9, "Could not launch game"],
    [6, "Could not load scripts"],
    [10, "Could not launch game"],
  ] as const) {
    game.setProps({ gameId });
    await whenFailed(text);
  }
  await game.renewToken();
  // The retry ends in the same text as the last failure, so the text alone would prove nothing.
  // The fifth session does: one each for games 8, 9, 6 and 10, and one more for 10 after the new
  // token.
  await vi.waitFor(async () => expect(await game.sessions()).toHaveLength(5));
  await whenFailed("Could not launch game");
  expect(game.says("on-close")).toBe(0);

  game.find<HTMLElement>(".WidgetErrorContainer__button.ok_button").click();
  await vi.waitFor(() => expect(game.says("on-close")).toBe(1));
  // Once the error has been confirmed, neither token, language nor player brings another try. The
  // sessions stay at 5 and no error returns.
  await game.renewToken();
  game.send("change-locale", { locale: "es" });
  game.signIn(2);
  await wait(200);
  expect([await game.sessions(), game.error()]).toEqual([expect.objectContaining({ length: 5 }), undefined]);
  // Now somebody wants to play again.
  game.setProps({ gameId: 2 });
  await game.whenStarted();
});

test("a client can take the view away the moment that it is told to close it", async () => {
  const game = await openGame({ gameId: 8, currency: -1 });
  const button = await vi.waitFor(() => game.find<HTMLElement>(".WidgetErrorContainer__button.ok_button"));
  // The client's side is replaced by one that unmounts everything while the command is still being
  // sent, so the widget's own click handler goes on after its view is gone. It records the
  // commands itself, as the count below needs them.
  globalThis.PokerInterface = {
    sendPokerCommand: (command) => {
      game.sent.push(command);
      if (command === "poker://on-close") {
        render(null, game.root);
      }
    },
  };
  button.click();
  await vi.waitFor(() => expect(game.says("on-close")).toBe(1));
  // Gives whatever still runs after the unmount the time to fail.
  await wait(50);
  expect(game.alerts()).toEqual([]);
});

test("of several starts the newest alone opens a game", async () => {
  const game = await openGame({});
  // Sessions of game 2 are held back, those of game 11 are not. So the newest start is answered
  // first and the older answers come late.
  await game.world.setTroubles({ kind: "held", request: "POST v2/casino/games/2/session" });
  for (const [gameId, currency] of [
    [2, "EUR"],
    [2, "USD"],
    [11, "USD"],
  ]) {
    game.setProps({ gameId, currency });
    // The same props again must not ask again: six messages make three sessions.
    game.setProps({ gameId, currency });
  }
  const frame = await game.whenStarted();
  await game.world.release();
  await wait(100);
  // The late answers for game 2 have arrived by now and must not push out the frame of game 11.
  expect([game.frames(), (await game.sessions()).length]).toEqual([[frame], 3]);

  game.setProps({ gameId: 2 });
  // The former game ends at once, however long the next one takes.
  expect(frame.isConnected).toBe(false);
  // It is the third for game 2, after the one in EUR and the one in USD above.
  await game.world.getRequests("POST v2/casino/games/2/session", 3);
  // Who cannot wait gets no further sessions.
  game.send("refresh", { widgetType: TYPE });
  await game.world.release();
  await game.whenStarted();
  game.send("refresh", { widgetType: TYPE });
  await wait(100);
  // Three sessions from the loop and one for the return to game 2. Neither refresh has added any,
  // be it during the wait or with the game running.
  expect(await game.sessions()).toHaveLength(4);
});

test("there is a spinner until the game's page has come", async () => {
  const game = await openGame({});
  // It is the game's page that is held here, not the session, so the frame stands but has not
  // loaded.
  await game.world.setTroubles({ kind: "held", request: "providers/game" });
  game.setProps({ gameId: 2, currency: "EUR" });
  await vi.waitFor(() => expect(game.frames()).toHaveLength(1));
  await wait(200);
  expect(game.isBusy()).toBe(true);
  await game.world.release();
  await game.whenStarted();
});

test("a game in a window of its own is opened once, and the client closes the view", async () => {
  // No real window opens, and the calls are kept for the checks below.
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  onTestFinished(() => open.mockRestore());
  const game = await openGame({ gameId: 3, currency: "EUR" });
  await vi.waitFor(() => expect(game.says("on-close")).toBe(1));
  // The game has been handed over already, so a new token or language must not open a second
  // window.
  await game.renewToken();
  game.send("change-locale", { locale: "es" });
  await wait(200);
  expect(open.mock.calls).toEqual([[expect.stringContaining("game=3"), "_blank"]]);
  expect([game.says("on-close"), game.isBusy(), game.frames()]).toEqual([1, false, []]);
  // The client uses the view again.
  game.setProps({ gameId: 0, currency: "" });
  game.setProps({ gameId: 3, currency: "EUR" });
  await vi.waitFor(() => expect([open.mock.calls.length, game.says("on-close")]).toEqual([2, 2]));
  // What it asks the client for is for its own player.
  const opener = open.mock.contexts[0] as Window;
  expect(opener.parent).toBe(window);
  game.signIn(2);
  await vi.waitFor(() => expect(opener.parent).toBe(null));
});

test("the aggregator's script starts what only it knows, and the page waits for it", async () => {
  Facade.instance().registerParam(`${FAMILY}--softswissScriptUrl`, `${location.origin}/launcher.js`);
  const game = await openGame({});
  const load = vi.spyOn(Facade.instance().getParam("helperModel") as HelperModel, "loadScriptPromise");
  const launch = vi.fn();
  onTestFinished(() => {
    globalThis.sg = undefined;
  });
  // The first load never settles, so only the widget's own time limit can end it.
  load.mockReturnValueOnce(new Promise(() => undefined));
  // Has to come before the props, so that the time limit is set on the fake clock. Only these two
  // functions are replaced.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  game.setProps({ gameId: 6, currency: "EUR" });
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(1));
  // Half a minute passes at once, and by its end the start has to have been given up.
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  await vi.waitFor(() => expect(game.error()).toBe("Could not load scripts"));

  // From now on the script loads and leaves its global behind, as a real one would. The new token
  // below is what starts the second try.
  load.mockImplementation(async () => {
    globalThis.sg = { launch };
    return document.createElement("script");
  });
  await game.renewToken();
  await vi.waitFor(() => expect(launch).toHaveBeenCalledTimes(1));
  const [request, succeed] = launch.mock.calls[0]!;
  expect(request).toEqual({
    target_element: "casino-game-0-6",
    launch_options: { strategy: "aggregator", game_url: expect.stringMatching(/^http.*game=6/) },
  });
  // A frame in a frame, as it likes to have it.
  const outer = document.createElement("iframe");
  // The launcher is a mock and draws nothing, so the test puts the frames into the target element
  // itself.
  document.getElementById(request.target_element)!.append(outer);
  outer.contentDocument!.body.innerHTML = "<iframe></iframe>";
  // A frame in place does not end the spinner. The launcher's success callback does.
  expect(game.isBusy()).toBe(true);
  succeed();
  await vi.waitFor(() => expect(game.isBusy()).toBe(false));

  const stranger = document.body.appendChild(document.createElement("iframe"));
  onTestFinished(() => stranger.remove());
  const message = { msg: "close_game", msg_type: "info" };
  // Three messages that must not count: one from a frame outside the game, one without msg_type,
  // and a text that is not JSON.
  post(stranger.contentWindow, message);
  post(outer.contentWindow, { msg: "close_game" });
  post(outer.contentWindow, "msg");
  expect(game.says("on-back")).toBe(0);
  // The full message counts even from the inner frame, whose parent is not the page but the outer
  // frame.
  post(outer.contentWindow!.frames[0]!, message);
  expect(game.says("on-back")).toBe(1);
  // It goes back by its address, too.
  outer.src = `${location.origin}/licenses.txt#back`;
  await vi.waitFor(() => expect(game.says("on-back")).toBe(2));
  expect(game.says("on-close")).toBe(0);
});

test("a game inside another widget plays on with that one, and goes with it", async () => {
  // Outer reads this variable at each render. Changing it draws nothing by itself, so the test
  // needs a change in the client model to make it take effect.
  let currency: string | undefined = "EUR";
  class Outer extends PokerWidgetBaseContainer<object, { client: { playerId: number } | null }> {
    override models() {
      const scope = this.getWidgetsScopeName();
      return { client: { model: "POKER_WIDGET_CLIENT_MODEL", fields: ["playerId", "auth"], scope } } as const;
    }

    override render() {
      const Page = this.getWidgetsScopePrototypeComponent("PokerWidgetPageContainer");
      // Each render makes a new object with equal values, so the game has to compare what is in
      // it, not the object.
      const widgetProps = { gameId: 2, currency, isDemo: false };
      return (
        <Page scopeName={this.getScopeName()} width={innerWidth}>
          <p>outer</p>
          {currency && this.getParam("pokerWidgets").render("casino-game", { widgetKey: "mini-game-2", widgetProps })}
        </Page>
      );
    }
  }
  // Both parameters have to stand before the page opens, as they make Outer the content of the
  // template widget.
  Facade.instance().registerParam("PokerWidgets--template--0--contentContainerType", "contentContainer");
  Facade.instance().registerParam("PokerWidgets--template--0--contentContainer", Outer);
  const game = await openGame({}, { widgetType: "template" });
  const frame = await game.whenStarted();
  // Here the widget's key is "mini-game-2", and the last 2 is the game's id.
  expect(frame.parentElement?.id).toBe("casino-game-mini-game-2-2");
  await game.renewToken();
  await wait(200);
  expect(game.frames()).toEqual([frame]);

  // Outer leaves the game out at the render that the new player causes. The game has to go without
  // asking for a session for that player, so the count stays at 1.
  currency = undefined;
  game.signIn(2);
  await vi.waitFor(() => expect(game.frames()).toEqual([]));
  await wait(200);
  expect(await game.sessions()).toHaveLength(1);
});
