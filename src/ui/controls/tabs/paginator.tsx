/*
 * Turns a page count and the current page into tab items and leaves the drawing to
 * TAB_BUTTONS_ROW. The row hands a pressed item's value to changePage, which passes the page on to
 * onChange; the owner then has to give a new currentPage, as none is kept here. Numbers, gaps and
 * moves share one item shape, so the row needs to know nothing of paging.
 */
import clsx from "clsx";
import { BaseContainer } from "../../../runtime/components/base-container";
import { View } from "../../../runtime/components/view";
import { GAP, listPages, nameMove, type PageMove, pageOf } from "./pages";
import type { TabItem } from "./tab-buttons-row";

export interface PaginatorProps {
  baseClassName?: string;
  className?: string;
  /** Counted from 0. */
  currentPage?: number;
  pageCount?: number;
  /** How many pages to offer around the current one; all pages when negative. */
  maxItems?: number;
  /** How many pages to offer at each end. */
  edges?: number;
  /** The player wants another page. The owner answers with a new `currentPage`. */
  onChange?: (page: number) => void;
}

interface PaginatorItem {
  page: number | PageMove;
  text: string | number;
  name?: string;
  active?: boolean;
  disabled?: boolean;
}

/** The page numbers under a paged list, as a row of tabs. */
export class Paginator extends BaseContainer<PaginatorProps> {
  static readonly defaultProps = {
    t: "PAGINATOR",
    baseClassName: "Paginator",
    className: "",
    variant: "default",
    color: "dark",
  } as const;

  /**
   * An arrow function, because the row calls it without its object and a method would lose this.
   */
  readonly changePage = (choice: number | PageMove): void => {
    const { currentPage = 0, pageCount = 0, onChange } = this.props;
    const page = pageOf(choice, currentPage, pageCount);
    if (page !== currentPage) {
      onChange?.(page);
    }
  };

  getItems(): PaginatorItem[] {
    const { currentPage = 0, pageCount = 0, maxItems = -1, edges = 4 } = this.props;
    // A gap has to be disabled: its value is the number -1, which pageOf returns as it is, so a
    // press would ask the owner for page -1.
    return listPages(currentPage, pageCount, maxItems, edges).map((page) => ({
      page,
      active: page === currentPage,
      text: page === GAP ? "..." : page + 1,
      disabled: page === GAP,
    }));
  }

  getAllItems(): PaginatorItem[] {
    const { currentPage = 0, pageCount = 0 } = this.props;
    // On page 0 of 9, first and prev lead to 0 and are disabled, while next leads to 1 and last to
    // 8.
    const move = (page: PageMove, text: string) => ({
      page,
      text,
      name: nameMove(page, pageCount, this),
      disabled: pageOf(page, currentPage, pageCount) === currentPage,
    });
    return [move("first", "<<"), move("prev", "<"), ...this.getItems(), move("next", ">"), move("last", ">>")];
  }

  createTabsRowItem({ page, active, text, name, disabled }: PaginatorItem, index: number): TabItem {
    // There may be two gaps.
    const key = page === GAP ? `gap_${index}` : page;
    // Tabs have a tabIndex of 0 by default; this takes a gap out of the tab order.
    const componentTheme = page === GAP ? { tabIndex: -1 } : undefined;
    return { key, value: page, text, "aria-label": name, selected: active, disabled, componentTheme };
  }

  override render() {
    const { baseClassName, className } = this.props;
    const TabButtonsRow = this.getComponent("TAB_BUTTONS_ROW");
    // The row splits more than renderCount buttons into pages with arrows of its own. At 99 the
    // four moves leave room for 95 numbers and gaps before that happens.
    return (
      <View className={clsx(baseClassName, className)}>
        <View className={`${baseClassName}__content`}>
          <TabButtonsRow
            className={`${baseClassName}__tabs_content`}
            items={this.getAllItems().map((item, index) => this.createTabsRowItem(item, index))}
            renderCount={99}
            minRenderCount={99}
            onButtonClick={this.changePage}
            {...this.getThemeStyle("tabButtonRows")}
          />
        </View>
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PAGINATOR: typeof Paginator;
  }
}
