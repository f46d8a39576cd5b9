/*
 * Runs callbacks with the current values of chosen fields of named models, by default once at the
 * start and again when such a field changes or a model comes or goes. `watch` follows the models
 * through `#follow`; a trigger passes the optional throttle, then `readValues`, the handler and
 * `onApply`. `computedValues` is a watch whose results are written into a target model. The map of
 * running watches also decides whether an evaluation that was held back may still run.
 */
import { deepEqual } from "../../runtime/deep-equal";
import { Emitter } from "../../runtime/facade/emitter";
import { Facade } from "../../runtime/facade/facade";
import type { BaseModel } from "../../runtime/models/base-model";
import { throttle } from "../../runtime/timing";
import type * as runtime from "../../runtime/watcher";

const findModel = (name: string) => Facade.instance().getModel(name);

export class Watcher implements runtime.Watcher {
  readonly #throttleDelay: number;
  /** What ends each watch, by its id. */
  readonly #watches = new Map<number, () => void>();
  /** Tells by name which models have come or gone. */
  readonly #registry = new Emitter();
  #lastId = 0;

  constructor({ throttleDelay = 50 } = {}) {
    this.#throttleDelay = throttleDelay;
    for (const event of ["MODEL_REGISTERED", "MODEL_UNREGISTERED"]) {
      // Passed on under the model's name, so that a watch hears just of the models it subscribes
      // to.
      Facade.instance().addNotificationListener(event, (name) => this.#registry.emitToAll(name));
    }
  }

  watch(
    subscriptions: runtime.Subscriptions,
    onChange: runtime.ChangeHandler,
    onApply?: (result: unknown, target: BaseModel | null) => unknown,
    { async = true, skipFirst = false, strict = false, targetModelType }: runtime.WatchOptions = {},
  ): number {
    checkArguments(subscriptions, onChange);
    const id = ++this.#lastId;
    const evaluate = () => {
      // Null means that no target was asked for, and the run goes on. Undefined means that the
      // named model was not found: the run is skipped, or throws with `strict`.
      const target = targetModelType ? findModel(targetModelType) : null;
      // A throttled run may still be waiting when its watch ends; without this check the handler
      // would be called after `unwatch`.
      const hasEnded = !this.#watches.has(id);
      if (hasEnded || (target === undefined && !strict)) {
        return;
      }
      if (target === undefined) {
        throw new Error(`Target model "${targetModelType}" not exist.`);
      }
      const result = onChange(readValues(subscriptions), target);
      onApply?.(result, target);
    };
    const run = async ? throttle(this.#throttleDelay, evaluate) : evaluate;
    const stops = Object.values(subscriptions).map(([model, fields]) => this.#follow(model, fields, run));
    // Has to come before the first run, because `evaluate` does nothing for an id that is not in
    // the map.
    this.#watches.set(id, () => stops.forEach((stop) => stop()));
    try {
      if (!skipFirst) {
        run();
      }
    } catch (error) {
      // Nobody gets the id with which the watch could be ended.
      this.unwatch(id);
      throw error;
    }
    return id;
  }

  computedValues<R extends object>(
    ...[targetModelType, keys, subscriptions, compute, onChanged, options]: runtime.ComputedArguments<R>
  ): number {
    if (!targetModelType) {
      throw new Error("Incorrect value of targetModelType");
    }
    if (!keys?.length) {
      throw new Error('"computedValues" must be an array of keys');
    }
    const write = (computed: R, target: BaseModel) => {
      const missing = keys.find((key) => !target.hasParam(key));
      if (missing) {
        throw new Error(`Param "${missing}" not exist in "${targetModelType}".`);
      }
      // An undefined result leaves its key alone, and equal values are not written: with `a` at 1
      // and `b` at 2, a result of { a: 1, b: 3 } sets `b` alone.
      const changed = keys.filter(
        (key) => computed[key] !== undefined && !deepEqual(target.getParam(key), computed[key]),
      );
      if (changed.length > 0) {
        target.setParams(Object.fromEntries(changed.map((key) => [key, computed[key]])));
        onChanged?.(target.getData(keys) as R, target);
      }
    };
    return this.watch(
      subscriptions,
      compute as runtime.ChangeHandler,
      (computed, target) => write(computed as R, target as BaseModel),
      { ...options, targetModelType },
    );
  }

  unwatch(id: number): void {
    this.#watches.get(id)?.();
    this.#watches.delete(id);
  }

  unwatchAll(): void {
    for (const id of this.#watches.keys()) {
      this.unwatch(id);
    }
  }

  /** Runs after each change of the fields, and when the model comes or goes. Returns what ends that. */
  #follow(name: string, fields: readonly string[], run: () => void): () => void {
    const onChange = (changes: object) => {
      // A field counts as changed when its key is present, whatever the value. With an empty list
      // only the model's coming and going causes a run.
      if (fields.some((field) => field in changes)) {
        run();
      }
    };
    const subscribe = () => findModel(name)?.addListener("DATA_CHANGED", onChange);
    const onRegistry = () => {
      subscribe();
      run();
    };
    subscribe();
    this.#registry.addListener(name, onRegistry);
    return () => {
      findModel(name)?.removeListener("DATA_CHANGED", onChange);
      this.#registry.removeListener(name, onRegistry);
    };
  }
}

function checkArguments(subscriptions: runtime.Subscriptions, onChange: unknown): void {
  if (typeof onChange !== "function") {
    throw new TypeError("onChange must be a function");
  }
  for (const [model, fields] of Object.values(subscriptions)) {
    if (!model) {
      throw new Error('Incorrect modelType of "subscriptionData"');
    }
    if (!fields) {
      throw new Error('Incorrect params of "subscriptionData"');
    }
  }
}

/**
 * An absent model gives null under its key instead of an object, so handlers have to expect both.
 */
function readValues(subscriptions: runtime.Subscriptions): runtime.WatchedValues {
  const values = Object.entries(subscriptions).map(([key, [model, fields]]) => [
    key,
    findModel(model)?.getData(fields) ?? null,
  ]);
  return Object.fromEntries(values);
}
