import type { BaseCmd } from "../commands/base-cmd";
import type { BaseController } from "../controllers/base-controller";
import { InternalErrorType } from "../enums/internal-error-type";
import { HandledError } from "../errors";
import type { BaseModel } from "../models/base-model";
import type { Notifications } from "../names/notifications";
import { Emitter, type Listener } from "./emitter";
import { isOwnWindow, type MessageSender } from "./own-window";
import { lazy, ParamsManager } from "./params-manager";

/**
 * The page's one registry and message bus. Every object finds every other one here by name: params, models,
 * controllers, commands, and notifications that anybody may send and anybody may listen to.
 *
 * Names are plain strings here, since most of them carry a scope; the base classes offer the same operations
 * with typed names.
 */
export class Facade {
  static sharedInstance: Facade | undefined;

  readonly modelsByName = new Map<string, BaseModel>();
  readonly controllers = new Map<string, BaseController>();
  readonly _commands = new Map<string, BaseCmd>();
  readonly paramsManager = new ParamsManager();
  readonly _notifier = new Emitter();
  #reportsError = false;

  static instance(): Facade {
    Facade.sharedInstance ??= new Facade();
    return Facade.sharedInstance;
  }

  private constructor() {
    window.addEventListener("message", (event) => {
      if (isOwnWindow(event.source)) {
        this.sendNotification("WINDOW_MESSAGE", event.data, event);
      }
    });
  }

  /**
   * Calls the listeners one after the other. A listener that throws ends the delivery, not the sender: its error
   * comes back as INTERNAL_ERROR when everything that runs now has returned.
   */
  sendNotification(name: string, data?: unknown, sender?: MessageSender): void {
    if (import.meta.env.DEV && name === "INTERNAL_ERROR") {
      logOwnError(data as Notifications["INTERNAL_ERROR"]);
    }
    const outer = this.#reportsError;
    this.#reportsError ||= name === "INTERNAL_ERROR";
    try {
      this._notifier.emit(name, data, sender);
    } catch (error) {
      this.reportError(error);
    } finally {
      this.#reportsError = outer;
    }
  }

  /**
   * Whether INTERNAL_ERROR is being delivered. What fails meanwhile goes to the console alone: reported like any
   * other error it would fail in the same way again, for ever.
   */
  get reportsError(): boolean {
    return this.#reportsError;
  }

  private reportError(error: unknown): void {
    if (this.#reportsError) {
      console.error(error);
      return;
    }
    setTimeout(() => this.sendNotification("INTERNAL_ERROR", { error, errorType: InternalErrorType.UNKNOWN }));
  }

  addNotificationListener(name: string, listener: Listener): void {
    this._notifier.addListener(name, listener);
  }

  removeNotificationListener(name: string, listener: Listener): void {
    this._notifier.removeListener(name, listener);
  }

  registerParam(name: string, value: unknown, priority = 1): void {
    this.paramsManager.inject(name, value, priority);
  }

  registerParamDefault(name: string, value: unknown): void {
    this.paramsManager.injectDefault(name, value);
  }

  /** Defaults that are made when somebody first asks for them. */
  registerServices(services: Readonly<Record<string, () => unknown>>): void {
    for (const [name, create] of Object.entries(services)) {
      this.registerParamDefault(name, lazy(create));
    }
  }

  addParamAlias(name: string, target: string): void {
    this.paramsManager.addAlias(name, target);
  }

  getParam(name: string): unknown {
    return this.paramsManager.getValue(name);
  }

  getParamsManager(): ParamsManager {
    return this.paramsManager;
  }

  registerModel(name: string, model: BaseModel): void {
    if (this.modelsByName.has(name)) {
      throw new Error(`Model ${name} exist!`);
    }
    model.init();
    this.modelsByName.set(name, model);
    this.sendNotification("MODEL_REGISTERED", name);
  }

  getModel(name: string): BaseModel | undefined {
    return this.modelsByName.get(name);
  }

  hasModel(name: string): boolean {
    return this.modelsByName.has(name);
  }

  removeModel(name: string): void {
    const model = this.modelsByName.get(name);
    if (model) {
      model.destroy();
      this.modelsByName.delete(name);
      this.sendNotification("MODEL_UNREGISTERED", name);
    }
  }

  getModels(): Map<string, BaseModel> {
    return this.modelsByName;
  }

  /** Its handlers are subscribed before its `init` runs, so they hear what `init` sends. */
  registerController(name: string, controller: BaseController): void {
    if (this.controllers.has(name)) {
      throw new Error(`Controller ${name} exist!`);
    }
    for (const [notification, handler] of controller.getNoteHandlers()) {
      this.addNotificationListener(notification, handler);
    }
    try {
      controller.init();
    } catch (error) {
      // Nobody could find and remove it: it must not go on answering.
      this.releaseController(controller);
      throw error;
    }
    this.controllers.set(name, controller);
  }

  getController(name: string): BaseController | undefined {
    return this.controllers.get(name);
  }

  hasController(name: string): boolean {
    return this.controllers.has(name);
  }

  removeController(name: string): void {
    const controller = this.controllers.get(name);
    if (controller) {
      this.releaseController(controller);
      this.controllers.delete(name);
    }
  }

  private releaseController(controller: BaseController): void {
    for (const [notification, handler] of controller.getNoteHandlers()) {
      this.removeNotificationListener(notification, handler);
    }
    controller.destroy();
  }

  getControllers(): Map<string, BaseController> {
    return this.controllers;
  }

  registerCommand(name: string, command: BaseCmd): void {
    if (this._commands.has(name)) {
      throw new Error(`Command ${name} exist!`);
    }
    this._commands.set(name, command);
  }

  getCommand(name: string): BaseCmd | undefined {
    return this._commands.get(name);
  }

  hasCommand(name: string): boolean {
    return this._commands.has(name);
  }

  removeCommand(name: string): void {
    const command = this._commands.get(name);
    if (command) {
      command.destroy();
      this._commands.delete(name);
    }
  }

  getCommands(): Map<string, BaseCmd> {
    return this._commands;
  }

  executeCommand(name: string, data?: unknown): Promise<unknown> {
    const command = this._commands.get(name);
    if (!command) {
      throw new Error(`Command "${name}" not registered.`);
    }
    return command.execute(data);
  }
}

/** The player's alert says that something went wrong, whoever develops wants to know what. */
function logOwnError({ error }: Notifications["INTERNAL_ERROR"]): void {
  if (!(error instanceof HandledError)) {
    console.error(error);
  }
}
