/** What a group of results depends on: whoever changes that clears the groups of the type. */
export type CacheType = "NONE" | "MONEY_FORMAT" | "TIME_FORMAT";

interface CacheGroup {
  type: CacheType;
  results: Map<string, unknown>;
}

/** Keeps the results of functions that depend on nothing but their arguments. */
export class CacheHelper {
  readonly #groups = new Map<string, CacheGroup>();

  memoize<A extends unknown[], R>(fn: (...args: A) => R): (...args: A) => R {
    return this.memoizeLimited(fn, Number.POSITIVE_INFINITY);
  }

  /** Keeps the `size` latest results. `serializer` makes one text of the arguments, the same for the same result. */
  memoizeLimited<A extends unknown[], R>(
    fn: (...args: A) => R,
    size = 10,
    serializer: (...args: A) => string = keyOf,
  ): (...args: A) => R {
    const results = new Map<string, unknown>();
    return remember(fn, () => results, size, serializer);
  }

  /** Functions of one type and name share their results. */
  memoizeGroup<A extends unknown[], R>(
    fn: (...args: A) => R,
    name = "none",
    type: CacheType = "NONE",
    size = 10,
  ): (...args: A) => R {
    return remember(fn, () => this.getResults(name, type), size, keyOf);
  }

  clearCacheByTypes(types: readonly CacheType[]): void {
    for (const [key, { type }] of this.#groups) {
      if (types.includes(type)) {
        this.#groups.delete(key);
      }
    }
  }

  private getResults(name: string, type: CacheType): Map<string, unknown> {
    const key = `${type}_${name}`;
    let group = this.#groups.get(key);
    if (!group) {
      group = { type, results: new Map() };
      this.#groups.set(key, group);
    }
    return group.results;
  }
}

function remember<A extends unknown[], R>(
  fn: (...args: A) => R,
  getResults: () => Map<string, unknown>,
  size: number,
  serializer: (...args: A) => string,
): (...args: A) => R {
  return function (this: unknown, ...args: A): R {
    const key = serializer(...args);
    const known = getResults();
    if (known.has(key)) {
      return known.get(key) as R;
    }
    const result = fn.apply(this, args);
    // Asked for again: the function itself may have cleared the group.
    const results = getResults();
    results.set(key, result);
    if (results.size > size) {
      // A map keeps the order in which its keys came: the first is the oldest.
      results.delete(results.keys().next().value as string);
    }
    return result;
  };
}

/** A text for arguments made of plain data: the same for equal values, and for no others. */
function keyOf(...args: unknown[]): string {
  return args.map(textOf).join();
}

function textOf(value: unknown): string {
  if (typeof value === "string") {
    return JSON.stringify(value);
  }
  if (typeof value !== "object" || value === null) {
    return String(value);
  }
  if (Array.isArray(value)) {
    return `[${value.map(textOf)}]`;
  }
  if (value instanceof Date) {
    return `@${value.getTime()}`;
  }
  const fields = Object.entries(value).map(([name, member]) => `${JSON.stringify(name)}:${textOf(member)}`);
  return `{${fields.sort()}}`;
}

declare module "../../runtime/names/params" {
  interface Params {
    cacheHelper: CacheHelper;
  }
}
