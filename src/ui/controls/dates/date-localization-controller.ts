import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { Facade } from "../../../runtime/facade/facade";
import type { CalendarLocale } from "./calendar";

/** Gives the calendars of date fields the names and the week of the page's language. */
export class PokerWidgetDateLocalizationController extends PokerWidgetBaseController {
  readonly months = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
  readonly days = [0, 1, 2, 3, 4, 5, 6] as const;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_DATE_LOCALIZATION_CONTROLLER");
    this.setScopeNoteHandler("PW_LOAD_DATE_LOCALE", (code) => this.registerLocale(code));
  }

  /** The page has had its language before the first date field arrived. */
  override init(): void {
    super.init();
    const code = this.getLocalizedString("datePickerLocale");
    if (code) {
      this.registerLocale(code);
    }
  }

  getMonthNames(): Pick<CalendarLocale, "months" | "shortMonths"> {
    return {
      months: this.months.map((month) => this.getLocalizedString(`Date.full-month.${month}`)),
      shortMonths: this.months.map((month) => this.getLocalizedString(`Date.month.${month}`)),
    };
  }

  getWeekdayNames(): Pick<CalendarLocale, "weekdays" | "shortWeekdays"> {
    return {
      weekdays: this.days.map((day) => this.getLocalizedString(`Date.weekday.full.${day}`)),
      shortWeekdays: this.days.map((day) => this.getLocalizedString(`Date.weekday.${day}`)),
    };
  }

  private registerLocale(code: string): void {
    const locale: CalendarLocale = {
      ...this.getMonthNames(),
      ...this.getWeekdayNames(),
      // Asked when a calendar opens: the browser's first answer may take a tenth of a second on a phone.
      get firstDay() {
        return findFirstDay(code);
      },
    };
    Facade.instance().registerParam("calendarLocales", { ...this.getParam("calendarLocales"), [code]: locale });
  }
}

type WeekInfo = { firstDay: number };

/** The day that weeks begin with, 0 for Sunday; Monday where the browser does not know. */
function findFirstDay(code: string): number {
  try {
    const locale = new Intl.Locale(code) as Intl.Locale & { weekInfo?: WeekInfo; getWeekInfo?: () => WeekInfo };
    return ((locale.getWeekInfo?.() ?? locale.weekInfo)?.firstDay ?? 1) % 7;
  } catch {
    return 1;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** What calendars need of a language, by the code that its text "datePickerLocale" names. */
    calendarLocales?: Readonly<Record<string, CalendarLocale>>;
  }
}
