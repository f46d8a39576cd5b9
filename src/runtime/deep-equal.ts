import { isValidElement } from "preact";

type PlainRecord = Record<string, unknown>;

/** A record can be compared and copied member by member, as a list can. Everything else is one value. */
export function isRecord(value: unknown): value is PlainRecord {
  if (typeof value !== "object" || value === null || isValidElement(value)) {
    return false;
  }
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/**
 * Whether two values have the same content. Elements are equal when type, key and props are; their other members
 * lead back to the tree that they stand in.
 */
export function deepEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) {
    return true;
  }
  if (isValidElement(a) && isValidElement(b)) {
    return a.type === b.type && a.key === b.key && deepEqual(a.props, b.props);
  }
  if (a instanceof Date && b instanceof Date) {
    return a.getTime() === b.getTime();
  }
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => deepEqual(item, b[index]));
  }
  if (!isRecord(a) || !isRecord(b)) {
    return false;
  }
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && deepEqual(a[name], b[name]))
  );
}

/**
 * A deep copy of plain data that keeps the parts of an earlier copy which have not changed. Whoever compares two
 * such copies sees at once, by identity, what is the same: a list of thousands costs nothing when another field
 * changes, and one row when one row does.
 */
export function copyShared<T>(value: T, earlier?: unknown): T {
  if (Array.isArray(value)) {
    return copyList(value, Array.isArray(earlier) ? earlier : undefined) as T;
  }
  return isRecord(value) ? (copyRecord(value, isRecord(earlier) ? earlier : undefined) as T) : value;
}

function copyList(list: readonly unknown[], earlier?: readonly unknown[]): readonly unknown[] {
  const copy = list.map((item, index) => copyShared(item, earlier?.[index]));
  const isSame = earlier?.length === copy.length && copy.every((item, index) => Object.is(item, earlier[index]));
  return isSame ? earlier : copy;
}

function copyRecord(record: PlainRecord, earlier?: PlainRecord): PlainRecord {
  // Copied whole and then mended: much faster than member by member.
  const copy = { ...record };
  for (const name in copy) {
    if (typeof copy[name] === "object") {
      copy[name] = copyShared(copy[name], earlier?.[name]);
    }
  }
  return earlier && hasSameMembers(copy, earlier) ? earlier : copy;
}

/** Counts the names instead of listing them: it runs for every row of a list. */
function hasSameMembers(a: PlainRecord, b: PlainRecord): boolean {
  let more = 0;
  for (const name in a) {
    if (!Object.is(a[name], b[name]) || !(name in b)) {
      return false;
    }
    more += 1;
  }
  for (const _name in b) {
    more -= 1;
  }
  return more === 0;
}
