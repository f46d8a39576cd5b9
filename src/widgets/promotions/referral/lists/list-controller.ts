import { type Need, userDetails } from "../../../../launcher/session/needs";
import type { Sort } from "../../../../runtime/enums/sort-order";
import type { ControllerName } from "../../../../runtime/names/registry";
import type { ListPage } from "../../../../webapi/parsers/users-data-parser";
import { type ListFilter, type ListQuery, PagedList } from "../../../shared/paged-list";
import { ReferralPageController } from "../page-controller";
import type { InvitedPlayersColumn, PayoutsColumn } from "./columns";
import { DAYS, type ListName, NAMES, readList, writeList } from "./list-data";

const ITEMS_PER_PAGE = 10;

/** How many milliseconds a player may pause in a day of the system's own field, which may change with each key. */
const DAY_PAUSE = 1000;

/** What the player has chosen is kept under their id. News of the account change nothing about a list. */
const player: Need = { ...userDetails, renewed: false, translated: false };

/** A page with a list that the player can sort, and of which they choose the days. */
export abstract class ReferralListController<C extends string> extends ReferralPageController {
  protected readonly list: PagedList<C, ListPage>;
  private readonly rows: Need = {
    owner: "player",
    renewed: "on-return",
    isThere: () => true,
    ask: () => this.list.renew(),
  };

  constructor(
    scope: string,
    type: ControllerName,
    private readonly name: ListName,
    wireNames?: Partial<Record<C, string>>,
  ) {
    const { page, notes, stored } = NAMES[name];
    super(scope, type, page);
    this.list = new PagedList<C, ListPage>(this, {
      getModel: () => ({
        getData: () => readList(this.model.getData(), name),
        setParams: (changes) => this.model.setParams(writeList(changes, name)),
      }),
      dayKeys: { startDate: `${stored}StartDate`, endDate: `${stored}EndDate` },
      days: DAYS,
      getUnsorted: () => this.getUnsorted(),
      wireNames,
      getItemsPerPage: () => ITEMS_PER_PAGE,
      getFilter: () => this.getFilter(),
      ask: (query) => this.loadPage(query),
      show: (answer) => this.showRows(answer),
    });
    this.setScopeNoteHandler(`${notes}_CHANGE_DATE_START`, (date) => this.changeDay("startDate", date));
    this.setScopeNoteHandler(`${notes}_CHANGE_DATE_END`, (date) => this.changeDay("endDate", date));
    this.setScopeNoteHandler(`${notes}_TOGGLE_SORT`, (column) => this.toggleSort(column as C));
    this.setScopeNoteHandler(`${notes}_CHANGE_ACTIVE_PAGE`, (page) => this.list.showPage(page));
  }

  protected abstract getFilter(): ListFilter;

  protected abstract loadPage(query: ListQuery): Promise<ListPage>;

  protected override getNeeds(): readonly Need[] {
    return [player, this.rows];
  }

  protected override onReady(): void {
    this.list.restoreDays();
    this.list.showPage(1);
  }

  protected override clear(): void {
    this.list.clear();
    this.model.setParams(writeList(this.getUnsorted(), this.name));
    this.showRows({ list: [], pageInfo: {} });
  }

  private showRows({ list, pageInfo }: ListPage): void {
    this.model.setParams({ [this.name]: list, [`${this.name}PageInfo`]: pageInfo ?? {} });
  }

  protected changeDay(day: "startDate" | "endDate", date: Date | null): void {
    this.list.changeDay(day, date);
    if (this.getParam("useNativeDatePicker")) {
      void this.list.showFirstPageSoon(DAY_PAUSE);
    } else {
      this.list.showPage(1);
    }
  }

  /** The order until the player chooses one, and after the last one of a column. */
  private getUnsorted(): Sort<C> {
    return {
      sortField: (this.getScopeParam(`${this.name}UnsortedFilterSortField`) as C | undefined) ?? -1,
      sortOrder: this.getScopeParam(`${this.name}UnsortedFilterSortOrder`) ?? -1,
    };
  }

  private toggleSort(column: C): void {
    this.list.toggleSort(column, this.getUnsorted());
    this.list.showPage(1);
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    // What the player wants to see of a list. A field that was emptied tells no date, and pages are counted from 1.
    INVITED_PLAYERS_PAGE_CHANGE_DATE_START: Date | null;
    INVITED_PLAYERS_PAGE_CHANGE_DATE_END: Date | null;
    INVITED_PLAYERS_PAGE_TOGGLE_SORT: InvitedPlayersColumn;
    INVITED_PLAYERS_PAGE_CHANGE_ACTIVE_PAGE: number;
    PAYOUTS_PAGE_CHANGE_DATE_START: Date | null;
    PAYOUTS_PAGE_CHANGE_DATE_END: Date | null;
    PAYOUTS_PAGE_TOGGLE_SORT: PayoutsColumn;
    PAYOUTS_PAGE_CHANGE_ACTIVE_PAGE: number;
  }
}
