import { AnswerError } from "../../webapi/request";

/** What an alert says: the reason for a refusal, where the web API gives one. */
export const getReason = (error: unknown): unknown =>
  (error instanceof AnswerError && error.document.errors?.[0]?.detail) || error;
