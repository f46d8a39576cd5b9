/*
 * Reads avatars and the results of changing, removing or uploading one. Each answer's errors are
 * thrown before its data is touched. Presets, the player's own pictures and the default one go
 * through one helper, which skips resources without attributes and makes ids numbers and flags
 * booleans.
 */
import {
  type ApiDocument,
  type ResourceAttributes,
  toList,
  withFlags,
  withId,
  withNumbers,
  withOwnId,
} from "../json-api";
import { BaseDataParser } from "./base-data-parser";
import { readUploadedPicture, type UploadedPicture } from "./uploaded-picture";

export class AvatarsDataParser extends BaseDataParser {
  parseAvatarPresetsData(document: ApiDocument): ResourceAttributes[] {
    this.parseAndThrowErrors(document);
    // Here an id among the attributes wins: own id "7" beside "8" gives id 8, and avatarId 8 if
    // none was sent.
    return readPictures(document, withId).map((preset) => ({ ...preset, avatarId: preset.avatarId ?? preset.id }));
  }

  parseChangeAvatarData(document: ApiDocument): { avatarId: number; avatarUrl: string } {
    this.parseAndThrowErrors(document);
    const { avatarId, avatarUrl } = this.parseData(document);
    return { avatarId, avatarUrl };
  }

  parseRemoveAvatarData(document: ApiDocument): object {
    this.parseAndThrowErrors(document);
    return {};
  }

  parseMyAvatarsData(document: ApiDocument): ResourceAttributes[] {
    this.parseAndThrowErrors(document);
    return readPictures(document);
  }

  parseDefaultAvatarData(document: ApiDocument): { id: number; url: string } {
    this.parseAndThrowErrors(document);
    // An empty list leaves nothing to destructure, so this throws a TypeError.
    const { id, url } = readPictures(document)[0]!;
    return { id, url };
  }

  parseUploadMyAvatarData(document: ApiDocument): UploadedPicture {
    this.parseAndThrowErrors(document);
    return readUploadedPicture(document, "user-avatars-state", "hasNotApprovedAvatar");
  }
}

/**
 * Unless told otherwise, the resource's own id wins over one among its attributes.
 */
const readPictures = ({ data }: ApiDocument, read = withOwnId): ResourceAttributes[] =>
  toList(data)
    .filter(({ attributes }) => attributes)
    .map((picture) => withFlags(withNumbers(read(picture), "id", "avatarId"), "isApproved", "deletable"));

declare module "../../runtime/names/params" {
  interface Params {
    avatarsDataParser: AvatarsDataParser;
  }
}
