import { beforeEach, expect, test, vi } from "vitest";
import { LocaleCode } from "../../runtime/enums/locale-code";
import { Facade } from "../../runtime/facade/facade";
import { ModuleTexts, type TextTable } from "../../runtime/text/module-texts";
import type { CalendarLocale } from "../../ui/controls/dates/calendar";
import { PokerWidgetDateLocalizationController } from "../../ui/controls/dates/date-localization-controller";
import { CacheHelper } from "../util/cache-helper";
import { PokerWidgetLocalizationController } from "./localization-controller";
import { PokerWidgetLocalizationModel } from "./localization-model";
import { PokerWidgetLocalizationProxyModel } from "./localization-proxy-model";

let model: PokerWidgetLocalizationModel;
/** What the page and the native client hear of the language. */
let events: Array<[name: string, data: unknown]>;

const notify = (name: string, data: unknown) => Facade.instance().sendNotification(`PokerWidgets--${name}`, data);
const change = (locale?: string) => notify("POKER_WIDGET_CHANGE_LOCALE", { locale });
const soon = () => new Promise((resolve) => setTimeout(resolve));

/** A module with texts whose language files arrive when the test says so. */
function createTexts(name: string, locales: string[]) {
  const arrive: Record<string, (table: TextTable | Error) => void> = {};
  const files = locales.map((locale) => [
    `./texts/${locale}.ts`,
    () =>
      new Promise((resolve, reject) => {
        arrive[locale] = (table) => (table instanceof Error ? reject(table) : resolve({ default: table }));
      }),
  ]);
  return { arrive, texts: new ModuleTexts({ [name]: "English" }, Object.fromEntries(files)) };
}

beforeEach(() => {
  ModuleTexts.all.length = 0;
  events = [];
  const facade = Facade.instance();
  facade.registerParam("cacheHelper", new CacheHelper());
  facade.registerParam("pokerWidgets", {
    send: (type: string, { data }: { data: object }) => events.push([type, data]),
  });
  for (const [name, value] of Object.entries({
    defaultLanguage: "en",
    lang: "es",
    allowedLocales: ["en", "ru"],
    rootRendering: true,
  })) {
    facade.registerParam(`PokerWidgets--${name}`, value);
  }
  for (const name of ["POKER_WIDGET_LOCALE_CHANGED", "PW_LOAD_DATE_LOCALE"]) {
    facade.addNotificationListener(`PokerWidgets--${name}`, (data) => events.push([name, data]));
  }
  model = new PokerWidgetLocalizationModel("PokerWidgets");
  facade.registerModel(model.getType(), model);
  const controller = new PokerWidgetLocalizationController("PokerWidgets");
  facade.registerController(controller.getType(), controller);
});

test("a text is looked for in the client's own, in the language and in the one that stands in", () => {
  expect(model.getLocale()).toBe("es");
  notify("POKER_WIDGET_ADD_LOCALES", {
    en: [{ a: "en", b: "en", c: "en", d: "en" }, { d: "en {0} {1}" }],
    es: { a: "es", b: "es", empty: "" },
  });
  notify("PW_CHANGE_CONVERTERS", { converters: { a: "client", e: "{name} of {owner}" } });
  const texts = new PokerWidgetLocalizationProxyModel();
  const cases: [key: string, args: object | undefined, text: string][] = [
    ["a", undefined, "client"],
    ["b", undefined, "es"],
    ["c", undefined, "en"],
    ["d", ["x"], "en x {1}"],
    ["d", undefined, "en {0} {1}"],
    ["e", { name: "{owner}" }, "{owner} of {owner}"],
    ["empty", undefined, ""],
    ["none {0}", ["x"], "none x"],
    ["none {0}", undefined, "none {0}"],
    ["constructor", undefined, "constructor"],
  ];
  for (const [key, args, text] of cases) {
    expect([key, texts.getLocalizedString(key, args as [])]).toEqual([key, text]);
  }

  notify("PW_ADD_CONVERTERS", { b: "client" });
  notify("PW_CHANGE_CONVERTERS", {});
  expect(model.getConverters()).toEqual({ a: "client", b: "client", e: "{name} of {owner}" });
  notify("PW_CHANGE_CONVERTERS", { converters: {} });
  expect(texts.getLocalizedString("a")).toBe("es");
});

test("new texts are laid over those of a language and name the languages to choose from", () => {
  notify("POKER_WIDGET_ADD_LOCALES", { es: { a: "0", c: "4", "LOCALE.ru": "Ruso", datePickerLocale: "es" } });
  notify("POKER_WIDGET_ADD_LOCALES", { es: [{ a: "1" }, { a: "2", b: "3" }] });
  expect(model.getLocaleStrings("es")).toMatchObject({ a: "2", b: "3", c: "4" });
  expect(model.getLocaleList()).toEqual([
    { value: "en", label: "LOCALE.en" },
    { value: "ru", label: "Ruso" },
  ]);
  expect(events).toEqual([
    ["PW_LOAD_DATE_LOCALE", "es"],
    ["PW_LOAD_DATE_LOCALE", "es"],
  ]);
});

test("a change of language is told once, and written texts of the old one are forgotten", () => {
  let count = 0;
  const write = Facade.instance().getParam("cacheHelper") as CacheHelper;
  const money = write.memoizeGroup(() => ++count, "money", "MONEY_FORMAT");
  money();
  ["ru", "ru", "", undefined].forEach((locale) => {
    change(locale);
    money();
  });
  expect(count).toBe(3);
  expect(events).toEqual([
    ["POKER_WIDGET_LOCALE_CHANGED", "es"],
    ["change-locale-key", { currentLocale: "ru" }],
    ["PW_LOAD_DATE_LOCALE", "datePickerLocale"],
  ]);
  expect(model.getLocale()).toBe("ru");
});

test("the page goes on in the old language until the last one asked for is there", async () => {
  const core = createTexts("core", ["ru", "it"]);
  const cache = Facade.instance().getParam("cacheHelper") as CacheHelper;
  const write = cache.memoizeGroup(() => model.getLocale(), "time", "TIME_FORMAT");
  change("ru");
  change("it");
  expect(write()).toBe("es");

  // A widget that arrives meanwhile needs the language too.
  const widget = createTexts("widget", ["it"]);
  core.arrive.it?.({ core: "italiano" });
  await soon();
  expect(model.getLocale()).toBe("es");
  widget.arrive.it?.({ widget: "italiano" });
  await soon();
  core.arrive.ru?.({ core: "русский" });
  await soon();
  expect(write()).toBe("it");
  expect(["core", "widget"].map((key) => model.getLocalizedString(key))).toEqual(["italiano", "italiano"]);
  expect(events.filter(([name]) => name === "change-locale-key")).toEqual([
    ["change-locale-key", { currentLocale: "it" }],
  ]);
});

test("a brand's own texts win in each language that has them, before and after a change", async () => {
  const { texts, arrive } = createTexts("core", ["es", "ru", "it"]);
  const start = texts.load("es");
  arrive.es?.({ core: "español", other: "otro" });
  await start;
  notify("POKER_WIDGET_ADD_LOCALES", { ...texts.getLocales(), es: { core: "marca" }, ru: { core: "марка" } });
  const read = () => ["core", "other"].map((key) => model.getLocalizedString(key));
  expect(read()).toEqual(["marca", "otro"]);
  const cases = { ru: ["марка", "другое"], it: ["italiano", "altro"], es: ["marca", "otro"] };
  for (const [locale, expected] of Object.entries(cases)) {
    change(locale);
    arrive[locale]?.({ core: locale === "it" ? "italiano" : "русский", other: expected[1] as string });
    await soon();
    expect(read()).toEqual(expected);
  }

  // A page of the widget may arrive long after the brand has worded it.
  notify("POKER_WIDGET_ADD_LOCALES", { en: { page: "Brand" } });
  notify("POKER_WIDGET_ADD_LOCALES", createTexts("page", []).texts.getLocales());
  expect(model.getLocalizedString("page")).toBe("Brand");
});

test("a language is known however a phone writes it, and the client hears it as it was named", async () => {
  const files = { es: "es", "zh-TW": "繁體", zh: "简体", gr: "ελ", he: "עב", fa: "فا" };
  const { arrive, texts } = createTexts("core", Object.keys(files));
  const widget = createTexts("widget", ["zh"]);
  notify("POKER_WIDGET_ADD_LOCALES", { en: { "LOCALE.ru": "Русский" }, "es-MX": { brand: "México" } });
  Facade.instance().registerParam("PokerWidgets--allowedLocales", ["ru-RU"]);
  const cases: [name: string, locale: string, text: string][] = [
    ["es-ES", "es-ES", "es"],
    ["es_MX", "es_MX", "es"],
    ["zh-TW", "zh-TW", "繁體"],
    ["zh-Hans-CN", "zh-Hans-CN", "简体"],
    ["el-GR", "gr", "ελ"],
    ["iw_IL", "he", "עב"],
    ["fa-IR", "fa-IR", "فا"],
    ["ge", "ge", "English"],
    ["constructor", "constructor", "English"],
  ];
  notify("POKER_WIDGET_ADD_LOCALES", texts.getLocales());
  for (const [name, locale, text] of cases) {
    change(name);
    for (const [file, content] of Object.entries(files)) {
      arrive[file]?.({ core: content });
      widget.arrive[file]?.({ widget: content });
    }
    await soon();
    expect([name, model.getLocale(), model.getLocalizedString("core")]).toEqual([name, locale, text]);
    expect(new LocaleCode().isDirectionRtl(locale)).toBe(/iw|fa/.test(name));
  }
  expect(model.getLocaleList()).toEqual([{ value: "ru-RU", label: "Русский" }]);
  change("zh-TW");
  expect(model.getLocalizedString("widget")).toBe("简体");
  change("es-MX");
  expect(["core", "brand"].map((key) => model.getLocalizedString(key))).toEqual(["es", "México"]);
});

test("a language that cannot be fetched is English", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const { texts, arrive } = createTexts("core", ["ru"]);
  notify("POKER_WIDGET_ADD_LOCALES", texts.getLocales());
  change("ru");
  arrive.ru?.(new Error("offline"));
  await soon();
  expect(model.getLocale()).toBe("ru");
  expect(model.getLocalizedString("core")).toBe("English");
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

test("page and calendars know each language by its code", () => {
  const facade = Facade.instance();
  const controller = new PokerWidgetDateLocalizationController("PokerWidgets");
  facade.registerController(controller.getType(), controller);
  const names = { "Date.month.1": "ene", "Date.full-month.12": "diciembre", "Date.weekday.0": "do" };
  notify("POKER_WIDGET_ADD_LOCALES", { es: { ...names, datePickerLocale: "es" }, ru: { datePickerLocale: "fa-IR" } });
  expect(document.documentElement.lang).toBe("es");
  change("ru");
  expect(document.documentElement.lang).toBe("fa-IR");
  const { es, "fa-IR": fa } = facade.getParam("calendarLocales") as Record<string, CalendarLocale>;
  expect([es?.shortMonths[0], es?.months[11], es?.shortWeekdays[0]]).toEqual(["ene", "diciembre", "do"]);
  expect([es?.weekdays.length, es?.firstDay, fa?.firstDay]).toEqual([7, 1, 6]);
});
