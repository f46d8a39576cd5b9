import { operator } from "#operator";
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import type { PromotionRewardAction } from "../../../runtime/enums/promotion-reward-action";
import { wait } from "../../../runtime/timing";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { AnswerError, load } from "../../../webapi/request";
import { TIME_TO_TAKE_EFFECT } from "../../../webapi/services/promotions-web-service";
import { createRewardRows } from "./rewards";

/** Between two tries to see what has become of a reward. */
const RETRY_DELAY = 3000;

/**
 * Rewards are money. One that the player has accepted or cancelled stays locked until the promotion has been read after
 * that: until then nobody knows whether it can be accepted or cancelled once more.
 */
export class WidgetPromoRewardsScreenController extends PokerWidgetBaseController {
  /** The locked rewards that the next answer of the web API will know about. */
  private doneActions: readonly number[] = [];

  constructor(scope: string) {
    super(scope, "WIDGET_PROMO_REWARDS_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PROMO_REWARDS_REFRESH", (options) => this.refresh(options));
    this.setScopeNoteHandler("PROMO_REWARD_ACCEPT", (id) => this.act(id, "accept"));
    this.setScopeNoteHandler("PROMO_REWARD_CANCEL", (id) => this.act(id, "cancel"));
  }

  private get model() {
    return this.getScopeModel("WIDGET_PROMO_REWARDS_SCREEN_MODEL")!;
  }

  private get screen() {
    return this.getScopeController("WIDGET_PROMO_SCREEN_CONTROLLER")!;
  }

  getDoneActions(): readonly number[] {
    return this.doneActions;
  }

  /** The promotion is newer than what the player has done with these `known` member rewards. */
  updateRewards(promotion: PromotionRecord, known: readonly number[]): void {
    this.model.setRewards(createRewardRows(promotion));
    this.unlock(known);
  }

  private unlock(ids: readonly number[]): void {
    this.doneActions = this.doneActions.filter((id) => !ids.includes(id));
    this.model.setRewardAcceptanceRequested(
      this.model.getRewardAcceptanceRequested().filter((id) => !ids.includes(id)),
    );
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
    const locked = this.model.getRewardAcceptanceRequested();
    if (locked.includes(id)) {
      return;
    }
    this.model.setRewardAcceptanceRequested([...locked, id]);
    const promoId = this.getPromoId();
    try {
      await this.send(id, action);
    } catch (error) {
      const [refusal] = (error instanceof AnswerError && error.document.errors) || [];
      this.showError(refusal?.detail || error);
      if (refusal) {
        this.unlock([id]);
        return;
      }
    }
    await wait(TIME_TO_TAKE_EFFECT);
    if (this.isGone) {
      return;
    }
    this.doneActions = [...this.doneActions, id];
    // Who has gone to another promotion meanwhile has this one read when they come back.
    if (promoId === this.getPromoId()) {
      const options = { anew: true, attempts: Number.POSITIVE_INFINITY, delay: RETRY_DELAY };
      await this.screen.readPromotion(options).catch(() => undefined);
    }
  }

  /** Clients may write it as a text. */
  private getPromoId(): string {
    return String(this.screen.getRootModel().getPromoId());
  }

  private send(id: number, action: PromotionRewardAction): Promise<unknown> {
    return load(this, {
      kind: "write",
      flag: [this.model, "rewardActions"],
      key: id,
      call: () =>
        this.getWidgetsScopeParam("promotionsWebService").promotionRewardAction(
          id,
          operator.rewardActions?.[action] ?? action,
        ),
      accepts: ({ errors }) => !errors,
      parse: () => undefined,
    });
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
