/** An error whose message is meant for the player. Whoever throws one has shown it, or leaves it to be shown. */
export class HandledError extends Error {}

/** The outcome is for nobody: whoever wanted to know is gone, has another session, or hears of it already. */
export class SessionOverError extends HandledError {}

/** One error object of a JSON:API document. */
export interface ApiErrorObject {
  status?: number;
  code?: string;
  title?: string | null;
  detail?: string | null;
  /** In place of a detail: not every address of the web API keeps to the standard. */
  message?: string | null;
  source?: unknown;
}

/** An error that the operator's web API told. */
export class ApiError extends HandledError {
  constructor(
    message: string,
    readonly status: number | undefined,
    readonly source: unknown = undefined,
  ) {
    super(message);
  }
}

export function createApiError(error: ApiErrorObject, { useDetailMessage = false } = {}): ApiError {
  const { title, detail, status, source } = error;
  return new ApiError((useDetailMessage ? detail || title : title || detail) || "", status, source);
}
