import { type ApiDocument, type ResourceAttributes, toInteger, toList } from "../json-api";
import { BaseDataParser } from "./base-data-parser";
import { readUploadedPicture, type UploadedPicture } from "./uploaded-picture";

export class AvatarsDataParser extends BaseDataParser {
  parseAvatarPresetsData(document: ApiDocument): ResourceAttributes[] {
    this.parseAndThrowErrors(document);
    return toList(document.data).flatMap(({ attributes }) => attributes ?? []);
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
    return toList(document.data).flatMap(({ id, attributes }) =>
      attributes ? { ...attributes, id: toInteger(id) } : [],
    );
  }

  parseDefaultAvatarData(document: ApiDocument): { id: number; url: string } {
    this.parseAndThrowErrors(document);
    const { id, attributes } = toList(document.data)[0]!;
    return { id: toInteger(id), url: attributes!.url };
  }

  parseUploadMyAvatarData(document: ApiDocument): UploadedPicture {
    this.parseAndThrowErrors(document);
    return readUploadedPicture(document, "user-avatars-state", "hasNotApprovedAvatar");
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    avatarsDataParser: AvatarsDataParser;
  }
}
