/*
 * Draws a referral list page from the widget's model: an error, a spinner until the page is ready,
 * or the choices, the table and the page numbers. Subclasses say which list it is and give its
 * columns and cells; they may add filters and model fields. What the player chooses is not kept
 * here but sent as a scope note, whose name starts with the list's prefix in NAMES. The changed
 * model then brings the new rows, days and order back into rendering.
 */
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import type { ScopeContainerProps } from "../../../../runtime/components/scope-container";
import type { HeadClick, TableCell } from "../../../../ui/controls/lists/table-data";
import type { ScrollPanel } from "../../../../ui/controls/scroll/scroll-panel";
import type { ResourceAttributes } from "../../../../webapi/json-api";
import { NothingFound } from "../../../shared/nothing-found";
import { ScreenContainer } from "../../../shared/screen-container";
import type { ReferralData } from "../model";
import { LIVES } from "../pages";
import type { InvitedPlayersColumn, PayoutsColumn } from "./columns";
import { DAYS, getListFields, type ListName, NAMES, readList } from "./list-data";

export interface ListContainerProps extends ScopeContainerProps {
  baseClassName?: string;
}

interface State {
  /**
   * Null while there is no model yet, which shows as the spinner.
   */
  model: ReferralData | null;
}

interface Choice<T> {
  /** What the theme calls it. */
  name: "invitedUsersFilter" | "payoutsSort";
  /** The text for no choice is named after it, and says what it chooses. */
  label?: "invitedUsersFilter" | "payoutsSort";
  /**
   * The value is compared by identity with the chosen one, so objects made anew would never show
   * as selected.
   */
  items: readonly { value: T; text: string }[];
  value: unknown;
  icon?: string;
  onChange(value: T): void;
}

/**
 * The key and the row's id are added by renderTable.
 */
type Cell = Pick<TableCell, "text" | "renderCell">;

/** A list below what the player can choose about it. On a phone the choices are out of sight until they are wanted. */
export abstract class ReferralListContainer<C extends InvitedPlayersColumn | PayoutsColumn> extends ScreenContainer<
  ListContainerProps,
  State
> {
  /**
   * Set by the scroll panel through setPanel. It may be null, so onPage has to allow for that.
   */
  private panel: ScrollPanel | null = null;

  /**
   * The name is also a field of the model, and with "PageInfo" behind it the field of the page
   * count.
   */
  protected abstract getListName(): ListName;

  protected abstract getColumns(): readonly C[];

  protected abstract getCell(column: C, row: ResourceAttributes): Cell;

  /** What else there is to choose but days and order. */
  protected renderFilters(): ComponentChildren {
    return null;
  }

  /** Whether something that the player has chosen once keeps newer rows from them. */
  protected isNarrowed(data: ReferralData): boolean {
    const { startDate, endDate } = readList(data, this.getListName());
    // Days are compared from midnight in the player's own time zone, so that an end date of today
    // does not count as past.
    const today = new Date(new Date().setHours(0, 0, 0, 0));
    const usualStart = this.getParam("helperModel").addDays(today, -DAYS);
    // On 10 May an end date of 9 May narrows the list, while 10 May or no date does not. A start
    // counts only if it is later than DAYS days ago, since an earlier one shows more rows, not
    // fewer.
    return Boolean((endDate && endDate < today) || (startDate && startDate > usualStart));
  }

  /** What the page shows of the widget's model. */
  protected getFields(): (keyof ReferralData)[] {
    return getListFields(this.getListName());
  }

  /**
   * The fields come from getFields, so a subclass adds its own there and need not override this.
   */
  override models(): ModelDeclarations {
    return { model: { model: "REFERRAL_MODEL", fields: this.getFields(), scope: true } };
  }

  /** A part of the page's own block, and the same part of both lists. */
  protected getBlockClasses(part: string): string {
    return `${this.props.baseClassName}__${part} ReferralList__${part}`;
  }

  /**
   * Asked both before a sort note is sent and when the phone's sort choice is filled.
   */
  protected canSort(_column: C): boolean {
    return true;
  }

  /**
   * The column "email" has the text key "email-header-text", so a new column needs a text of that
   * form.
   */
  private getHeader(column: C): string {
    return this.getLocalizedString(`${column}-header-text`);
  }

  // Choices

  private sort(column: C): void {
    if (this.canSort(column)) {
      this.sendScopeNotification(`${NAMES[this.getListName()].notes}_TOGGLE_SORT`, column as never);
    }
  }

  /**
   * Theme props are spread last, so the theme can override what is set here. The placeholder's key
   * comes from the label, or from the name if there is no label.
   */
  protected renderChoice<T>({ name, label = name, items, value, icon, onChange }: Choice<T>) {
    const Select = this.getComponent("SELECT");
    return (
      <div class={this.getBlockClasses("filter")}>
        <Select
          className={name}
          items={items.map((item) => ({ ...item, selected: item.value === value }))}
          placeholder={this.getLocalizedString(`${label}-placeholder`)}
          popupUseTargetWidth
          useCheckbox={false}
          useIcon={Boolean(icon)}
          icon={icon}
          tabIndex={0}
          onItemSelect={(choice) => onChange(choice as T)}
          {...this.getThemeStyle(name)}
        />
      </div>
    );
  }

  /** Phones have no heads to tap. */
  private renderSort(data: ReferralData) {
    // Until an order is chosen the field may be -1, which equals no column, so no item is
    // selected. Every order but "sort-descending" shows the ascending icon, -1 included.
    const { sortField, sortOrder } = readList<C>(data, this.getListName());
    const columns = this.getColumns().filter((column) => this.canSort(column));
    return this.renderChoice<C>({
      name: NAMES[this.getListName()].sort,
      label: "payoutsSort",
      items: columns.map((value) => ({ value, text: this.getHeader(value) })),
      value: sortField,
      icon: sortOrder === "sort-descending" ? "sort_order_desc" : "sort_order_asc",
      // Goes the way of a tapped head, so the controller toggles the order for both.
      onChange: (column) => this.sort(column),
    });
  }

  /**
   * Each of the two fields is given both days, so that its picker knows the whole range, and
   * selectsStart or selectsEnd tells which end it sets. For the invitations the start's label has
   * the key "invitedPlayersDateStartValue-placeholder". An emptied field sends null.
   */
  private renderDay(day: "startDate" | "endDate", data: ReferralData) {
    const list = this.getListName();
    const { startDate, endDate } = readList(data, list);
    const isStart = day === "startDate";
    const label = this.getLocalizedString(`${list}Date${isStart ? "Start" : "End"}Value-placeholder`);
    const Input = this.getComponent("INPUT");
    return (
      <Input
        componentType="date"
        className={day}
        value={isStart ? startDate : endDate}
        datePickerProps={{
          popupPlacement: "bottom-end",
          selectsStart: isStart,
          selectsEnd: !isStart,
          startDate,
          endDate,
          "aria-label": label,
        }}
        placeholder={label}
        tabIndex={0}
        onChange={(date) =>
          this.sendScopeNotification(
            `${NAMES[list].notes}_CHANGE_DATE_${isStart ? "START" : "END"}`,
            date as Date | null,
          )
        }
        {...this.getThemeStyle("invitedDataPicker")}
      />
    );
  }

  /**
   * Drawn once per page: above the table on larger screens, and inside the toggled content on
   * phones.
   */
  private renderHead(data: ReferralData) {
    return (
      <div class={this.getBlockClasses("head")}>
        {this.renderFilters()}
        {this.isPhone() && this.renderSort(data)}
        <div class={this.getBlockClasses("date")}>
          {this.renderDay("startDate", data)}
          {this.renderDay("endDate", data)}
        </div>
      </div>
    );
  }

  // The list

  private renderToggledHead(data: ReferralData) {
    // The choices start open if they narrow the list, so that a player who misses rows can see
    // why. Otherwise the rows come first.
    const ToggledContent = this.getComponent("TOGGLED_CONTENT");
    return (
      <ToggledContent
        key="choices"
        isOpenFirst={this.isNarrowed(data)}
        buttonTextClose={this.getLocalizedString("w-ref-toggle-filter-open-text")}
        buttonTextOpen={this.getLocalizedString("w-ref-toggle-filter-close-text")}
        {...this.getThemeStyle("toggle_component")}
      >
        {this.renderHead(data)}
      </ToggledContent>
    );
  }

  /**
   * The keys are those that renderTable gave the table, hence the cast to a column.
   */
  private readonly onHead = ({ key }: HeadClick): void => this.sort(key as C);

  /**
   * Each row becomes one cell per column, in the order of the heads. While a page is being asked
   * for, the rows at hand stay and a spinner stands below them. The text for an empty list waits
   * until no request is running, or it would show before the first answer.
   */
  private renderTable(data: ReferralData) {
    const list = this.getListName();
    const { sortField, sortOrder, activePageRequested } = readList<C>(data, list);
    const columns = this.getColumns();
    const isPhone = this.isPhone();
    const Table = this.getComponent("TABLE");
    return (
      <div class={this.getBlockClasses("table")}>
        <Table
          type={isPhone ? "list" : "table"}
          columns={columns.map((key) => ({ key, text: this.getHeader(key) }))}
          list={data[list].map((row) => columns.map((key) => ({ key, rowKey: row.id, ...this.getCell(key, row) })))}
          sortField={sortField}
          sortOrder={sortOrder}
          beforeBodyComponents={isPhone && this.renderToggledHead(data)}
          useScroll={false}
          onHeadColumnClick={this.onHead}
          {...this.getThemeStyle("table")}
        />
        <NothingFound
          className={this.getBlockClasses("empty")}
          isEmpty={data[list].length === 0 && !activePageRequested}
          text={this.getLocalizedString("w-ref-nothing-found")}
        />
        {activePageRequested && (
          <div class="pw-list-spinner-holder">
            <div ref={this.tellWait} class="poker-widget-spinner" />
          </div>
        )}
      </div>
    );
  }

  /**
   * A field and not an inline function, so that the panel gets the same callback at every
   * rendering.
   */
  private readonly setPanel = (panel: ScrollPanel | null): void => {
    this.panel = panel;
  };

  /** The numbers stand below the rows, and the next ones are read from the top. */
  private readonly onPage = (index: number): void => {
    this.panel?.scrollToTop();
    // The paginator counts from 0 and the list from 1: index 2 asks for page 3. The paginator's
    // currentPage takes the 1 off again.
    this.sendScopeNotification(`${NAMES[this.getListName()].notes}_CHANGE_ACTIVE_PAGE`, index + 1);
  };

  private renderPaginator(data: ReferralData) {
    const list = this.getListName();
    // The page info is an empty object after the list was cleared, so the count falls back to 0.
    const { pageCount = 0 } = data[`${list}PageInfo`];
    const Paginator = this.getComponent("PAGINATOR");
    return (
      <div class={this.getBlockClasses("footer")}>
        <Paginator
          pageCount={pageCount}
          currentPage={readList(data, list).activePage - 1}
          maxItems={3}
          edges={this.isPhone() ? 0 : 4}
          onChange={this.onPage}
          {...this.getThemeStyle("paginator")}
        />
      </div>
    );
  }

  private renderList(data: ReferralData) {
    // On phones the choices are left out here because renderTable puts them in front of the rows.
    const isPhone = this.isPhone();
    const ScrollPanel = this.getComponent("ScrollPanel");
    return (
      <ScrollPanel componentRef={this.setPanel} useResizeSensor={isPhone}>
        <div class={this.getBlockClasses("body")}>
          {!isPhone && this.renderHead(data)}
          {this.renderTable(data)}
          {this.renderPaginator(data)}
        </div>
      </ScrollPanel>
    );
  }

  private renderContent() {
    const { model } = this.state;
    // The page's entry in LIVES is the start of two model fields, one ending in ScreenError and
    // one in ScreenReady.
    const life = LIVES[NAMES[this.getListName()].page];
    // An error wins over a page that is ready. The value true means a failure without a message of
    // its own, so none is passed on.
    const error = model?.[`${life}ScreenError`];
    if (error) {
      return this.renderScreenError({ message: error === true ? undefined : error });
    }
    return model?.[`${life}ScreenReady`] ? this.renderList(model) : this.renderSpinner();
  }

  /**
   * The outer block stays the same through spinner, error and list, so only its content is
   * exchanged.
   */
  override render() {
    return <div class={this.getBlockClasses("content")}>{this.renderContent()}</div>;
  }
}
