/*
 * Drives the controller from both sides through the shared facade and watches what comes out at
 * the other end. Messages of the client go in as notifications, and the tests look for the
 * notifications that follow, for a settled question or for a finished storage read. Notifications
 * of the page and calls of the controller's own methods go in as well, and the mock that stands
 * for the native client records what it is sent. Model and controller are made anew before each
 * test, so ids of questions begin at 1 and no question or read is left from the test before.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import type { ClientMessageType } from "../../runtime/names/host-messages";
import { Store } from "../util/store";
import { PokerWidgetController } from "./poker-widget-controller";
import { PokerWidgetModel } from "./poker-widget-model";

/** The messages to the native client. */
const sent = vi.fn();
let controller: PokerWidgetController;

const say = (messageType: string, data?: unknown) =>
  Facade.instance().sendNotification("PokerWidgets--POKER_WIDGETS_MESSAGE", { messageType, data });

beforeEach(() => {
  // This also drops the implementation that the storage test gives the mock, which would otherwise
  // go on answering in later tests.
  sent.mockReset();
  const facade = Facade.instance();
  facade.registerParam("pokerWidgets", { send: sent });
  facade.registerParam("widgetKey", "3");
  // Must be there before the controller is made: its constructor reads it once to decide whether
  // to listen to INTERNAL_ERROR.
  facade.registerParam("PokerWidgets--isEmbedded", true);
  facade.registerModel("PokerWidgets--POKER_WIDGET_MODEL", new PokerWidgetModel("PokerWidgets"));
  controller = new PokerWidgetController("PokerWidgets");
  facade.registerController(controller.getType(), controller);
});

test("a message of the client reaches those whom it concerns, and nobody else", () => {
  const inner = { a: 1 };
  // Messages that pass on whole arrive as this object. Those for a family of widgets use the type
  // for the scope and pass on the inner data alone.
  const data = { widgetType: "cashier", data: inner };
  // It names no widget key, so the scope gets the "3" that the page has registered as its own.
  const game = { widgetType: "sportsbook-game-list", gameId: 5 };
  // A case with two elements expects that nobody is notified. "toString" is such a case because a
  // plain lookup would find the method that every object inherits.
  const cases: [type: ClientMessageType, data: unknown, notification?: string, received?: unknown][] = [
    ["change-locale", data, "PokerWidgets--POKER_WIDGET_CHANGE_LOCALE", data],
    ["change-converters", data, "PokerWidgets--PW_CHANGE_CONVERTERS", data],
    ["change-auth", data, "PokerWidgets--POKER_WIDGET_CHANGE_AUTH", data],
    ["change-player-id", data, "PokerWidgets--POKER_WIDGET_CHANGE_PLAYER_ID", data],
    ["change-web-api-url", data, "PokerWidgets--POKER_WIDGET_CHANGE_WEB_API_URL", data],
    ["update-user-details", undefined, "PokerWidgets--POKER_WIDGET_UPDATE_USER_DETAILS", undefined],
    ["change-casino-game", data, "PokerWidgets--POKER_WIDGET_CHANGE_CASINO_GAME", data],
    ["change-casino-selected-categories", data, "PokerWidgets--CASINO_SELECTED_CATEGORIES_CHANGED", data],
    ["change-casino-currency", data, "PokerWidgets--CASINO_CURRENCY_CHANGED", data],
    ["ok", data, "PokerWidgets--cashier--WA_OK", inner],
    ["open", data, "PokerWidgets--cashier--WA_OPEN", inner],
    ["close", data, "PokerWidgets--cashier--WA_CLOSE", inner],
    ["change-params", data, "PokerWidgets--cashier--WA_CHANGE_PARAMS", inner],
    ["refresh", data, "PokerWidgets--cashier--PW_REFRESH", inner],
    ["update-tickets", data, "PokerWidgets--cashier--UPDATE_TICKETS", inner],
    ["change-page", data, "PokerWidgets--cashier--PW_CHANGE_PAGE", inner],
    ["change-transfer-nick", data, "PokerWidgets--cashier--PW_CASHIER_TRANSFER_EXTERNAL_CHANGE_NICK", inner],
    ["ok", { data: inner }],
    ["file-selected", data, "PokerWidgets--PW_FILE_SELECTED", data],
    ["change-currency-for-show", data, "PokerWidgets--POKER_WIDGET_CHANGE_CURRENCY_FOR_SHOW", inner],
    ["clipboard-text", { text: "a" }, "PokerWidgets--PW_CLIPBOARD_TEXT", { text: "a" }],
    ["change-theme", data, "PokerWidgets--PW_CHANGE_THEME", data],
    ["set-props", { widgetType: "a" }, "WIDGET_SET_PROPS", { widgetType: "a", widgetKey: "0", widgetProps: {} }],
    [
      "set-props",
      { widgetType: "a", widgetKey: null, widgetProps: null },
      "WIDGET_SET_PROPS",
      { widgetType: "a", widgetKey: "0", widgetProps: {} },
    ],
    [
      "set-props",
      { widgetType: "a", widgetKey: 2, widgetProps: inner },
      "WIDGET_SET_PROPS",
      { widgetType: "a", widgetKey: "2", widgetProps: inner },
    ],
    [
      "change-sportsbook-game",
      game,
      "PokerWidgets--sportsbook-game-list--3--POKER_WIDGET_CHANGE_SPORTSBOOK_GAME",
      game,
    ],
    ["toString" as ClientMessageType, data],
    ["" as ClientMessageType, data],
  ];
  // The spy still calls the real method, so the controller hears the message and its own
  // notifications are recorded too. No widget has been mounted here, but nothing is held back,
  // because the page's own widget type is not one of those addressed.
  const notify = vi.spyOn(Facade.instance(), "sendNotification");
  for (const [type, message, ...expected] of cases) {
    notify.mockClear();
    say(type, message);
    // The first one is the message itself.
    expect([type, ...notify.mock.calls.slice(1)]).toEqual([type, ...(expected.length ? [expected] : [])]);
  }
  expect(sent).not.toHaveBeenCalled();
});

test("a message without the data that it needs is reported to the player", async () => {
  // The handlers of these take their data apart, which throws when there is none. The report comes
  // through handleInternalError.
  const types: ClientMessageType[] = [
    "ok",
    "confirm",
    "set-props",
    "change-currency-for-show",
    "change-sportsbook-game",
  ];
  types.forEach((type) => say(type));
  await vi.waitFor(() => expect(sent).toHaveBeenCalledTimes(types.length));
  expect(sent.mock.calls[0]).toEqual(["on-error", { text: "" }]);
});

test("an answer settles its question once, an answer without an id the newest", () => {
  const answers: string[] = [];
  // These requests have no "about", so four questions in a row are not taken for a double tap.
  const ask = (name: string, request = {}) =>
    Facade.instance().sendNotification("PokerWidgets--POKER_WIDGET_SHOW_CONFIRM", {
      ...request,
      confirm: () => answers.push(`${name} yes`),
      cancel: () => answers.push(`${name} no`),
    });
  ask("a", { title: "Leave?", cancelText: "Stay" });
  ["b", "c", "d"].forEach((name) => ask(name));
  expect(sent.mock.calls.map(([type, { data }]) => [type, data.id])).toEqual(
    [1, 2, 3, 4].map((id) => ["show-confirm", id]),
  );
  // The two functions are not in the message. They wait in the model, under the id, for the
  // answer.
  expect(sent.mock.calls[0]?.[1].data).toEqual({
    id: 1,
    title: "Leave?",
    content: "",
    confirmText: "",
    cancelText: "Stay",
  });

  // Without an id the last one given out counts, here 4, which is "d". That number does not go
  // back when the question is gone, so the same answer again finds nothing and does not fall
  // through to "c".
  say("confirm", { value: 1 });
  say("confirm", { value: 1 });
  // Ids are kept as text, so "1" and 1 name the same question. The "yes" that follows comes too
  // late.
  say("confirm", { id: "1", value: 0 });
  say("confirm", { id: 1, value: 1 });
  // The value is compared strictly: the text "1" is neither yes nor no. It still uses up question
  // 2, so the proper answer after it calls nothing.
  say("confirm", { id: 2, value: "1" });
  say("confirm", { id: 2, value: 1 });
  expect(answers).toEqual(["d yes", "a no"]);
  expect(Object.keys(controller.getPokerWidgetModel().getConfirms())).toEqual(["3"]);
});

test("a double tap asks once about the same thing", () => {
  const now = vi.spyOn(performance, "now");
  // Put back even if the test fails, since later tests need a clock that runs.
  onTestFinished(() => void now.mockRestore());
  const ask = (time: number, about: string) => {
    now.mockReturnValue(time);
    Facade.instance().sendNotification("PokerWidgets--POKER_WIDGET_SHOW_CONFIRM", { title: `${about} ${time}`, about });
  };
  // The second "a" comes 200 ms after the first and is dropped. "b" at 1250 is about something
  // else, and at 1600 it is 350 ms old, which is no double tap any more.
  ask(1000, "a");
  ask(1200, "a");
  ask(1250, "b");
  ask(1600, "b");
  expect(sent.mock.calls.map(([, { data }]) => data.title)).toEqual(["a 1000", "b 1250", "b 1600"]);
});

test("nobody answers what the former player was asked", () => {
  const answer = vi.fn();
  const ask = () =>
    Facade.instance().sendNotification("PokerWidgets--POKER_WIDGET_SHOW_CONFIRM", { confirm: answer, cancel: answer });
  ask();
  ask();
  // Empties the list of questions but leaves the counter at 2. The next question therefore gets id
  // 3, and a late answer to 1 or 2 cannot hit it.
  Facade.instance().sendNotification("PokerWidgets--POKER_WIDGET_PLAYER_ID_CHANGED", 2);
  say("confirm", { id: 1, value: 1 });
  say("confirm", { value: 0 });
  expect(answer).not.toHaveBeenCalled();
  ask();
  say("confirm", { id: 3, value: 1 });
  expect(answer).toHaveBeenCalledOnce();
});

test("one answer serves all reads of a key; a read without an answer ends after five seconds", async () => {
  vi.useFakeTimers();
  const reads = Promise.all([controller.storageGet("a"), controller.storageGet("a")]);
  // The expectation is attached before the clock moves on, or the rejection would come while
  // nobody handles it.
  const late = expect(controller.storageGet("b")).rejects.toThrow("Failed to get data from storage");
  // Both reads of "a" send their own message, though the first answer settles the two together.
  expect(sent.mock.calls).toEqual(["a", "a", "b"].map((key) => ["storage-get", { data: { key } }]));
  say("storage-item");
  say("storage-item", { key: "a", value: "1" });
  say("storage-item", { key: "a", value: "2" });
  expect(await reads).toEqual(["1", "1"]);
  await vi.advanceTimersByTimeAsync(5000);
  await late;
  // Nobody waits for this any more, and it is not kept: the next read of "b" gets a new answer.
  say("storage-item", { key: "b", value: "1" });

  // A client may answer before the question has returned.
  sent.mockImplementation((_type, { data }) => say("storage-item", { key: data.key, value: "at once" }));
  // The answer comes while the message is still being sent, so the read must be on the waiting
  // list before that.
  expect(await controller.storageGet("b")).toBe("at once");
  await controller.storageSet("b", 1, true);
  expect(sent).toHaveBeenLastCalledWith("storage-set", { data: { key: "b", value: 1, protect: true } });
  vi.useRealTimers();
});

test("without a client the page keeps its values itself", async () => {
  Facade.instance().registerParam("PokerWidgets--wrapper", "html5");
  Facade.instance().registerParam("store", new Store());
  await controller.storageSet("own", "a");
  expect(await controller.storageGet("own")).toBe("a");
  // Taken away behind the store's back, to show that the value is read from localStorage under the
  // same key.
  localStorage.removeItem("own");
  expect(await controller.storageGet("own")).toBe(null);
  expect(sent).not.toHaveBeenCalled();
});

test("a casino game's page calls for the client; other messages of windows are not for it", () => {
  const game = (type: string, casinoGame: unknown = true) => JSON.stringify({ type, casinoGame, provider: "p" });
  // The first group is well formed, but two of its types are no events that the client hears of.
  // The second has a false flag, a text that does not parse, JSON without the flag, and data that
  // is no text.
  const messages = [
    ...["onLogin", "onRegister", "onSessionRefresh", "onRecharge", "onRouteChange", "toString"].map((type) =>
      game(type),
    ),
    ...[
      game("onLogin", false),
      "casinoGame {",
      '"casinoGame"',
      "null",
      "",
      null,
      { type: "onLogin", casinoGame: true },
    ],
  ];
  const post = () => messages.forEach((message) => Facade.instance().sendNotification("WINDOW_MESSAGE", message));
  for (const widgetType of ["cashier", "support-chat", "template"]) {
    Facade.instance().registerParam("widgetType", widgetType);
    post();
  }
  expect(sent).not.toHaveBeenCalled();
  Facade.instance().registerParam("widgetType", "casino-game");
  post();
  // The session refresh keeps its place in the order because the first three go out without
  // waiting.
  expect(sent.mock.calls).toEqual(
    ["show-login", "show-registration", "session-refresh", "add-money"].map((type) => [
      type,
      { widgetType: "casino-game", data: {} },
    ]),
  );
});

test("a game that calls for a new session as soon as it is there gets no more than three a minute", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  Facade.instance().registerParam("widgetType", "casino-game");
  const counts: number[] = [];
  // Calls come at 0, 1, 2, 3, 4, 5 and 62 seconds. The first three go out at once. The fourth
  // waits 0 + 60 - 3 = 57 seconds, and the next two are dropped because one is waiting already. It
  // goes out at 60, within the sixth step. At 62 the third last was at 1, more than a minute ago,
  // so the seventh goes out at once.
  for (const seconds of [1, 1, 1, 1, 1, 57, 60]) {
    controller.onCasinoGameEvent({ type: "onSessionRefresh" });
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    counts.push(sent.mock.calls.length);
  }
  expect(counts).toEqual([1, 2, 3, 3, 3, 4, 5]);
});

test("what the page has to say reaches the client", () => {
  const notify = (name: string, data?: unknown) => Facade.instance().sendNotification(`PokerWidgets--${name}`, data);
  // An empty text sends neither the copy nor the alert, while the next one sends both, in this
  // order.
  notify("PW_COPY_TO_CLIPBOARD", "");
  notify("PW_COPY_TO_CLIPBOARD", "a/b");
  notify("PW_GET_CLIPBOARD_TEXT");
  notify("PW_BACK");
  // Goes out because this controller has told of no refusal yet. A second one with the same token
  // within ten seconds would be held back.
  notify("POKER_WIDGET_UNAUTHORIZED_ERROR");
  notify("POKER_WIDGET_SHOW_ERROR", { text: "a" });
  expect(sent.mock.calls).toEqual([
    ["copy-to-clipboard", { data: { text: "a/b" } }],
    ["on-alert", { text: "" }],
    ["get-clipboard-text", undefined],
    ["on-back", undefined],
    ["unauthorized-error", undefined],
    ["on-error", { text: "a" }],
  ]);
});
