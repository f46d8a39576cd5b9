import { type Need, permissions } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { HandledError, SessionOverError } from "../../../runtime/errors";
import type { OwnParam } from "../../../runtime/names/params";
import { sayDone } from "../../../ui/say";
import { isRefusal, toFailure } from "../../../webapi/request";
import type { FieldChange } from "../../shared/account-form-controller";
import { WidgetScreenController } from "../../shared/screen-controller";
import type { ChangedAvatar, PokerWidgetChangeAvatarController } from "./controller";
import { AvatarsTab, type AvatarsTabName, type OwnAvatar } from "./model";

export const DEFAULT_PAGE = "defaultPage" as OwnParam<"defaultPage", AvatarsTabName>;

export class PokerWidgetChangeAvatarScreenController extends WidgetScreenController {
  private readonly presets: Need = {
    owner: "player",
    isThere: () => this.requestModel.getAvatarPresets() !== null,
    ask: () => this.requests.loadPresets(),
  };
  private readonly myAvatars: Need = {
    owner: "player",
    renewed: "on-return",
    isThere: () => this.screenModel.getMyAvatars() !== null,
    ask: (_screen, isQuiet) => (isQuiet ? this.updateMyAvatars() : this.loadMyAvatars()),
  };
  /** What a change has answered. It counts until a list names the avatar in use, which no list does of a preset. */
  private changed: ChangedAvatar | null = null;
  /** The cut that the player has sent last, while it is what they have. */
  private uploaded = "";
  private toldError: unknown;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_AVATAR_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("WA_OK", () => this.screenModel.sendForm());
    this.setScopeNoteHandler("WA_CLOSE", () => this.requests.sendToClient("on-close"));
    this.setScopeNoteHandler("WA_CHANGE_FIELD", (change) => this.changeField(change));
    this.setScopeNoteHandler("PW_CH_AV_CHANGE_PAGE", (page) => this.changePage(page));
    this.setScopeNoteHandler("PW_CH_AV_CHANGE_AVATAR_REQUEST", ({ avatarId }) => this.changeAvatar(avatarId));
    this.setScopeNoteHandler("PW_CH_AV_REMOVE_AVATAR", ({ avatarId }) => this.askToRemove(avatarId));
    this.setScopeNoteHandler("PW_CH_AV_UPLOAD_AVATAR", ({ avatar }) => this.upload(avatar));
    this.setScopeNoteHandler("PW_CH_AV_READ_FILE_ERROR", ({ text }) => this.refuseImage(text));
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL")!;
  }

  private get requestModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_AVATAR_MODEL")!;
  }

  private get requests(): PokerWidgetChangeAvatarController {
    return this.getScopeController("POKER_WIDGET_CHANGE_AVATAR_CONTROLLER")!;
  }

  // The life of the screen

  protected override getNeeds(): readonly Need[] {
    return [this.presets, this.myAvatars, permissions];
  }

  /** The pages stay as they are when a renewed token empties the permissions. */
  protected override onReady(): void {
    const common = this.getWidgetsScopeModel("POKER_WIDGET_COMMON_MODEL")!;
    const isAllowed: Record<AvatarsTabName, boolean> = {
      [AvatarsTab.PREDEFINED]: common.isPredefinedAvatarsAllowed(),
      [AvatarsTab.CUSTOMIZE]: common.isCustomAvatarsAllowed(),
      [AvatarsTab.MY_AVATARS]: true,
    };
    const pages = this.getScopeParam("tabs").filter((page) => isAllowed[page]);
    const usual = this.getScopeParam(DEFAULT_PAGE);
    this.screenModel.setParams({ pages, page: pages.includes(usual) ? usual : (pages[0] ?? null) });
  }

  protected override clear(): void {
    this.requestModel.setAvatarPresets(null);
    this.screenModel.setParams({ page: null, pages: [], avatarUrl: null, myAvatars: null, image: null });
  }

  override resetWidget(change?: SessionChange): void {
    if (change?.playerIdChanged) {
      this.changed = null;
      this.uploaded = "";
    }
    super.resetWidget(change);
  }

  /** The picture that the player is cutting stays. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      void quietly(this.requests.loadPresets());
      void quietly(this.loadMyAvatars());
    } else {
      super.refresh();
    }
  }

  /** The page has been drawn when the client hears that it can be used. */
  override setWidgetScreenReady(ready: boolean): void {
    super.setWidgetScreenReady(ready, true);
  }

  // The avatar in use, and the player's own ones

  private async updateMyAvatars(): Promise<void> {
    this.showMyAvatars(await this.requests.getMyAvatars());
  }

  private async loadMyAvatars(): Promise<void> {
    try {
      await this.updateMyAvatars();
    } catch (error) {
      const failure = toFailure(error);
      // Several may have waited for the same answer. Why it was refused stands on the screen.
      if (failure && !isRefusal(failure) && error !== this.toldError) {
        this.toldError = error;
        this.showError(error);
      }
      throw error;
    }
  }

  private showMyAvatars(myAvatars: OwnAvatar[]): void {
    const selected = myAvatars.find((avatar) => avatar.selected);
    if (selected) {
      this.changed = null;
    }
    this.replaceMyAvatars(myAvatars);
    this.screenModel.setParams({
      avatarId: selected?.id ?? this.changed?.avatarId ?? "",
      avatarUrl: selected?.url ?? this.changed?.avatarUrl ?? "",
    });
    if (!selected && !this.changed) {
      // The player uses one of the site's. Some sites have none, and players can do without.
      void quietly(this.showDefaultAvatar());
    }
  }

  private replaceMyAvatars(myAvatars: OwnAvatar[]): void {
    const isChanged = ({ id, url }: OwnAvatar) => id === this.changed?.avatarId || url === this.changed?.avatarUrl;
    const isDeleted = this.screenModel.getMyAvatars()?.some(isChanged) && !myAvatars.some(isChanged);
    this.changed = isDeleted ? null : this.changed;
    this.screenModel.setMyAvatars(myAvatars);
  }

  private async showDefaultAvatar(): Promise<void> {
    const { id, url } = await this.requests.getDefaultAvatar();
    if (!this.changed && !this.screenModel.getMyAvatars()?.some(({ selected }) => selected)) {
      this.screenModel.setParams({ avatarId: id || "", avatarUrl: url || "" });
    }
  }

  // What the player does

  private changeField({ name, value }: FieldChange): void {
    if (name === "image") {
      // Who chooses the same picture again wants to send it again.
      this.uploaded = "";
      this.screenModel.setImage(value as string);
    }
  }

  private refuseImage(text: string): void {
    this.screenModel.setImage(null);
    this.showError(text);
  }

  private changePage(page: AvatarsTabName): void {
    if (this.screenModel.getPages().includes(page)) {
      this.screenModel.setPage(page);
    }
  }

  /** Two changes at once could end either way. */
  private canChange(): boolean {
    const { changeAvatarRequested, uploadMyAvatarRequested } = this.requestModel.getData();
    return this.screenModel.getScreenReady() && !changeAvatarRequested && !uploadMyAvatarRequested;
  }

  private async changeAvatar(avatarId: number): Promise<void> {
    if (!this.canChange()) {
      return;
    }
    try {
      this.showChange(await this.requests.changeAvatar(avatarId));
      sayDone(this);
    } catch (error) {
      await this.showFailure(error);
    }
  }

  private showChange(changed: ChangedAvatar): void {
    const { avatarId } = changed;
    const myAvatars = (this.screenModel.getMyAvatars() ?? []).map((avatar) => ({
      ...avatar,
      selected: avatar.id === avatarId,
    }));
    const own = myAvatars.find(({ selected }) => selected);
    const avatarUrl = changed.avatarUrl ?? own?.url ?? this.screenModel.getAvatarUrl() ?? "";
    this.changed = { avatarId, avatarUrl };
    this.uploaded = "";
    this.screenModel.setParams({ myAvatars, avatarId, avatarUrl });
    if (!own) {
      void quietly(this.loadMyAvatars());
    }
  }

  private async upload(avatar: string): Promise<void> {
    // A player in a hurry, or the client's OK after a tap, would fill the list with copies of one picture.
    if (!this.canChange() || avatar === this.uploaded) {
      return;
    }
    try {
      const { url, status } = await this.requests.uploadAvatar(avatar);
      this.uploaded = avatar;
      if (status?.hasNotApproved) {
        const text = this.getLocalizedString("pw-change-avatar-need-approve");
        this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
      } else {
        this.changed = { avatarId: "", avatarUrl: url };
        this.screenModel.setParams({ avatarId: "", avatarUrl: url });
        sayDone(this);
      }
      await quietly(this.loadMyAvatars());
    } catch (error) {
      await this.showFailure(error);
    }
  }

  private askToRemove(avatarId: number): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CONFIRM", {
      title: "",
      content: this.getLocalizedString("pw-change-avatar-confirm-remove"),
      confirmText: this.getLocalizedString("pw-confirm-ok"),
      cancelText: this.getLocalizedString("pw-confirm-cancel"),
      about: `avatar ${avatarId}`,
      confirm: () => this.removeAvatar(avatarId),
    });
  }

  /** The page leaves out what is being deleted: after a failure it is there again. */
  private async removeAvatar(avatarId: number): Promise<void> {
    try {
      await this.requests.removeAvatar(avatarId);
      sayDone(this);
      this.uploaded = "";
      const myAvatars = this.screenModel.getMyAvatars() ?? [];
      this.replaceMyAvatars(myAvatars.filter(({ id }) => id !== avatarId));
      await quietly(this.loadMyAvatars());
    } catch (error) {
      await this.showFailure(error);
    }
  }

  /** What is written may have been done although nobody has heard of it: the list knows. */
  private async showFailure(error: unknown): Promise<void> {
    if (error instanceof SessionOverError) {
      return;
    }
    if (!(error instanceof HandledError)) {
      throw error;
    }
    this.showError(error);
    await quietly(this.updateMyAvatars());
  }
}

/** Leaves everything as it is when the web API does not help. */
async function quietly(request: Promise<unknown>): Promise<void> {
  try {
    await request;
  } catch (error) {
    if (!(error instanceof HandledError)) {
      throw error;
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CHANGE_AVATAR_SCREEN_CONTROLLER: PokerWidgetChangeAvatarScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PW_CH_AV_CHANGE_PAGE: AvatarsTabName;
    PW_CH_AV_CHANGE_AVATAR_REQUEST: { avatarId: number };
    /** The player is asked first. */
    PW_CH_AV_REMOVE_AVATAR: { avatarId: number };
    /** The cut as the address of its data. */
    PW_CH_AV_UPLOAD_AVATAR: { avatar: string };
    /** The picture that the player has picked is of no use. */
    PW_CH_AV_READ_FILE_ERROR: { text: string };
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The pages that players of this operator are offered, in the order of the tabs. */
    tabs: readonly AvatarsTabName[];
  }
}
