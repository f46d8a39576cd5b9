/*
 * Times two ways of copying nested data that hand back the earlier copy when nothing has changed,
 * next to `copyShared`, `deepEqual` and `structuredClone`. The 5000 rows are copied once by
 * `copyShared`, `copy2` and `copy3`, and those copies then serve as the earlier value in the
 * repeated runs. Identity is asserted before the timing starts; the timings themselves have no
 * limit and are only printed.
 */
import { expect, test } from "vitest";
import { isValidElement } from "preact";
import { copyShared, deepEqual } from "../deep-equal";

const row = (i: number) => ({ id: i, name: `game ${i}`, provider: "p", rtp: 96.5, lines: 20, image: `https://x/${i}.png`, tags: ["a", "b"], currencies: { EUR: 1, USD: 2 }, isNew: false, rank: i, a: 1, b: 2, c: 3, d: 4 });
/**
 * The median in milliseconds: of 25 sorted runs, index 12 has twelve on either side, so a single
 * slow run hardly shifts it.
 */
const med = (fn: () => void) => { const t: number[] = []; for (let i = 0; i < 25; i++) { const s = performance.now(); fn(); t.push(performance.now() - s); } return t.sort((a, b) => a - b)[12]!.toFixed(2); };
function isPlain2(value: unknown): value is Record<string, unknown> | unknown[] {
  if (typeof value !== "object" || value === null) return false;
  if (Array.isArray(value)) return true;
  const prototype = Object.getPrototypeOf(value);
  return (prototype === Object.prototype || prototype === null) && !isValidElement(value);
}
function copy2<T>(value: T, earlier?: unknown): T {
  if (!isPlain2(value)) return value;
  // An array is matched only with an array: [] and {} both have no keys and would otherwise pass
  // as the same.
  const old = (isPlain2(earlier) && Array.isArray(earlier) === Array.isArray(value) ? earlier : undefined) as Record<string, unknown> | undefined;
  const copy = (Array.isArray(value) ? [...value] : { ...value }) as Record<string, unknown>;
  const names = Object.keys(copy);
  let same = old !== undefined && Object.keys(old).length === names.length;
  for (const name of names) {
    const member = copy[name];
    const before = old?.[name];
    const after = typeof member === "object" ? copy2(member, before) : member;
    if (after !== member) copy[name] = after;
    // With equal numbers of keys, {a: undefined} after {b: undefined} reads undefined on both
    // sides; only the ownership check tells them apart.
    same &&= Object.is(before, after) && (after !== undefined || Object.hasOwn(old as object, name));
  }
  return (same ? old : copy) as T;
}
function copy3<T>(value: T, earlier?: unknown): T {
  if (Array.isArray(value)) {
    const old = Array.isArray(earlier) ? earlier : [];
    let same = old.length === value.length && Array.isArray(earlier);
    const copy = value.map((item, i) => { const before = old[i]; const after = typeof item === "object" ? copy3(item, before) : item; same &&= Object.is(before, after); return after; });
    return (same ? earlier : copy) as T;
  }
  if (!isPlain2(value)) return value;
  const old = (isPlain2(earlier) && !Array.isArray(earlier) ? earlier : undefined) as Record<string, unknown> | undefined;
  const copy = { ...value } as Record<string, unknown>;
  let count = 0, same = old !== undefined;
  for (const name in copy) {
    count++;
    const member = copy[name];
    const before = old?.[name];
    let after = member;
    if (typeof member === "object") { after = copy3(member, before); copy[name] = after; }
    same &&= Object.is(before, after) && (after !== undefined || name in (old as object));
  }
  // Takes the earlier object's keys off the count, so that a removed one shows: {a: 1} after {a:
  // 1, b: 2} gives 1 - 2 = -1, and the new copy is returned.
  if (same) for (const _ in old) count--;
  return (same && count === 0 ? old : copy) as T;
}
test("perf", () => {
  const rows = Array.from({ length: 5000 }, (_, i) => row(i));
  const first = copyShared(rows);
  const second = copy2(rows), third = copy3(rows);
  expect(copy2(rows, second)).toBe(second); expect(copy3(rows, third)).toBe(third);
  const out = [
    `copy2 new ${med(() => copy2(rows))}`,
    `copy2 again ${med(() => copy2(rows, second))}`,
    `copy3 new ${med(() => copy3(rows))}`,
    `copy3 again ${med(() => copy3(rows, third))}`,
    `copy new ${med(() => copyShared(rows))}`,
    `copy again ${med(() => copyShared(rows, first))}`,
    `equal content ${med(() => deepEqual(rows, first))}`,
    `structuredClone ${med(() => structuredClone(rows))}`,
  ];
  // Changed only now, since the repeated runs above need rows with the same content as the earlier
  // copies.
  rows[7] = row(99999);
  const next = copyShared(rows, first);
  out.push(`equal one row ${med(() => deepEqual(next, first))}`, `copy one row ${med(() => copyShared(rows, first))}`);
  console.log(out.join("\n"));
  expect(1).toBe(1);
});
