import { operator } from "#operator";
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import type { PromotionRewardAction } from "../../../runtime/enums/promotion-reward-action";
import { load } from "../../../webapi/request";
import { getReason } from "../../shared/get-reason";
import type { WidgetPromoScreenController } from "./controller";

/** Rewards are money: unless the web API refuses it, each can be accepted or cancelled once. */
export class WidgetPromoRewardsScreenController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "WIDGET_PROMO_REWARDS_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PROMO_REWARDS_REFRESH", (options) => this.refresh(options));
    this.setScopeNoteHandler("PROMO_REWARD_ACCEPT", (id) => this.act(id, "accept"));
    this.setScopeNoteHandler("PROMO_REWARD_CANCEL", (id) => this.act(id, "cancel"));
  }

  private get model() {
    return this.getScopeModel("WIDGET_PROMO_REWARDS_SCREEN_MODEL")!;
  }

  private get screen(): WidgetPromoScreenController {
    return this.getScopeController("WIDGET_PROMO_SCREEN_CONTROLLER")!;
  }

  /** Who has pulled the list down waits for it. */
  private async refresh({ pullDownActive = false } = {}): Promise<void> {
    this.model.setPullDownActive(pullDownActive);
    try {
      await this.screen.readPromotion({ anew: true });
    } catch (error) {
      if (pullDownActive) {
        this.showError(error);
      }
    } finally {
      this.model?.setPullDownActive(false);
    }
  }

  private async act(id: number, action: PromotionRewardAction): Promise<void> {
    const promoId = this.getPromoId();
    try {
      await load(this, {
        kind: "write",
        flag: [this.getParentScopeModel("WIDGET_PROMO_MODEL")!, "rewardAcceptanceRequested"],
        key: id,
        call: () =>
          this.getWidgetsScopeParam("promotionsWebService").promotionRewardAction(
            id,
            operator.rewardActions?.[action] ?? action,
          ),
        accepts: ({ errors }) => !errors,
        parse: () => undefined,
        readAfter: async () => {
          // Who has closed it or gone to another one meanwhile has it read when they come back.
          if (promoId === this.getPromoId()) {
            await this.screen.readPromotion({ anew: true });
          }
        },
      });
    } catch (error) {
      this.showError(getReason(error));
    }
  }

  /** Clients may write it as a text. */
  private getPromoId(): string {
    return String(this.screen?.getRootModel().getPromoId());
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_PROMO_REWARDS_SCREEN_CONTROLLER: WidgetPromoRewardsScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PROMO_REWARDS_REFRESH: { pullDownActive?: boolean } | undefined;
    /** With the id of the player's part in the reward. */
    PROMO_REWARD_ACCEPT: number;
    PROMO_REWARD_CANCEL: number;
  }
}
