/*
 * Draws the referral screen from two models: the screen's own, with tabs and campaigns, and the
 * session's, with the operator's options. Having campaigns or not decides what the body is: a row
 * of tabs with the chosen page, or else a message with a link to where one can be had, if such an
 * address is known. Taps change no state here. They go out as notifications, and another tab shows
 * once `currentTab` in the model has changed.
 */
import type { ClientData } from "../../../launcher/session/client-model";
import { bindCache } from "../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import type { ReferralData } from "./model";
import { PAGES, type ReferralPageName } from "./pages";
import { renderShareButtons } from "./share-buttons";

const KEYS = { clickButton: tapByKey };

interface State {
  sessionModel: Pick<ClientData, "lobbyOptions"> | null;
  screenModel: (ReferralData & WidgetScreenData) | null;
}

/** The tabs, and the page of the one that the player has chosen. */
export class WidgetReferralContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  /**
   * The base's defaults are spread first, so that the two names below win over its own.
   */
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_REFERRAL_ROOT_CONTAINER",
    baseClassName: "WidgetReferralRootContainer",
  };

  /**
   * `arrivedPages` and `missingPage` are not read in this class, but go with the whole
   * `screenModel` to `renderLatePage`.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: {
        model: "REFERRAL_MODEL",
        fields: [
          "screenReady",
          "screenError",
          "tabs",
          "currentTab",
          "arrivedPages",
          "missingPage",
          "referralCampaigns",
        ],
        scope: true,
      },
      sessionModel: { model: "POKER_WIDGET_CLIENT_MODEL", fields: ["lobbyOptions"], scope: this.getWidgetsScopeName() },
    };
  }

  private readonly onTab = (page: ReferralPageName, event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("REFERRAL_CHANGE_TAB", page);
  };

  private onLink(url: string, event: MouseEvent): void {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendWidgetsScopeNotification("OPEN_LINK", { url });
  }

  /** Campaigns that are there stay in sight while newer ones are on their way. */
  private hasCampaigns(): boolean {
    // A list that has not come and an empty one both count as no campaigns.
    return Boolean(this.state.screenModel?.referralCampaigns?.length);
  }

  /** Guests for whom there is nothing to read wait until they are players. */
  override allowSpinner(): boolean {
    const { screenReady, referralCampaigns } = this.state.screenModel ?? {};
    // Once the screen is ready, a list still undefined means waiting only if there is no access
    // URL; with one, the message can stand instead. An empty list is truthy here, so it ends the
    // wait.
    const isWaiting = !screenReady || (!referralCampaigns && !this.getAccessUrl());
    // An error takes the spinner's place, so the two are never allowed at once.
    return isWaiting && !this.hasCampaigns() && !this.allowScreenError();
  }

  override allowScreenError(): boolean {
    // With campaigns on hand, a failure does not take them from the player.
    return !this.hasCampaigns() && Boolean(this.state.screenModel?.screenError);
  }

  private renderTabs() {
    const { tabs = [], currentTab } = this.state.screenModel ?? {};
    const getText = (page: ReferralPageName) => this.getLocalizedString(`${page}-title`);
    return this.renderTabRow(tabs, currentTab, getText, {
      renderCount: 99,
      toggleButtons: true,
      onButtonClick: this.onTab,
    });
  }

  override getContentBody() {
    const { screenModel } = this.state;
    const page = screenModel?.currentTab;
    const props = { scopeName: this.getScopeName(), ...this.getThemeStyle("body") };
    // Before a tab is chosen, `page` is undefined and nothing is drawn.
    return page && this.renderLatePage(this.getScopeParam(PAGES)[page], page, screenModel, props);
  }

  /** Where to get a campaign. An operator who says nothing of it gives them out without being asked. */
  private getAccessUrl() {
    return this.state.sessionModel?.lobbyOptions?.customOptions.referralCampaignAccessUrl;
  }

  /**
   * The one address serves both the link and the share buttons.
   */
  private renderMessage() {
    const url = this.getAccessUrl();
    if (!url) {
      return null;
    }
    const Panel = this.getComponent("Panel");
    return (
      <div class={`${this.props.baseClassName}__message_info`}>
        <div class="text">
          {this.getLocalizedString("w-ref-no-campaign-message")}{" "}
          <div class="link">
            <Panel
              role="link"
              tabIndex={0}
              hotKeysMap={this.getParam("buttonKeyMap")}
              hotKeysHandlers={KEYS}
              onTouchTap={bindCache(this, this.onLink, url)}
            >
              {url}
            </Panel>
          </div>
          <div class="share_buttons">{renderShareButtons(this, url)}</div>
        </div>
      </div>
    );
  }

  override renderContentBody() {
    return this.hasCampaigns() ? [this.renderTabs(), super.renderContentBody()] : this.renderMessage();
  }
}

/**
 * This adds to the types alone and registers nothing when the program runs.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_REFERRAL_ROOT_CONTAINER: typeof WidgetReferralContainer;
  }
}
