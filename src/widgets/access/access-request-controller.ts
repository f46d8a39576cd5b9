import type { ControllerName, ModelName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import type { ApiDocument } from "../../webapi/json-api";
import type { RequestKey } from "../../webapi/request";
import { AccountRequestController } from "../shared/account-request-controller";

/** What is sent to get into an account. The web API says yes with any answer that has no errors. */
export abstract class AccessRequestController extends AccountRequestController {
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
}
