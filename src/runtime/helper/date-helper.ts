import { ValueHelper } from "./value-helper";

/** Dates as the web API and forms write them. */
export class DateHelper extends ValueHelper {
  /** The date and time of a server's text, taken as local ones. */
  parseDate(value: unknown): Date | undefined {
    if (typeof value !== "string" || value === "0000-00-00 00:00:00") {
      return undefined;
    }
    const match = /(\d+)-(\d+)-(\d+)\s(\d+):(\d+):(\d+)/.exec(value) ?? [];
    const [year, month, day, hour, minute, second] = match.slice(1).map(Number);
    const date = new Date(year!, month! - 1, day, hour, minute, second);
    return isDate(date) ? date : undefined;
  }

  /** The text of a date for the web API, by its local fields; "" for anything else. */
  stringifyDate(date: unknown): string {
    return isDate(date) ? this.getParam("dataFormatter").formatDate(date, "{yyyy}-{M}-{d} {HH}:{mm}:{ss}") : "";
  }

  /** The local day of a date, or of a date's text, as date fields hold it: "2024-01-05". */
  convertDateToString(value: unknown): string {
    const date = typeof value === "string" ? (this.parseDate(value) ?? readDay(value)) : value;
    if (!isDate(date)) {
      return "";
    }
    const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    return parts.map((part, index) => String(part).padStart(index === 0 ? 4 : 2, "0")).join("-");
  }

  /** The same time of day, so many calendar days later. */
  addDays(date: Date, days: number): Date {
    const moved = new Date(date);
    moved.setDate(moved.getDate() + days);
    return moved;
  }
}

function isDate(value: unknown): value is Date {
  return value instanceof Date && !Number.isNaN(value.getTime());
}

/** A day without a time is that day here; the browser would take it for midnight in Greenwich. */
function readDay(text: string): Date {
  return new Date(/^\d{4}-\d\d-\d\d$/.test(text) ? `${text}T00:00` : text);
}
