const CACHE_SIZE = 1000;

type Key = string | number | boolean | null | undefined;
// biome-ignore lint/suspicious/noExplicitAny: any method may be bound
type Method = (...args: any[]) => unknown;

const caches = new WeakMap<object, Map<string, Method>>();

/**
 * A method bound to its object, a key and further arguments; the same callback for the same method and key, so that
 * the children who get it do not draw again. One change handler for each input of a form is made this way.
 */
export function bindCache(target: object, method: Method, key?: Key, ...args: unknown[]): Method {
  if (key !== null && (typeof key === "object" || typeof key === "function" || typeof key === "symbol")) {
    throw new Error("key must be of simple type");
  }
  if (typeof method !== "function") {
    throw new Error("method must be of function type");
  }
  if (!method.name) {
    throw new Error("funcName should not be empty");
  }
  let cache = caches.get(target);
  if (!cache) {
    cache = new Map();
    caches.set(target, cache);
  }
  const cacheKey = `${method.name}__${key}`;
  const bound = cache.get(cacheKey) ?? method.bind(target, key, ...args);
  cache.set(cacheKey, bound);
  if (cache.size > CACHE_SIZE) {
    cache.clear();
  }
  return bound;
}
