import type { ApiErrorObject } from "../../src/runtime/errors";
import type { ApiDocument, Resource, ResourceAttributes } from "../../src/webapi/json-api";

/** Thrown by an endpoint that does not do what it was asked to. */
export class Refusal extends Error {
  readonly errors: ApiErrorObject[];

  constructor(...errors: ApiErrorObject[]) {
    super(errors[0]?.title ?? "");
    this.errors = errors;
  }
}

/**
 * Refuses the whole request when any of its fields is wrong. `problems` has what the player is told, by the fields'
 * names. Some forms show an error's title, others its detail.
 */
export function refuseFields(
  problems: Record<string, string | false>,
  getPointer = (name: string) => `/data/attributes/${withDashes(name)}`,
): void {
  const errors = Object.entries(problems).flatMap(([name, detail]) =>
    detail ? { status: 422, title: detail, detail, source: { pointer: getPointer(name) } } : [],
  );
  if (errors.length > 0) {
    throw new Refusal(...errors);
  }
}

export function resource(type: string, attributes: ResourceAttributes, id: unknown = attributes.id): Resource {
  return { type, id: String(id), attributes };
}

/** Attributes without an id are numbered. */
export function resources(type: string, list: readonly ResourceAttributes[]): Resource[] {
  return list.map((attributes, index) => resource(type, attributes, attributes.id ?? index + 1));
}

/** What became of a wish that was understood: granted, or not with a message that says why. */
export function result(message?: string): ApiDocument {
  return { data: resource("result", message === undefined ? { success: true } : { success: false, message }, 1) };
}

/** On the wire, names are written with dashes. Codes in the place of names, such as "USD", stay as they are. */
export function toJson(document: ApiDocument): string {
  return JSON.stringify(document, (_name, value) =>
    value && typeof value === "object" && !Array.isArray(value)
      ? Object.fromEntries(Object.entries(value).map(([name, member]) => [withDashes(name), member]))
      : value,
  );
}

function withDashes(name: string): string {
  return name.replace(/(?<=[a-z\d])[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
}
