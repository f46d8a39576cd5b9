import { BaseAnimation } from "../animation/base-animation";
import { copyShared, deepEqual, isRecord } from "../deep-equal";
import { checkMount, checkShownModel, markMissingFields } from "../dev-hints";
import type { Listener } from "../facade/emitter";
import { Facade } from "../facade/facade";
import type { ModelEventName, ModelEvents } from "../models/base-model";
import type { NotificationName, SendArguments } from "../names/notifications";
import type { AnyParamName } from "../names/params";
import type { ModelField, ModelName } from "../names/registry";
import { ScopeUtil } from "../scope-util";
import { warnOnce } from "../warn-once";
import { BaseComponent, type ThemedProps } from "./base-component";
import type { CommonContextValue, RootContextValue } from "./contexts";
import { createDeepModifiers, createDeepNativeProps } from "./native-props";

export interface ContainerProps extends ThemedProps {
  scopeName?: string;
  commonContext?: CommonContextValue | null;
}

/** A model that a container shows. */
export type ModelDeclaration = {
  [N in ModelName]: {
    model: N;
    /** The fields to show; all when left out. */
    fields?: readonly ModelField<N>[] | null;
    /** The scope of the model; true for the container's own. */
    scope?: boolean | string;
  };
}[ModelName];

/** The models of a container by the member of its state that each one feeds. */
export type ModelDeclarations = Record<string, ModelDeclaration>;

type StateRecord = Record<string, unknown>;

/** In development: the milliseconds after which a model that is shown should be there. */
const MODEL_PATIENCE = 1000;

/**
 * A component that shows models. It names them in `models`; its state then has the fields of each one, or null while
 * the model is not registered, and the component draws again when, and only when, something it shows has changed.
 *
 * The state holds copies. A copy keeps the identity of whatever has not changed, down to the rows of a list, so that
 * comparing it costs next to nothing.
 */
export class BaseContainer<P = object, S = object> extends BaseComponent<P & ContainerProps, S> {
  isMounted = false;
  /** The listeners on each model by its registered name. A declared model that is not there yet has none. */
  readonly modelsByName = new Map<string, Array<[event: ModelEventName, listener: Listener]>>();
  readonly _modelTypes = new Map<string, string>();

  constructor(props: P & ContainerProps, context?: unknown) {
    super(props, context);
    this.onChange({});
    if (import.meta.env.DEV) {
      markMissingFields(this, this.state as StateRecord, this.declared());
      checkMount(this);
    }
  }

  models(): ModelDeclarations {
    return {};
  }

  /** The state to begin with. Containers with members of their own add them here. */
  createInitialState(): S {
    const state = {};
    for (const [key, name, fields] of this.declared()) {
      Object.assign(state, this.getModelData(key, name, fields, true));
    }
    return state as S;
  }

  override componentDidMount(): void {
    this.afterMount();
  }

  override componentWillUnmount(): void {
    this.beforeUnmount();
  }

  afterMount(): void {
    this.subscribeAll();
  }

  beforeUnmount(): void {
    this.unsubscribeAll();
  }

  subscribeAll(): void {
    this.isMounted = true;
    this.subscribeToModels();
  }

  unsubscribeAll(): void {
    this.isMounted = false;
    this.unsubscribeFromModels();
  }

  override shouldComponentUpdate(props: Readonly<P>, state: Readonly<S>, context: RootContextValue): boolean {
    if (import.meta.env.DEV) {
      markMissingFields(this, state as StateRecord, this.declared());
    }
    return this.deepEqualComponentState(props, state, context);
  }

  /**
   * Whether there is anything new to draw. The theme's table is left out: it is large, and a change of it shows in
   * the theme's version.
   */
  deepEqualComponentState(props: Readonly<P>, state: Readonly<S>, context: RootContextValue): boolean {
    return !(
      deepEqual({ ...this.props, themeObject: null }, { ...props, themeObject: null }) &&
      deepEqual(this.state, state) &&
      deepEqual(this.context, context)
    );
  }

  onChange(update: StateRecord): void {
    if (this.isMounted) {
      this.updateState(update);
    } else {
      this.state = this.createInitialState();
    }
  }

  /** Lays the members of the update over the state; a record of fields over the fields that are there. */
  updateState(update: StateRecord): void {
    if (!this.isMounted || Object.keys(update).length === 0) {
      return;
    }
    this.setState((current) => {
      const state = current as StateRecord;
      const next = Object.entries(update)
        .map(([key, value]) => [key, isRecord(value) ? overlay(state[key], value) : value] as const)
        .filter(([key, value]) => !(key in state) || !Object.is(state[key], value));
      return next.length > 0 ? (Object.fromEntries(next) as Partial<S>) : null;
    });
  }

  /** Draws again whatever the comparison says. */
  refresh(): void {
    this.forceUpdate();
  }

  subscribeToModels(): void {
    for (const [key, name, fields] of this.declared()) {
      this._modelTypes.set(name, key);
      if (Facade.instance().hasModel(name)) {
        this.follow(key, name, fields);
        // What has changed between the construction and now was announced to nobody here.
        this.onChange(this.getModelData(key, name, fields, true));
      } else if (!this.modelsByName.has(name)) {
        this.modelsByName.set(name, []);
        if (import.meta.env.DEV) {
          setTimeout(() => this.isMounted && !this.hasModel(name) && checkShownModel(this, name), MODEL_PATIENCE);
        }
      }
    }
    if (this.showsModels()) {
      this.addNotificationListener("MODEL_REGISTERED", this.onRegisterModel);
      this.addNotificationListener("MODEL_UNREGISTERED", this.onUnregisterModel);
    }
  }

  unsubscribeFromModels(): void {
    for (const name of [...this.modelsByName.keys()]) {
      this.unsubscribeFromModel(name);
    }
    if (this.showsModels()) {
      this.removeNotificationListener("MODEL_REGISTERED", this.onRegisterModel);
      this.removeNotificationListener("MODEL_UNREGISTERED", this.onUnregisterModel);
    }
  }

  /** Takes every listener of this container from a model. */
  unsubscribeFromModel(name: string): void {
    for (const [event, listener] of this.modelsByName.get(name) ?? []) {
      this.unsubscribeModel(name, event, listener);
    }
  }

  readonly onRegisterModel = (name: string): void => {
    const key = this._modelTypes.get(name);
    if (key !== undefined && this.modelsByName.has(name)) {
      const fields = this.models()[key]?.fields;
      this.follow(key, name, fields);
      this.onChange(this.getModelData(key, name, fields, true));
    }
  };

  readonly onUnregisterModel = (name: string): void => {
    if (this.modelsByName.has(name)) {
      // The model took its listeners with it; the empty entry waits for another one of the same name.
      this.modelsByName.set(name, []);
      const key = this._modelTypes.get(name);
      if (key !== undefined) {
        this.onChange({ [key]: null });
      }
    }
  };

  subscribeModelChange(name: string, listener: (changes: ModelEvents["UPDATED"]) => unknown): void {
    this.subscribeModel(name, "UPDATED", listener);
  }

  unsubscribeModelChange(name: string, listener: (changes: ModelEvents["UPDATED"]) => unknown): void {
    this.unsubscribeModel(name, "UPDATED", listener);
  }

  subscribeModelParamChange(name: string, listener: (change: ModelEvents["PARAM_CHANGED"]) => unknown): void {
    this.subscribeModel(name, "PARAM_CHANGED", listener);
  }

  unsubscribeModelParamChange(name: string, listener: (change: ModelEvents["PARAM_CHANGED"]) => unknown): void {
    this.unsubscribeModel(name, "PARAM_CHANGED", listener);
  }

  /** The model must be registered. */
  subscribeModel<E extends ModelEventName>(name: string, event: E, listener: (data: ModelEvents[E]) => unknown): void {
    const model = Facade.instance().getModel(name);
    if (!model) {
      throw new Error(`Model ${name} is not registered`);
    }
    model.addListener(event, listener);
    this.modelsByName.set(name, [...(this.modelsByName.get(name) ?? []), [event, listener]]);
  }

  unsubscribeModel<E extends ModelEventName>(
    name: string,
    event: E,
    listener: (data: ModelEvents[E]) => unknown,
  ): void {
    const listeners = this.modelsByName.get(name);
    const model = Facade.instance().getModel(name);
    if (model && listeners) {
      const others = listeners.filter(([ofEvent, other]) => ofEvent !== event || other !== listener);
      if (others.length > 0) {
        this.modelsByName.set(name, others);
      } else {
        this.modelsByName.delete(name);
      }
      model.removeListener(event, listener);
    }
  }

  hasModel(name: string): boolean {
    return Facade.instance().hasModel(name);
  }

  /**
   * A model's fields as an update of the state: all of them, or while a batch is delivered those that it has changed.
   * Nothing of the kind gives an empty update, no model at all gives null.
   */
  getModelData(key: string, name: string, fields?: readonly string[] | null, all = false, copy = true): StateRecord {
    const model = Facade.instance().getModel(name);
    if (!model) {
      return { [key]: null };
    }
    const names = fields ? [...fields] : undefined;
    const isWhole = all || (!model.isAsync() && model.getProcessChangedFields().length === 0);
    const data = isWhole ? model.getData(names) : model.getChangedData(names);
    if (!data) {
      return {};
    }
    return { [key]: copy ? this.copyFields(key, data) : data };
  }

  /** Sends into the given scope; containers with a scope of their own take that one by default. */
  sendScopeNotification<N extends NotificationName>(
    name: N,
    ...[data, scope]: SendArguments<N, [scope?: string]>
  ): void {
    Facade.instance().sendNotification(ScopeUtil.getName(scope, name), data);
  }

  /** A new animation of the class registered under the name. Whoever asks for it destroys it. */
  createAnimation(name: AnyParamName | (string & {}), ...args: unknown[]): BaseAnimation {
    const Class = Facade.instance().getParam(name);
    if (typeof Class !== "function" || !(Class.prototype instanceof BaseAnimation)) {
      throw new Error(`Animation "${name}" must be inherited from BaseAnimation`);
    }
    return new (Class as new (...args: unknown[]) => BaseAnimation)(...args);
  }

  getNativeStyle(_classNames?: unknown, _options?: unknown): null {
    return null;
  }

  getNativePropsMemoized(_options?: unknown): null {
    return null;
  }

  static nativePropsMemoizedSerializer(
    args: readonly [ThemedProps & { type?: string; themeVersion?: number }],
  ): string {
    const { variant, color, type, themeVersion } = args[0];
    return JSON.stringify({ variant, color, type, themeVersion });
  }

  nativeGlobalModifiers(): string[] {
    const orientation = (this.props as ContainerProps).commonContext?.orientation;
    return orientation ? [orientation] : [];
  }

  nativeClassNames(names: string | string[], _modifiers?: unknown, _globalModifiers?: unknown): string[] {
    return typeof names === "string" ? [names] : names;
  }

  createDeepModifiers(...args: Parameters<typeof createDeepModifiers>): string[] {
    return createDeepModifiers(...args);
  }

  createDeepNativeProps(_context: unknown, ...args: Parameters<typeof createDeepNativeProps>): object {
    return createDeepNativeProps(...args);
  }

  /** Warns once in the life of the page, however many containers say the same. */
  uniqueWarn(text: string): void {
    warnOnce(text);
  }

  private *declared(): Generator<[key: string, name: string, fields?: readonly string[] | null]> {
    for (const [key, { model, fields, scope }] of Object.entries(this.models())) {
      const scopeName = scope === true ? (this.props as ContainerProps).scopeName : scope || undefined;
      yield [key, ScopeUtil.getName(scopeName, model), fields];
    }
  }

  /** Icons, buttons and fields don't, and a long list has thousands of them: they wait for no models. */
  private showsModels(): boolean {
    return this._modelTypes.size > 0;
  }

  private follow(key: string, name: string, fields?: readonly string[] | null): void {
    this.subscribeModelChange(name, () => this.onChange(this.getModelData(key, name, fields)));
  }

  private copyFields(key: string, data: object): StateRecord {
    const earlier = (this.state as StateRecord | undefined)?.[key] as StateRecord | null | undefined;
    return Object.fromEntries(Object.entries(data).map(([name, value]) => [name, copyShared(value, earlier?.[name])]));
  }
}

/** The fields over the earlier ones; the earlier record itself when they change nothing. */
function overlay(earlier: unknown, fields: StateRecord): StateRecord {
  const base = isRecord(earlier) ? earlier : undefined;
  const same = base && Object.entries(fields).every(([name, value]) => name in base && Object.is(base[name], value));
  return same ? base : { ...base, ...fields };
}
