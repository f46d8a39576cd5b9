import { BaseEnum } from "../../../../../runtime/enums/base-enum";

/** What has become of an invitation, in the web API's codes. "All" stands for every one of them. */
export type InvitedUserStatus = "All" | 0 | 1 | 2;

const TEXTS = [
  ["All", "st-all"],
  [0, "st-invited"],
  [1, "st-registered"],
  [2, "st-declined"],
] as const;

export class WidgetReferralInvitedUserStatusType extends BaseEnum {
  static readonly ALL = "All";
  static readonly INVITED = 0;
  static readonly REGISTERED = 1;
  static readonly DECLINED = 2;

  /** The key of a status's name, "" for what is none. */
  override toString(status?: unknown): string {
    return TEXTS.find(([value]) => value === status)?.[1] ?? "";
  }

  /** The status with this key, the first code for any other text. */
  fromString(text: string): InvitedUserStatus {
    return TEXTS.find(([, key]) => key === text)?.[0] ?? 0;
  }
}

declare module "../../../../../runtime/names/params" {
  interface Params {
    invitedUserStatusEnum: WidgetReferralInvitedUserStatusType;
  }
}
