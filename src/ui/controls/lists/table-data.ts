import type { ComponentChildren } from "preact";
import type { SortOrder } from "../../../runtime/enums/sort-order";
import type { PanelProps } from "../panel";
import type { SortFunctions } from "./sort-rows";

export type TableKey = string | number;

export interface TableColumn {
  key: TableKey;
  text?: string;
  className?: string;
  /** Draws the whole content of the head. */
  renderCell?: (column: TableColumn, columnIndex: number) => ComponentChildren;
}

/** What the first cell of a row says of the row as a whole. */
interface RowSettings {
  /** By it a row stays the same row in a changed list. */
  rowKey?: TableKey;
  rowWrapperClassName?: string;
  rowClassName?: string;
  /** Takes no taps. */
  disabled?: boolean;
  /** Takes double clicks alone. */
  selected?: boolean;
}

export interface TableCell extends RowSettings {
  /** The key of its column. */
  key: TableKey;
  text?: ComponentChildren;
  className?: string;
  style?: PanelProps["style"];
  /** Draws the content in place of the text. */
  renderCell?: (cell: TableCell, rowIndex: number, cellIndex: number) => ComponentChildren;
}

export type TableRow = readonly TableCell[] & { key?: TableKey };
export type TableList = readonly TableRow[];

export interface HeadClick {
  index: number;
  key: TableKey;
}

export interface RowClick {
  /** The row's place in the list as it is shown. */
  index: number;
  key?: TableKey;
  /** -1 when the row has none. */
  rowKey: TableKey;
  list: TableList;
}

export interface TableProps {
  baseClassName?: string;
  className?: string;
  /** A list has no head: each cell names its column. */
  type?: "table" | "list";
  columns?: readonly TableColumn[];
  list?: TableList;
  showHead?: boolean;
  hideSortIcons?: boolean;
  /** The props of a filters form above the rows, or in the place of the head. */
  filterProps?: object | null;
  filterInHead?: boolean;

  /** The table sorts its rows itself. Otherwise the owner does, and says how in the next two. */
  sortable?: boolean;
  sortField?: TableKey;
  sortOrder?: SortOrder | -1 | "";
  defaultSortField?: TableKey;
  defaultSortOrder?: SortOrder | -1;
  /** How to compare rows by a column; by its texts when left out. */
  sortFunctions?: SortFunctions | null;

  /** From so many rows on, only those on the screen are drawn. */
  renderOnlyVisibleListItemsLimit?: number;
  /** For thousands of rows. */
  useLazyList?: boolean;

  useScroll?: boolean;
  scrollClassName?: string;
  scrollOptions?: object;
  pullDownToRefresh?: boolean;
  pullDownActive?: boolean;
  onPullDown?: () => void;
  useResizeSensor?: boolean;

  /** Scrolls with the rows, above them. */
  beforeBodyComponents?: ComponentChildren;
  children?: ComponentChildren;

  onHeadColumnClick?: (click: HeadClick) => void;
  onRowClick?: (click: RowClick) => void;
  onRowDoubleClick?: (click: RowClick) => void;
}
