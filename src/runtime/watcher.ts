import type { BaseModel, ModelData } from "./models/base-model";

/** Which fields of which models a watch follows: [model name, field names] by key. */
export type Subscriptions = Record<string, readonly [model: string, fields: readonly string[]]>;

/** The followed fields under the same keys; null while a model is not registered. */
export type WatchedValues = Record<string, ModelData | null>;

export interface WatchOptions {
  /** The registered name of a model that the functions get as well. While it is missing, nothing is called. */
  targetModelType?: string;
  /** Whether several changes in a short time may become one call; unless told otherwise, they do. */
  async?: boolean;
  /** Whether to wait for the first change instead of starting with the values as they are. */
  skipFirst?: boolean;
  /** Whether a missing target model is an error. */
  strict?: boolean;
}

/** Gets the target model, too, if the options name one. */
export type ChangeHandler = (values: WatchedValues, target: BaseModel | null) => unknown;

/** `R` holds the fields of the target model that are computed. */
export type ComputedArguments<R extends object> = [
  targetModelType: string,
  keys: readonly (keyof R & string)[],
  subscriptions: Subscriptions,
  compute: (values: WatchedValues, target: BaseModel) => R,
  onChanged?: (computed: R, target: BaseModel) => unknown,
  options?: WatchOptions,
];

/** Follows the fields of several models at once. Controllers reach it with `watch` and `computedValues`. */
export interface Watcher {
  /** Calls `onChange` with the fields, and `onApply` with what comes of that. */
  watch(
    subscriptions: Subscriptions,
    onChange: ChangeHandler,
    onApply?: (result: unknown, target: BaseModel | null) => unknown,
    options?: WatchOptions,
  ): number;
  /**
   * Keeps fields of the target model as `compute` makes them of the followed ones. `onChanged` hears them when any of
   * them has become another.
   */
  computedValues<R extends object>(...args: ComputedArguments<R>): number;
  unwatch(id: number): void;
}

declare module "./names/params" {
  interface Params {
    watcher: Watcher;
  }
}
