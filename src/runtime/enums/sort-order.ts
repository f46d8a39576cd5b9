/** How a table is sorted by a column; also the keys of the texts by which players choose it. */
export type SortOrder = "sort-ascending" | "sort-descending" | "sort-none";
