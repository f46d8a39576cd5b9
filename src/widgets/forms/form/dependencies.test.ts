/*
 * Runs small field lists through the dependency rules and checks which values and attributes come
 * out. Each test goes through `change`, which reads the rules and builds the parameters from the
 * same list, then lets `settle` carry the named changes onwards. No state is shared between tests.
 */
import { expect, test } from "vitest";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import { readDependencies, settle } from "./dependencies";
import { byName } from "./description";

const hiddenBy = (name: string, value: unknown, more: Partial<FieldDescription> = {}) => ({
  ...more,
  depends: [{ name, place: "hidden", condition: "equally", value }] as const,
});

function change(
  fields: (Partial<FieldDescription> & { name: string })[],
  values: Record<string, unknown>,
  changed: string[],
  kept?: string[],
) {
  // The tests give only the properties that matter to them, so the cast stands in for full
  // descriptions.
  const described = fields as FieldDescription[];
  const content = { parameters: byName(described), values };
  // An empty `kept` still becomes a set, which `settle` takes as a step arriving; leaving it out
  // means an ordinary change.
  return settle(readDependencies(described), content, changed, kept && new Set(kept));
}

test("a field is hidden and emptied with the one that repeats it, and only when something changes", () => {
  const fields = [
    { name: "a" },
    { name: "b", ...hiddenBy("a", "x") },
    { name: "b_confirm", confirmField: "b" },
    { name: "c", ...hiddenBy("a", "x", { dontResetDependsValue: true }) },
  ];
  const hidden = change(fields, { a: "x", b: "1", b_confirm: "1", c: "1" }, ["a"]);
  expect(hidden.values).toEqual({ a: "x", b: "", b_confirm: "", c: "1" });
  expect(Object.values(hidden.parameters).map((field) => field.hidden)).toEqual([undefined, true, true, true]);
  const content = { a: "y", b: "1", b_confirm: "1", c: "1" };
  // With "y" the rule yields false, which equals the unset `hidden`, so the very same object must
  // come back.
  expect(change(fields, content, ["a"]).values).toBe(content);
  // What the player has entered was right when they did.
  expect(change(fields, { ...content, a: "x" }, ["a"], ["b", "b_confirm"]).values).toEqual({ ...content, a: "x" });
});

test("an attribute that is not set is the same as one that is off", () => {
  const seen = { name: "a", origin: "hidden", place: "required", condition: "equally", value: false } as const;
  const fields = [{ name: "a" }, { name: "b", depends: [seen, { name: "a", origin: "disabled" } as const] }];
  // The unset `hidden` equals false, so `required` turns true and empties `b` to ""; the second
  // rule then copies the unset `disabled` as null.
  const { parameters, values } = change(fields, { b: "1" }, ["a"]);
  expect([parameters.b?.required, values.b]).toEqual([true, null]);
});

test("a step that arrives filled in loses only what it does not show", () => {
  const fields = [
    { name: "a" },
    { name: "b", depends: [{ name: "a", place: "telMask" }] },
    { name: "c", ...hiddenBy("a", "x") },
  ] as const;
  const values = { a: "x", b: "1", c: "1" };
  // `telMask` becomes "x" either way, but only without `kept` does that empty `b`.
  expect(change(fields as never, values, ["a"], []).values).toEqual({ a: "x", b: "1", c: "" });
  expect(change(fields as never, values, ["a"]).values).toEqual({ a: "x", b: "", c: "" });
});

test("a value goes on from field to field, and a chain without an end is cut", () => {
  const copies = [{ name: "a" }, { name: "b", depends: [{ name: "a" }] }, { name: "c", depends: [{ name: "b" }] }];
  expect(change(copies, { a: "1", b: "2" }, ["a"]).values).toEqual({ a: "1", b: "1", c: "1" });
  const circle = [
    { name: "a", depends: [{ name: "b", condition: "unequal", value: true }] },
    { name: "b", depends: [{ name: "a", condition: "equally", value: true }] },
  ] as const;
  // Each write flips the other field again until the limit on changes stops it, so only an end is
  // expected, not particular values.
  expect(change(circle as never, { a: true, b: false }, ["a"]).values).toBeTruthy();
});
