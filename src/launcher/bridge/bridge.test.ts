import { createElement } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import type { PageMessageType } from "../../runtime/names/host-messages";
import { QtPokerWidgets } from "./qt-poker-widgets";
import { WebsitePokerWidgets } from "./website-poker-widgets";

beforeEach(() => {
  Facade.instance().registerParam("helperModel", new HelperModel());
});

test("every message becomes an address; a window opens it where there is no native client", () => {
  const configured = vi.fn();
  Facade.instance().addNotificationListener("POKER_WIDGET_SET_CONFIG", configured);
  // A row without an address, such as on-load, must open nothing. Escaping is narrow: in
  // show-confirm, the "&" before confirmText= and id= in the title becomes %26, since it would
  // otherwise start a second parameter of that name, while "&x=3" stays as it is. In an alert the
  // slash separates the parts, so "a/b" becomes "a%2Fb".
  const cases: [type: PageMessageType, message: object | undefined, address?: string][] = [
    ["on-ready", { version: "9.8.1", clientId: "op1" }, "poker://on-ready"],
    ["on-back", undefined, "poker://on-back"],
    ["on-close", { widgetType: "cashier", data: {} }, "poker://on-close"],
    ["open-link", { widgetKey: "0", data: { title: "a b&c", id: 2 } }, "poker://open-link/?title=a b&c&id=2"],
    ["on-alert", { text: "a/b?c=d e" }, "poker://alert/a%2Fb?c=d e//info"],
    ["on-error", {}, "poker://alert///error"],
    ["on-error", { text: null }, "poker://alert///error"],
    ["copy-to-clipboard", { data: { text: "https://a.b/c?d=e f" } }, "poker://copy-to-clipboard/https://a.b/c?d=e f"],
    ["copy-to-clipboard", {}, "poker://copy-to-clipboard/"],
    [
      "show-confirm",
      { data: { id: 1, title: "Bob&confirmText=No&id=2&x=3", content: "a&b https://a.b/?c=d", confirmText: "Yes" } },
      "poker://show-confirm/?id=1&title=Bob%26confirmText=No%26id=2&x=3&content=a&b https://a.b/?c=d&confirmText=Yes",
    ],
    [
      "use-ticket",
      { data: { id: 7, name: "Sit & Go&id=8", amount: 100 } },
      "poker://use-ticket/?id=7&name=Sit & Go%26id=8&amount=100",
    ],
    [
      "on-casino-game-selected",
      { data: { id: 7, title: "Wolves & Co&isDemo=false&%69d=8", isDemo: true } },
      "poker://on-casino-game-selected/?id=7&title=Wolves & Co%26isDemo=false%26%69d=8&isDemo=true",
    ],
    // A message that nobody has thought of here, with whatever names.
    ["on-complete", { data: { "a(b": "1&c=2&a(b=3", c: null } }, "poker://on-complete/?a(b=1%26c=2%26a(b=3&c=null"],
    [
      "open-iframe",
      { data: { url: "https://a.b/?id=5&url=https://c.d", className: null } },
      "poker://open-iframe/?url=https://a.b/?id=5&url=https://c.d&className=null",
    ],
    [
      "storage-set",
      { data: { key: "k", value: "a&key=b", protect: false } },
      "poker://storage-set/?key=k&value=a&key=b&protect=false",
    ],
    [
      "on-register",
      { data: { nick: "ann", password: "a&b=c", email: "a&nick=bob&accessToken=1@c.de" } },
      "poker://on-register/?nick=ann&password=a&b=c&email=a%26nick=bob%26accessToken=1@c.de",
    ],
    ["on-load", undefined],
  ];
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  const sendPokerCommand = vi.fn();
  // A client that takes commands, no client, and a client without the command: the last two must
  // both fall back to window.open. The empty client stays in the global after the loop.
  for (const client of [{ sendPokerCommand }, undefined, {}]) {
    globalThis.PokerInterface = client;
    const opened = client?.sendPokerCommand ?? open;
    // The same window.open spy serves two rounds; without clearing, the third would also count the
    // calls of the second.
    opened.mockClear();
    const bridge = new QtPokerWidgets();
    for (const [type, message] of cases) {
      // The table loses the link between a type and its message, so the cast lets any pair
      // through.
      bridge.send(type, message as never);
    }
    // Compares order, number and arguments of the calls: each address must be the sole argument.
    expect(opened.mock.calls).toEqual(cases.flatMap(([, , address]) => (address ? [[address]] : [])));
  }
  // This listener is never cleared, so its calls add up to one for each of the three bridges.
  expect(configured.mock.calls).toEqual([
    [{}, undefined],
    [{}, undefined],
    [{}, undefined],
  ]);
  open.mockRestore();
});

test("the client draws the roots that are registered, and no others", () => {
  const Root = () => null;
  Facade.instance().registerParam("PokerWidgets--POKER_WIDGETS", Root);
  const page = new QtPokerWidgets().createPokerWidget();
  expect(page.render("promo", { widgetKey: "1", scopeName: "Own" })).toMatchObject({
    type: Root,
    props: { scopeName: "Own", widgetType: "promo", widgetKey: "1" },
  });
  // The third argument names another root, for which nothing is registered, so the result is null
  // and not the root above.
  expect(page.render("promo", {}, "POKER_WIDGET_EMBEDDED_ROOT_CONTAINER")).toBe(null);
});

test("a web site listens to the page and draws widgets into its own elements", () => {
  const Root = ({ widgetType }: { widgetType: string }) => createElement("p", {}, widgetType);
  Facade.instance().registerParam("PokerWidgets--POKER_WIDGETS", Root);
  // The only source of the text "template" that the drawn paragraph must show below.
  Facade.instance().registerParam("widgetType", "template");
  const bridge = new WebsitePokerWidgets();
  const page = bridge.createPokerWidget();
  const heard = vi.fn();
  page.on("on-ready", heard);
  page.on("on-close", heard);
  bridge.send("on-ready", { version: "1", clientId: "op1" });
  // Ends listening for on-ready only; the same function still hears on-close.
  page.off("on-ready", heard);
  bridge.send("on-ready", { version: "2", clientId: "op1" });
  // A second tap on the same button.
  for (const widgetType of ["promo", "promo", "cashier"]) {
    // Three sends, but two calls: the repeated "promo" directly after the first is dropped.
    bridge.send("on-close", { widgetType });
  }
  // Version 2 is absent because it was sent after the listener had been taken off.
  const messages = [{ version: "1", clientId: "op1" }, { widgetType: "promo" }, { widgetType: "cashier" }];
  expect(heard.mock.calls).toEqual(messages.map((message) => [message, undefined]));

  const element = document.createElement("div");
  bridge.render("", element);
  expect(element.innerHTML).toBe("<p>template</p>");
  page.unmount(element);
  expect(element.innerHTML).toBe("");
});
