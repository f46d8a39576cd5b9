import { isValidElement } from "preact";

/** Records and lists: what can be compared and copied member by member. Everything else is one value. */
export function isPlain(value: unknown): value is Record<string, unknown> | unknown[] {
  if (typeof value !== "object" || value === null || isValidElement(value)) {
    return false;
  }
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === Array.prototype || prototype === null;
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
  if (!isPlain(a) || !isPlain(b) || Array.isArray(a) !== Array.isArray(b)) {
    return false;
  }
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && deepEqual(member(a, name), member(b, name)))
  );
}

/**
 * A deep copy of plain data that keeps the parts of an earlier copy which have not changed. Whoever compares two
 * such copies sees at once, by identity, what is the same: a list of thousands costs nothing when another field
 * changes, and one row when one row does.
 */
export function copyShared<T>(value: T, earlier?: unknown): T {
  if (!isPlain(value)) {
    return value;
  }
  const old = isPlain(earlier) && Array.isArray(earlier) === Array.isArray(value) ? earlier : undefined;
  const names = Object.keys(value);
  const copy = (Array.isArray(value) ? [] : {}) as Record<string, unknown>;
  let same = old !== undefined && Object.keys(old).length === names.length;
  for (const name of names) {
    const before = old && member(old, name);
    const after = copyShared(member(value, name), before);
    same &&= Object.is(before, after) && Object.hasOwn(old as object, name);
    copy[name] = after;
  }
  return (same ? old : copy) as T;
}

function member(container: Record<string, unknown> | unknown[], name: string): unknown {
  return (container as Record<string, unknown>)[name];
}
