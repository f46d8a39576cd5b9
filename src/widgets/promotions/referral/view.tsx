import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import type { ReferralData } from "./model";
import { PAGES, type ReferralPageName } from "./pages";

interface State {
  screenModel: (ReferralData & WidgetScreenData) | null;
}

/** The tabs, and the page of the one that the player has chosen. */
export class WidgetReferralContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_REFERRAL_ROOT_CONTAINER",
    baseClassName: "WidgetReferralRootContainer",
  };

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
    };
  }

  private readonly onTab = (page: ReferralPageName, event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("REFERRAL_CHANGE_TAB", page);
  };

  /** Campaigns that are there stay in sight while newer ones are on their way. */
  private hasCampaigns(): boolean {
    return Boolean(this.state.screenModel?.referralCampaigns?.length);
  }

  override allowSpinner(): boolean {
    return !this.hasCampaigns() && !this.state.screenModel?.screenReady && !this.allowScreenError();
  }

  override allowScreenError(): boolean {
    return !this.hasCampaigns() && Boolean(this.state.screenModel?.screenError);
  }

  private renderTabs() {
    const { baseClassName } = this.props;
    const { tabs = [], currentTab } = this.state.screenModel ?? {};
    const TabButtonsRow = this.getComponent("TAB_BUTTONS_ROW");
    return (
      <div class={`${baseClassName}__tabs`}>
        <TabButtonsRow
          className={`${baseClassName}__tabs_content`}
          items={tabs.map((page) => ({
            key: page,
            text: this.getLocalizedString(`${page}-title`),
            value: page,
            selected: page === currentTab,
          }))}
          renderCount={99}
          minRenderCount={99}
          toggleButtons
          onButtonClick={this.onTab}
          {...this.getThemeStyle("tabs")}
        />
      </div>
    );
  }

  override getContentBody() {
    const { screenModel } = this.state;
    const page = screenModel?.currentTab;
    return page && this.renderLatePage(this.getScopeParam(PAGES)[page], page, screenModel, this.getThemeStyle("body"));
  }

  override renderContentBody() {
    return this.hasCampaigns() ? [this.renderTabs(), super.renderContentBody()] : null;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_REFERRAL_ROOT_CONTAINER: typeof WidgetReferralContainer;
  }
}
