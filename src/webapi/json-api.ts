import type { ApiErrorObject } from "../runtime/errors";

/** The attributes of a resource: whatever the web API says. A parser knows what it may expect. */
// biome-ignore lint/suspicious/noExplicitAny: data from outside, of every kind
export type ResourceAttributes = Record<string, any>;

export interface ResourceIdentifier {
  id: string;
  type: string;
}

export interface Resource extends ResourceIdentifier {
  attributes?: ResourceAttributes;
  relationships?: Record<string, { data?: ResourceIdentifier | ResourceIdentifier[] | null }>;
  /** The form of a payment method; only the payments documents have it. */
  parameters?: ResourceAttributes;
}

/** An answer of the operator's web API (JSON:API). Errors are an answer, too. */
export interface ApiDocument {
  data?: Resource | Resource[] | null;
  included?: Resource[];
  // biome-ignore lint/suspicious/noExplicitAny: data from outside, of every kind
  meta?: any;
  links?: Record<string, unknown>;
  errors?: ApiErrorObject[];
}

/** One resource or many, as a list. */
export function toList<T>(data: T | T[] | null | undefined): T[] {
  return Array.isArray(data) ? data : data ? [data] : [];
}

/** The web API writes ids, and some other whole numbers, as texts. */
export function toInteger(value: unknown): number {
  return Number.parseInt(String(value), 10);
}
