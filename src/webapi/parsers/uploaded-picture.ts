import { type ApiDocument, toList } from "../json-api";

/** A picture that the player has sent. */
export interface UploadedPicture {
  url: string;
  status?: {
    /** Somebody has to approve it before others see it. */
    hasNotApproved: boolean;
    uploadLimit: number;
    remainingUploadLimit: number;
  };
}

/** Reads the answer to an upload, and fails without a picture. The names in it differ between avatars and clubs. */
export function readUploadedPicture(
  { data, included = [] }: ApiDocument,
  statusType: string,
  notApprovedName: string,
): UploadedPicture {
  const { url } = toList(data)[0]!.attributes!;
  const status = included.filter(({ type }) => type === statusType).at(-1)?.attributes;
  if (!status) {
    return { url };
  }
  const { [notApprovedName]: hasNotApproved, uploadLimit, remainingUploadLimit } = status;
  return { url, status: { hasNotApproved, uploadLimit, remainingUploadLimit } };
}
