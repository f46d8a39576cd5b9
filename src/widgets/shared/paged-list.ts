import { type Sort, toggleSort } from "../../runtime/enums/sort-order";
import { HandledError, SessionOverError } from "../../runtime/errors";
import { wait } from "../../runtime/timing";
import { sayDone } from "../../ui/say";
import type { ScreenController } from "./screen-controller";
import { type FilterStorageKey, getFilterName } from "./stored-filters";

type Day = "startDate" | "endDate";

/** What the model of a page says of its list. */
export interface PagedListData<C> extends Sort<C> {
  /** The first and the last day that the player wants to see, and the earliest that they may choose. */
  startDate: Date | null;
  endDate: Date | null;
  minDate: Date | null;
  /** Counted from 1; 0 while there is none. */
  activePage: number;
  /** The page is on its way. */
  activePageRequested: boolean;
}

interface ListModel<C> {
  getData(): PagedListData<C>;
  setParams(changes: Partial<PagedListData<C>>): void;
}

/** A page of a list, as the web API is asked for it. */
export interface ListQuery {
  page: number;
  "per-page": number;
  sort: string;
  /** JSON. */
  filter: string;
}

export type ListFilter = Readonly<Record<string, string | readonly unknown[]>>;

interface PagedListOptions<C extends string, A> {
  /** The fields of the list, by whatever names the page's model has them. */
  getModel(): ListModel<C>;
  dayKeys: Readonly<Record<Day, FilterStorageKey>>;
  /** How many days are shown to a player who has not chosen the first one. */
  days: number;
  /** What is asked for while the player has chosen no column or no order. */
  getUnsorted(): Sort<C>;
  /** What the web API calls the columns that it knows by other names. */
  wireNames?: Partial<Record<C, string>>;
  getItemsPerPage(): number;
  /** Which rows the player wants to see. Conditions that hold nothing are left out. */
  getFilter(): ListFilter;
  ask(query: ListQuery): Promise<A>;
  show(answer: A, query: ListQuery): void;
}

/**
 * A list of which the web API sends one page at a time, with what the player has chosen about it: days, order and page, and
 * whatever else the page offers. Choices are kept for the player's next visit.
 */
export class PagedList<C extends string, A> {
  /** What was asked for last. Answers to anything else are for nobody any more. */
  private query?: ListQuery;
  private timer?: ReturnType<typeof setTimeout>;
  /** Midnight, as it was when the player last wanted something of the list. */
  private today = getToday();

  constructor(
    private readonly screen: ScreenController,
    private readonly options: PagedListOptions<C, A>,
  ) {}

  private get model(): ListModel<C> {
    return this.options.getModel();
  }

  /** Nothing is shown, and nothing is waited for. */
  clear(): void {
    this.forget();
    this.model.setParams({ startDate: null, endDate: null, minDate: null, activePage: 0, activePageRequested: false });
  }

  private forget(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.query = undefined;
  }

  // What players have chosen on their last visit

  /** Of an older version of the page, or of another one, there may lie anything. */
  getStored<T>(key: FilterStorageKey, isFilter: (value: unknown) => value is T): T | undefined {
    const value = this.screen.getParam("store").getStoredValue(getFilterName(this.screen, key));
    return isFilter(value) ? value : undefined;
  }

  store(key: FilterStorageKey, value: unknown): void {
    this.screen.getParam("store").storeValue(getFilterName(this.screen, key), value);
  }

  // Days

  /** The days of the last visit. Whoever has chosen none sees the newest ones; `maxDays` are the most there are. */
  restoreDays(maxDays = 0, showsNewest = false): void {
    const { dayKeys, days } = this.options;
    const helper = this.screen.getParam("helperModel");
    this.today = getToday();
    const { today } = this;
    const getDay = (key: FilterStorageKey) => (showsNewest ? undefined : this.getStoredDay(key));
    const endDate = getDay(dayKeys.endDate) ?? today;
    const startDate = getDay(dayKeys.startDate) ?? helper.addDays(endDate, -days);
    const minDate = Number.isInteger(maxDays) && maxDays > 0 ? helper.addDays(today, -maxDays) : null;
    this.model.setParams({ minDate, startDate: latest(startDate, minDate), endDate: latest(endDate, minDate) });
  }

  private getStoredDay(key: FilterStorageKey): Date | undefined {
    const time = this.getStored(key, isTime);
    return time === undefined ? undefined : new Date(time);
  }

  /** The first day pushes the last one along, and the other way round. */
  changeDay(day: Day, date: Date | null): void {
    this.followToday();
    const { startDate, endDate }: Partial<PagedListData<C>> = { ...this.model.getData(), [day]: date };
    const isPushing = startDate && endDate && startDate > endDate;
    this.setDays(isPushing ? { startDate: date, endDate: date } : { [day]: date });
  }

  private setDays(days: Partial<Record<Day, Date | null>>): void {
    this.model.setParams(days);
    for (const [day, date] of Object.entries(days)) {
      const isKept = date && !(day === "endDate" && this.isOpenEnd(date));
      this.store(this.options.dayKeys[day as Day], isKept ? date.getTime() : null);
    }
  }

  /** Whoever chooses today as the last day wants to see the newest, tomorrow as well. */
  private isOpenEnd(endDate: Date): boolean {
    return endDate >= this.today;
  }

  /** The page may stay open over midnight. */
  private followToday(): void {
    const isToday = this.model.getData().endDate?.getTime() === this.today.getTime();
    this.today = getToday();
    if (isToday) {
      this.model.setParams({ endDate: this.today });
    }
  }

  /** Fields can be typed into, whatever they offer. */
  private keepLimits(): void {
    const { minDate, startDate, endDate } = this.model.getData();
    for (const [day, date] of Object.entries({ startDate, endDate })) {
      if (date && minDate && date < minDate) {
        this.setDays({ [day]: minDate });
      }
    }
  }

  /** The days as conditions of the web API, whose days are those in Greenwich. Clocks of players go wrong: today has no end. */
  getPeriod(): { operator: ">=" | "<="; value: string }[] {
    const { startDate, endDate } = this.model.getData();
    const helper = this.screen.getParam("helperModel");
    const write = (date: Date) =>
      helper.stringifyDate(this.screen.getParam("dataFormatter").convertLocalToUTCDate(date));
    return [
      ...(startDate ? [{ operator: ">=" as const, value: write(startDate) }] : []),
      ...(endDate && !this.isOpenEnd(endDate)
        ? [{ operator: "<=" as const, value: write(helper.addDays(endDate, 1)) }]
        : []),
    ];
  }

  // Order

  /** The head of a column was tapped. After its last order the list has the one of `unsorted`. */
  toggleSort(column: C, unsorted: Sort<C>): void {
    this.model.setParams(toggleSort(this.model.getData(), column, unsorted) as Partial<PagedListData<C>>);
  }

  /** The order in the web API's words: a column, with a "-" before it when the last comes first. */
  private getOrder(): string {
    const { sortField, sortOrder } = this.model.getData();
    const { wireNames } = this.options;
    const unsorted = this.options.getUnsorted();
    const column = (isChosen(sortField) ? sortField : unsorted.sortField) as C;
    const order = isChosen(sortOrder) ? sortOrder : unsorted.sortOrder;
    return `${order === "sort-descending" ? "-" : ""}${wireNames?.[column] ?? column}`;
  }

  // Pages

  private createQuery(): ListQuery {
    const filter = Object.entries(this.options.getFilter()).filter(([, { length }]) => length > 0);
    return {
      page: this.model.getData().activePage,
      "per-page": this.options.getItemsPerPage(),
      sort: this.getOrder(),
      filter: JSON.stringify(Object.fromEntries(filter)),
    };
  }

  showPage(activePage: number, isChosen = true): void {
    this.model.setParams({ activePage, activePageRequested: true });
    void this.reload(isChosen);
  }

  /** Shows the first page when the player pauses, or as soon as anything else about the list is asked for. */
  async showFirstPageSoon(delayMs: number): Promise<void> {
    clearTimeout(this.timer);
    await wait(delayMs, (timer) => {
      this.timer = timer;
    });
    this.showPage(1);
  }

  /** The same page in another order. Whoever has not chosen anything does not hear that it is done. */
  async reload(isChosen = true): Promise<void> {
    if (this.timer !== undefined) {
      // The player has asked for another list already. The one that they see has pages that it may not have.
      this.model.setParams({ activePage: 1 });
    }
    const isOther = isChosen && this.query !== undefined;
    this.forget();
    this.followToday();
    this.keepLimits();
    const query = this.createQuery();
    this.query = query;
    try {
      const answer = await this.options.ask(query);
      if (query === this.query) {
        this.options.show(answer, query);
        this.model.setParams({ activePageRequested: false });
        if (isOther) {
          sayDone(this.screen);
        }
      }
    } catch (error) {
      if (!(error instanceof HandledError)) {
        throw error;
      }
      if (query === this.query && !(error instanceof SessionOverError)) {
        this.screen.failToRead(error);
      }
    }
  }

  /**
   * The same page as it is now, for a player who has come back to it. Without an answer the former rows stay. A search that they
   * have typed and not sent is none yet.
   */
  async renew(): Promise<void> {
    const { query } = this;
    // What they have asked for meanwhile is new in any case.
    const isWanted = () =>
      query === this.query && this.timer === undefined && !this.model.getData().activePageRequested;
    if (query && isWanted()) {
      this.followToday();
      const answer = await this.options.ask(query);
      if (isWanted()) {
        this.options.show(answer, query);
      }
    }
  }
}

const isChosen = (choice: string | -1) => choice !== -1 && choice !== "";

const isTime = (value: unknown): value is number =>
  typeof value === "number" && !Number.isNaN(new Date(value).getTime());

const getToday = () => new Date(new Date().setHours(0, 0, 0, 0));

const latest = (date: Date, other: Date | null) => (other && date < other ? other : date);
