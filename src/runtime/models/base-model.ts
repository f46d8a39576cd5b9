import type { BaseController } from "../controllers/base-controller";
import { checkField } from "../dev-hints";
import { Emitter } from "../facade/emitter";
import { Facade } from "../facade/facade";
import type { AnyParamName, ParamValue } from "../names/params";
import type { ControllerName, ControllerOf } from "../names/registry";
import { throttle } from "../timing";

/** What a model announces on itself; these events do not travel on the bus. */
export interface ModelEvents {
  /** One changed field, at each change. */
  PARAM_CHANGED: { name: string; value: unknown };
  /** The changed fields with their values, once for each batch. */
  DATA_CHANGED: Record<string, unknown>;
  /** The same record, right after DATA_CHANGED; containers draw on it. */
  UPDATED: Record<string, unknown>;
  /** A form is to be sent: the containers that show it do so. Some models add what they hold. */
  SEND_FORM_DATA: Record<string, unknown> | undefined;
  /** The player has picked a file. */
  FILE_INPUT_CHANGED: { fileInputKey: string; fileData: unknown };
}

export type ModelEventName = keyof ModelEvents;

export interface ModelOptions {
  /** Batches go out at most once in "throttleModelChangesDelay" milliseconds instead of with each change. */
  async?: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: the registry holds models of every kind of data
export type ModelData = Record<string, any>;

/**
 * A record of named fields that announces its changes: each one at once, and the changed fields as a batch.
 *
 * `D` describes the fields. It is an interface of the model's file, so that readers see at one glance what the
 * model holds. They hold simple values, records and lists: in a map or an object of a class that is changed in place
 * no container sees the change.
 */
export class BaseModel<D extends object = ModelData> {
  static readonly kind = "model";

  /** It has been removed. */
  isGone = false;
  _locked = false;
  _data: D;
  _changedFields: string[] = [];
  _processChangedFields: string[] = [];
  readonly _opt: ModelOptions;
  readonly #events = new Emitter();
  readonly #dispatchThrottled: () => void;

  constructor(
    readonly _type: string = "UNKNOWN",
    data: D = {} as D,
    options: ModelOptions = { async: true },
  ) {
    this._data = { ...data };
    this._opt = options;
    this.#dispatchThrottled = throttle(this.getGlobalParam("throttleModelChangesDelay") ?? 50, () =>
      this.dispatchChange(),
    );
  }

  /** Runs when the model is registered, before anybody can find it. */
  init(): void {}

  /** Runs when the model is removed: nobody hears it any more. */
  destroy(): void {
    this.isGone = true;
    this.#events.removeAllListeners();
  }

  /** Holds the batches back, so that several changes go out as one. */
  lock(): void {
    this._locked = true;
  }

  unlock(): void {
    this._locked = false;
    this.onChange();
  }

  /**
   * Makes several changes one batch. Unlike `lock` and `unlock` it also lets go when a change fails, and inside
   * another batch it leaves the sending to that one.
   */
  batch<T>(change: () => T): T {
    const isInside = this._locked;
    this.lock();
    try {
      return change();
    } finally {
      if (!isInside) {
        this.unlock();
      }
    }
  }

  hasParam(name: string): boolean {
    return Object.hasOwn(this._data, name) && (this._data as ModelData)[name] !== undefined;
  }

  getParam<K extends keyof D>(name: K): D[K] {
    return this._data[name];
  }

  /**
   * Stores a value and announces it if it is another one. A new record or list counts as another one whatever it
   * holds, except that an empty list in place of an empty list changes nothing.
   */
  setParam<K extends keyof D & string>(name: K, value: Exclude<D[K], undefined>, force = false): D[K] | undefined {
    if (!name || value === undefined) {
      return undefined;
    }
    if (import.meta.env.DEV) {
      checkField(this, name);
    }
    const old = this._data[name];
    const bothEmpty =
      old !== value && Array.isArray(old) && Array.isArray(value) && old.length === 0 && value.length === 0;
    this._data[name] = value;
    if ((force || old !== value) && !bothEmpty) {
      this.onChangeParam(name);
    }
    return value;
  }

  /** Stores several fields as one batch. */
  setParams(values: Partial<D>): void {
    this.batch(() => {
      for (const [name, value] of Object.entries(values)) {
        this.setParam(name as keyof D & string, value as never);
      }
    });
  }

  /** A new record of the named fields, or of all. */
  getData<K extends keyof D>(names?: readonly K[]): Pick<D, K> {
    if (!names) {
      return { ...this._data };
    }
    return Object.fromEntries(names.map((name) => [name, this._data[name]])) as Pick<D, K>;
  }

  /** While a batch is delivered: its fields, or those of the named ones that are in it. Otherwise nothing. */
  getChangedData(names?: readonly (keyof D & string)[]): Partial<D> | undefined {
    const batch = this._processChangedFields as (keyof D & string)[];
    const changed = names ? names.filter((name) => batch.includes(name)) : batch;
    return changed.length > 0 ? (this.getData(changed) as Partial<D>) : undefined;
  }

  pushChangedField(name: string): void {
    this._changedFields.push(name);
  }

  setChangedFields(names: string[]): void {
    this._changedFields = names;
  }

  getChangedFields(): string[] {
    return this._changedFields;
  }

  setProcessChangedFields(names: string[]): void {
    this._processChangedFields = names;
  }

  getProcessChangedFields(): string[] {
    return this._processChangedFields;
  }

  /** Announces a field, also one whose list or record was changed in place. */
  onChangeParam(name: keyof D & string): void {
    this.pushChangedField(name);
    try {
      this.emit("PARAM_CHANGED", { name, value: this._data[name] });
    } finally {
      this.onChange();
    }
  }

  onChange(): void {
    if (this.isAsync()) {
      this.#dispatchThrottled();
    } else {
      this.sendChanges();
    }
  }

  dispatchChange(): void {
    this.sendChanges();
  }

  sendChanges(): void {
    if (this._locked || this._changedFields.length === 0) {
      return;
    }
    const outerBatch = this._processChangedFields;
    this._processChangedFields = this._changedFields;
    this._changedFields = [];
    const batch = this.getData(this._processChangedFields as (keyof D)[]);
    try {
      this.emit("DATA_CHANGED", batch);
    } finally {
      try {
        this.emit("UPDATED", batch);
      } finally {
        // A change made by a listener is a batch inside a batch: who hears the outer one later still asks for its fields.
        this._processChangedFields = outerBatch;
      }
    }
  }

  addListener<E extends ModelEventName>(event: E, listener: (data: ModelEvents[E]) => unknown): void {
    this.#events.addListener(event, listener);
  }

  removeListener<E extends ModelEventName>(event: E, listener: (data: ModelEvents[E]) => unknown): void {
    this.#events.removeListener(event, listener);
  }

  /**
   * Everybody hears it, also when a listener fails: a change is told only once, and who misses it shows an old amount
   * from then on. The error reaches whoever made the change.
   */
  emit<E extends ModelEventName>(event: E, data?: ModelEvents[E]): void {
    this.#events.emitToAll(event, data);
  }

  getType(): string {
    return this._type;
  }

  toString(): string {
    return this._type;
  }

  getGlobalParam<N extends AnyParamName>(name: N): ParamValue<N> {
    return Facade.instance().getParam(name) as ParamValue<N>;
  }

  getController<N extends ControllerName>(name: N): ControllerOf<N> | undefined {
    return Facade.instance().getController(name) as (BaseController & ControllerOf<N>) | undefined;
  }

  isAsync(): boolean {
    return this._opt.async === true;
  }
}

declare module "../names/params" {
  interface Params {
    /** Milliseconds between two batches of an asynchronous model. */
    throttleModelChangesDelay: number;
  }
}
