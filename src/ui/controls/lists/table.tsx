/*
 * Draws rows of cells under a head that sorts them, or a list whose cells carry captions. New
 * props first pass through getDerivedStateFromProps, which keeps the earlier list while an equal
 * one arrives and counts versions; getItems turns that list into the rows shown, sorted again only
 * when the order or a version changes. Drawing and clicks both take their rows from getItems, so
 * the index bound to a row leads back to it. In long lists monitors around the rows report what is
 * near the screen to the shared SeenRows, which also supplies the heights of the empty rows.
 */
import clsx from "clsx";
import type { ComponentChildren, VNode } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import type { RootContextValue } from "../../../runtime/components/contexts";
import { Text, View } from "../../../runtime/components/view";
import { ViewableMonitor } from "../../../runtime/components/viewable-monitor";
import { deepEqual } from "../../../runtime/deep-equal";
import { SORT_MARKS, type SortOrder, toggleSort, UNSORTED } from "../../../runtime/enums/sort-order";
import { tapByKey } from "../hot-keys";
import { LazyList } from "./lazy-list";
import { SeenRows } from "./seen-rows";
import { type SortFunctions, sortRows } from "./sort-rows";
import type { RowClick, TableCell, TableColumn, TableKey, TableList, TableProps, TableRow } from "./table-data";

interface TableState {
  /**
   * This field and the order count only when the table is sortable. Otherwise the head shows what
   * the props say.
   */
  sortField: TableKey;
  sortOrder: SortOrder | -1;
  /**
   * Goes up by one whenever a list arrives that differs from the last. The number stands for the
   * whole list wherever comparing it again would cost too much.
   */
  listVersion: number;
  sortFunctionsVersion: number;
  /**
   * The rows in the owner's order, before any sorting. The reference stays the same while equal
   * lists come in.
   */
  list: TableList;
  sortFunctions?: SortFunctions | null;
}

const KEYS = { clickButton: tapByKey };

/** How far beyond the screen rows are drawn, so that a quick finger finds them there. */
const AHEAD = "50%";

/** Rows of cells under a head that sorts, or on phones a list of them. */
export class Table extends BaseContainer<TableProps, TableState> {
  static readonly defaultProps = {
    t: "TABLE",
    baseClassName: "Table",
    className: "",
    variant: "default",
    color: "dark",
    type: "table",
    showHead: true,
    hideSortIcons: false,
    filterInHead: false,
    sortable: false,
    sortField: "",
    sortOrder: "sort-ascending",
    useLazyList: false,
    useScroll: true,
    scrollClassName: "",
    pullDownToRefresh: false,
    pullDownActive: false,
    useResizeSensor: true,
  } as const;

  /** Compares the rows with the earlier ones, once for everybody who needs to know. */
  static getDerivedStateFromProps({ list = [], sortFunctions }: TableProps, state: TableState) {
    // Preact runs this before every update, also after setState, and merges the result, so the
    // sort field and order stay untouched. A list that its owner changes in place is equal to
    // itself and goes unnoticed: a change needs a new list.
    const isSameList = deepEqual(list, state.list);
    const areSameFunctions = deepEqual(sortFunctions, state.sortFunctions);
    return {
      listVersion: state.listVersion + Number(!isSameList),
      sortFunctionsVersion: state.sortFunctionsVersion + Number(!areSameFunctions),
      list: isSameList ? state.list : list,
      sortFunctions: areSameFunctions ? state.sortFunctions : sortFunctions,
    };
  }

  /**
   * Kept outside the state, so what it learns redraws nothing by itself; onRowLook asks for a
   * redraw when one is needed.
   */
  private readonly seenRows = new SeenRows();

  /**
   * The two versions are not used in the sorting; they are there to be part of the cache key. The
   * rows themselves are read from the state, so the versions passed in must be those of the same
   * state. With a limit of 1 only the latest order is kept.
   */
  private readonly sortList = this.getParam("cacheHelper").memoizeLimited(
    (sortField: TableKey, sortOrder: SortOrder | -1, _listVersion: number, _sortFunctionsVersion: number) =>
      sortRows(this.state.list, sortField, sortOrder, this.state.sortFunctions),
    1,
  );

  override createInitialState(): TableState {
    // -1 stands for no column and no order, which leaves the rows as the owner gave them. The list
    // starts empty, so a table that begins with rows is at version 1 in its first drawing.
    const { defaultSortField = -1, defaultSortOrder = -1 } = this.props;
    return {
      sortField: defaultSortField,
      sortOrder: defaultSortOrder,
      listVersion: 0,
      sortFunctionsVersion: 0,
      list: [],
    };
  }

  override deepEqualComponentState(
    props: Readonly<TableProps>,
    state: Readonly<TableState>,
    context: RootContextValue,
  ): boolean {
    // The versions in the state tell whether these two are new.
    const { list, sortFunctions } = this.props;
    // Puts the current two in the place of the new ones, so that the base class doesn't go through
    // a long list a second time.
    return super.deepEqualComponentState({ ...props, list, sortFunctions }, state, context);
  }

  /** The rows as they are shown. */
  getItems(): TableList {
    // Unsorted lists may still hold missing or empty rows, while sorted ones have lost them.
    // Whoever walks through the result has to cope with both.
    const { sortField, sortOrder, listVersion, sortFunctionsVersion, list } = this.state;
    return this.props.sortable ? this.sortList(sortField, sortOrder, listVersion, sortFunctionsVersion) : list;
  }

  private get renderOnlyVisibleListItems(): boolean {
    // Counts the rows before sorting, empty ones included. With the default limit 49 rows are all
    // drawn, and 50 are already watched.
    return this.state.list.length >= (this.props.renderOnlyVisibleListItemsLimit ?? 50);
  }

  /** Its cells are heard with the heads of their columns. Elsewhere each cell has its own, or filters stand among them. */
  private get hasHeads(): boolean {
    const { type, showHead, filterInHead } = this.props;
    return Boolean(showHead) && !filterInHead && type !== "list";
  }

  toggleSortColumn(key: TableKey): void {
    // Works from the state at the time of the update, so two quick taps on a head count as two
    // steps.
    this.setState((sort) => toggleSort(sort, key, UNSORTED));
  }

  onHeadClick(index: number): void {
    const { columns = [], sortable, onHeadColumnClick } = this.props;
    // The index must come from the columns as they are now; there is no check for one that is out
    // of range.
    const { key } = columns[index] as TableColumn;
    if (sortable) {
      this.toggleSortColumn(key);
    }
    // Told in either case. For a table that doesn't sort itself, this is how the owner learns that
    // another order is wanted.
    onHeadColumnClick?.({ index, key });
  }

  onRowClick(index: number): void {
    this.props.onRowClick?.(this.getRowClick(index));
  }

  onRowDoubleClick(index: number): void {
    this.props.onRowDoubleClick?.(this.getRowClick(index));
  }

  private getRowClick(index: number): RowClick {
    // Looked up at the time of the click. The list handed over is the one shown, sorted if the
    // table sorts, so list[index] is the row that was tapped.
    const list = this.getItems();
    const row = list[index];
    return { index, key: row?.key, rowKey: row?.[0]?.rowKey ?? -1, list };
  }

  renderHeadItem(column: TableColumn, index: number) {
    const { baseClassName, hideSortIcons, sortable } = this.props;
    // The mark follows whoever sorts: the table's own state, or the owner's props.
    const { sortField, sortOrder } = sortable ? this.state : this.props;
    // A mark is the short form, "asc" or "desc". It serves as a class as it is, and with "ending"
    // added as the value of aria-sort, such as "ascending". Other columns have none.
    const mark = column.key === sortField ? SORT_MARKS[sortOrder ?? -1] : undefined;
    const Panel = this.getComponent("Panel");
    // Without sort icons a head gets no tabIndex and no hot keys, but it keeps its tap handler.
    // The button role is for heads that stand among filters, where no table role surrounds them.
    return (
      <Panel
        key={column.key}
        className={clsx(`${baseClassName}__head_item ${baseClassName}__column ${column.key}`, column.className)}
        role={this.hasHeads ? "columnheader" : hideSortIcons ? undefined : "button"}
        {...(!hideSortIcons && {
          states: this.hasHeads ? { "aria-sort": mark ? `${mark}ending` : "none" } : undefined,
          tabIndex: 0,
          hotKeysMap: this.getParam("buttonKeyMap"),
          hotKeysHandlers: KEYS,
        })}
        onTouchTap={bindCache(this, this.onHeadClick, index)}
      >
        <View className={clsx(`${baseClassName}__head_cell`, mark)}>
          {column.renderCell ? (
            column.renderCell(column, index)
          ) : (
            <>
              <Text className={`${baseClassName}__head_cell_text`}>{column.text}</Text>
              {!hideSortIcons && <View className={`${baseClassName}__head_cell_sort_icon`} />}
            </>
          )}
        </View>
      </Panel>
    );
  }

  renderHead() {
    const { baseClassName, columns = [] } = this.props;
    return (
      <View className={`${baseClassName}__head`} role="row">
        {columns.map((column, index) => this.renderHeadItem(column, index))}
      </View>
    );
  }

  renderFilters(element = "filters", props: object = {}) {
    const { baseClassName, filterProps } = this.props;
    // The order of the spreads matters: filterProps can replace the class name and variant set
    // above them, the props of the caller replace those, and the theme style has the last word.
    const Filters = this.getComponent("FILTERS");
    return (
      <Filters
        className={`${baseClassName}__${element}`}
        variant="table_filters"
        elementWrapperClassName={`${baseClassName}__column`}
        {...filterProps}
        {...props}
        {...this.getThemeStyle("filters")}
      />
    );
  }

  renderHeadFilters() {
    const { sortField, sortOrder } = this.props;
    return this.renderFilters("head_filters", {
      renderCustomControl: this.renderCustomControl,
      sortOrder,
      sortField,
    });
  }

  /** A filter above the head of the column that it belongs to. */
  readonly renderCustomControl = (control: VNode, element: { columnKey?: TableKey }): ComponentChildren => {
    const { columns = [] } = this.props;
    // When several columns share a key, the last one is taken. For an unknown key the index is -1,
    // the column is undefined and the control is drawn alone.
    const index = columns.map(({ key }) => key).lastIndexOf(element.columnKey as TableKey);
    const column = columns[index];
    return column ? [control, this.renderHeadItem(column, index)] : control;
  };

  renderCell(cell: TableCell, rowIndex: number, cellIndex: number) {
    const { baseClassName } = this.props;
    const { key, className, style, renderCell } = cell;
    // An empty style object doesn't count, so the class tells of a style that really sets
    // something.
    const isStyled = Boolean(style && Object.keys(style).length > 0);
    return (
      <View
        key={cellIndex}
        className={clsx(`${baseClassName}__body_item ${baseClassName}__column ${key}`, className, isStyled && "styled")}
        style={style}
        role={this.hasHeads ? "cell" : undefined}
      >
        {renderCell ? renderCell(cell, rowIndex, cellIndex) : this.renderCellText(cell)}
      </View>
    );
  }

  renderCellText({ key, text }: TableCell) {
    const { baseClassName, type, columns = [] } = this.props;
    // False in a table, and undefined for a cell whose column is unknown or has no text. In each
    // of these cases the caption is left out together with its element.
    const caption = type === "list" && columns.find((column) => column.key === key)?.text;
    return (
      <>
        {caption && (
          <View className={`${baseClassName}__body_item_head`}>
            {this.getLocalizedString("pw-list-column-head", [caption])}
          </View>
        )}
        <Text className={`${baseClassName}__body_item_text`}>{text}</Text>
      </>
    );
  }

  renderRow(row: TableRow, rowIndex: number) {
    const { baseClassName, type } = this.props;
    // Relies on renderBodyRow, which lets no row without a first cell through.
    const { rowClassName, disabled, selected } = row[0] as TableCell;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx(`${baseClassName}__body_row`, rowClassName, `${baseClassName}__body_row_${type}`, {
          disabled,
          selected,
        })}
        role={this.hasHeads ? "row" : undefined}
        onTouchTap={disabled || selected ? undefined : bindCache(this, this.onRowClick, rowIndex)}
        onDoubleClick={disabled ? undefined : bindCache(this, this.onRowDoubleClick, rowIndex)}
      >
        {row.map((cell, cellIndex) => this.renderCell(cell, rowIndex, cellIndex))}
      </Panel>
    );
  }

  renderEmptyRow(key: TableKey) {
    const { baseClassName, type } = this.props;
    // In em, and the inherited font size makes it count from the surrounding text: a height of 3
    // in a font of 10 pixels gives 30 pixels. Until a height is known, the style sheet decides.
    const height = this.seenRows.getHeight(key);
    return (
      <View
        className={`${baseClassName}__body_row ${baseClassName}__body_row_${type} hidden`}
        style={height ? { height: `${height}em`, fontSize: "inherit" } : undefined}
      />
    );
  }

  renderBodyRow(row: TableRow | undefined, rowIndex: number) {
    // Gaps are skipped but still counted, so rowIndex remains the place in getItems that the click
    // handlers need.
    if (!row?.[0]) {
      return null;
    }
    const key = getRowKey(row, rowIndex);
    const { renderOnlyVisibleListItems } = this;
    // Asks by place and not by key. When a filter changes the list, the rows that move into places
    // already seen are drawn at once, without waiting for the monitor.
    const isDrawn = (visible = false) => visible || !renderOnlyVisibleListItems || this.seenRows.isSeen(rowIndex);
    return (
      <View key={key} className={clsx(`${this.props.baseClassName}__body_row_wrapper`, row[0].rowWrapperClassName)}>
        <ViewableMonitor
          disabled={!renderOnlyVisibleListItems}
          rootMargin={AHEAD}
          initial={isDrawn()}
          onLook={(look) => this.onRowLook(rowIndex, key, look)}
        >
          {(visible) => (isDrawn(visible) ? this.renderRow(row, rowIndex) : this.renderEmptyRow(key))}
        </ViewableMonitor>
      </View>
    );
  }

  /** The first look at rows tells how high the empty ones have to be. */
  private onRowLook(rowIndex: number, key: TableKey, look: IntersectionObserverEntry): void {
    // Redraws only when the look has brought something new. A redraw for every look would make
    // scrolling through a long list slow.
    if (this.seenRows.look(rowIndex, key, look)) {
      this.refresh();
    }
  }

  renderLazyList(list: TableList) {
    // The items are functions, so the elements of a row are not created until its chunk is drawn.
    // Each row still has a monitor of its own inside the chunk.
    return (
      <LazyList
        key="lazy-list"
        items={list.map((row, index) => () => this.renderBodyRow(row, index))}
        rootMargin={AHEAD}
        getItemHeight={(index) => this.seenRows.getHeight(getRowKey(list[index], index))}
        onLook={(...look) => this.seenRows.lookAtMany(...look)}
      />
    );
  }

  renderBody() {
    const { baseClassName, type, beforeBodyComponents, useScroll, scrollClassName, scrollOptions } = this.props;
    const { pullDownToRefresh, pullDownActive, onPullDown, useResizeSensor, useLazyList } = this.props;
    const ScrollPanel = this.getComponent("ScrollPanel");
    // Taken once, so that all rows of a drawing come from the same order.
    const list = this.getItems();
    const content = [
      beforeBodyComponents,
      useLazyList ? this.renderLazyList(list) : list.map((row, index) => this.renderBodyRow(row, index)),
    ];
    return (
      <View className={`${baseClassName}__body ${baseClassName}__body_type_${type}`}>
        {useScroll ? (
          <ScrollPanel
            className={scrollClassName}
            options={scrollOptions}
            pullDownToRefresh={pullDownToRefresh}
            pullDownActive={pullDownActive}
            onPullDown={onPullDown}
            useResizeSensor={useResizeSensor}
          >
            {content}
          </ScrollPanel>
        ) : (
          content
        )}
      </View>
    );
  }

  override render() {
    // Filters stand either below the head or in its place, never both. With filterInHead the head
    // comes only through them, and with showHead off as well neither is drawn.
    const { baseClassName, className, showHead, filterInHead, filterProps, children } = this.props;
    return (
      <View className={clsx(blockClasses(this.props), className)}>
        <View className={`${baseClassName}__content`} role={this.hasHeads ? "table" : undefined}>
          {this.hasHeads && this.renderHead()}
          {filterProps && !filterInHead && this.renderFilters()}
          {filterProps && filterInHead && showHead && this.renderHeadFilters()}
          {this.renderBody()}
          {children}
        </View>
      </View>
    );
  }
}

function getRowKey(row: TableRow | undefined, index: number): TableKey {
  // Falls back to the place, so rows without a rowKey pass their element and known height on to
  // whichever row comes to stand there. A rowKey of 0 is kept. The key on the row array itself
  // plays no part here.
  return row?.[0]?.rowKey ?? index;
}

declare module "../../../runtime/names/components" {
  interface Components {
    TABLE: typeof Table;
  }
}
