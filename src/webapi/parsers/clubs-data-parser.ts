/*
 * Reads a club's logo, with the answer's first error thrown beforehand. Choosing a preset is
 * answered like asking for the logo; an upload has a reader of its own, which looks for the
 * included logo-status resource.
 */
import type { ApiDocument } from "../json-api";
import { BaseDataParser } from "./base-data-parser";
import { readUploadedPicture, type UploadedPicture } from "./uploaded-picture";

export class ClubsDataParser extends BaseDataParser {
  parseChangeClubPresetData(document: ApiDocument): { url?: string } {
    return this.parseClubLogoData(document);
  }

  parseClubLogoData(document: ApiDocument): { url?: string } {
    this.parseAndThrowErrors(document);
    return { url: this.parseData(document).url };
  }

  parseUploadClubLogoData(document: ApiDocument): UploadedPicture {
    this.parseAndThrowErrors(document);
    return readUploadedPicture(document, "logo-status", "hasNotApprovedLogo");
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    clubsDataParser: ClubsDataParser;
  }
}
