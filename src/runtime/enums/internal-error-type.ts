/*
 * Numbers the kinds of internal failure and gives each its text, keyed by the code; a new code
 * needs both.
 */
import { TextEnum } from "./base-enum";

/** What kind of failure INTERNAL_ERROR tells of. */
export class InternalErrorType extends TextEnum {
  static readonly UNKNOWN = 0;
  static readonly GAME_INIT = 1;
  static readonly RENDERING = 2;

  protected readonly texts = {
    [InternalErrorType.UNKNOWN]: "ie-unknown",
    [InternalErrorType.GAME_INIT]: "ie-game-init",
    [InternalErrorType.RENDERING]: "ie-rendering",
  };
}
