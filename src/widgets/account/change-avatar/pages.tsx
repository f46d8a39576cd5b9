/*
 * Draws the two pages with pictures to choose from, the site's presets and the player's own,
 * together with the close button they share. A tap changes nothing here: it sends a notification
 * in the widget's scope, and the pages redraw when the models change. The common base class
 * derives from the request flags whether a choice is allowed and passes that to `taps` after each
 * update. The list class does the drawing, and each page only names its classes and models and
 * maps its data to one common shape.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { FormTaps } from "../../shared/form-taps";
import type { ChangeAvatarData, ChangeAvatarScreenData } from "./model";

/**
 * Each page subscribes to some of the fields only, hence `Partial`; either model may also be null,
 * so readers fall back to empty values.
 */
export interface AvatarsPageState {
  screenModel: Partial<ChangeAvatarScreenData> | null;
  requestModel: Partial<ChangeAvatarData> | null;
}

/**
 * Kept outside the class so that each redraw passes the same object.
 */
const REMOVE_KEYS = { clickButton: tapByKey };

/** Whether the widget stands in a window that is closed from inside. */
const hasCloseButton = (owner: ScopeAccess): boolean =>
  owner.getScopeParam("screenType") === "POPUP" && !owner.getScopeParam("hideCloseButton");

export class CloseButton extends PokerWidgetBaseContainer {
  /**
   * An arrow function in a field keeps `this` when it is handed over as a handler, and is the same
   * function on each redraw.
   */
  private readonly onClose = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("WA_CLOSE", undefined);
  };

  /**
   * Gives `false` where the window cannot be closed from inside, which draws nothing.
   */
  override render() {
    const Button = this.getComponent("SimpleButton");
    return (
      hasCloseButton(this) && (
        <Button className="pw-ch-av-button close-button" tabIndex={0} onTouchTap={this.onClose}>
          {this.getLocalizedString("pw-change-avatar-close")}
        </Button>
      )
    );
  }
}

/** What the pages of the widget have in common. */
export abstract class AvatarsPageContainer<
  S extends AvatarsPageState = AvatarsPageState,
> extends PokerWidgetBaseContainer<object, S> {
  /**
   * Lives as long as the page, because it has to remember between redraws whether a tap may go
   * through.
   */
  protected readonly taps = new FormTaps();

  /**
   * Without this the taps would not learn that a request has started or ended. A subclass that
   * overrides it has to call it.
   */
  override componentDidUpdate(): void {
    this.taps.update(this.allowEdit());
  }

  /** Nobody chooses while a choice is being sent. */
  protected allowEdit(): boolean {
    // A missing model or flag counts as idle. Removals are left out on purpose of this check: the
    // player can go on choosing while a picture is being deleted.
    const { avatarPresetsRequested, changeAvatarRequested, uploadMyAvatarRequested } = this.state.requestModel ?? {};
    return !avatarPresetsRequested && !changeAvatarRequested && !uploadMyAvatarRequested;
  }
}

/**
 * The common shape of both lists. The logo of a club has no id, so it can be shown but neither
 * chosen nor removed.
 */
interface ShownAvatar {
  id: number | undefined;
  url: string;
  selected: boolean;
  deletable: boolean;
}

/** Pictures to choose from. */
abstract class AvatarListContainer extends AvatarsPageContainer {
  /** The name of the page, and that of each picture in it. */
  protected abstract readonly classNames: readonly [page: string, avatar: string];

  protected abstract getAvatars(): ShownAvatar[];

  /**
   * Goes through `taps`, unlike a removal, since only one choice may be on its way at a time.
   */
  private onSelect(avatarId: number, event?: MouseEvent): void {
    this.taps.press(event, this.getParam("isTouchScreen"), () =>
      this.sendScopeNotification("PW_CH_AV_CHANGE_AVATAR_REQUEST", { avatarId }),
    );
  }

  /**
   * Removals may overlap, so only the second tap of a pair is held back here and not a tap on
   * another picture.
   */
  private onRemove(avatarId: number, event: MouseEvent): void {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("PW_CH_AV_REMOVE_AVATAR", { avatarId });
  }

  /**
   * The id as key keeps the elements of the other pictures when one goes, and with them the
   * keyboard focus. The spoken number is the position from 1, so it moves up after a removal. A
   * picture without an id is disabled, which is what makes `id!` sound in the handler.
   */
  private renderAvatar({ id, url, selected, deletable }: ShownAvatar, index: number) {
    const Button = this.getComponent("Button");
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    const Panel = this.getComponent("Panel");
    return (
      <div key={id} class="avatar-place">
        <Button
          className={clsx(this.classNames[1], { selected })}
          aria-label={String(index + 1)}
          states={{ "aria-pressed": selected }}
          tabIndex={0}
          disable={id === undefined || !this.allowEdit()}
          onTouchTap={(event) => this.onSelect(id!, event)}
        >
          <Picture className="avatar-image" src={url} preloaderComponent={<div class="poker-widget-spinner" />} />
          <div class="frame" />
          <div class="check-ico" />
        </Button>
        {deletable && id !== undefined && (
          <Panel
            className="remove-button"
            role="button"
            aria-label={`${this.getLocalizedString("pw-change-avatar-remove")} ${index + 1}`}
            tabIndex={0}
            hotKeysMap={this.getParam("buttonKeyMap")}
            hotKeysHandlers={REMOVE_KEYS}
            onTouchTap={(event) => this.onRemove(id, event)}
          />
        )}
      </div>
    );
  }

  override render() {
    // The first name also forms that of the inner block, as in `poker-widget-my-avatars-content`,
    // so a new page needs styles for both.
    const [page] = this.classNames;
    const Scroll = this.getComponent("ScrollPanel");
    return (
      <div class={clsx(page, hasCloseButton(this) && "has-buttons")}>
        <div class={`${page}-content`}>
          <div class="avatars">
            <Scroll>{this.getAvatars().map((avatar, index) => this.renderAvatar(avatar, index))}</Scroll>
          </div>
          {hasCloseButton(this) && (
            <div class="buttons">
              <CloseButton scopeName={this.getScopeName()} />
            </div>
          )}
        </div>
      </div>
    );
  }
}

export class PokerWidgetPredefinedAvatarsContainer extends AvatarListContainer {
  protected readonly classNames = ["poker-widget-predefined-avatars", "predefined-avatar"] as const;

  /**
   * Only the address of the avatar in use is needed from the screen model, since the selection
   * goes by address.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: { model: "POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL", fields: ["avatarUrl"], scope: true },
      requestModel: {
        model: "POKER_WIDGET_CHANGE_AVATAR_MODEL",
        fields: ["avatarPresets", "avatarPresetsRequested", "changeAvatarRequested", "uploadMyAvatarRequested"],
        scope: true,
      },
    };
  }

  /**
   * Compares addresses and not ids. With no avatar in use nothing is selected, even if a preset
   * had an empty address. Until the presets are loaded the list is empty.
   */
  protected getAvatars(): ShownAvatar[] {
    const { avatarUrl } = this.state.screenModel ?? {};
    return (this.state.requestModel?.avatarPresets ?? []).map(({ avatarId, url }) => ({
      id: avatarId,
      url,
      selected: Boolean(avatarUrl) && avatarUrl === url,
      deletable: false,
    }));
  }
}

export class PokerWidgetMyAvatarsContainer extends AvatarListContainer {
  protected readonly classNames = ["poker-widget-my-avatars", "my-avatar"] as const;

  /**
   * `removeAvatarRequests` has to be among the fields, as the list is filtered by it and must
   * redraw when a removal starts or ends.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: { model: "POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL", fields: ["myAvatars"], scope: true },
      requestModel: {
        model: "POKER_WIDGET_CHANGE_AVATAR_MODEL",
        fields: ["avatarPresetsRequested", "changeAvatarRequested", "uploadMyAvatarRequested", "removeAvatarRequests"],
        scope: true,
      },
    };
  }

  /** One that is being deleted is out of sight at once. */
  protected getAvatars(): ShownAvatar[] {
    // With 1001 to 1003 in the list and 1001 being deleted, two are shown. The list itself is
    // untouched, so a refused removal brings the picture back as soon as its id leaves the
    // requests.
    const removed = this.state.requestModel?.removeAvatarRequests ?? [];
    // Only an explicit `false` forbids deletion; a picture that says nothing about it can be
    // deleted.
    return (this.state.screenModel?.myAvatars ?? [])
      .filter(({ id }) => id === undefined || !removed.includes(id))
      .map(({ id, url, selected, deletable }) => ({
        id,
        url,
        selected: Boolean(selected),
        deletable: deletable !== false,
      }));
  }
}

/**
 * Lets `getComponent` and the like know these names with their types; the keys have to equal those
 * registered by the initializer.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetPredefinedAvatarsContainer: typeof PokerWidgetPredefinedAvatarsContainer;
    PokerWidgetMyAvatarsContainer: typeof PokerWidgetMyAvatarsContainer;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** For a client whose own window can be closed. */
    hideCloseButton: boolean;
  }
}
