/*
 * Runs the promotions parser over hand-written JSON:API documents and compares the nested records
 * that come out. The tests build resources from short "type id" texts, so that a relationship and
 * the included resource it points to match by the same text. One test follows a whole promotion
 * through the parser, one covers records that point at one another, and one covers the ids in the
 * answer to a join code.
 */
import { beforeEach, expect, test } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import type { ApiDocument, Resource } from "../json-api";
import { PromotionsDataParser } from "./promotions-data-parser";

const parser = new PromotionsDataParser();

/** A resource whose relationships are written as `{ promotionTask: ["promotion-task-cash-range 3"] }`. */
function resource(name: string, attributes: object, related: Record<string, string[]> = {}): Resource {
  // Splits at the space, so "promotion-task-cash-range 3" gives the type
  // "promotion-task-cash-range" and the id "3". The id stays text here, and the parser has to turn
  // it into a number.
  const identify = (text: string) => {
    const [type = "", id = ""] = text.split(" ");
    return { type, id };
  };
  const relationships = Object.fromEntries(
    Object.entries(related).map(([relation, names]) => [relation, { data: names.map(identify) }]),
  );
  return { ...identify(name), attributes, relationships };
}

// The parser asks for the helper by name while it reads a promotion's dates, so the parser can be
// constructed before this runs, but not used before it.
beforeEach(() => Facade.instance().registerParam("helperModel", new HelperModel()));

// Mixes numbers with numbers written as text, and adds a second member state, a second reward
// member and a task that is not among the included resources, to show what is converted and what
// is left out.
test("a promotion holds the player's part in it, its tasks and its rewards", () => {
  const document: ApiDocument = {
    data: [
      resource(
        "promotion 12",
        {
          name: "Spring",
          state: "2",
          isHidden: "0",
          startStamp: "2024-01-05 08:03:02",
          endStamp: "0000-00-00 00:00:00",
          schedulePeriod: "7",
        },
        {
          promotionMemberState: ["promotion-member-state 1", "promotion-member-state 2"],
          promotionTask: ["promotion-task-played-games 3", "promotion-task-cash-range 4", "promotion-task-lost 5"],
          promotionReward: ["promotion-reward-money 6", "promotion-reward-player-level 7", "promotion-reward-ticket 8"],
        },
      ),
    ],
    included: [
      resource("promotion-member-state 1", { status: 1, progress: 40 }),
      resource(
        "promotion-task-played-games 3",
        { type: "playedGames", maxIterationsNum: "3" },
        { promotionTaskMemberState: ["promotion-task-member-state 1"] },
      ),
      resource("promotion-task-member-state 1", { state: 99, iteration: 2 }),
      resource("promotion-task-cash-range 4", { type: "cashRange", maxIterationsNum: "3" }),
      resource(
        "promotion-reward-money 6",
        { taskId: 3, manualAcceptanceTimeout: "60" },
        {
          promotionRewardMember: ["promotion-reward-member-money 21", "promotion-reward-member-money 22"],
          promotionRewardDeliveryRule: ["promotion-reward-delivery-rule-laundering-with-money 31"],
        },
      ),
      resource("promotion-reward-member-money 21", { rewardId: "6", state: 2 }),
      resource("promotion-reward-member-money 22", { rewardId: "6", state: 1 }),
      resource("promotion-reward-delivery-rule-laundering-with-money 31", { pointsPerUnit: 500 }),
      resource("promotion-reward-player-level 7", { type: "playerLevel", manualAcceptanceTimeout: 0 }),
      resource("promotion-reward-ticket 8", { type: "ticketOfOld" }),
    ],
    meta: { pageCount: 1 },
  };
  // Only the first member state and the first reward member remain, and task 5 is gone because
  // nothing included answers to it. The cash-range task keeps maxIterationsNum as the text "3",
  // while played-games gets the number 3. The end stamp of zeros is not listed: toEqual treats a
  // missing key and an undefined one alike. Reward 8 has a type that the parser does not rewrite,
  // so its own "ticketOfOld" stays.
  const promotion = {
    id: 12,
    name: "Spring",
    state: 2,
    isHidden: false,
    startStamp: new Date(2024, 0, 5, 8, 3, 2),
    schedulePeriod: 7,
    promotionMemberState: { id: 1, status: 1, progress: 40 },
    promotionTask: [
      {
        id: 3,
        type: "played-games",
        maxIterationsNum: 3,
        promotionTaskMemberState: { id: 1, state: 99, iteration: 2 },
      },
      { id: 4, type: "cash-range", maxIterationsNum: "3" },
    ],
    promotionReward: [
      {
        id: 6,
        type: "money",
        taskId: 3,
        manualAcceptanceTimeout: 60,
        promotionRewardMember: { id: 21, rewardId: 6, state: 2 },
        promotionRewardDeliveryRule: { id: 31, pointsPerUnit: 500, ratio: 500 },
      },
      { id: 7, type: "player-level", manualAcceptanceTimeout: 0 },
      { id: 8, type: "ticketOfOld" },
    ],
  };
  expect(parser.parsePromotionsData(document)).toEqual({ list: [promotion], pageInfo: { pageCount: 1 } });
});

// Tasks 2 and 3 name each other as next; following such links without a stop would never return.
test("records that refer to one another come to an end", () => {
  const [promotion] = parser.parsePromotionData({
    data: resource(
      "promotion 1",
      {},
      { promotionTask: ["promotion-task-cash-range 2", "promotion-task-cash-range 3"] },
    ),
    included: [
      resource("promotion-task-cash-range 2", {}, { next: ["promotion-task-cash-range 3"] }),
      resource("promotion-task-cash-range 3", {}, { next: ["promotion-task-cash-range 2"] }),
    ],
  });
  // Task 2 still shows task 3 as its next, but the way back from 3 to 2 is cut, which leaves an
  // empty list instead of a missing field.
  expect(promotion?.promotionTask).toMatchObject([
    { id: 2, next: [{ id: 3, next: [] }] },
    { id: 3, next: [] },
  ]);
});

// An id among the attributes wins over the id of the resource: the first record keeps "12"
// although its resource is number 1. Without one, the resource's own "7" is used. Both stay text.
test("joining by a code gives what was joined", () => {
  const data = [
    resource("promotion-membership 1", { id: "12" }),
    resource("promotion-membership 7", { name: "Spring" }),
  ];
  expect(parser.parseConfirmMembershipData({ data })).toEqual([{ id: "12" }, { id: "7", name: "Spring" }]);
});
