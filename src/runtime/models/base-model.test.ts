/*
 * Puts a model through single changes, batches, nested changes, failing listeners and throttled
 * sending, and compares what its listeners heard. The listeners of one model write to one list,
 * which `take` empties, so an expectation covers only what came since the last `take`. A change
 * sent at once adds four entries: the field's name, the batch, the answer of `getChangedData`, and
 * the batch's keys.
 */
import { expect, test, vi } from "vitest";
import { BaseModel, type ModelOptions } from "./base-model";

interface Data {
  a: number;
  b: number | null;
  list: object[];
}

function createModel(options: ModelOptions = {}) {
  const model = new BaseModel<Data>("M", { a: 0, b: 0, list: [] }, options);
  const events: unknown[] = [];
  model.addListener("PARAM_CHANGED", ({ name }) => events.push(name));
  // `getChangedData` has to be asked inside the listener, as it answers only while a batch is
  // delivered.
  model.addListener("DATA_CHANGED", (batch) => events.push({ ...batch }, model.getChangedData(["b", "a"])));
  model.addListener("UPDATED", (batch) => events.push(Object.keys(batch)));
  return { model, take: () => events.splice(0) };
}

test("a change is told at once, several as one batch when they are held back", () => {
  const { model, take } = createModel();
  model.setParam("a", 1);
  expect(take()).toEqual(["a", { a: 1 }, { a: 1 }, ["a"]]);
  expect(model.getChangedData()).toBe(undefined);

  model.batch(() => {
    model.setParam("a", 2);
    model.batch(() => model.setParam("b", null));
    model.setParam("a", 3);
    expect(take()).toEqual(["a", "b", "a"]);
  });
  // The changed fields were noted as a, b, a; the record made of them holds "a" once, with its
  // last value 3.
  expect(take()).toEqual([{ a: 3, b: null }, { b: null, a: 3 }, ["a", "b"]]);

  model.lock();
  // The model was locked before the batch, so the failing batch leaves it locked, and the 4 set
  // next waits for `unlock`.
  expect(() =>
    model.batch(() => {
      throw new Error("in the batch");
    }),
  ).toThrow("in the batch");
  model.setParam("a", 4);
  expect(take()).toEqual(["a"]);
  model.unlock();
  expect(take()).toHaveLength(3);
});

test("only another value is a change", () => {
  const { model, take } = createModel();
  const list: object[] = [];
  expect([model.setParam("a", 0), model.setParam("a", undefined as never), model.setParam("list", list)]).toEqual([
    0,
    undefined,
    list,
  ]);
  model.setParam("list", [], true);
  expect(take()).toEqual([]);
  expect(model.getParam("list")).not.toBe(list);
  // The same list is forced, so it is announced even though it is empty; the forced new empty list
  // above was stored in silence.
  model.setParam("list", model.getParam("list"), true);
  model.setParam("list", [{}]);
  model.setParam("list", [{}]);
  expect(take().filter((event) => event === "list")).toHaveLength(3);
  expect([model.hasParam("a"), model.hasParam("c"), model.hasParam("toString")]).toEqual([true, false, false]);
});

test("a change made by a listener is a batch of its own, and the outer one is told to the end", () => {
  const { model, take } = createModel();
  const heard: unknown[] = [];
  model.addListener("UPDATED", () => model.setParam("b", 5));
  model.addListener("UPDATED", () => heard.push(model.getChangedData()));
  model.setParam("a", 1);
  // The inner batch is delivered whole while the outer one is still at its "UPDATED" listeners.
  // Setting "b" to 5 again changes nothing, which ends the recursion.
  expect(heard).toEqual([{ b: 5 }, { a: 1 }]);
  expect(take()).toHaveLength(8);
});

test("a listener that fails keeps no change from the others", () => {
  const { model, take } = createModel();
  const fail = (event: string) => () => {
    throw new Error(event);
  };
  const later = vi.fn();
  model.addListener("PARAM_CHANGED", fail("PARAM_CHANGED"));
  model.addListener("UPDATED", fail("UPDATED"));
  model.addListener("UPDATED", later);
  // Both listeners throw, and the later error replaces the earlier one on its way through
  // `finally`.
  expect(() => model.setParam("a", 1)).toThrow("UPDATED");
  expect(later).toHaveBeenCalledWith({ a: 1 });
  expect(take()).toHaveLength(4);
  expect(model.getChangedData()).toBe(undefined);
});

test("an asynchronous model sends its batches at intervals", () => {
  vi.useFakeTimers();
  const { model, take } = createModel({ async: true });
  model.setParam("a", 1);
  take();
  model.setParam("a", 2);
  model.setParam("b", 2);
  expect(take()).toEqual(["a", "b"]);
  vi.advanceTimersByTime(50);
  expect(take()[0]).toEqual({ a: 2, b: 2 });
  vi.advanceTimersByTime(500);
  expect(take()).toEqual([]);
  // Only left-out options make a model asynchronous; an empty record does not.
  expect([new BaseModel("M").isAsync(), new BaseModel("M", {}, {}).isAsync()]).toEqual([true, false]);

  model.setParam("a", 3);
  model.destroy();
  take();
  model.setParam("b", 3);
  vi.runAllTimers();
  expect([take(), model.getData()]).toEqual([[], { a: 3, b: 3, list: [] }]);
  vi.useRealTimers();
});
