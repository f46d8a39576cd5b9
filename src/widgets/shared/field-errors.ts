import { type ApiErrorObject, createApiError } from "../../runtime/errors";
import type { HelperModel } from "../../runtime/helper/helper-model";
import type { FormErrorKey } from "../../runtime/names/form-fields";

/** What is wrong with a field: a text of the web API, or the key of one of the page's own. */
export type FieldError = { text: string } | { type: FormErrorKey };

/** By the names of the fields. */
export type FieldErrors = Readonly<Record<string, FieldError>>;

/**
 * Sorts what the web API has against a form: each error belongs to the field that it points at. The first one that
 * belongs to none is for an alert, and nothing after it counts.
 */
export function readFieldErrors(
  errors: readonly ApiErrorObject[],
  fieldNames: readonly string[],
  helper: Pick<HelperModel, "camelCase">,
): { fields: FieldErrors; alert?: string } {
  const fields: Record<string, FieldError> = {};
  for (const error of errors) {
    const text = createApiError(error, { useDetailMessage: true }).message;
    const pointer = (error.source as { pointer?: string } | null | undefined)?.pointer ?? "";
    const name = helper.camelCase(pointer.slice(pointer.lastIndexOf("/") + 1));
    if (!fieldNames.includes(name)) {
      return { fields, alert: text };
    }
    if (text) {
      fields[name] = { text };
    }
  }
  return { fields };
}
