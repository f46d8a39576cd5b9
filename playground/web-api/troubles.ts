import type { ApiErrorObject } from "../../src/runtime/errors";

/** What can go wrong, in the words of the playground. */
export const TROUBLES = {
  slow: "Slow",
  held: "Silent",
  broken: "Connection breaks",
  error: "Error 500",
  unauthorized: "Error 401",
  html: "HTML answer",
  cut: "Half an answer",
  empty: "Empty answer",
} as const;

export type TroubleKind = keyof typeof TROUBLES;

/**
 * A refused request ("error", "unauthorized") does nothing. In all other troubles the request is carried out, and only
 * its answer suffers.
 */
export interface Trouble {
  kind: TroubleKind;
  /**
   * Whom it meets, such as "GET users/me", or "users/me" whatever the method; the whole web API when left out. What
   * payment providers are asked is meant by "providers", or by an address such as "providers/card-fields/encrypt".
   */
  request?: string;
  /** How many requests it meets; all until it is taken back when left out. */
  times?: number;
  /** The milliseconds before the answer goes out: three seconds for a slow one, else none. */
  delay?: number;
  /** What an error says. Some addresses of a real web API tell texts by field instead. */
  errors?: ApiErrorObject[] | Record<string, string[]>;
}
