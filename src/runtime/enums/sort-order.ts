/** How a table is sorted by a column; also the keys of the texts by which players choose it. */
export type SortOrder = "sort-ascending" | "sort-descending" | "sort-none";

/** A column and its order. Without a choice there is -1 or, from a list of choices, "". */
export interface Sort<C> {
  sortField: C | -1 | "";
  sortOrder: SortOrder | -1 | "";
}

export const UNSORTED = { sortField: -1, sortOrder: -1 } as const;

const NEXT_ORDER: Partial<Record<SortOrder | -1 | "", SortOrder>> = {
  "sort-none": "sort-ascending",
  "sort-ascending": "sort-descending",
};

/** What a tap on the head of a column makes of the order. After the last one the table is `unsorted` again. */
export function toggleSort<C, U>({ sortField, sortOrder }: Sort<C>, column: C, unsorted: U) {
  const next = column === sortField ? NEXT_ORDER[sortOrder] : "sort-ascending";
  return next ? { sortField: column, sortOrder: next } : unsorted;
}

/** The classes of a sorted column's head, and how what screen readers are told begins. */
export const SORT_MARKS: Partial<Record<SortOrder | -1 | "", "asc" | "desc">> = {
  "sort-ascending": "asc",
  "sort-descending": "desc",
};
