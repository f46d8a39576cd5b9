import { type ApiErrorObject, createApiError, type HandledError } from "../../runtime/errors";
import type { PageHelper } from "../../runtime/helper/page-helper";
import type { FormErrorKey } from "../../runtime/names/form-fields";
import type { RegistryAccess } from "../../runtime/registry-access";
import { NoAnswerError } from "../../webapi/base-web-service";
import { AnswerError } from "../../webapi/request";

/** What is wrong with a field: a text of the web API, or the key of one of the page's own. */
export type FieldError = { text: string } | { type: FormErrorKey };

/** By the names of the fields. */
export type FieldErrors = Readonly<Record<string, FieldError>>;

/** What the player reads at a field; texts of the page itself call it by its title. */
export function getErrorText(
  page: Pick<RegistryAccess, "getLocalizedString">,
  error: FieldError | undefined,
  title = "",
): string {
  if (!error) {
    return "";
  }
  return "text" in error ? error.text : page.getLocalizedString(error.type, [title]);
}

/** What is wrong with a form. */
export interface FormErrors {
  /** At the fields. */
  fields: FieldErrors;
  /** For the whole form; empty when the web API has refused it without a word. */
  text?: string;
  /** What the error for the whole form points at. */
  name?: string;
}

/**
 * Sorts what has become of a form: each error belongs to the field that it points at. The first one that belongs to none
 * is for the whole form, and nothing after it counts.
 */
export function readFormErrors(
  error: HandledError,
  fieldNames: readonly string[],
  /** The name of the field that an error points at. */
  getName: (error: ApiErrorObject) => string,
  /** What the player reads at a field if the web API gives both. */
  shown: "detail" | "title" = "detail",
): FormErrors {
  const errors = error instanceof AnswerError && error.document.errors;
  if (!errors) {
    // Nobody knows what has become of it, and the message says so.
    return { fields: {}, text: error.message };
  }
  const fields: Record<string, FieldError> = {};
  for (const error of errors) {
    const name = getName(error);
    if (!fieldNames.includes(name)) {
      return { fields, text: createApiError(error, { useDetailMessage: true }).message, name };
    }
    const text = createApiError(error, { useDetailMessage: shown === "detail" }).message;
    if (text) {
      fields[name] = { text };
    }
  }
  return Object.keys(fields).length > 0 ? { fields } : { fields, text: "" };
}

/** Nobody knows whether it was done: the web API has neither confirmed nor refused it. */
export const isUnclear = (error: unknown): boolean =>
  error instanceof NoAnswerError || (error instanceof AnswerError && !error.document.errors?.length);

/** Where in what was sent an error lies, such as "data/attributes/phoneNumber". Some web APIs begin it with a "/". */
export const getPointer = ({ source }: ApiErrorObject): string =>
  ((source as { pointer?: string } | null | undefined)?.pointer ?? "").replace(/^\//, "");

/** An error that stands at a field, in the words of the web API. */
export const toFieldError = (key: string, detail = ""): ApiErrorObject => ({
  source: { pointer: `data/attributes/${key}` },
  detail,
});

/** For forms whose fields are called as in what is sent, in camel case. */
export const readLastName = (helper: Pick<PageHelper, "camelCase">) => (error: ApiErrorObject) => {
  const pointer = getPointer(error);
  return helper.camelCase(pointer.slice(pointer.lastIndexOf("/") + 1));
};
