/*
 * Shows promotions to guests and players, lets players join them with or without a code, and
 * settles rewards that wait for an answer. Promotions are shared data, while memberships and the
 * state of rewards lie in player.promotions. describePromotions brings the two together in one
 * document, with tasks, rewards and their states as related resources. The handlers that change
 * something look for reasons to refuse first, and only then book money or write the player's
 * state.
 */
import { MoneyTransactionType } from "../../../src/runtime/enums/money-transaction-type";
import { PromotionMemberState } from "../../../src/runtime/enums/promotion-member-state";
import { PromotionRewardState } from "../../../src/runtime/enums/promotion-reward-state";
import { PromotionState } from "../../../src/runtime/enums/promotion-state";
import type { ApiDocument, Resource, ResourceAttributes } from "../../../src/webapi/json-api";
import { available, book, TOO_MUCH } from "../accounts";
import type { Player } from "../data/players";
import type { MemberReward, Membership, Promotion, PromotionReward } from "../data/promotions";
import { Refusal, refuseFields, resource, resources, result } from "../documents";
import type { Call, Endpoints } from "./endpoint";
import { getPage } from "./lists";

/**
 * Shared by all who have not joined, so it must not be changed. join puts a new object in its
 * place.
 */
const NOT_JOINED: Membership = { status: PromotionMemberState.UNCONFIRMED, progress: 0 };

/** Guests have none, and neither have players of promotions that need no joining and of which there is nothing to tell. */
const getMembership = (promotion: Promotion, player?: Player): Membership | undefined =>
  player && (player.promotions[promotion.id] ?? (promotion.needsJoin ? NOT_JOINED : undefined));

/**
 * No membership at all counts as not joined, so a promotion that needs no joining can be joined
 * too.
 */
const canJoin = (membership = NOT_JOINED) => membership.status === PromotionMemberState.UNCONFIRMED;

/** A player's reward has an id of its own. */
const getMemberRewardId = ({ details }: Player, { id }: PromotionReward) => details.id * 100_000 + id;

/**
 * An unknown or missing money type gives an empty string instead of an error.
 */
const getCurrency = ({ data }: Call, wanted?: number) =>
  data.currencies.find(({ moneyType }) => moneyType === wanted)?.isoCode ?? "";

/** Guests see promotions, too. Whoever has a token has to be a player. */
const findVisitor = (call: Call): Player | undefined => (call.query.auth ? call.player : undefined);

/**
 * A promotion with a list of players is shown to those players alone. Guests do not get it, and
 * findPromotion answers them as if it did not exist.
 */
const getPromotions = ({ data }: Call, player?: Player) =>
  data.promotions.filter(({ players }) => !players || (player && players.includes(player.details.id)));

function findPromotion(call: Call, player?: Player): Promotion {
  const promotion = getPromotions(call, player).find(({ id }) => String(id) === call.ids[0]);
  if (!promotion) {
    throw new Refusal({ status: 404, title: "Not found", detail: "There is no such promotion." });
  }
  return promotion;
}

/** With what belongs to them: all of it, or only the kinds that were asked for. */
function describePromotions({ query, language }: Call, list: Promotion[], player?: Player): ApiDocument {
  // No include means everything, whereas an empty one splits into [""] and brings in nothing.
  const wanted = query.include?.split(",");
  const included: Resource[] = [];

  /** Refers to a resource whose type is its kind, with a variant behind it. */
  const refer = (kind: string, variant: string, attributes?: ResourceAttributes, relationships = {}) => {
    // The relationship is kept with an empty list, so readers find data there in either case.
    if (!attributes) {
      return { data: [] };
    }
    const described = { ...resource(kind + variant, attributes), relationships };
    // The kind is compared without its variant: "promotion-reward" also brings in
    // "promotion-reward-money". A resource that was not asked for is still referred to, but does
    // not appear in included.
    if (!wanted || wanted.includes(kind)) {
      included.push(described);
    }
    return { data: [{ type: described.type, id: described.id }] };
  };

  const describe = (promotion: Promotion): Resource => {
    // The players and the join code are taken out here so that they do not reach the page with the
    // texts. Of the code, only whether one is needed is told.
    const { tasks = [], rewards = [], translations, needsJoin, joinCode, players: _players, ...texts } = promotion;
    const membership = getMembership(promotion, player);
    // The defaults stand before the member's own entries, which override them. Without a player or
    // an entry the result is undefined, from which refer makes an empty relationship.
    const memberReward = (reward: PromotionReward, member?: MemberReward) =>
      member &&
      player && {
        id: getMemberRewardId(player, reward),
        rewardId: reward.id,
        value: reward.value,
        iteration: 1,
        earnedPoints: 0,
        launderedValue: 0,
        ...member,
      };
    // Joins the lists of several references into one, as a promotion has many tasks and rewards
    // under a single relationship.
    const relate = (references: { data: Resource[] }[]) => ({ data: references.flatMap(({ data }) => data) });
    return {
      ...resource("promotion", {
        ...texts,
        ...translations?.[language],
        isJoinCodeRequired: !!joinCode,
        membershipNeedConfirmation: !!needsJoin && canJoin(membership),
      }),
      relationships: {
        promotionMemberState: refer(
          "promotion-member-state",
          "",
          membership && { id: promotion.id, status: membership.status, progress: membership.progress },
        ),
        promotionTask: relate(
          tasks.map(({ type, ...task }) => {
            const state = membership?.tasks?.[task.id];
            return refer("promotion-task", `-${type}`, task, {
              promotionTaskMemberState: refer("promotion-task-member-state", "", state && { id: task.id, ...state }),
            });
          }),
        ),
        promotionReward: relate(
          rewards.map((reward) => {
            // The delivery rule becomes a resource of its own below, and so is kept out of the
            // reward's attributes.
            const { deliveryRule, ...attributes } = reward;
            const member = memberReward(reward, membership?.rewards?.[reward.id]);
            return refer("promotion-reward", "-money", attributes, {
              promotionRewardMember: refer("promotion-reward-member", "-money", member),
              promotionRewardDeliveryRule: refer(
                "promotion-reward-delivery-rule",
                "-laundering-with-money",
                // Under both of the names that operators of the page know it by.
                deliveryRule && { id: reward.id, ...deliveryRule, pointsPerUnit: deliveryRule.ratio },
              ),
            });
          }),
        ),
      },
    };
  };

  return { data: list.map(describe), included };
}

function join(player: Player, { id, name }: Pick<Promotion, "id" | "name">): void {
  // This replaces an earlier membership along with its tasks and rewards, so callers have to check
  // first that the player has not joined.
  player.promotions[id] = { status: PromotionMemberState.ACTIVE, progress: 0 };
  // Joining by code alone looks at this list to see whether a promotion has been taken before.
  player.included.promotion = [...(player.included.promotion ?? []), { id, name }];
}

/** The reward of a player that waits for their word. */
function findWaitingReward({ player, data, ids }: Call): { reward: PromotionReward; member: MemberReward } {
  // The address holds the player's own id for the reward: player 7 and reward 42 make 700042.
  // Rewards need ids below 100,000, or those of two players could meet.
  const reward = data.promotions
    .flatMap(({ rewards = [] }) => rewards)
    .find((candidate) => String(getMemberRewardId(player, candidate)) === ids[0]);
  // The entry is searched for in all memberships by the reward's plain id. It is the stored object
  // and no copy, so callers change the player's state through it.
  const member = Object.values(player.promotions).flatMap(({ rewards }) => (reward && rewards?.[reward.id]) ?? [])[0];
  if (!reward || member?.state !== PromotionRewardState.WAIT_FOR_ACCEPTANCE) {
    const detail = "This reward does not wait to be accepted.";
    throw new Refusal({ status: 422, title: "Not possible", detail });
  }
  return { reward, member };
}

export const promotions: Endpoints = {
  "GET promotions": (call) => {
    const player = findVisitor(call);
    const { shown, meta } = getPage(call, getPromotions(call, player));
    return { ...describePromotions(call, shown, player), meta };
  },

  "GET promotions/:id": (call) => {
    const player = findVisitor(call);
    return describePromotions(call, [findPromotion(call, player)], player);
  },

  "POST promotions/:id/confirm-membership": (call) => {
    const { player, fields, data } = call;
    const promotion = findPromotion(call, player);
    const { name, state, joinCode, price = 0, priceMoneyType } = promotion;
    // Only the input is put in upper case, so the codes in the data have to be written that way.
    const code = fields.joinCode?.trim().toUpperCase() ?? "";
    const currency = getCurrency(call, priceMoneyType);
    // A player who has joined is told so before the state of the promotion is looked at. The
    // balance matters only where there is a price.
    refuseFields({
      id:
        (!canJoin(getMembership(promotion, player)) && "You take part in this promotion already.") ||
        (state !== PromotionState.RUNNING && "This promotion cannot be joined now."),
      joinCode: !!joinCode && code !== joinCode && (code ? "There is no such code." : "Please enter a code."),
      price: price > 0 && available(player, currency) < price && TOO_MUCH,
    });
    // The price is booked as a negative value, and a free promotion leaves no transaction.
    if (price > 0) {
      const type = MoneyTransactionType.BUY_IN;
      book(data.players, player, { type, currency, value: -price, paramNotes: name });
    }
    join(player, promotion);
    // Described after joining, so that the answer shows the new membership.
    return describePromotions(call, [promotion], player);
  },

  "POST promotions/reward/:id/accept": (call) => {
    const { player, data } = call;
    const { reward, member } = findWaitingReward(call);
    const { value, moneyType, deliveryRule, name } = reward;
    const currency = getCurrency(call, moneyType);
    // What is to be played free is a bonus until then.
    member.state = deliveryRule ? PromotionRewardState.IN_PROGRESS : PromotionRewardState.DELIVERED;
    // Only a reward without a delivery rule is paid out here. The state has changed by now, so a
    // second request is refused by findWaitingReward.
    if (!deliveryRule) {
      const type = MoneyTransactionType.PROMO_REWARD;
      book(data.players, player, { type, currency, value, paramNotes: name });
    }
    return result();
  },

  "POST promotions/reward/:id/cancel": (call) => {
    findWaitingReward(call).member.state = PromotionRewardState.CANCELED;
    return result();
  },

  "POST promotions/confirm-membership": ({ player, fields, query, data }) => {
    const code = fields.joinCode?.trim().toUpperCase() ?? "";
    // An unknown code leaves an empty object, hence no promotions, and is refused below as not
    // existing.
    const { isUsedUp, promotions = [] } = (Object.hasOwn(data.joinCodes, code) && data.joinCodes[code]) || {};
    const { promotion: joined = [] } = player.included;
    // One promotion in common is enough to refuse: a code for promotions 1 and 2 does nothing for
    // a player who has 2 already. Thus the loop below joins all of them or none.
    refuseFields({
      joinCode:
        (promotions.length === 0 && "There is no such code.") ||
        ((isUsedUp || promotions.some(({ id }) => joined.some((other) => other.id === id))) &&
          "This code has already been used."),
    });
    for (const promotion of promotions) {
      join(player, promotion);
    }
    return {
      data: resources(
        "promotion-membership",
        promotions.map(({ id }) => ({ id })),
      ),
      included: query.include === "promotion" ? resources("promotion", promotions) : [],
    };
  },
};
