import { HandledError } from "../errors";
import type { Listener } from "../facade/emitter";
import { Facade } from "../facade/facade";
import type { ModelEventName, ModelEvents } from "../models/base-model";
import type { NotificationHandler, NotificationName } from "../names/notifications";
import type { ModelName } from "../names/registry";
import { RegistryObject } from "../registry-object";
import type { ComputedArguments, Watcher } from "../watcher";

/**
 * Behaviour: a map of notification handlers and the logic behind them. The handlers are set in the constructor,
 * since only those that are there at the registration are subscribed.
 */
export class BaseController extends RegistryObject {
  static readonly kind: string = "controller";

  /** It has been removed. */
  isGone = false;
  readonly noteHandlers = new Map<string, Listener>();
  readonly _watchers: number[] = [];
  readonly #modelListeners: Array<() => void> = [];

  /** Runs when the controller is registered, with its handlers already subscribed. */
  init(): void {}

  /** Models of other scopes live on: they must not go on calling a controller that is gone. */
  destroy(): void {
    this.isGone = true;
    this.removeAllWatchers();
    this.#modelListeners.splice(0).forEach((remove) => remove());
  }

  remove(): void {
    Facade.instance().removeController(this._type);
  }

  getNoteHandlers(): Map<string, Listener> {
    return this.noteHandlers;
  }

  setNoteHandler<N extends NotificationName>(name: N, handler: NotificationHandler<N>): void {
    this.setHandler(name, handler);
  }

  /** The same for a name of any scope. */
  setHandler(name: string, handler: Listener): void {
    this.noteHandlers.set(name, (data, sender) => {
      const reportsError = Facade.instance().reportsError;
      const result = handler(data, sender);
      if (result instanceof Promise) {
        result.catch((error) => {
          // What is still to be done for a widget that has been closed fails for want of it.
          if (error instanceof HandledError || this.isGone) {
            return;
          }
          if (reportsError) {
            console.error(error);
          } else {
            this.showInternalError(error);
          }
        });
      }
    });
  }

  hasCommand(name: string): boolean {
    return Facade.instance().hasCommand(name);
  }

  subscribeModel<E extends ModelEventName>(
    name: ModelName | (string & {}),
    event: E,
    listener: (data: ModelEvents[E]) => unknown,
  ): void {
    const model = Facade.instance().getModel(name);
    if (!model) {
      throw new Error(`Model ${name} is not registered`);
    }
    model.addListener(event, listener);
    this.#modelListeners.push(() => model.removeListener(event, listener));
  }

  subscribeModelChange(name: ModelName | (string & {}), listener: (changes: ModelEvents["UPDATED"]) => unknown): void {
    this.subscribeModel(name, "UPDATED", listener);
  }

  watch(...args: Parameters<Watcher["watch"]>): number {
    return this.addWatcherId(this.getParam("watcher").watch(...args));
  }

  computedValues<R extends object>(...args: ComputedArguments<R>): number {
    return this.addWatcherId(this.getParam("watcher").computedValues(...args));
  }

  unwatch(id: number): void {
    this.removeWatcherId(id);
    this.getParam("watcher").unwatch(id);
  }

  addWatcherId(id: number): number {
    if (!this._watchers.includes(id)) {
      this._watchers.push(id);
    }
    return id;
  }

  removeWatcherId(id: number): void {
    const index = this._watchers.indexOf(id);
    if (index >= 0) {
      this._watchers.splice(index, 1);
    }
  }

  removeAllWatchers(): void {
    for (const id of this._watchers.slice().reverse()) {
      this.unwatch(id);
    }
  }
}
