import type { ApiDocument, ResourceAttributes } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

export class TfaDataParser extends BaseDataParser {
  /** Which operations the second factor protects. */
  parseTfaOperationsData(document: ApiDocument): Record<string, boolean> {
    return this.parseData(document);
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
    return this.parseData(document);
  }

  parseCheckTfaCodeData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    tfaDataParser: TfaDataParser;
  }
}
