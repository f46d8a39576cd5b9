import type { RegistryAccess } from "../../../runtime/registry-access";

/** Stands in a list of pages for those left out. */
export const GAP = -1;

export type PageMove = "first" | "prev" | "next" | "last";

/**
 * The pages to offer, counted from 0: `edges` of them at each end and `size` around the current one, or all when the
 * size is negative.
 */
export function listPages(current: number, count: number, size: number, edges: number): number[] {
  const pages: number[] = [];
  let next = 0;
  const add = (from: number, to: number) => {
    if (from > next) {
      pages.push(GAP);
    }
    for (let page = Math.max(from, next); page < to; page += 1) {
      pages.push(page);
      next = page + 1;
    }
  };
  if (size < 0) {
    add(0, count);
    return pages;
  }
  const width = Math.max(size, 1);
  // The list may just have become shorter than the page that its owner still shows.
  const start = Math.ceil(Math.min(current, count - 1) - (width - 1) / 2);
  const tail = count - edges;
  add(0, Math.min(edges, count));
  add(Math.min(start, tail), Math.min(start + width, count));
  add(tail, count);
  return pages;
}

/** What screen readers call a button whose text is a sign: the ends of the list by their numbers. */
export function nameMove(move: PageMove, count: number, owner: Pick<RegistryAccess, "getLocalizedString">): string {
  switch (move) {
    case "first":
      return "1";
    case "last":
      return String(count);
    default:
      return owner.getLocalizedString(move === "prev" ? "pw-previous" : "pw-next");
  }
}

/** The page that a choice leads to: the current one when it leads nowhere. */
export function pageOf(choice: PageMove | number, current: number, count: number): number {
  if (typeof choice === "number" || count === 0) {
    return typeof choice === "number" ? choice : current;
  }
  const page = { first: 0, prev: current - 1, next: current + 1, last: count - 1 }[choice];
  return Math.max(0, Math.min(page, count - 1));
}
