/*
 * Draws the reward cards of one promotion and passes on what the player does with them. The rows
 * and the pull-down flag are read from a model in this container's own scope, the ids of requests
 * under way from a model in the parent scope. Clicks and pulls change nothing here: they go out as
 * scope notifications, and what comes of them returns through the two models.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { ScreenContainer } from "../../shared/screen-container";
import type { WidgetPromoModel } from "./model";
import type { PromoRewardRow } from "./rewards";

interface RewardsProps {
  baseClassName?: string;
  className?: string;
}

interface State {
  rewardsModel: {
    rewards: readonly PromoRewardRow[];
    pullDownActive: boolean;
  } | null;
  widgetModel: WidgetPromoModel["_data"] | null;
}

/** The rewards of the promotion. Pulling them down reads it again. */
export class WidgetPromoRewardsContainer extends ScreenContainer<RewardsProps, State> {
  static defaultProps = {
    t: "WIDGET_PROMO_REWARDS_CONTAINER",
    baseClassName: "WidgetPromoRewardsContainer",
    className: "",
    variant: "default",
    color: "dark",
  } as const;

  /**
   * The ids of requested rewards are kept in the parent scope, where the rewards controller also
   * sets them, so both have to name the same scope.
   */
  override models(): ModelDeclarations {
    return {
      rewardsModel: {
        model: "WIDGET_PROMO_REWARDS_SCREEN_MODEL",
        fields: ["rewards", "pullDownActive"],
        scope: true,
      },
      widgetModel: {
        model: "WIDGET_PROMO_MODEL",
        fields: ["rewardAcceptanceRequested"],
        scope: this.getParentScopeName(),
      },
    };
  }

  /**
   * The flag makes the controller show an error if reading fails; a refresh without it fails
   * silently.
   */
  private readonly onPull = (): void => this.sendScopeNotification("PROMO_REWARDS_REFRESH", { pullDownActive: true });

  /**
   * Sends the id of the player's part in the reward, not the row's own id, since the controller
   * hands it to the web API as it is.
   */
  private readonly onAcceptRewardClick = ({ memberRewardId }: { memberRewardId: number }): void =>
    this.sendScopeNotification("PROMO_REWARD_ACCEPT", memberRewardId);

  private readonly onCancelRewardClick = ({ memberRewardId }: { memberRewardId: number }): void =>
    this.sendScopeNotification("PROMO_REWARD_CANCEL", memberRewardId);

  /**
   * Compares the same id that the controller uses as the key of its request. It is an arrow field
   * because render passes it to some() without its object.
   */
  private readonly isRewardActionRequested = ({ detailedInfo }: PromoRewardRow): boolean =>
    Boolean(this.state.widgetModel?.rewardAcceptanceRequested.includes(detailedInfo.memberRewardId));

  private renderRewardListItem(info: PromoRewardRow) {
    const Item = this.getScopePrototypeComponent("WIDGET_PROMO_REWARD_LIST_ITEM_CONTAINER");
    return (
      <Item
        key={`reward_${info.id}`}
        scopeName={this.getScopeName()}
        className={`${this.props.baseClassName}__list_item`}
        color={this.props.color}
        info={info}
        actionRequested={this.isRewardActionRequested(info)}
        onAcceptRewardClick={this.onAcceptRewardClick}
        onCancelRewardClick={this.onCancelRewardClick}
        {...this.getThemeStyle("list_item")}
      />
    );
  }

  override render() {
    const { baseClassName, className } = this.props;
    // The model can still be null, and the list is then empty and without a spinner.
    const { rewards = [], pullDownActive } = this.state.rewardsModel ?? {};
    const ScrollPanel = this.getComponent("ScrollPanel");
    return (
      <div class={clsx(blockClasses(this.props), className)}>
        <div class={`${baseClassName}__content`}>
          <div class={`${baseClassName}__list`}>
            <ScrollPanel pullDownToRefresh pullDownActive={pullDownActive} onPullDown={this.onPull}>
              {rewards.map((reward) => this.renderRewardListItem(reward))}
            </ScrollPanel>
          </div>
          {rewards.some(this.isRewardActionRequested) && <div ref={this.tellWait} class="poker-widget-spinner" />}
        </div>
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_PROMO_REWARDS_CONTAINER: typeof WidgetPromoRewardsContainer;
  }
}
