import { createApiError } from "../../runtime/errors";
import { withRegistry } from "../../runtime/registry-access";
import { type ApiDocument, type ResourceAttributes, toList } from "../json-api";

/** Turns answers of the web API into the plain records that models keep. A parser holds no state. */
export class BaseDataParser extends withRegistry(Object) {
  parseData(document: ApiDocument): ResourceAttributes {
    return this.parseSuccessData(document);
  }

  /** What the first resource says; nothing when there is none. */
  parseSuccessData(document: ApiDocument): ResourceAttributes {
    return toList(document.data)[0]?.attributes ?? {};
  }

  /** The first error, if there is one, as an exception whose message the player may read. */
  parseAndThrowErrors(document?: ApiDocument): false {
    const error = document?.errors?.[0];
    if (error) {
      throw createApiError(error);
    }
    return false;
  }
}
