import type { PromotionRewardType } from "../../runtime/enums/promotion-reward-type";
import type { PromotionTaskType } from "../../runtime/enums/promotion-task-type";

// Amounts are in the smallest unit of their money type. What the server sends besides stays in the records.

export interface PromotionRecord {
  id: number;
  name: string;
  title?: string;
  subtitle?: string;
  description?: string;
  /** The address of a picture. */
  image?: string;
  /** A code of `PromotionState`. */
  state: number;
  /** Only shown to players who have joined. */
  isHidden?: boolean;
  isJoinCodeRequired?: boolean;
  membershipNeedConfirmation?: boolean;
  /** What it costs to join. */
  price?: number;
  priceMoneyType?: number;
  startStamp?: Date;
  endStamp?: Date;
  scheduleStartStamp?: Date;
  scheduleEndStamp?: Date;
  schedulePeriod: number;
  /** The player's own part in it, as in everything below that is called a member's. */
  promotionMemberState?: PromotionMemberStateRecord;
  promotionTask?: PromotionTaskRecord[];
  promotionReward?: PromotionRewardRecord[];
}

export interface PromotionMemberStateRecord {
  /** A code of `PromotionMemberState`. */
  status: number;
  /** Per cent. */
  progress: number;
}

export interface PromotionTaskRecord {
  id: number;
  type: PromotionTaskType;
  moneyType: number;
  image?: string;
  gamesNum?: number;
  /** Players of a game that counts. */
  participantsMin?: number;
  participantsMax?: number;
  minValue?: number;
  maxValue?: number;
  /** Days. */
  period?: number;
  rakeValue?: number;
  maxIterationsNum?: number;
  isRestartable?: boolean;
  promotionTaskMemberState?: PromotionTaskMemberStateRecord;
}

export interface PromotionTaskMemberStateRecord {
  /** A code of `PromotionTaskMemberState`. */
  state: number;
  iteration: number;
}

export interface PromotionRewardRecord {
  id: number;
  type: PromotionRewardType;
  name: string;
  description?: string;
  /** The task that earns it. Without such a task it is a reward for the whole promotion. */
  taskId?: number;
  value: number;
  launderedValue?: number;
  moneyType: number;
  /** The player has to accept it. */
  isManualAcceptance?: boolean;
  manualAcceptanceStrategy?: unknown;
  manualAcceptanceTimeout: number;
  promotionRewardDeliveryRule?: PromotionDeliveryRuleRecord;
  promotionRewardMember?: PromotionRewardMemberRecord;
}

export interface PromotionRewardMemberRecord {
  id: number;
  rewardId: number;
  /** A code of `PromotionRewardState`. */
  state: number;
  iteration: number;
  earnedPoints: number;
  value: number;
  /** How much of the value the player has played free. */
  launderedValue: number;
  /** Per cent. */
  launderProgress?: number;
}

/** How a reward is played free, portion by portion. */
export interface PromotionDeliveryRuleRecord {
  id: number;
  minPortionSize: number;
  timeLimit: number;
  /** The money to be played with. */
  moneyType: number;
  /** How much of it frees one unit of the reward; the last `ratioPrecision` digits are decimals. */
  ratio: number;
  ratioPrecision: number;
}
