/*
 * Gathers the classes of a module under full scoped names, builds the instances of one scope and
 * hands them to the facade, from which they are later removed by name prefix. A recorded class
 * waits in one of three maps until the init call of its kind takes it out. Params have no such
 * stage and go through a util that the constructor reads from the param `registerParamUtil`, so
 * that param has to be set before an initializer is constructed. An empty scope is replaced by the
 * initializer's own, both when names are built and when a scope is set up or removed.
 */
import type { BaseCmd } from "../commands/base-cmd";
import { BaseController } from "../controllers/base-controller";
import { Facade } from "../facade/facade";
import type { BaseModel } from "../models/base-model";
import type { AnyParamName, ParamValue } from "../names/params";
import type { CommandName, ControllerName, ControllerOf, ModelName, ModelOf } from "../names/registry";
import { ScopeUtil } from "../scope-util";

/** The one path of all param writes of initializers. */
export interface RegisterParamUtil {
  registerParam(name: string, value: unknown, priority?: number): void;
  registerParamDefault(name: string, value: unknown): void;
  addParamAlias(name: string, target: string): void;
}

/**
 * A recorded class is called with the scope alone. One whose base also wants a type has to fix the
 * type in its own constructor.
 */
export type ModelClass<M extends BaseModel = BaseModel> = new (scope: string) => M;
export type ControllerClass<C extends BaseController = BaseController> = new (scope: string) => C;
export type CommandClass = new (scope: string, name: string) => BaseCmd;

/**
 * Sets a module up. Params are written at once; models, controllers and commands are first recorded as classes, by
 * name, so that a brand's initializer can put its own class in place of an inherited one. `initCommands`,
 * `initModels` and `initControllers` then create what was recorded for a scope.
 */
export class BaseInitializer extends BaseController {
  static override readonly kind = "initializer";

  /**
   * Keyed by the full name, such as "A--UNKNOWN". Recording a name again replaces the class but
   * keeps its place in the map, so the order of creation is that of the first recordings.
   */
  controllers = new Map<string, ControllerClass>();
  modelsByName = new Map<string, ModelClass>();
  _commands = new Map<string, CommandClass>();
  // Set by a hook of the constructor, before fields of subclasses exist.
  declare _registerParamUtil: RegisterParamUtil;

  /** The scope that an empty one stands for in the operations below. */
  get _scopeName(): string {
    // Subclasses with a scope override this with a getter that works during construction, because
    // the hooks below may already ask for it.
    return "";
  }

  constructor(type?: string) {
    super(type);
    // The maps above exist here, as fields are set once `super` returns. Those of subclasses are
    // not there yet: a field with an initial value would overwrite what a hook has stored in it.
    this.initHandlers();
    this.initRegisterParamUtil();
  }

  /** The place to set notification handlers: they must be there before the initializer is registered. */
  initHandlers(): void {}

  initRegisterParamUtil(): void {
    // Read once and kept: a util registered later under the same param does not reach this
    // initializer.
    this._registerParamUtil = this.getParam("registerParamUtil");
  }

  registerParam<N extends AnyParamName>(name: N, value: ParamValue<N>, priority = 1): void {
    this._registerParamUtil.registerParam(name, value, priority);
  }

  registerParamDefault<N extends AnyParamName>(name: N, value: ParamValue<N>): void {
    this._registerParamUtil.registerParamDefault(name, value);
  }

  addParamAlias(name: AnyParamName, target: string): void {
    this._registerParamUtil.addParamAlias(name, target);
  }

  /**
   * Scope "A" and name "rootID" write the param "A--rootID".
   */
  registerScopeParam<N extends AnyParamName>(scope: string, name: N, value: ParamValue<N>, priority = 1): void {
    this._registerParamUtil.registerParam(this.scoped(scope, name), value, priority);
  }

  registerScopeParamDefault<N extends AnyParamName>(scope: string, name: N, value: ParamValue<N>): void {
    this._registerParamUtil.registerParamDefault(this.scoped(scope, name), value);
  }

  registerScopeParamDefaults(scope: string, params: { readonly [N in AnyParamName]?: ParamValue<N> }): void {
    // Keys that are present with the value undefined are passed on as well.
    for (const [name, value] of Object.entries(params)) {
      this.registerScopeParamDefault(scope, name as AnyParamName, value);
    }
  }

  /**
   * The target is taken as it stands, so a bare "rootID" points to the param without a scope, not
   * to the one beside the alias.
   */
  addScopeAliasParam(scope: string, name: AnyParamName, target: string): void {
    this._registerParamUtil.addParamAlias(this.scoped(scope, name), target);
  }

  /**
   * Both names get the same scope: "page" to "rootID" in "A" links "A--page" to "A--rootID".
   */
  addScopeAliasScopeParam(scope: string, name: AnyParamName, target: AnyParamName): void {
    this._registerParamUtil.addParamAlias(this.scoped(scope, name), this.scoped(scope, target));
  }

  registerModel(name: string, model: ModelClass): void {
    this.modelsByName.set(name, model);
  }

  registerController(name: string, controller: ControllerClass): void {
    this.controllers.set(name, controller);
  }

  registerCommand(name: string, command: CommandClass): void {
    this._commands.set(name, command);
  }

  /**
   * The type parameter ties the class to what its name promises; the map itself no longer knows
   * it.
   */
  registerScopeModel<N extends ModelName>(scope: string, type: N, model: ModelClass<ModelOf<N>>): void {
    this.registerModel(this.scoped(scope, type), model);
  }

  registerScopeController<N extends ControllerName>(
    scope: string,
    type: N,
    controller: ControllerClass<ControllerOf<N>>,
  ): void {
    this.registerController(this.scoped(scope, type), controller);
  }

  registerScopeModels(scope: string, models: { readonly [N in ModelName]?: ModelClass<ModelOf<N>> }): void {
    for (const [type, model] of Object.entries(models)) {
      this.registerScopeModel(scope, type as ModelName, model);
    }
  }

  registerScopeControllers(
    scope: string,
    controllers: { readonly [N in ControllerName]?: ControllerClass<ControllerOf<N>> },
  ): void {
    for (const [type, controller] of Object.entries(controllers)) {
      this.registerScopeController(scope, type as ControllerName, controller);
    }
  }

  registerScopeCommand(scope: string, type: CommandName, command: CommandClass): void {
    this.registerCommand(this.scoped(scope, type), command);
  }

  /**
   * Goes to the facade at once, past the recorded classes. There a name already taken throws
   * instead of being replaced.
   */
  registerModelInstance(name: string, model: BaseModel): void {
    Facade.instance().registerModel(name, model);
  }

  registerControllerInstance(name: string, controller: BaseController): void {
    Facade.instance().registerController(name, controller);
  }

  registerCommandInstance(name: string, command: BaseCmd): void {
    Facade.instance().registerCommand(name, command);
  }

  /**
   * Registers one by one without undoing: if the second of three names is taken, the first stays
   * registered and the third is not reached.
   */
  registerModels(models: readonly BaseModel[]): void {
    for (const model of models) {
      this.registerModelInstance(model.getType(), model);
    }
  }

  registerControllers(controllers: readonly BaseController[]): void {
    for (const controller of controllers) {
      this.registerControllerInstance(controller.getType(), controller);
    }
  }

  registerCommands(commands: readonly BaseCmd[]): void {
    for (const command of commands) {
      this.registerCommandInstance(command.getType(), command);
    }
  }

  initCommands(scope: string): void {
    const own = scope || this._scopeName;
    // A command is told its full recorded name. Models and controllers get just the scope and are
    // registered under what their own `getType` returns, whatever name they were recorded under.
    this.registerCommands(takePending(this._commands, own, (Command, name) => new Command(own, name)));
  }

  initModels(scope: string): void {
    const own = scope || this._scopeName;
    // Every instance is built before the first is registered, so a model's constructor cannot find
    // its siblings of the same call in the facade.
    this.registerModels(takePending(this.modelsByName, own, (Model) => new Model(own)));
  }

  initControllers(scope: string): void {
    const own = scope || this._scopeName;
    this.registerControllers(takePending(this.controllers, own, (Controller) => new Controller(own)));
  }

  removeModel(name: string): void {
    Facade.instance().removeModel(name);
  }

  removeController(name: string): void {
    Facade.instance().removeController(name);
  }

  removeCommand(name: string): void {
    Facade.instance().removeCommand(name);
  }

  /**
   * Removes everything that lies under a scope. Controllers go first: what they do while being destroyed still
   * finds their models.
   */
  removeByScopePattern(scope: string): void {
    // The separator at the end keeps neighbours apart: "w.1" gives "w.1--", which fits
    // "w.1--0--UNKNOWN" but not "w.10--UNKNOWN".
    const prefix = (scope || this._scopeName) + ScopeUtil.getSeparator();
    const facade = Facade.instance();
    const params = facade.getParamsManager();
    // The names are copied into a list first, because the removals change the map they come from.
    const inScope = (names: Map<string, unknown>) => [...names.keys()].filter((name) => name.startsWith(prefix));
    inScope(facade.getControllers()).forEach((name) => this.removeController(name));
    inScope(facade.getModels()).forEach((name) => this.removeModel(name));
    inScope(facade.getCommands()).forEach((name) => this.removeCommand(name));
    inScope(params.getAllValues()).forEach((name) => params.reject(name));
    // Aliases are kept in a map of their own, so the pass over the values does not find them.
    inScope(params.aliases).forEach((name) => params.reject(name));
  }

  protected scoped(scope: string, name: string): string {
    return ScopeUtil.getName(scope || this._scopeName, name);
  }
}

/** Creates what is recorded for a scope and empties the map: what was recorded for other scopes is dropped. */
function takePending<C, I>(pending: Map<string, C>, scope: string, create: (recorded: C, name: string) => I): I[] {
  // The parent has to be equal, not just a beginning: for "A" the name "A--UNKNOWN" is taken,
  // while "A--1--UNKNOWN" has the parent "A--1" and is dropped.
  const entries = [...pending].filter(([name]) => ScopeUtil.getParentScope(name) === scope);
  // Emptied before anything is created, so a constructor that throws leaves no records behind for
  // the next call.
  pending.clear();
  return entries.map(([name, recorded]) => create(recorded, name));
}

/**
 * Adds the param to the shared list of names, which gives `getParam` its type in the constructor's
 * hook.
 */
declare module "../names/params" {
  interface Params {
    registerParamUtil: RegisterParamUtil;
  }
}
