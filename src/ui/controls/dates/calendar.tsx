import clsx from "clsx";
import type { TargetedEvent, TargetedMouseEvent } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Text, View } from "../../../runtime/components/view";
import { toDate } from "./days";

/** Names in the order of the year, and those of the days from Sunday on. */
export interface CalendarLocale {
  months: readonly string[];
  shortMonths: readonly string[];
  weekdays: readonly string[];
  shortWeekdays: readonly string[];
  /** The day that weeks begin with; 0 is Sunday. */
  firstDay: number;
}

/** All days are texts such as "2024-05-10", "" for none. To choose months, they are the first ones. */
export interface CalendarProps {
  className?: string;
  value: string;
  min: string;
  max: string;
  /** The ends of a range. */
  start: string;
  end: string;
  locale?: CalendarLocale;
  showMonthDropdown?: boolean;
  showYearDropdown?: boolean;
  /** Chooses a month of a year instead of a day of a month. */
  showMonthYearPicker?: boolean;
  onSelect: (day: string, event: MouseEvent) => void;
}

interface CalendarState {
  /** The first day of the month or the year that is shown. */
  page: string;
  /** The chosen day as last seen: another one brings its page. */
  value: string;
}

/** As many as a month can touch, so that the calendar keeps its height. */
const WEEKS = 6;

const NO_NAMES: CalendarLocale = { months: [], shortMonths: [], weekdays: [], shortWeekdays: [], firstDay: 1 };

export class Calendar extends BaseComponent<CalendarProps, CalendarState> {
  static getDerivedStateFromProps(props: CalendarProps, { value, page }: CalendarState) {
    const isNew = props.value && props.value !== value;
    return { value: props.value, page: isNew ? findPage(props.value, props) : page };
  }

  private readonly today = this.writeDay(new Date());

  override state = { value: this.props.value, page: findPage(this.props.value || this.today, this.props) };

  private writeDay(date: Date): string {
    return this.getParam("helperModel").convertDateToString(date);
  }

  private readonly turnTo = ({ currentTarget }: TargetedEvent<HTMLButtonElement | HTMLSelectElement>): void =>
    this.setState({ page: findPage(currentTarget.value, this.props) });

  private readonly onSelect = (event: TargetedMouseEvent<HTMLButtonElement>): void =>
    this.props.onSelect(event.currentTarget.value, event);

  /** The signs turn round by themselves in a language that is written from the right. */
  private renderArrow(sign: "‹" | "›") {
    const { min, max, showMonthYearPicker } = this.props;
    const date = toDate(this.state.page);
    date.setMonth(date.getMonth() + (sign === "‹" ? -1 : 1) * (showMonthYearPicker ? 12 : 1));
    const page = this.writeDay(date);
    const isPossible = sign === "‹" ? this.state.page > min : page <= max;
    return (
      <button
        type="button"
        class="Calendar__arrow"
        aria-label={this.getLocalizedString(sign === "‹" ? "pw-previous" : "pw-next")}
        value={page}
        disabled={!isPossible}
        onClick={this.turnTo}
      >
        {sign}
      </button>
    );
  }

  private renderTitle(pages: readonly string[], write: (page: string) => string, isList?: boolean) {
    const { page } = this.state;
    return isList ? (
      <select
        class="Calendar__title"
        // From the first to the last one: that needs no word for what they are.
        aria-label={[pages[0], pages.at(-1)].map((end) => end && write(end)).join(" – ")}
        value={page}
        onChange={this.turnTo}
      >
        {pages.map((value) => (
          <option key={value} value={value}>
            {write(value)}
          </option>
        ))}
      </select>
    ) : (
      <Text className="Calendar__title">{write(page)}</Text>
    );
  }

  private renderHeader(months: readonly string[], { months: names }: CalendarLocale) {
    const { min, max, showMonthDropdown, showYearDropdown, showMonthYearPicker } = this.props;
    const possible = months.filter((month) => findPage(month, this.props) === month);
    const firstYear = Number(min.slice(0, 4));
    const years = Array.from(
      { length: Number(max.slice(0, 4)) - firstYear + 1 },
      (_, index) => firstYear + index + this.state.page.slice(4),
    );
    return (
      <View className="Calendar__header">
        {this.renderArrow("‹")}
        {!showMonthYearPicker && this.renderTitle(possible, (month) => getMonthName(month, names), showMonthDropdown)}
        {this.renderTitle(years, (year) => year.slice(0, 4), showYearDropdown)}
        {this.renderArrow("›")}
      </View>
    );
  }

  private renderDays({ firstDay, months, weekdays, shortWeekdays }: CalendarLocale) {
    const { page } = this.state;
    const first = toDate(page);
    const before = (first.getDay() - firstDay + 7) % 7;
    return (
      <View className="Calendar__days">
        {weekdays.map((_, index) => {
          const day = (firstDay + index) % 7;
          return (
            <abbr key={day} class="Calendar__weekday" title={weekdays[day]}>
              {shortWeekdays[day]}
            </abbr>
          );
        })}
        {Array.from({ length: 7 * WEEKS }, (_, index) => {
          const day = this.writeDay(this.getParam("helperModel").addDays(first, index - before));
          return this.renderCell(day, String(Number(day.slice(8))), day.slice(0, 7) !== page.slice(0, 7), months);
        })}
      </View>
    );
  }

  private renderCell(day: string, text: string, isOutside = false, monthNames: readonly string[] = []) {
    const { value, min, max, start, end, showMonthYearPicker } = this.props;
    const today = showMonthYearPicker ? startOfMonth(this.today) : this.today;
    return (
      <button
        key={day}
        type="button"
        class={clsx("Calendar__cell", {
          outside: isOutside,
          today: day === today,
          selected: day === value,
          "in-range": start && end && day >= start && day <= end,
        })}
        aria-label={isOutside ? `${text} ${getMonthName(day, monthNames)}` : undefined}
        aria-pressed={day === value || undefined}
        value={day}
        disabled={day < min || day > max}
        onClick={this.onSelect}
      >
        {text}
      </button>
    );
  }

  override render() {
    const { className, showMonthYearPicker, locale = NO_NAMES } = this.props;
    const months = Array.from(
      { length: 12 },
      (_, index) => `${this.state.page.slice(0, 4)}-${String(index + 1).padStart(2, "0")}-01`,
    );
    return (
      // The names of the months tell in which direction the language is written.
      <div class={clsx("Calendar", className)} dir="auto">
        {this.renderHeader(months, locale)}
        {showMonthYearPicker ? (
          <View className="Calendar__months">
            {months.map((month) => this.renderCell(month, getMonthName(month, locale.shortMonths)))}
          </View>
        ) : (
          this.renderDays(locale)
        )}
      </div>
    );
  }
}

function startOfMonth(day: string): string {
  return `${day.slice(0, 7)}-01`;
}

/** The page with a day, or the nearest one that has something to choose. */
function findPage(day: string, { min, max, showMonthYearPicker }: CalendarProps): string {
  const nearest = day < min ? min : day > max ? max : day;
  return showMonthYearPicker ? `${nearest.slice(0, 4)}-01-01` : startOfMonth(nearest);
}

function getMonthName(day: string, names: readonly string[]): string {
  const month = Number(day.slice(5, 7));
  return names[month - 1] ?? String(month);
}
