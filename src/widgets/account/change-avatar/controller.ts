/*
 * Sends the widget's requests for avatars and turns the answers into plain values. `init` copies
 * the page's club id into the model, and the methods that have a club counterpart read it there to
 * choose between the two services and their parsers. Reads go through `ask`, which ties each to a
 * flag of the model, and changes go through the inherited `write`. What comes back is left to the
 * caller; only the presets are stored here, because `changeAvatar` needs them.
 */
import type { ApiDocument } from "../../../webapi/json-api";
import type { UploadedPicture } from "../../../webapi/parsers/uploaded-picture";
import { load } from "../../../webapi/request";
import type { AvatarsWebService } from "../../../webapi/services/avatars-web-service";
import type { ClubsWebService } from "../../../webapi/services/clubs-web-service";
import { AccountRequestController } from "../../shared/account-request-controller";
import type { AvatarPreset, ChangeAvatarData, OwnAvatar } from "./model";

/** The avatar that is in use after a change. */
export interface ChangedAvatar {
  avatarId: number | string;
  avatarUrl?: string;
}

/** Brings and changes avatars. On the page of a club the same is done to its logo. */
export class PokerWidgetChangeAvatarController extends AccountRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_AVATAR_CONTROLLER", "POKER_WIDGET_CHANGE_AVATAR_MODEL");
  }

  private get avatarModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_AVATAR_MODEL")!;
  }

  private get avatars(): AvatarsWebService {
    return this.getWidgetsScopeParam("avatarsWebService");
  }

  private get clubs(): ClubsWebService {
    return this.getWidgetsScopeParam("clubsWebService");
  }

  /**
   * Has to run before any request, or a club's page would act on the player's avatar. A club id of
   * 0 is stored as null.
   */
  override init(): void {
    super.init();
    this.avatarModel.setClubId(this.getWidgetsScopeParam("clubId") || null);
  }

  loadPresets(): Promise<AvatarPreset[]> {
    return this.ask(
      "avatarPresetsRequested",
      () => this.avatars.getAvatarPresets(),
      (document) => this.getParam("avatarsDataParser").parseAvatarPresetsData(document) as AvatarPreset[],
      (presets) => this.avatarModel.setAvatarPresets(presets),
    );
  }

  /**
   * The club id is read once, before the request, so the answer is parsed as what was asked for
   * even if the model changes meanwhile. A logo becomes a list of one selected picture without an
   * id, and a club without a logo gives an empty list.
   */
  getMyAvatars(): Promise<OwnAvatar[]> {
    const clubId = this.avatarModel.getClubId();
    return this.ask(
      "myAvatarsRequested",
      () => (clubId ? this.clubs.getClubLogo(clubId) : this.avatars.getMyAvatars()),
      (document) => {
        if (!clubId) {
          return this.getParam("avatarsDataParser").parseMyAvatarsData(document) as OwnAvatar[];
        }
        const { url } = this.getParam("clubsDataParser").parseClubLogoData(document);
        return url ? [{ url, selected: true }] : [];
      },
    );
  }

  getDefaultAvatar(): Promise<{ id: number; url: string }> {
    return this.ask(
      "defaultAvatarRequested",
      () => this.avatars.getDefaultAvatar(),
      (document) => this.getParam("avatarsDataParser").parseDefaultAvatarData(document),
    );
  }

  /**
   * The type of `flag` admits only names that end in `Requested`, which keeps out
   * `removeAvatarRequests`, a list of ids and not a switch.
   */
  private ask<T>(
    flag: keyof ChangeAvatarData & `${string}Requested`,
    call: () => Promise<ApiDocument>,
    parse: (document: ApiDocument) => T,
    store?: (value: T) => void,
  ): Promise<T> {
    return load(this, { kind: "read", flag: [this.avatarModel, flag], call, parse, store });
  }

  async changeAvatar(avatarId: number): Promise<ChangedAvatar> {
    const clubId = this.avatarModel.getClubId();
    if (!clubId) {
      const document = await this.write("changeAvatarRequested", avatarId, () =>
        this.avatars.changeAvatar({ avatarId }),
      );
      return this.getParam("avatarsDataParser").parseChangeAvatarData(document);
    }
    // Clubs know a preset by its slot, so the presets should be loaded first; one that is not
    // found, or has no slot, is sent as slot 0.
    const preset = this.avatarModel.getAvatarPresets()?.find((other) => other.avatarId === avatarId);
    const document = await this.write("changeAvatarRequested", avatarId, () =>
      this.clubs.changeClubPreset(clubId, { slotId: preset?.slotId || 0 }),
    );
    // The last run of digits serves as the id, as a text: `/logo/12/345.png` gives "345". An
    // address without digits gives -1.
    const { url = "" } = this.getParam("clubsDataParser").parseChangeClubPresetData(document);
    // A logo has no id, but its address tells one.
    return { avatarId: url.match(/\d+/g)?.at(-1) ?? -1, avatarUrl: url };
  }

  /**
   * The same club id picks both the service and the parser, since the two answers are read
   * differently.
   */
  async uploadAvatar(avatar: string): Promise<UploadedPicture> {
    const clubId = this.avatarModel.getClubId();
    const document = await this.write("uploadMyAvatarRequested", avatar, () =>
      clubId ? this.clubs.uploadClubLogo(clubId, { logo: avatar }) : this.avatars.uploadMyAvatar({ avatar }),
    );
    return clubId
      ? this.getParam("clubsDataParser").parseUploadClubLogoData(document)
      : this.getParam("avatarsDataParser").parseUploadMyAvatarData(document);
  }

  /**
   * Has no branch for clubs, as a logo carries no id to remove it by. The answer counts as success
   * when it has no `errors`.
   */
  async removeAvatar(avatarId: number): Promise<void> {
    await this.write("removeAvatarRequests", avatarId, () => this.avatars.removeAvatar({ avatarId }), {
      accepts: ({ errors }) => !errors,
    });
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CHANGE_AVATAR_CONTROLLER: PokerWidgetChangeAvatarController;
  }
}
