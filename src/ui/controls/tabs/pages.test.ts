/*
 * Pins down which pages are offered and where each move leads, as tables of input and outcome. The
 * first table counts pages from 1, as players see them, so its loop takes 1 off before the call
 * and adds it again to the result.
 */
import { expect, test } from "vitest";
import { GAP, listPages, pageOf } from "./pages";

test("the pages that are offered, as players see them", () => {
  // An even size leans forward: 4 around page 10 start at ceil(9 - 1.5) = 8, counted from 0, and
  // show as 9 to 12. Runs that touch get no gap between them.
  const cases: Array<[count: number, current: number, size: number, edges: number, shown: string]> = [
    [0, 1, -1, 4, ""],
    [10, 5, -1, 2, "1 2 3 4 [5] 6 7 8 9 10"],
    [8, 3, 3, 4, "1 2 [3] 4 5 6 7 8"],
    [3, 2, 3, 4, "1 [2] 3"],
    [10, 1, 3, 4, "[1] 2 3 4 ... 7 8 9 10"],
    [10, 4, 3, 4, "1 2 3 [4] 5 ... 7 8 9 10"],
    [10, 5, 3, 4, "1 2 3 4 [5] 6 7 8 9 10"],
    [20, 5, 3, 4, "1 2 3 4 [5] 6 ... 17 18 19 20"],
    [20, 6, 3, 4, "1 2 3 4 5 [6] 7 ... 17 18 19 20"],
    [20, 7, 3, 4, "1 2 3 4 ... 6 [7] 8 ... 17 18 19 20"],
    [20, 18, 3, 4, "1 2 3 4 ... 17 [18] 19 20"],
    [20, 10, 4, 2, "1 2 ... 9 [10] 11 12 ... 19 20"],
    [1, 1, 3, 0, "[1]"],
    [10, 1, 3, 0, "[1] 2 ..."],
    [10, 5, 3, 0, "... 4 [5] 6 ..."],
    [10, 10, 3, 0, "... 9 [10]"],
    [10, 7, 3, 2, "1 2 ... 6 [7] 8 9 10"],
    [10, 5, 0, 2, "1 2 ... [5] ... 9 10"],
    [5, 1, 5, 1, "[1] 2 3 ... 5"],
    // A filter has left fewer pages than the owner still believes in.
    [3, 9, 3, 0, "... 2 3"],
  ];
  for (const [count, current, size, edges, shown] of cases) {
    const pages = listPages(current - 1, count, size, edges).map((page) =>
      page === GAP ? "..." : page === current - 1 ? `[${page + 1}]` : `${page + 1}`,
    );
    expect(pages.join(" "), `${count} pages, at ${current}, ${size} around, ${edges} at the ends`).toBe(shown);
  }
});

test("the page that a move leads to", () => {
  const moves = (current: number, count: number) =>
    (["first", "prev", "next", "last"] as const).map((move) => pageOf(move, current, count));
  expect(moves(2, 5)).toEqual([0, 1, 3, 4]);
  expect(moves(0, 5)).toEqual([0, 0, 1, 4]);
  expect(moves(4, 5)).toEqual([0, 3, 4, 4]);
  expect(moves(0, 0)).toEqual([0, 0, 0, 0]);
  // The owner's page 9 lies past the end: prev gives 8, which is held to 2.
  expect(moves(9, 3)).toEqual([0, 2, 2, 2]);
});
