/*
 * Checks how a watcher follows fields of models in the shared facade, calls back with their
 * values, and writes computed ones into a target model. Models may be registered before or after a
 * watch begins, and a missing one is given as null. Calls are put off unless async is false, so
 * the clock is faked and a test moves it on itself. Ending a watch must also drop a call that is
 * still waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { BaseModel } from "../../runtime/models/base-model";
import { Watcher } from "./watcher";

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

/**
 * The data is copied, so changes to the model leave the caller's object alone.
 */
function register(name: string, data: object) {
  const model = new BaseModel<Record<string, unknown>>(name, { ...data }, {});
  Facade.instance().registerModel(name, model);
  return model;
}

test("a watch hears the followed fields, and models that come and go", () => {
  const watcher = new Watcher();
  const a = register("A", { x: 1, y: 1, z: 1 });
  const heard = vi.fn();
  // Takes the calls out of the mock while reading them, so each check sees just what came since
  // the one before.
  const take = () => heard.mock.calls.splice(0).map(([values]) => values);
  const id = watcher.watch({ a: ["A", ["x", "y"]], b: ["B", ["x"]] }, heard, undefined, { async: false });
  // The first call comes at once, with null for B, which is not registered yet.
  expect(take()).toEqual([{ a: { x: 1, y: 1 }, b: null }]);
  a.setParam("z", 2);
  expect(take()).toEqual([]);
  // Three fields set together give one call, and the unfollowed z is not in it.
  a.setParams({ x: 2, y: 2, z: 3 });
  expect(take()).toEqual([{ a: { x: 2, y: 2 }, b: null }]);

  const b = register("B", { x: 5 });
  b.setParam("x", 6);
  Facade.instance().removeModel("B");
  register("B", { x: 7 });
  register("C", { x: 1 });
  // Registering, changing, removing and registering again make four calls; C is followed by nobody
  // and adds none.
  expect(take().map((values) => values.b)).toEqual([{ x: 5 }, { x: 6 }, null, { x: 7 }]);

  watcher.unwatch(id);
  // Ending the same watch twice is allowed.
  watcher.unwatch(id);
  a.setParam("x", 3);
  Facade.instance().removeModel("B");
  expect(take()).toEqual([]);
});

test("several changes in a short time become one call, and none after the end of the watch", () => {
  const watcher = new Watcher();
  const model = register("A", { x: 0 });
  const heard = vi.fn();
  // Both watches share one mock, so a call from the second after its end would show up in the
  // list.
  const ids = [1, 2].map(() =>
    watcher.watch({ a: ["A", ["x"]] }, ({ a }) => heard(a?.x), undefined, { skipFirst: true }),
  );
  expect([ids, heard.mock.calls]).toEqual([[1, 2], []]);
  watcher.unwatch(2);
  for (const x of [1, 2, 3]) {
    model.setParam("x", x);
  }
  vi.advanceTimersByTime(50);
  // The value 2 is skipped: after 1 the next call already has the latest state, 3.
  expect(heard.mock.calls).toEqual([[1], [3]]);
  model.setParam("x", 4);
  // The call for 4 is still waiting here and is dropped, so running all timers adds nothing.
  watcher.unwatchAll();
  vi.runAllTimers();
  expect(heard).toHaveBeenCalledTimes(2);
});

test("computed fields are written when they are others, in one batch", () => {
  const watcher = new Watcher();
  const source = register("SOURCE", { x: 2 });
  const target = register("TARGET", { double: 0, list: [], own: 1 });
  const batches = vi.fn();
  target.addListener("UPDATED", batches);
  const heard = vi.fn();
  const compute = vi.fn(({ source }) => ({ double: source.x * 2, list: [source.x > 1] }));
  const start = (options: object) =>
    watcher.computedValues("TARGET", ["double", "list"], { source: ["SOURCE", ["x"]] }, compute, heard, options);
  const id = start({ async: false });
  expect(batches.mock.calls.splice(0)).toEqual([[{ double: 4, list: [true] }]]);
  expect(heard.mock.calls.splice(0)).toEqual([[{ double: 4, list: [true] }, target]]);

  // The third argument announces x although it is unchanged. The values are computed again, but
  // the new list equals the old one by content, so nothing is written or reported.
  source.setParam("x", 2, true);
  expect([compute.mock.calls.length, batches.mock.calls, heard.mock.calls]).toEqual([2, [], []]);
  source.setParam("x", 3);
  // The batch holds only the field that changed, while the callback below gets all computed
  // values.
  expect(batches.mock.calls.splice(0)).toEqual([[{ double: 6 }]]);
  expect(heard.mock.calls).toEqual([[{ double: 6, list: [true] }, target]]);

  watcher.unwatch(id);
  start({ skipFirst: true });
  // The three runs are the start, the forced announcement and x = 3; skipFirst adds none.
  expect(compute).toHaveBeenCalledTimes(3);
  Facade.instance().removeModel("TARGET");
  source.setParam("x", 4);
  expect(compute).toHaveBeenCalledTimes(3);
});

test("what cannot work fails at once and follows nothing", () => {
  const watcher = new Watcher();
  const source = register("A", { x: 1 });
  // This part is valid and goes into each case, so a start that fails halfway could leave a
  // listener on A behind.
  const follows: { a: [string, string[]] } = { a: ["A", ["x"]] };
  const compute = vi.fn(() => ({ none: 1 }));
  const cases: Array<[start: () => unknown, message: string]> = [
    [() => watcher.watch(follows, undefined as never), "onChange must be a function"],
    [() => watcher.watch({ ...follows, b: ["", []] }, compute), 'Incorrect modelType of "subscriptionData"'],
    [() => watcher.watch({ ...follows, b: ["B"] as never }, compute), 'Incorrect params of "subscriptionData"'],
    [() => watcher.computedValues("", ["none"], follows, compute), "Incorrect value of targetModelType"],
    [() => watcher.computedValues("A", [], follows, compute), '"computedValues" must be an array of keys'],
    [() => watcher.computedValues("A", ["none"], follows, compute), 'Param "none" not exist in "A".'],
    [
      () => watcher.computedValues("B", ["none"], follows, compute, undefined, { strict: true }),
      'Target model "B" not exist.',
    ],
  ];
  for (const [start, message] of cases) {
    expect(start).toThrow(message);
  }
  // Runs during the failed starts do not count, only those that the next change would cause.
  compute.mockClear();
  source.setParam("x", 2);
  // Waiting calls are run as well, so a late one would not go unnoticed.
  vi.runAllTimers();
  expect(compute).not.toHaveBeenCalled();
});
