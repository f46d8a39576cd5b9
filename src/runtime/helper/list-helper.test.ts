import { expect, test } from "vitest";
import { HelperModel } from "./helper-model";

const helper = new HelperModel();

test("lists are sorted and chosen from", () => {
  const list = [{ id: 10 }, { id: 9, a: 1 }, { id: 9, a: 2 }];
  expect(helper.sortByKey(list, "id")).toBe(list);
  expect(list).toEqual([{ id: 9, a: 1 }, { id: 9, a: 2 }, { id: 10 }]);

  const cases: Array<[selection: number[], clicked: number, expected: number[]]> = [
    [[1, 2], 3, [-1, 1, 2, 3]],
    [[-1, 1, 2, 3], 2, [1, 3]],
    [[-1, 1, 2, 3], -1, []],
    [[1], -1, [-1, 1]],
    [[1, 3], 3, [1]],
  ];
  for (const [selection, clicked, expected] of cases) {
    expect(helper.multiSelectLogic(selection, clicked, [-1, 1, 2, 3])).toEqual(expected);
  }

  const lists = { all: [-1, 1], some: [1], none: [], other: null };
  expect(helper.findListsWithoutAny(lists)).toEqual(["some", "other"]);
  expect(helper.findListsWithoutAny(lists, { excludeEmpty: false })).toEqual(["some", "none", "other"]);
  expect(helper.createTaskOperation("t", "add", 1)).toEqual({ task: "t", operationType: "add", data: 1 });
});
