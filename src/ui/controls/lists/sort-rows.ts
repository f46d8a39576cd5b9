import type { SortOrder } from "../../../runtime/enums/sort-order";
import type { TableCell, TableKey, TableList, TableRow } from "./table-data";

interface SortCall {
  a: TableRow;
  b: TableRow;
  /** Their cells in the column. */
  columnA?: TableCell;
  columnB?: TableCell;
  sortField: TableKey;
  sortOrder: SortOrder | -1;
  columnIndex: number;
}

/** Negative when the first row comes first, positive when the second does. */
export type SortFunction = (call: SortCall) => number;
export type SortFunctions = Readonly<Record<TableKey, SortFunction | undefined>>;

/** The rows by one column, without empty ones; all as they are when the first one has no cell in it. */
export function sortRows(
  list: TableList,
  sortField: TableKey,
  sortOrder: SortOrder | -1,
  sortFunctions?: SortFunctions | null,
): TableList {
  const rows = list.filter((row) => row?.length > 0);
  const columnIndex = rows[0]?.findIndex(({ key }) => key === sortField) ?? -1;
  if (columnIndex < 0) {
    return list;
  }
  const compare = sortFunctions?.[sortField];
  const sorted =
    typeof compare === "function"
      ? rows.sort((a, b) =>
          compare({ a, b, columnA: a[columnIndex], columnB: b[columnIndex], sortField, sortOrder, columnIndex }),
        )
      : sortByText(rows, columnIndex);
  return sortOrder === "sort-descending" ? sorted.reverse() : sorted;
}

/** Makes each text once, not for each comparison: a player may be typing in a filter above thousands of rows. */
function sortByText(list: TableList, columnIndex: number): TableRow[] {
  return list
    .map((row) => ({ row, text: String(row[columnIndex]?.text ?? "").toLowerCase() }))
    .sort((a, b) => (a.text < b.text ? -1 : Number(a.text > b.text)))
    .map(({ row }) => row);
}
