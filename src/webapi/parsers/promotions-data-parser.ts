/*
 * Turns JSON:API documents about promotions into plain nested records. deserialize walks the
 * resources and calls back for them with their type and attributes; the callback first converts
 * the fields that are numbers or flags wherever they occur, then lets the type of the resource
 * decide on further changes. Dates go through the shared helper model, and the operator's settings
 * supply the names that differ between web APIs.
 */
import { operator } from "#operator";
import { deserialize } from "../deserialize";
import {
  type ApiDocument,
  type ResourceAttributes,
  toInteger,
  toList,
  withFlags,
  withId,
  withNumbers,
} from "../json-api";
import { BaseDataParser } from "./base-data-parser";
import type { PromotionRecord } from "./promotion-record";

/** One page of the list of promotions. */
export interface PromotionsPage {
  list: PromotionRecord[];
  pageInfo: ResourceAttributes;
}

/**
 * Converted in a resource of whichever type. Fields that need a number only in some types are
 * missing here on purpose of that difference: maxIterationsNum, for example, becomes a number for
 * played-games tasks alone.
 */
const NUMBERS = [
  ...[
    "state",
    "status",
    "progress",
    "price",
    "priceMoneyType",
    "moneyType",
    "value",
    "minValue",
    "maxValue",
    "rakeValue",
  ],
  ...["gamesNum", "participantsMin", "participantsMax", "period", "iteration", "taskId", "earnedPoints"],
  ...["launderedValue", "launderProgress", "minPortionSize", "timeLimit", "ratioPrecision"],
  operator.attributes.deliveryRatio,
];

const FLAGS = ["isHidden", "isJoinCodeRequired", "membershipNeedConfirmation", "isRestartable", "isManualAcceptance"];

/**
 * Pairs of the page's name for a task and the web API's name for it. An operator without such a
 * table gives an empty list, and the names then pass through unchanged.
 */
const TASK_TYPES = Object.entries(operator.promotionTaskTypes ?? {});

export class PromotionsDataParser extends BaseDataParser {
  parsePromotionsData(document: ApiDocument): PromotionsPage {
    return { list: this.parsePromotionData(document), pageInfo: document.meta };
  }

  /** A single promotion comes in a list, too. */
  parsePromotionData(document: ApiDocument): PromotionRecord[] {
    return deserialize(document, (type, attributes) => {
      // This has to come first, because the changes by type start from the converted record.
      const record = withFlags(withNumbers(attributes, ...NUMBERS), ...FLAGS);
      // Later spreads win, so a field set by type replaces the one that the web API sent. For a
      // type without changes the result is undefined, and spreading that adds nothing.
      return { ...record, id: toInteger(record.id), ...this.parseAttributesByType(type, record) };
    }) as PromotionRecord[];
  }

  /** What the player has joined with a code. */
  parseConfirmMembershipData({ data }: ApiDocument): ResourceAttributes[] {
    return toList(data).map(withId);
  }

  parsePromotionConfirmMembershipData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parsePromotionRewardActionData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  /** The fields of a resource that the page wants otherwise than the web API writes them. */
  private parseAttributesByType(type: string, record: ResourceAttributes): ResourceAttributes | undefined {
    if (type === "promotion") {
      return this.parsePromotionAttributes(record);
    }
    // The lookahead keeps "promotion-task-member-state" out, since that is the player's state in a
    // task and not a task. "promotion-task-played-games" gives the name "played-games".
    const name = /^promotion-task-(?!member-state$)(.+)/.exec(type)?.[1];
    if (name) {
      // Looks the web API's name up in the second place of a pair and takes the first. The type
      // derived here replaces the type attribute that was sent.
      const task = TASK_TYPES.find(([, other]) => other === name)?.[0] ?? name;
      return {
        type: task,
        promotionTaskMemberState: record.promotionTaskMemberState?.[0],
        ...(task === "played-games" && { maxIterationsNum: toInteger(record.maxIterationsNum) }),
      };
    }
    // "promotion-reward-member-money" fills both groups, "promotion-reward-money" only the second.
    // The member group must therefore be tested first, or a member would be treated as a reward.
    // When nothing matches, the empty list leaves both undefined.
    const [, member, reward] = /^promotion-reward-(member-)?(money|player-level)$/.exec(type) ?? [];
    if (member) {
      return { rewardId: toInteger(record.rewardId) };
    }
    if (reward) {
      return {
        type: reward,
        manualAcceptanceTimeout: toInteger(record.manualAcceptanceTimeout),
        promotionRewardDeliveryRule: record.promotionRewardDeliveryRule?.[0],
        promotionRewardMember: record.promotionRewardMember?.[0],
      };
    }
    // The operator's settings say which attribute holds the ratio; it is repeated under one fixed
    // name, and the original field stays beside it.
    return type.startsWith("promotion-reward-delivery-rule")
      ? { ratio: record[operator.attributes.deliveryRatio] }
      : undefined;
  }

  /**
   * Relationships arrive as lists, and a promotion has one state for its player, so the first
   * entry is taken; without any, the field is undefined.
   */
  private parsePromotionAttributes(record: ResourceAttributes): ResourceAttributes {
    const helper = this.getParam("helperModel");
    return {
      schedulePeriod: toInteger(record.schedulePeriod),
      startStamp: helper.parseDate(record.startStamp),
      endStamp: helper.parseDate(record.endStamp),
      scheduleStartStamp: helper.parseDate(record.scheduleStartStamp),
      scheduleEndStamp: helper.parseDate(record.scheduleEndStamp),
      promotionMemberState: record.promotionMemberState?.[0],
    };
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    promotionsDataParser: PromotionsDataParser;
  }
}
