/*
 * Gives containers lookups, subscriptions and component creation by short name, turning each name
 * into a registered one before handing over to `BaseContainer` or the facade. Names are resolved
 * in `registryName` for scopes and in `moduleScoped` for modules; the variants for the parent
 * scope and the widgets' scope only compute another scope and pass it to the plain scope methods.
 * No state is added here: model listeners are recorded in the base's `modelsByName`, so unmounting
 * removes them too. The widgets' base class additionally insists on a scope name before anything
 * is constructed.
 */
import { createElement, type VNode } from "preact";
import type { BaseAnimation } from "../animation/base-animation";
import { checkLookUp } from "../dev-hints";
import { Facade } from "../facade/facade";
import type { ModelEventName, ModelEvents } from "../models/base-model";
import type { AnyComponent, Components } from "../names/components";
import type { AnyParamName, ParamValue } from "../names/params";
import type { ModelName } from "../names/registry";
import { type ScopeAccess, type TextSource, withScope } from "../registry-access";
import { requireScope, ScopeUtil } from "../scope-util";
import { BaseContainer, type ContainerProps } from "./base-container";

export interface ScopeContainerProps extends ContainerProps {
  /** A prefix for what belongs to a module rather than to a scope. */
  moduleName?: string;
}

/**
 * Supplies `getScopeName` to the class that `withScope` extends.
 */
abstract class NamedScopeContainer extends BaseContainer<ScopeContainerProps> {
  getScopeName(): string {
    return this.props.scopeName ?? "";
  }
}

/**
 * The class handed to `withScope` has fixed props, so the cast puts the type parameters for props
 * and state back. The compiler does not check it: a change to `NamedScopeContainer` or
 * `ScopeAccess` has to be matched here by hand.
 */
const ContainerWithScope = withScope(NamedScopeContainer) as unknown as new <P, S>(
  props: P & ScopeContainerProps,
  context?: unknown,
) => BaseContainer<P & ScopeContainerProps, S> & ScopeAccess;

type ChangeListener = (changes: ModelEvents["UPDATED"]) => unknown;
type ParamChangeListener = (change: ModelEvents["PARAM_CHANGED"]) => unknown;

/**
 * A container of a scope. What it looks up, follows and sends by name belongs to its own scope; other operations do
 * the same in the scope above, where a widget's entries find what is registered once for all of them.
 */
export class ScopeContainer<P = object, S = object> extends ContainerWithScope<P, S> {
  /** The component class registered in the scope; one that draws nothing when there is none. */
  getScopePrototypeComponent<N extends keyof Components>(name: N, scope?: string): Components[N] {
    if (import.meta.env.DEV) {
      checkLookUp(this, name, scope || this.getScopeName(), "Component");
    }
    // Only a missing entry, null or undefined, leads to the fallback. It keeps `createElement`
    // supplied with a class, so an optional part of a widget can stay unregistered without a check
    // by the caller.
    return (Facade.instance().getParam(this.registryName(name, scope)) ?? BaseContainer) as Components[N];
  }

  createScopeContainerByPrototype(name: keyof Components, props: object = {}, scope?: string): VNode {
    return createElement(this.getScopePrototypeComponent(name, scope) as AnyComponent, props);
  }

  createScopeAnimation(name: AnyParamName, scope?: string): BaseAnimation {
    // `createAnimation` receives the full name, so its error message also shows the scope that was
    // searched. It throws when nothing fitting is registered; there is no fallback as there is for
    // components.
    return this.createAnimation(this.registryName(name, scope));
  }

  hasScopeModel(name: ModelName, scope?: string): boolean {
    return this.hasModel(this.registryName(name, scope));
  }

  getScopeModelData(
    key: string,
    name: ModelName,
    fields?: readonly string[] | null,
    all = false,
    scope?: string,
  ): Record<string, unknown> {
    // The result is an update for the state under `key` and is not applied here. It is null under
    // that key when the model is not registered, and empty when there is nothing to report.
    return this.getModelData(key, this.registryName(name, scope), fields, all);
  }

  subscribeScopeModelChange(name: ModelName, listener: ChangeListener, scope?: string): void {
    this.subscribeScopeModel(name, "UPDATED", listener, scope);
  }

  unsubscribeScopeModelChange(name: ModelName, listener: ChangeListener, scope?: string): void {
    this.unsubscribeScopeModel(name, "UPDATED", listener, scope);
  }

  subscribeScopeModelParamChange(name: ModelName, listener: ParamChangeListener, scope?: string): void {
    this.subscribeScopeModel(name, "PARAM_CHANGED", listener, scope);
  }

  unsubscribeScopeModelParamChange(name: ModelName, listener: ParamChangeListener, scope?: string): void {
    this.unsubscribeScopeModel(name, "PARAM_CHANGED", listener, scope);
  }

  /**
   * Throws when the model is not registered yet, so check with `hasScopeModel` first. A listener
   * added here belongs to that one model: if another is registered under the name later, only the
   * models declared in `models` are followed again by themselves.
   */
  subscribeScopeModel<E extends ModelEventName>(
    name: ModelName,
    event: E,
    listener: (data: ModelEvents[E]) => unknown,
    scope?: string,
  ): void {
    this.subscribeModel(this.registryName(name, scope), event, listener);
  }

  /**
   * Needs the same listener function and the same scope as the subscription, because entries are
   * matched by identity under the full name. Nothing happens when the model is already gone.
   */
  unsubscribeScopeModel<E extends ModelEventName>(
    name: ModelName,
    event: E,
    listener: (data: ModelEvents[E]) => unknown,
    scope?: string,
  ): void {
    this.unsubscribeModel(this.registryName(name, scope), event, listener);
  }

  getModuleParam<N extends AnyParamName>(name: N, module?: string): ParamValue<N> {
    return Facade.instance().getParam(this.moduleScoped(name, module)) as ParamValue<N>;
  }

  getModulePrototypeComponent<N extends keyof Components>(name: N, module?: string): Components[N] {
    // Falls back like the scope lookup, but without its hint in development.
    return (this.getModuleParam(name, module) ?? BaseContainer) as Components[N];
  }

  createModuleContainerByPrototype(name: keyof Components, props: object = {}, module?: string): VNode {
    return createElement(this.getModulePrototypeComponent(name, module) as AnyComponent, props);
  }

  /**
   * Passes at most one argument to the animation's constructor, whereas `createScopeAnimation`
   * passes none.
   */
  createModuleAnimation(name: AnyParamName, argument?: unknown, module?: string): BaseAnimation {
    return this.createAnimation(this.moduleScoped(name, module), argument);
  }

  getParentScopePrototypeComponent<N extends keyof Components>(name: N): Components[N] {
    return this.getScopePrototypeComponent(name, this.getParentScopeName());
  }

  /**
   * Props left out travel on as undefined, and the default of the called method turns them into an
   * empty object.
   */
  createParentScopeContainerByPrototype(name: keyof Components, props?: object): VNode {
    return this.createScopeContainerByPrototype(name, props, this.getParentScopeName());
  }

  getParentScopeModelData(
    key: string,
    name: ModelName,
    fields?: readonly string[] | null,
    all?: boolean,
  ): Record<string, unknown> {
    return this.getScopeModelData(key, name, fields, all, this.getParentScopeName());
  }

  subscribeParentScopeModelChange(name: ModelName, listener: ChangeListener): void {
    this.subscribeScopeModelChange(name, listener, this.getParentScopeName());
  }

  unsubscribeParentScopeModelChange(name: ModelName, listener: ChangeListener): void {
    this.unsubscribeScopeModelChange(name, listener, this.getParentScopeName());
  }

  /** For a container of a widget entry: the scope of the widget's family. */
  getWidgetScopeName(scope?: string): string {
    // For an entry `PokerWidgets--games--1` this is `PokerWidgets--games`.
    return this.getParentScopeName(scope);
  }

  /**
   * An empty scope counts as none and means the container's own. `Panel` in the scope
   * `PokerWidgets--games` becomes `PokerWidgets--games--Panel`. Subscribing and unsubscribing both
   * come through here, so they agree on the name as long as the scope is the same.
   */
  protected registryName(name: string, scope?: string): string {
    return ScopeUtil.getName(scope || this.getScopeName(), name);
  }

  /**
   * Falls back to the `moduleName` prop and never to the scope. With neither, the name is used
   * without a prefix, which reaches what is registered globally.
   */
  private moduleScoped(name: string, module?: string): string {
    return ScopeUtil.getName(module || (this.props as ScopeContainerProps).moduleName, name);
  }
}

/** The base of the widgets' containers. */
export class PokerWidgetBaseContainer<P = object, S = object> extends ScopeContainer<P, S> {
  constructor(props: P & ScopeContainerProps, context?: unknown) {
    // Has to come before `super`, whose constructor already builds the initial state and resolves
    // the names of scoped models with `scopeName`. As `this` does not exist yet, `new.target`
    // provides the concrete class for the error message.
    requireScope(props.scopeName, new.target);
    super(props, context);
  }

  override getLocalizationModel(): TextSource | undefined {
    // Read from the widgets' common scope, so that one model of texts serves the containers of all
    // widgets, however deep their own scope lies.
    return this.getWidgetsScopeModel("POKER_WIDGET_LOCALIZATION_MODEL") as TextSource | undefined;
  }

  getWidgetsScopePrototypeComponent<N extends keyof Components>(name: N): Components[N] {
    return this.getScopePrototypeComponent(name, this.getWidgetsScopeName());
  }

  createWidgetsScopeContainerByPrototype(name: keyof Components, props?: object): VNode {
    return this.createScopeContainerByPrototype(name, props, this.getWidgetsScopeName());
  }

  getWidgetsScopeModelData(
    key: string,
    name: ModelName,
    fields?: readonly string[] | null,
    all?: boolean,
  ): Record<string, unknown> {
    // `all` left out arrives as undefined and becomes false further down, so by default only the
    // changes are read while a batch is delivered.
    return this.getScopeModelData(key, name, fields, all, this.getWidgetsScopeName());
  }

  /**
   * The model in the widgets' scope has to be registered by now, as with any subscription by name.
   */
  subscribeWidgetsScopeModelChange(name: ModelName, listener: ChangeListener): void {
    this.subscribeScopeModelChange(name, listener, this.getWidgetsScopeName());
  }

  unsubscribeWidgetsScopeModelChange(name: ModelName, listener: ChangeListener): void {
    this.unsubscribeScopeModelChange(name, listener, this.getWidgetsScopeName());
  }
}
