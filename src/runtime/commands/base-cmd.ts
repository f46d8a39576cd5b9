/*
 * Gives commands their defaults: `execute` rejects its promise unless a subclass overrides it, and
 * `remove` unregisters the command by its type.
 */
import { Facade } from "../facade/facade";
import { RegistryObject } from "../registry-object";

/** One named operation with an asynchronous result. */
export abstract class BaseCmd extends RegistryObject {
  static readonly kind = "command";

  async execute(_data?: unknown): Promise<unknown> {
    throw new Error("Need override");
  }

  remove(): void {
    Facade.instance().removeCommand(this._type);
  }

  destroy(): void {}
}
