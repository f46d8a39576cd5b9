import { isRecord } from "../runtime/deep-equal";
import type { ApiErrorObject } from "../runtime/errors";
import { readFlag, readNumber } from "../runtime/records/attributes";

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
  /** Of some addresses: what the player should know, although nothing was wrong with the request. */
  message?: string;
  /** Somebody else may have written it than was asked. Only the page says so, never an answer of itself. */
  isForeign?: boolean;
  /** Of a form: they have got what was sent. Who was only led on to has not. */
  isRecipient?: boolean;
}

/** Some servers write out what there is none of: an empty list of errors beside what they were asked for is no refusal. */
export function tidyDocument(document: ApiDocument): ApiDocument {
  const errors: unknown = document.errors;
  if (errors || errors === "") {
    document.errors = readErrors(errors);
  } else {
    delete document.errors;
  }
  if (document.errors?.length === 0 && document.data !== undefined) {
    delete document.errors;
  }
  if (Array.isArray(document.included)) {
    document.included = document.included.filter(isRecord);
  } else {
    delete document.included;
  }
  return document;
}

/**
 * The errors of an answer as a list of error objects. Some addresses tell them as texts, or by the name of the field that
 * they belong to: then each field's first one counts.
 */
export function readErrors(errors: unknown): ApiErrorObject[] {
  if (Array.isArray(errors)) {
    return errors.flatMap((error) => readError(error));
  }
  return isRecord(errors)
    ? Object.entries(errors).flatMap(([pointer, error]) => readError(error, { source: { pointer } }))
    : readError(errors);
}

function readError(error: unknown, place?: Pick<ApiErrorObject, "source">): ApiErrorObject[] {
  const first = Array.isArray(error) ? error[0] : error;
  if (isRecord(first)) {
    return [{ ...place, ...first, detail: (first.detail || first.message) as string | undefined }];
  }
  return typeof first === "string" && first ? [{ ...place, detail: first }] : [];
}

/** One resource or many, as a list. */
export function toList<T>(data: T | T[] | null | undefined): T[] {
  return Array.isArray(data) ? data : data ? [data] : [];
}

/**
 * Whether an answer tells of anything: an empty list of what no page can do without is as good as none. But some sites have
 * resources without attributes on purpose, beside those that are wanted.
 */
export function hasResources({ errors, data }: ApiDocument): boolean {
  return !errors && toList(data).some((resource) => resource?.attributes);
}

/** The web API writes ids, and some other whole numbers, as texts. */
export function toInteger(value: unknown): number {
  return Number.parseInt(String(value), 10);
}

/** What a resource says. Where its id does not stand there, too, it has the one that JSON:API gives it beside that. */
export function withId({ id, attributes }: Omit<Resource, "type">): ResourceAttributes {
  return { ...attributes, id: pickId(attributes?.id, id) };
}

/** The same where the web API is told the resource's own id again: another one among its attributes names something else. */
export function withOwnId({ id, attributes }: Omit<Resource, "type">): ResourceAttributes {
  return { ...attributes, id: pickId(id, attributes?.id) };
}

export const pickId = (...ids: unknown[]): unknown => ids.find((id) => id !== undefined && typeof id !== "object");

/**
 * Some operators' web APIs write all numbers as texts: two amounts would be joined in place of being added. What is null
 * counts as missing.
 */
export function withNumbers(given?: ResourceAttributes | null, ...names: string[]): ResourceAttributes {
  return convert(given, names, readNumber);
}

export function withFlags(given?: ResourceAttributes | null, ...names: string[]): ResourceAttributes {
  return convert(given, names, readFlag);
}

function convert(
  given: ResourceAttributes | null | undefined,
  names: readonly string[],
  read: (value: unknown) => unknown,
): ResourceAttributes {
  const attributes = { ...given };
  for (const name of names.filter((name) => name in attributes)) {
    attributes[name] = read(attributes[name]);
    if (attributes[name] === undefined) {
      delete attributes[name];
    }
  }
  return attributes;
}
