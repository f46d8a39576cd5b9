/*
 * Drives the periodic controller with fake timers and notes when each turn comes, counted from the
 * start of the test.
 */
import { expect, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { PokerWidgetPeriodicController } from "./periodic-controller";

test("the clock starts with the widgets and takes a new interval from the next turn on", () => {
  vi.useFakeTimers();
  const facade = Facade.instance();
  const setInterval = (seconds: number) => facade.registerParam("PokerWidgets--periodicInterval", seconds);
  const start = Date.now();
  const turns: number[] = [];
  facade.addNotificationListener("PokerWidgets--POKER_WIDGET_ON_PERIODIC", () => {
    turns.push(Date.now() - start);
    // The controller notifies before it sets its next timer, so an error that got through would
    // end the clock after one turn.
    throw new Error("a failing listener stops nobody's clock");
  });
  const clock = new PokerWidgetPeriodicController("PokerWidgets");
  facade.registerController(clock.getType(), clock);

  setInterval(2);
  vi.advanceTimersByTime(5000);
  expect(turns).toEqual([]);
  facade.sendNotification("PokerWidgets--POKER_WIDGET_INIT");
  vi.advanceTimersByTime(2500);
  setInterval(0.5);
  vi.advanceTimersByTime(2000);
  // The timer set at 2000 still waits the old two seconds, until 4000; only that turn reads 0.5,
  // which gives 4500.
  expect(turns.map((turn) => turn - 5000)).toEqual([0, 2000, 4000, 4500]);
  clock.stopPeriodic();
  vi.advanceTimersByTime(5000);
  expect(turns).toHaveLength(4);
  vi.useRealTimers();
});
