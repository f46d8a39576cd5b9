import { type ApiErrorObject, HandledError } from "../../runtime/errors";
import type { ControllerName, ModelName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import { NoAnswerError } from "../../webapi/base-web-service";
import type { ApiDocument } from "../../webapi/json-api";
import { AnswerError, type RequestKey } from "../../webapi/request";
import { AccountRequestController } from "../shared/account-request-controller";
import { getPointer } from "../shared/field-errors";

/** What is sent to get into an account. The web API says yes with any answer that has no errors. */
export abstract class AccessRequestController extends AccountRequestController {
  /** With which something may have been done: its answer was lost. */
  private lostCode?: string;

  constructor(
    scope: string,
    type: ControllerName,
    flags: ModelName,
    /** The key of the text for an answer that has not arrived. */
    private readonly failureText: TextKey,
  ) {
    super(scope, type, flags);
  }

  /** A request that may have been carried out all the same has a `lostText` that says so. */
  protected request(
    flag: string,
    key: RequestKey,
    call: () => Promise<ApiDocument>,
    lostText = this.failureText,
  ): Promise<ApiDocument> {
    return this.write(flag, key, call, {
      accepts: ({ errors }) => !errors,
      lostText: this.getLocalizedString(lostText),
    });
  }

  /**
   * Does something with a code, which works once: one that is refused after its answer was lost has done it, and is not wrong.
   * The `lostText` says so both times.
   */
  protected async useCode(
    code: string,
    flag: string,
    key: RequestKey,
    call: () => Promise<ApiDocument>,
    lostText: TextKey,
  ): Promise<ApiDocument> {
    try {
      return await this.request(flag, key, call, lostText);
    } catch (error) {
      const isUsedUp = this.lostCode === code && isCodeWrong(error);
      this.lostCode = error instanceof NoAnswerError ? code : undefined;
      throw isUsedUp ? new HandledError(this.getLocalizedString(lostText)) : error;
    }
  }
}

export const isAtCode = (error: ApiErrorObject): boolean => /code$/i.test(getPointer(error));

export const isCodeWrong = (error: unknown): boolean =>
  error instanceof AnswerError && Boolean(error.document.errors?.some(isAtCode));
