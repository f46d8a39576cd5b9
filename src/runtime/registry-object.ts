import { InternalErrorType } from "./enums/internal-error-type";
import { Facade } from "./facade/facade";
import type { CommandData, CommandName, CommandResult } from "./names/registry";
import { withRegistry } from "./registry-access";

/** What controllers and commands share: a registration name, commands to call and two ways to report a failure. */
export abstract class RegistryObject extends withRegistry(Object) {
  constructor(readonly _type: string = "UNKNOWN") {
    super();
  }

  executeCommand<N extends CommandName>(name: N, data?: CommandData<N>): Promise<CommandResult<N>> {
    return Facade.instance().executeCommand(name, data) as Promise<CommandResult<N>>;
  }

  /** A failure that the player should read about. */
  showError(error: unknown, opt: object = {}): void {
    this.sendNotification("SHOW_ERROR", { error, opt });
  }

  /** A failure that the player can do nothing about. */
  showInternalError(error: unknown): void {
    this.sendNotification("INTERNAL_ERROR", { error, errorType: InternalErrorType.UNKNOWN });
  }

  getType(): string {
    return this._type;
  }

  override toString(): string {
    return this._type;
  }
}
