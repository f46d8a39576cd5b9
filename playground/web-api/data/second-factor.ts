import { TfaType } from "../../../src/runtime/enums/tfa-type";
import { TfaOperation } from "../../../src/widgets/tfa/operations";

/** What a player has to show besides their password. */
export interface SecondFactor {
  /** The code of the method; 95 for none. */
  type: number;
  /** What asks for a code, by the operations' names. */
  operations: Record<string, boolean>;
  /** The key that the player's app makes its codes from, in Base32. A new one ends the former, whether in use or not. */
  appKey?: string;
  /** The half minute of the last code of the app that was used: each works once. */
  usedStep?: number;
  /** The code that is on its way. */
  sent?: { type: number; code: string; time: number };
  /** What the last right code still allows. */
  allowed?: { type: number; changes: ("type" | "operations")[] };
}

const none = Object.fromEntries(Object.values(TfaOperation).map((name) => [name, false]));

export const createSecondFactor = (type: number = TfaType.UNKNOWN, ...isProtected: TfaOperation[]): SecondFactor => ({
  type,
  operations: { ...none, ...Object.fromEntries(isProtected.map((name) => [name, true])) },
  ...(type === TfaType.GOOGLE_AUTHENTICATOR && { appKey: "GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ" }),
});
