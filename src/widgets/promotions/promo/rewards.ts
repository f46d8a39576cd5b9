import { PromotionRewardState } from "../../../runtime/enums/promotion-reward-state";
import { PromotionTaskMemberState } from "../../../runtime/enums/promotion-task-member-state";
import type {
  PromotionDeliveryRuleRecord,
  PromotionRecord,
  PromotionRewardMemberRecord,
  PromotionRewardRecord,
  PromotionTaskRecord,
} from "../../../webapi/parsers/promotion-record";

/** What a reward's card shows. Amounts are in the smallest unit of their money type. */
export interface PromoRewardRow {
  id: number;
  name: string;
  description?: string;
  image?: string;
  /** It is for the whole promotion: no task leads to it. */
  isRootReward: boolean;
  launderedValue?: number;
  value: number;
  moneyType: number;
  /** Per cent. */
  progress: number;
  /** A code of `PromotionRewardState`; -1 while the player has no part in it. */
  rewardStatus: number;
  detailedInfo: RewardDetails;
  taskInfo: RewardTask | null;
}

/** How the player gets the reward, portion by portion, and how far they are. */
export interface RewardDetails {
  hasDeliveryRule: boolean;
  earnedPoints?: number;
  launderedValue?: number;
  launderedTotalValue?: number;
  minPortionSize?: number;
  timeLimit?: number;
  launderingMoneyType?: number;
  launderingRatio?: number;
  launderingRatioPrecision?: number;
  isManualAcceptance: boolean;
  /** What accepts and cancels it; 0 for none. */
  memberRewardId: number;
  manualAcceptanceStrategy?: unknown;
  manualAcceptanceTimeout?: number;
}

/** What the player has to do for it. */
export interface RewardTask {
  moneyType: number;
  numberOfGames?: number;
  minPlayers?: number;
  maxPlayers?: number;
  minBalance?: number;
  daysPeriod?: number;
  minCash?: number;
  maxCash?: number;
  rakeValue?: number;
}

const NO_STATUS = -1;

/** The rewards for the whole promotion come first; otherwise the order is the promotion's. */
export function createRewardRows(promotion: PromotionRecord | null): PromoRewardRow[] {
  const rows = (promotion?.promotionReward ?? []).map((reward) => {
    const task = promotion?.promotionTask?.find(({ id }) => id === reward.taskId);
    return createRow(reward, task, task ? task.image : promotion?.image);
  });
  return [...rows.filter((row) => row.isRootReward), ...rows.filter((row) => !row.isRootReward)];
}

/** Rewards of kinds that the parser does not know keep their parts in lists. */
const first = <T extends object>(part: T | T[] | undefined): T | undefined => (Array.isArray(part) ? part[0] : part);

function createRow(reward: PromotionRewardRecord, task?: PromotionTaskRecord, image?: string): PromoRewardRow {
  const member = first(reward.promotionRewardMember);
  const rule = first(reward.promotionRewardDeliveryRule);
  const isCurrent = member && !isOfEarlierRun(member, task);
  const { isManualAcceptance = false, manualAcceptanceStrategy, manualAcceptanceTimeout } = reward;
  return {
    id: reward.id,
    name: reward.name,
    description: reward.description,
    image,
    isRootReward: !task,
    launderedValue: reward.launderedValue,
    value: reward.value,
    moneyType: reward.moneyType,
    progress: isCurrent ? getProgress(member, rule) : 0,
    rewardStatus: getStatus(member, isCurrent),
    detailedInfo: {
      hasDeliveryRule: Boolean(rule),
      ...(isCurrent && { earnedPoints: member.earnedPoints, launderedValue: member.launderedValue }),
      ...(isCurrent && rule && { launderedTotalValue: member.value }),
      ...(rule && {
        minPortionSize: rule.minPortionSize,
        timeLimit: rule.timeLimit,
        launderingMoneyType: rule.moneyType,
        launderingRatio: rule.ratio,
        launderingRatioPrecision: rule.ratioPrecision,
      }),
      isManualAcceptance,
      memberRewardId: member?.id ?? 0,
      ...(isManualAcceptance && { manualAcceptanceStrategy, manualAcceptanceTimeout }),
    },
    taskInfo: task ? createTask(task) : null,
  };
}

/** A task that can be done again has rewards of earlier runs. While it rests, the next run is the one that counts. */
function isOfEarlierRun({ iteration }: PromotionRewardMemberRecord, task?: PromotionTaskRecord): boolean {
  const state = task?.promotionTaskMemberState;
  if (!task?.isRestartable || !state) {
    return false;
  }
  return iteration < state.iteration + (state.state === PromotionTaskMemberState.IDLE ? 1 : 0);
}

/** What is still to be accepted stays so, whichever run it is from. */
function getStatus(member: PromotionRewardMemberRecord | undefined, isCurrent = false): number {
  if (!member) {
    return NO_STATUS;
  }
  const isOpen = member.state === PromotionRewardState.WAIT_FOR_ACCEPTANCE;
  return isCurrent || isOpen ? member.state : PromotionRewardState.RELEASED;
}

function getProgress(
  { state, launderProgress, launderedValue = 0, value }: PromotionRewardMemberRecord,
  rule?: PromotionDeliveryRuleRecord,
): number {
  if (state === PromotionRewardState.DELIVERED) {
    return 100;
  }
  return launderProgress ?? (rule && value ? Math.round((100 * launderedValue) / value) : 0);
}

const aboveZero = (value = 0) => (value > 0 ? value : undefined);

function createTask(task: PromotionTaskRecord): RewardTask {
  const { type, moneyType, minValue, maxValue } = task;
  const games = {
    numberOfGames: task.gamesNum,
    minPlayers: aboveZero(task.participantsMin),
    maxPlayers: aboveZero(task.participantsMax),
  };
  const range = { minCash: minValue, maxCash: maxValue };
  switch (type) {
    case "played-games":
      return { moneyType, ...games };
    case "raked-games":
      return { moneyType, ...games, rakeValue: task.rakeValue };
    case "min-balance":
      return { moneyType, minBalance: aboveZero(minValue) };
    case "cash-range":
    case "cash-range-alt":
      return { moneyType, ...range };
    case "cash-range-in-period":
      return { moneyType, ...range, daysPeriod: task.period };
    default:
      return { moneyType };
  }
}
