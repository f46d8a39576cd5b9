import { dataModel } from "../../../runtime/models/data-model";
import { widgetScreenModel } from "../../shared/screen-model";

/** The pages of the widget. */
export const AvatarsTab = { PREDEFINED: "predefined", CUSTOMIZE: "customize", MY_AVATARS: "my-avatars" } as const;

export type AvatarsTabName = (typeof AvatarsTab)[keyof typeof AvatarsTab];

/** A picture of the site's that every player can choose. */
export interface AvatarPreset {
  avatarId: number;
  url: string;
  /** The same picture as the logo of a club. */
  slotId?: number;
}

/** A picture that the player has sent, or the logo of their club, which has no id. */
export interface OwnAvatar {
  id?: number;
  url: string;
  /** It is the one in use. */
  selected?: boolean;
  deletable?: boolean;
}

export interface ChangeAvatarData {
  avatarPresetsRequested: boolean;
  changeAvatarRequested: boolean;
  myAvatarsRequested: boolean;
  defaultAvatarRequested: boolean;
  uploadMyAvatarRequested: boolean;
  /** The ids of those that are being deleted. */
  removeAvatarRequests: number[];
  avatarPresets: AvatarPreset[] | null;
  /** The club whose logo is changed in place of the player's avatar. */
  clubId: number | null;
}

export class PokerWidgetChangeAvatarModel extends dataModel(
  "POKER_WIDGET_CHANGE_AVATAR_MODEL",
  (): ChangeAvatarData => ({
    avatarPresetsRequested: false,
    changeAvatarRequested: false,
    myAvatarsRequested: false,
    defaultAvatarRequested: false,
    uploadMyAvatarRequested: false,
    removeAvatarRequests: [],
    avatarPresets: null,
    clubId: null,
  }),
) {}

export interface ChangeAvatarScreenData {
  page: AvatarsTabName | null;
  /** Those that the player may switch between. */
  pages: AvatarsTabName[];
  /** The avatar in use; "" for none. */
  avatarId: number | string;
  avatarUrl: string | null;
  /** The picture that the player has picked, to cut an avatar from it. */
  image: string | null;
  myAvatars: OwnAvatar[] | null;
}

export class PokerWidgetChangeAvatarScreenModel extends widgetScreenModel(
  "POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL",
  (): ChangeAvatarScreenData => ({
    page: null,
    pages: [],
    avatarId: "",
    avatarUrl: null,
    image: null,
    myAvatars: null,
  }),
) {
  /** The page on show sends what the player has made of it. */
  sendForm(): void {
    this.emit("SEND_FORM_DATA");
  }
}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CHANGE_AVATAR_MODEL: PokerWidgetChangeAvatarModel;
    POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL: PokerWidgetChangeAvatarScreenModel;
  }
}
