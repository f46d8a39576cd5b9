/*
 * Reads the answers about the second factor of a login. The methods flatten the document with the
 * inherited parseData, and convert numbers or flags where the page needs them.
 */
import { type ApiDocument, type ResourceAttributes, withFlags, withNumbers } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

export class TfaDataParser extends BaseDataParser {
  /** Which operations the second factor protects. */
  parseTfaOperationsData(document: ApiDocument): Record<string, boolean> {
    const operations = this.parseData(document);
    // The names of the operations come from the answer itself, so an operation that the server
    // adds later becomes a flag without a change here. It also means that a field of another kind
    // in this answer would be turned into a flag.
    return withFlags(operations, ...Object.keys(operations));
  }

  /** The player's `type` of second factor. */
  parseTfaTypeData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseChangeTfaTypeData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseTfaGoogleInfoData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseSendCodeData(document: ApiDocument): ResourceAttributes {
    return withNumbers(this.parseData(document), "timeToNextSend");
  }

  parseCheckTfaCodeData(document: ApiDocument): ResourceAttributes {
    return withFlags(this.parseData(document), "isValid");
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    tfaDataParser: TfaDataParser;
  }
}
