/*
 * Drives the counting of widget mounts from outside, through notifications sent to the Facade of a
 * launched page. The "promo" type gets its module from the mocked load, so a test can send
 * messages while that module is still on its way, wait for the first announcement, and then go on
 * with a live entry. Results are read in two places: the events that the listeners collect, in
 * order, and the data of the model that an entry has registered.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { launchPage } from "../../../tests/launch-page";
import { WidgetRootController } from "../../runtime/entries/widget-root-controller";
import { WidgetRootModel } from "../../runtime/entries/widget-root-model";
import { Facade } from "../../runtime/facade/facade";
import { PokerWidgetBaseInitializer } from "../../runtime/initializers/poker-widget-base-initializer";
import type { PageModule } from "./page-modules";

class PromoModel extends WidgetRootModel {
  constructor(scope: string) {
    // These defaults show through wherever no prop was given: a widget mounted with only a tab has
    // promoId 0.
    super(scope, { promoId: 0, tab: "" } as object);
  }
}

class PromoInitializer extends PokerWidgetBaseInitializer {
  constructor(widgetsScope: string) {
    // The suffix makes the scope PokerWidgets--promo, the beginning of the name under which props
    // looks up a model.
    super(`${widgetsScope}--promo`, "WIDGET_PROMO_INITIALIZER");
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeModel(scope, "WIDGET_ROOT_MODEL", PromoModel);
    this.registerScopeController(scope, "WIDGET_ROOT_CONTROLLER", WidgetRootController);
  }
}

/** What happens to widget entries, and the timings that are reported. */
let events: unknown[];
/**
 * One mock serves all tests, so beforeEach has to reset it; otherwise the call counts would
 * include those of earlier tests.
 */
const load = vi.fn<() => Promise<PageModule>>();
const send = (name: string, widgetKey?: string, data: object = {}, widgetType = "promo") =>
  Facade.instance().sendNotification(name, { widgetType, widgetKey, ...data });
/**
 * Gives undefined when no such model is registered, which is how a test sees that an entry has
 * gone.
 */
const props = (widgetKey: string) =>
  Facade.instance().getModel(`PokerWidgets--promo--${widgetKey}--WIDGET_ROOT_MODEL`)?.getData();

beforeEach(async () => {
  await launchPage("", {
    // This promise never settles, so whatever waits for the core module stays where it is during a
    // test.
    core: () => new Promise(() => {}),
    content: { promo: { controllerType: "WIDGET_PROMO_INITIALIZER", load } },
  });
  events = [];
  load.mockReset().mockResolvedValue({ default: PromoInitializer });
  const hear = (name: string, toEvent: (data: never) => unknown) =>
    Facade.instance().addNotificationListener(`PokerWidgets--${name}`, (data) => events.push(toEvent(data as never)));
  hear("PW_WIDGET_MOUNTED", (scope) => `+${scope}`);
  hear("PW_WIDGET_UNMOUNTED", (scope) => `-${scope}`);
  hear("POKER_WIDGET_ANALYTICS_SEND_TIMING", ({ timingLabel }: { timingLabel: string }) => timingLabel);
});

test("mounts of one key share an entry, which has the latest props and goes with the last of them", async () => {
  send("WIDGET_MOUNTED", "1", { widgetProps: { promoId: 1, tab: "a" } });
  send("WIDGET_MOUNTED", "2");
  // The second mount replaces the pending props and raises the count to 2. Then tab "b" is laid
  // over them, which gives promoId 2 with tab "b".
  send("WIDGET_MOUNTED", "1", { widgetProps: { promoId: 2 } });
  send("WIDGET_SET_PROPS", "1", { widgetProps: { tab: "b" } });
  send("WIDGET_UPDATE_PROPS", "2", { widgetProps: { promoId: 3 } });
  // Nothing is announced in the same turn, because the promise of load has not been handled yet.
  expect(events).toEqual([]);
  await vi.waitFor(() => expect(events).toEqual(["+PokerWidgets--promo--1", "+PokerWidgets--promo--2"]));
  expect(load).toHaveBeenCalledTimes(1);
  expect(props("1")).toEqual({ widgetType: "promo", widgetKey: "1", promoId: 2, tab: "b" });
  expect(props("2")).toMatchObject({ promoId: 3, tab: "" });

  send("WIDGET_SET_PROPS", "1", { widgetProps: { promoId: 5 } });
  expect(props("1")).toMatchObject({ promoId: 5, tab: "b" });
  send("WIDGET_UNMOUNTED", "1");
  // The count went from 2 to 1, so the entry stays and no event is added.
  expect(events).toHaveLength(2);
  send("WIDGET_UNMOUNTED", "1");
  // One unmount too many finds no active record and must not announce the removal again.
  send("WIDGET_UNMOUNTED", "1");
  expect(events.slice(2)).toEqual(["-PokerWidgets--promo--1"]);
  expect(props("1")).toBeUndefined();
  expect(props("2")).toMatchObject({ promoId: 3 });
});

test("a widget may go and come back while its module is on its way", async () => {
  send("WIDGET_MOUNTED", "1");
  send("WIDGET_UNMOUNTED", "1");
  send("WIDGET_MOUNTED", "2", { widgetProps: { promoId: 1 } });
  send("WIDGET_UNMOUNTED", "2");
  // The earlier record of key "2" went with its props, so promoId is back at the default 0 instead
  // of 1. Its count went too: a single unmount is enough below.
  send("WIDGET_MOUNTED", "2", { widgetProps: { tab: "b" } });
  await vi.waitFor(() => expect(events).toEqual(["+PokerWidgets--promo--2"]));
  expect(props("2")).toMatchObject({ promoId: 0, tab: "b" });
  send("WIDGET_UNMOUNTED", "2");
  expect(events.slice(1)).toEqual(["-PokerWidgets--promo--2"]);
});

test("an entry to keep outlives its mounts", async () => {
  send("WIDGET_MOUNTED", "1", { keep: true });
  await vi.waitFor(() => expect(events).toHaveLength(1));
  // The record made by the first mount decides: keep: false in later messages changes nothing. The
  // count goes 1, 0, 1, 0, and as the record is still there at 0, the mount in between brings no
  // second "+" event.
  for (const name of ["WIDGET_UNMOUNTED", "WIDGET_MOUNTED", "WIDGET_UNMOUNTED"]) {
    send(name, "1", { keep: false });
  }
  expect(events).toEqual(["+PokerWidgets--promo--1"]);
  expect(props("1")).toBeDefined();
});

test("the first readiness of each mounted widget is measured", async () => {
  const report = (widgetKey: string | undefined, widgetType: string, ready = true) =>
    send("WIDGET_READY_STATE_CHANGED", widgetKey, { ready }, widgetType);
  send("WIDGET_MOUNTED", "7");
  // A widget that stands alone on its page has no entry, one without a program nothing at all.
  send("WIDGET_MOUNTED", undefined, { permanent: true }, "cashier");
  send("WIDGET_MOUNTED", "1", {}, "joined-promotions");
  await vi.waitFor(() => expect(events).toEqual(["+PokerWidgets--promo--7"]));
  for (const ready of [false, true, false, true]) {
    report("7", "promo", ready);
    report(undefined, "cashier", ready);
    report("1", "joined-promotions", ready);
  }
  // Each widget reported ready twice, yet only the first true counts. The label is type and key,
  // or the type alone when there is no key.
  expect(events.slice(1)).toEqual(["promo_7", "cashier"]);

  send("WIDGET_UNMOUNTED", undefined, {}, "cashier");
  // A new mount after the last unmount starts a new measurement, so the same label comes once
  // more.
  send("WIDGET_MOUNTED", undefined, { permanent: true }, "cashier");
  report(undefined, "cashier");
  expect(events.slice(3)).toEqual(["cashier"]);
});

test("a module that cannot be fetched is asked for once", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  load.mockRejectedValue(new Error("offline"));
  send("WIDGET_MOUNTED", "1");
  // The logged error is the sign that the failure has been dealt with; only then do the next
  // messages test the state after it.
  await vi.waitFor(() => expect(log).toHaveBeenCalledTimes(1));
  send("WIDGET_MOUNTED", "1");
  send("WIDGET_UNMOUNTED", "1");
  expect(load).toHaveBeenCalledTimes(1);
  expect(events).toEqual([]);
  log.mockRestore();
});
