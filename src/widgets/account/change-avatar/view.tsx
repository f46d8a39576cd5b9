/*
 * Draws the frame of the avatar window: the current avatar, the tabs, and the page that belongs to
 * the chosen tab. The screen model says which pages there are and which one is open; a tap on a
 * tab only sends a notification, and the view follows when the model's page changes. Running
 * requests, kept in a second model, decide whether the avatar looks disabled and whether the
 * spinner is shown. A screen error replaces the whole content.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { Components } from "../../../runtime/names/components";
import { RadioGroup } from "../../../ui/controls/radio-group";
import { PermanentWidgetContainer } from "../../shared/permanent-widget-container";
import { AvatarsTab, type AvatarsTabName } from "./model";
import { type AvatarsPageState, CloseButton } from "./pages";

/** The container of each page. */
const CONTAINERS = {
  [AvatarsTab.PREDEFINED]: "PokerWidgetPredefinedAvatarsContainer",
  [AvatarsTab.CUSTOMIZE]: "PokerWidgetCustomizeAvatarsContainer",
  [AvatarsTab.MY_AVATARS]: "PokerWidgetMyAvatarsContainer",
} as const satisfies Record<AvatarsTabName, keyof Components>;

interface State extends AvatarsPageState {
  /**
   * Widens the shared model type by two flags that only this frame reads. It can be null, so every
   * read has to allow for that.
   */
  screenModel: (AvatarsPageState["screenModel"] & { screenReady?: boolean; screenError?: boolean }) | null;
}

/** The avatar in use, and below it the ways to another one. */
export class PokerWidgetChangeAvatarContainer extends PermanentWidgetContainer<object, State> {
  /**
   * Only the fields listed here are asked for, so a new read from this.state needs its field added
   * as well.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: {
        model: "POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL",
        fields: ["pages", "page", "avatarUrl", "screenReady", "screenError"],
        scope: true,
      },
      requestModel: {
        model: "POKER_WIDGET_CHANGE_AVATAR_MODEL",
        fields: [
          "avatarPresetsRequested",
          "changeAvatarRequested",
          "uploadMyAvatarRequested",
          "removeAvatarRequests",
          "clubId",
        ],
        scope: true,
      },
    };
  }

  /**
   * False as long as the screen is not ready, which includes the time without a model, and while
   * presets are being requested or the avatar is being changed.
   */
  private allowEdit(): boolean {
    const { avatarPresetsRequested, changeAvatarRequested } = this.state.requestModel ?? {};
    return Boolean(this.state.screenModel?.screenReady) && !avatarPresetsRequested && !changeAvatarRequested;
  }

  /**
   * Wider than the lock: an upload or a removal shows the spinner although allowEdit stays true.
   * With one entry in removeAvatarRequests and a ready screen, allowEdit gives true and this gives
   * true as well.
   */
  private allowSpinner(): boolean {
    const { uploadMyAvatarRequested, removeAvatarRequests = [] } = this.state.requestModel ?? {};
    return !this.allowEdit() || Boolean(uploadMyAvatarRequested) || removeAvatarRequests.length > 0;
  }

  /**
   * The name of a page does three jobs: it is the key of the tab, a class for the styles, and the
   * middle of the text key. A new page therefore needs a text in each language.
   */
  private renderTabs(pages: readonly AvatarsTabName[]) {
    const Item = this.getComponent("MenuItem");
    return (
      <RadioGroup class="tab-buttons" aria-label={this.getLocalizedString("pw-change-avatar-title")}>
        {pages.map((page) => (
          <Item
            key={page}
            className={clsx("tab-button", page)}
            role="radio"
            aria-checked={page === this.state.screenModel?.page}
            tabIndex={0}
            select={page === this.state.screenModel?.page}
            onTouchTap={() => this.sendScopeNotification("PW_CH_AV_CHANGE_PAGE", page)}
          >
            {this.getLocalizedString(`pw-change-avatar-${page}-page`)}
          </Item>
        ))}
      </RadioGroup>
    );
  }

  /**
   * The picture is only dimmed by a class here; a spinner fills its place while it loads.
   */
  private renderAvatar(avatarUrl?: string | null) {
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    return (
      <div class={clsx("current-avatar-block", !this.allowEdit() && "disabled")}>
        <Picture className="avatar-image" src={avatarUrl} preloaderComponent={<div class="poker-widget-spinner" />} />
      </div>
    );
  }

  override render() {
    // Without a model there is no page and the list is empty, so neither tabs nor a page are
    // drawn.
    const { page, pages = [], avatarUrl, screenError } = this.state.screenModel ?? {};
    // The error has to be tested first: a screen that failed before it was ready still makes
    // allowSpinner true, and the frame would keep its spinner class.
    const hasSpinner = !screenError && this.allowSpinner();
    // Stays undefined when no page is chosen. Otherwise the container is looked up by name in the
    // scope, so a scope can supply its own.
    const Page = page && this.getScopePrototypeComponent(CONTAINERS[page]);
    const className = clsx("poker-widget-change-avatar", {
      "spinner-showed": hasSpinner,
      club: this.state.requestModel?.clubId,
    });
    // A single page gets no tabs, as there is nothing to choose. The close button is drawn here
    // only when there is no page, because a page such as the customize one brings its own.
    return this.renderPage(
      className,
      screenError ? (
        this.renderScreenError()
      ) : (
        <div class="poker-widget-change-avatar-content">
          {this.renderAvatar(avatarUrl)}
          {pages.length > 1 && this.renderTabs(pages)}
          <div class="change-avatar-page-content">{Page && <Page {...this.props} />}</div>
          {!Page && (
            <div class="buttons">
              <CloseButton scopeName={this.getScopeName()} />
            </div>
          )}
          {hasSpinner && this.renderSpinner()}
        </div>
      ),
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetChangeAvatarContainer: typeof PokerWidgetChangeAvatarContainer;
  }
}
