import { BaseFormatter } from "./base-formatter";

interface ClockOptions {
  formatKey?: string;
  noLeadingZeroes?: boolean;
}

export interface SpanOptions {
  /** The smallest unit to show. A span that is shorter than one of it is told in the next smaller unit. */
  minUnit?: "y" | "d" | "h" | "m" | "s";
  /** Whether a count of one has texts of its own. */
  useDifferentEndings?: boolean;
}

interface DateOptions {
  useGMT?: boolean;
  removeMonthDot?: boolean;
  useShortWeekDay?: boolean;
}

type MaybeDate = Date | null | undefined;

const DAY = 86400;

/** Units of a span and their seconds. */
const UNITS = [
  ["y", 365 * DAY],
  ["d", DAY],
  ["h", 3600],
  ["m", 60],
  ["s", 1],
] as const;

/**
 * Writes times and dates. A date means what its local fields say: the web API's times are read as if they were local,
 * and converted before a player sees them.
 */
export abstract class TimeFormatter extends BaseFormatter {
  /** 01:02:05 */
  formatClock(seconds: number, { formatKey = "Clock.template", noLeadingZeroes = false }: ClockOptions = {}): string {
    const left = Math.max(0, seconds);
    const text = this.formatTextString(formatKey, {
      hh: this.formatTimeItem(left / 3600),
      mm: this.formatTimeItem((left / 60) % 60),
      ss: this.formatTimeItem(left % 60),
    });
    return noLeadingZeroes ? text.replace(/^(00:)*0?/, "") : text;
  }

  /** 2d 01:02:05 */
  formatClockWithDay(
    seconds: number,
    { formatClock, format = "Clock.template.with-day" }: { formatClock?: string; format?: string } = {},
  ): string {
    const days = Math.floor(seconds / DAY);
    if (days < 1) {
      return this.formatClock(seconds, { formatKey: formatClock });
    }
    const clock = this.formatClock(seconds - days * DAY, { formatKey: formatClock });
    return this.formatTextString(format, { d: days, clock });
  }

  /** 1h 2m 5s */
  formatTime(
    seconds: number,
    key = "Time.template",
    { minUnit = "s", useDifferentEndings = false }: SpanOptions = {},
  ): string {
    const last = UNITS.findIndex(([unit]) => unit === minUnit);
    const texts: string[] = [];
    let left = Math.max(0, seconds);
    UNITS.forEach(([unit, length], index) => {
      const count = Math.floor(left / length);
      left %= length;
      const isLastResort = texts.length === 0 && index === Math.min(last + 1, UNITS.length - 1);
      if ((count > 0 && index <= last) || isLastResort) {
        const part = `${key}.${unit}`;
        texts.push(this.formatTextString(useDifferentEndings ? this.getFormatTimeKey(count, part) : part, [count]));
      }
    });
    return texts.filter(Boolean).join(this.formatTextString(`${key}.divider`));
  }

  /** Two digits at least. */
  formatTimeItem(value: number): string {
    return (value < 0 ? "-" : "") + String(Math.floor(Math.abs(value))).padStart(2, "0");
  }

  /** The key of the text for one, if there is such a text. */
  getFormatTimeKey(count: number, key: string): string {
    const singular = `${key}-singular`;
    return count === 1 && this.formatTextString(singular) !== singular ? singular : key;
  }

  /** 1 pm */
  format12Hours(hour: number, key = "hours12.format"): string {
    const h = hour % 12 || 12;
    return this.formatTextString(key, { noon: this.getNoon(hour), h, hh: this.formatTimeItem(h) });
  }

  private getNoon(hour: number): string {
    return this.formatTextString(hour % 24 < 12 ? "Date.noon.am" : "Date.noon.pm");
  }

  /** The local fields of a date in a template, which may be a key or the template itself. */
  formatDate(
    date: MaybeDate,
    key = "Date.template",
    { useGMT = false, removeMonthDot = false, useShortWeekDay = true }: DateOptions = {},
  ): string {
    if (!date || Number.isNaN(date.getTime())) {
      return "";
    }
    const month = date.getMonth() + 1;
    const year = date.getFullYear();
    const hours = date.getHours();
    const shortMonth = this.formatTextString(`Date.month.${month}`);
    return this.formatTextString(key, {
      m: removeMonthDot ? shortMonth.replace(/\.$/, "") : shortMonth,
      month: this.formatTextString(`Date.full-month.${month}`),
      d: this.formatTimeItem(date.getDate()),
      M: this.formatTimeItem(month),
      yyyy: year,
      yy: year % 100,
      mm: this.formatTimeItem(date.getMinutes()),
      ss: this.formatTimeItem(date.getSeconds()),
      noon: this.getNoon(hours),
      hh: this.formatTimeItem(hours % 12 || 12),
      HH: this.formatTimeItem(hours),
      D: this.formatTextString(`Date.weekday.${useShortWeekDay ? "" : "full."}${date.getDay()}`),
      gmt: useGMT ? this.formatOffset(date) : "",
    });
  }

  /** +03:00 */
  private formatOffset(date: Date): string {
    const seconds = this.getCommonModel().getTimezoneOffsetMs(date) / 1000;
    return (seconds < 0 ? "-" : "+") + this.formatClock(Math.abs(seconds), { formatKey: "gmt-format" });
  }

  /** A date of the web API as the player's clock shows it. */
  formatServerDate(utcDate: MaybeDate, key?: string, options?: DateOptions): string {
    return utcDate ? this.formatDate(this.convertServerDate(utcDate), key, options) : "";
  }

  formatLocalDate(localDate: MaybeDate, key?: string, options?: DateOptions): string {
    return localDate ? this.formatDate(this.formatLocalDateSimple(localDate), key, options) : "";
  }

  formatLocalDateSimple(localDate: Date): Date {
    return this.getParam("showServerTime") ? this.convertLocalToServerDate(localDate) : localDate;
  }

  convertServerDate(utcDate: Date): Date {
    return this.formatLocalDateSimple(this.convertUTCToLocalDate(utcDate));
  }

  convertUTCToLocalDate(date: Date): Date {
    return this.offsetDate(date, this.getCommonModel().getTimezoneOffsetMs(date));
  }

  /**
   * The way back from `convertUTCToLocalDate`. The offset that counts is the one at the result, which is not known yet.
   * Trying that of the day before first gives the earlier of two hours that a clock change makes look alike, and so does
   * reading a date.
   */
  convertLocalToUTCDate(date: Date): Date {
    const model = this.getCommonModel();
    const guess = this.offsetDate(date, -model.getTimezoneOffsetMs(this.offsetDate(date, -1000 * DAY)));
    return this.offsetDate(date, -model.getTimezoneOffsetMs(guess));
  }

  convertServerToLocalDate(date: Date): Date {
    return this.offsetDate(date, this.getCommonModel().getServerTimeOffsetMs());
  }

  convertLocalToServerDate(date: Date): Date {
    return this.offsetDate(date, -this.getCommonModel().getServerTimeOffsetMs());
  }

  convertUTCToServerDate(date: Date): Date {
    return this.convertLocalToServerDate(this.convertUTCToLocalDate(date));
  }

  offsetDate(date: Date, milliseconds: number): Date {
    return new Date(date.getTime() + milliseconds);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Whether dates are shown in the server's time instead of the player's. */
    showServerTime?: boolean;
  }
}
