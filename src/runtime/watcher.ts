/** Which fields of which models a watch follows: [model name, field names] by key. */
export type Subscriptions = Record<string, [model: string, fields: readonly string[]]>;

// biome-ignore lint/suspicious/noExplicitAny: the followed values have the types of their models' fields
type WatchedValues = any;

export interface WatchOptions {
  async?: boolean;
  skipFirst?: boolean;
  computed?: boolean;
  strict?: boolean;
  targetModelType?: string;
}

/** Follows the fields of several models at once. Controllers reach it with `watch` and `computedValues`. */
export interface Watcher {
  watch(
    subscriptions: Subscriptions,
    onChange: (values: WatchedValues) => unknown,
    onApply?: unknown,
    options?: WatchOptions,
  ): number;
  computedValues(
    targetModel: string,
    keys: readonly string[],
    subscriptions: Subscriptions,
    compute: (values: WatchedValues) => unknown,
    onChanged?: () => void,
    options?: WatchOptions,
  ): number;
  unwatch(id: number): void;
}

declare module "./names/params" {
  interface Params {
    watcher: Watcher;
  }
}
