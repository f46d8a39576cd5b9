/*
 * Checks how a promotion record becomes the rows of the reward list: their order and pictures, the
 * progress, the effect of repeated runs and the task's conditions. Each test builds a small
 * partial record, has it converted and compares only the fields in question.
 */
import { expect, test } from "vitest";
import { PromotionRewardState as State } from "../../../runtime/enums/promotion-reward-state";
import { PromotionTaskMemberState as Task } from "../../../runtime/enums/promotion-task-member-state";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { createRewardRows } from "./rewards";

/**
 * The cast lets a test leave out fields, so a row may have undefined where the types promise a
 * value.
 */
const create = (rewards: object[], tasks: object[] = []) =>
  createRewardRows({
    image: "promotion.png",
    promotionReward: rewards,
    promotionTask: tasks,
  } as unknown as PromotionRecord);

test("rewards that no task leads to come first, with the promotion's picture", () => {
  const tasks = [
    { id: 1, image: "a.png" },
    { id: 2, image: "b.png" },
  ];
  // Gives the rewards the ids 11 to 14. Task 9 does not exist, so reward 12 counts as one without
  // a task, just like 14.
  const rewards = [1, 9, 2, undefined].map((taskId, index) => ({ id: index + 11, taskId }));
  expect(create(rewards, tasks).map(({ id, image, isRootReward }) => [id, image, isRootReward])).toEqual([
    [12, "promotion.png", true],
    [14, "promotion.png", true],
    [11, "a.png", false],
    [13, "b.png", false],
  ]);
  expect([createRewardRows(null), create([])]).toEqual([[], []]);
});

test("the progress is that of the money that has been played free", () => {
  const rule = { ratio: 1 };
  // A delivered reward is at 100 whatever its launderProgress says, and a given launderProgress
  // goes before the calculation. Otherwise 1005 of 2000 is 50.25 and rounds to 50, while 1 of 200
  // is 0.5 and rounds up to 1. A value of 0 must give 0 instead of a division by zero, and so must
  // a missing rule or member.
  const cases: Array<[progress: number, member: object | undefined, rule?: object]> = [
    [100, { state: State.DELIVERED, launderProgress: 40 }],
    [40, { state: State.IN_PROGRESS, launderProgress: 40 }, rule],
    [25, { launderedValue: 250, value: 1000 }, rule],
    [50, { launderedValue: 1005, value: 2000 }, rule],
    [1, { launderedValue: 1, value: 200 }, rule],
    [0, { launderedValue: 0, value: 0 }, rule],
    [0, { launderedValue: 250, value: 1000 }],
    [0, undefined, rule],
  ];
  for (const [progress, promotionRewardMember, promotionRewardDeliveryRule] of cases) {
    const [row] = create([{ promotionRewardMember, promotionRewardDeliveryRule }]);
    expect(row?.progress, JSON.stringify(promotionRewardMember)).toBe(progress);
  }
});

test("a reward of an earlier run counts no more, unless it still waits for the player", () => {
  const show = (memberState: number, taskState: number) => {
    const member = { id: 5, state: memberState, iteration: 2, earnedPoints: 7, launderedValue: 3, value: 9 };
    // Both iterations are 2. An idle task counts one further, so 2 < 3 puts the reward in an
    // earlier run; with a task in progress 2 < 2 fails and it is current.
    const tasks = [{ id: 1, isRestartable: true, promotionTaskMemberState: { state: taskState, iteration: 2 } }];
    const reward = { taskId: 1, promotionRewardMember: [member], promotionRewardDeliveryRule: { ratio: 1 } };
    const [row] = create([reward], tasks);
    const { memberRewardId, earnedPoints, launderedTotalValue } = row!.detailedInfo;
    return [row?.rewardStatus, row?.progress, memberRewardId, earnedPoints, launderedTotalValue];
  };
  // The id 5 stays in all three cases, while points and amounts go with the earlier run.
  expect(show(State.DELIVERED, Task.IDLE)).toEqual([State.RELEASED, 0, 5, undefined, undefined]);
  expect(show(State.WAIT_FOR_ACCEPTANCE, Task.IDLE)).toEqual([State.WAIT_FOR_ACCEPTANCE, 0, 5, undefined, undefined]);
  expect(show(State.DELIVERED, Task.IN_PROGRESS)).toEqual([State.DELIVERED, 100, 5, 7, 9]);
});

test("each type of task tells what is to be done, and no limits that are none", () => {
  const task = { moneyType: 2, gamesNum: 5, participantsMin: 0, participantsMax: 6, minValue: 0, maxValue: 90 };
  // Every type gets these too, so one that shows a field it should not have fails.
  const others = { period: 7, rakeValue: 3 };
  const games = { numberOfGames: 5, maxPlayers: 6 };
  // A minimum of 0 players or balance is dropped, yet minCash stays 0 because a range is passed on
  // unchanged. toEqual treats a key holding undefined as absent.
  const cases = {
    "played-games": games,
    "raked-games": { ...games, rakeValue: 3 },
    "min-balance": {},
    "cash-range": { minCash: 0, maxCash: 90 },
    "cash-range-alt": { minCash: 0, maxCash: 90 },
    "cash-range-in-period": { minCash: 0, maxCash: 90, daysPeriod: 7 },
    another: {},
  };
  for (const [type, info] of Object.entries(cases)) {
    const [row] = create([{ taskId: 1 }], [{ id: 1, type, ...task, ...others }]);
    expect(row?.taskInfo, type).toEqual({ moneyType: 2, ...info });
  }
});
