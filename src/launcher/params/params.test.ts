import { expect, onTestFinished, test, vi } from "vitest";
import { operator } from "#operator";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import { registerExternalParams } from "./external-params";
import { ParamParser } from "./param-parser";
import { RegisterParamUtil } from "./register-param-util";

test("a param of the address gets the type that its name stands for", () => {
  Facade.instance().registerParam("helperModel", new HelperModel());
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const parser = new ParamParser();
  const cases: [name: string, value: unknown, parsed: unknown, moduleKey?: string][] = [
    ["gameId", "12abc", 12],
    ["gameId", "12abc", 12, "widget-mini-games"],
    ["gameId", "12abc", "12abc", "widget-casino-game"],
    ["debug", "1", false],
    ["debug", "true", true],
    ["debug", true, true],
    ["playerId", "1,234", 1],
    ["defaultSpeedAnimation", "1,5", 1.5],
    ["defaultValues", '{"a":[1]}', { a: [1] }],
    ["defaultValues", "{a", null],
    ["allowedLocales", "en", ["en"]],
    ["allowedLocales", ["en", "de"], ["en", "de"]],
    ["pageParams", { tab: "1" }, { tab: "1" }],
    ["pageParams", undefined, {}],
    ["nick", 7, "7"],
    ["nick", Object.assign(Object.create(null), { a: "b" }), ""],
    ["nick", ["a", Object.create(null)], ""],
  ];
  for (const [name, value, parsed, moduleKey] of cases) {
    expect([name, parser.parse(name, value, moduleKey)]).toEqual([name, parsed]);
  }
  expect(parser.parseArrayOfNumbers(["1", "2x"])).toEqual([1, 2]);
  expect(parser.parseArrayOfNumbers(undefined)).toEqual([]);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

test("the settings of a widget are taken out of designs and scopes, in their order", () => {
  const parser = new ParamParser();
  const settings = {
    gameId: 7,
    PHONE: { isDemo: true, scopeLobby: { page: "a" } },
    defaultValues: { a: 1 },
    scope: {},
  };
  expect(parser.createModuleParamPairs("widget-casino-game", settings)).toEqual([
    { fullKey: "widget-casino-game[gameId]", key: "gameId", value: 7 },
    { fullKey: "widget-casino-game[PHONE][isDemo]", key: "isDemo", value: true },
    { fullKey: "widget-casino-game[PHONE][scopeLobby][page]", key: "page", value: "a" },
    { fullKey: "widget-casino-game[defaultValues]", key: "defaultValues", value: { a: 1 } },
  ]);
  expect(parser.createModuleParamPairs("widget-template", undefined)).toEqual([]);
  expect(parser.createModuleParamPairs("widget-template", "text")).toEqual([]);
});

test("an integration mode sets features instead of a value, with its own priority", () => {
  const facade = Facade.instance();
  const util = new RegisterParamUtil();
  const entry = (name: string) => facade.getParamsManager().resolveEntry(name);

  util.registerParam("integrationMode", "seamless-wallet", 20);
  expect(entry("integrationMode")).toBeUndefined();
  expect(entry("useServiceWorkers")).toEqual({ object: false, priority: 1000 });
  expect(entry("supportCashier")).toEqual({ object: false, priority: 20 });
  expect(entry("allowMiniGames")).toEqual({ object: false, priority: 20 });

  util.registerParam("integrationMode", "seamless-wallet-client-login", 30);
  expect(entry("supportCashier")).toEqual({ object: true, priority: 30 });
  expect(entry("allowMiniGames")).toEqual({ object: false, priority: 20 });
  expect(entry("defaultCurrencyPriorityInBalance")).toEqual({ object: 1500, priority: 30 });

  util.registerParam("PokerWidgets--integrationMode", "seamless-wallet");
  expect(entry("PokerWidgets--integrationMode")).toEqual({ object: "seamless-wallet", priority: 1 });
});

test("an unknown integration mode is refused by name", () => {
  expect(() => new RegisterParamUtil().registerParamDefault("integrationMode", "wallet")).toThrow(
    'Unknown integration mode "wallet"',
  );
  expect(Facade.instance().getParam("useWebAudioApi")).toBe(false);
});

test("an operator can list the hosts that a link may name as web API, and some settings are not for links", () => {
  const facade = Facade.instance();
  facade.registerParam("helperModel", new HelperModel());
  facade.registerParam("paramParser", new ParamParser());
  facade.registerParam("registerParamUtil", new RegisterParamUtil());
  const read = (name: string, value: unknown, parse = true) => {
    facade.getParamsManager().reject(`o--${name}`);
    registerExternalParams({ [name]: value }, { scope: "o", priority: 15, ignored: [], parse });
    return facade.getParam(`o--${name}`);
  };
  const known = [
    "https://api.example",
    "https://API.Example:443/v2",
    "https://api.example:8443",
    "http://localhost:3000",
  ];
  const lookAlikes = [
    "http://api.example",
    "ftp://api.example",
    "https://api.example:444",
    "https://api.example.",
    "https://api.example.evil.example",
    "https://api.example@evil.example",
    "https://api.example:443@evil.example",
    "https://evil.example/https://api.example",
    "https://evil.example\\@api.example",
    "https://evil.example#@api.example",
    "https://api.example\t.evil.example",
    "//api.example",
    "api.example",
    "",
  ];
  const redirects = ["https://api.example/go?to=https://evil.example/", "https://api.example/go?", "/go#a"];
  // Without such a list only who has a native client, and no page of ours around it, may follow a link there.
  expect(read("webApiUrl", "https://evil.example")).toBeUndefined();
  globalThis.PokerInterface = { sendPokerCommand: () => undefined };
  Object.assign(parent, { pokerWidgets: {} });
  expect(read("webApiUrl", "https://evil.example")).toBeUndefined();
  Reflect.deleteProperty(parent, "pokerWidgets");
  expect(read("webApiUrl", "https://evil.example")).toBe("https://evil.example");
  expect(redirects.map((address) => read("webApiUrl", address))).toEqual([undefined, undefined, undefined]);
  operator.webApiHosts = ["api.example", "api.example:8443", "localhost:3000"];
  onTestFinished(() => {
    operator.webApiHosts = undefined;
    globalThis.PokerInterface = undefined;
  });
  expect(known.map((address) => read("webApiUrl", address))).toEqual(known);
  for (const address of [...lookAlikes, ...redirects]) {
    expect(read("webApiUrl", address), address).toBeUndefined();
  }
  expect(read("webApiUrl", ["https://evil.example"])).toBeUndefined();
  expect(read("widget-template", { webApiUrl: "https://evil.example" })).toBeUndefined();
  expect(facade.getParam("o--widget-template[webApiUrl]")).toBeUndefined();
  // The native client is believed.
  expect(read("webApiUrl", "https://other.example", false)).toBe("https://other.example");

  // Nor does a link write into the rules that a player accepts, or name the e-mail address of their account.
  const values = '{"email":"eve@evil.example"}';
  const readValues = (widget: string, parse: boolean) => {
    read(widget, { defaultValues: values }, parse);
    return facade.getParam(`o--${widget}[defaultValues]`);
  };
  for (const widget of ["widget-form", "widget-registration-form"]) {
    expect([readValues(widget, true), readValues(widget, false)]).toEqual([undefined, values]);
  }

  // Nothing that reads a text or a number gets something else.
  expect(read("playerId", "7")).toBe(7);
  for (const [name, value] of Object.entries({ playerId: "me", locale: { a: "b" }, allowedLocales: [{ a: "b" }] })) {
    expect(read(name, value), name).toBeUndefined();
  }
  expect(read("constructor", "1")).toBeUndefined();
});
