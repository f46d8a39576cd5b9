import { PromotionMemberState } from "../../runtime/enums/promotion-member-state";
import { PromotionRewardState } from "../../runtime/enums/promotion-reward-state";
import { PromotionState } from "../../runtime/enums/promotion-state";

/** How a promotion stands for one player. A class name of its status, and the end of the text key of it. */
export type PromotionStatusKey =
  | "promo_finished"
  | "promo_blocked"
  | "promo_cancelled"
  | "promo_completed"
  | "promo_planned"
  | "promo_paused"
  | "promo_active"
  | "promo_running"
  | "";

/** What the status of a promotion is made of. */
export interface PromotionForStatus {
  state: number;
  promotionReward?: readonly { promotionRewardMember?: { state: number } | null }[] | null;
}

/** No reward has been earned that still counts. */
const NO_REWARD = -1;

const RUNNING_REWARDS: readonly number[] = [
  PromotionRewardState.RELEASED,
  PromotionRewardState.IN_PROGRESS,
  PromotionRewardState.IN_RELEASE_QUEUE,
  PromotionRewardState.IN_DELIVERY_QUEUE,
  PromotionRewardState.WAIT_FOR_ACCEPTANCE,
];

export class PromoHelper {
  getPromoStatusKey({
    promotion,
    promotionMemberState,
  }: {
    promotion: PromotionForStatus;
    promotionMemberState?: { status?: number } | null;
  }): PromotionStatusKey {
    const member = promotionMemberState?.status ?? PromotionMemberState.NONE;
    // Who has finished still waits while a reward is on its way: the promotion's own state says more then.
    if (member === PromotionMemberState.FINISHED && !this.isPromotionRewardRunning(this.getRewardsState(promotion))) {
      return "promo_finished";
    }
    if (member === PromotionMemberState.BLOCKED) {
      return "promo_blocked";
    }
    if (member === PromotionMemberState.CANCELED) {
      return "promo_cancelled";
    }
    switch (promotion.state) {
      case PromotionState.COMPLETED:
        return "promo_completed";
      case PromotionState.PLANNED:
        return "promo_planned";
      case PromotionState.PAUSE:
        return "promo_paused";
    }
    const isRunning = promotion.state === PromotionState.RUNNING;
    if (member === PromotionMemberState.ACTIVE || (isRunning && member === PromotionMemberState.UNCONFIRMED)) {
      return "promo_active";
    }
    if (isRunning) {
      return "promo_running";
    }
    return member === PromotionMemberState.NONE ? "promo_paused" : "";
  }

  /** The state of the last running reward, else DELIVERED when one was delivered, else -1. */
  getRewardsState(promotion: PromotionForStatus): number {
    const states = (promotion.promotionReward ?? []).map((reward) => reward.promotionRewardMember?.state);
    const running = states.filter((state) => state !== undefined && this.isPromotionRewardRunning(state)).pop();
    return (
      running ?? states.find((state) => state !== undefined && this.isPromotionRewardCompleted(state)) ?? NO_REWARD
    );
  }

  isPromotionRewardRunning(state: number): boolean {
    return RUNNING_REWARDS.includes(state);
  }

  isPromotionRewardCompleted(state: number): boolean {
    return state === PromotionRewardState.DELIVERED;
  }

  isPromotionRewardCanceled(state: number): boolean {
    return state === PromotionRewardState.CANCELED || state === PromotionRewardState.CANCELED_LOST;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    promoHelper: PromoHelper;
  }
}
