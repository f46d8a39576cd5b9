import type { TextKey } from "../../../runtime/names/texts";
import { toLatinDigits } from "../latin-digits";

/**
 * Days as texts such as "2024-05-10", the way the web API and the fields of the page write them. They name a day of the
 * player's own calendar, and earlier ones come first in the alphabet.
 */

type Month = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;

const FIELDS = /y+|M+|d+/g;

/** Midnight of the day where the player is. */
export function toDate(day: string): Date {
  return new Date(`${day}T00:00`);
}

/** Writes a day in a format such as "dd.MM.yyyy". */
export function writeDay(day: string, format: string, getText: (key: TextKey) => string): string {
  const [year = "", month = "", date = ""] = day.split("-");
  const write: Record<string, () => string> = {
    yyyy: () => year,
    yy: () => year.slice(2),
    MMMM: () => getText(`Date.full-month.${Number(month) as Month}`),
    MMM: () => getText(`Date.month.${Number(month) as Month}`),
    MM: () => month,
    M: () => `${Number(month)}`,
    dd: () => date,
    d: () => `${Number(date)}`,
  };
  return format.replace(FIELDS, (field) => write[field]?.() ?? field);
}

/**
 * The day that a text names by numbers in the order of the format; undefined when there is no such day. Two digits mean a
 * year up to the last one.
 */
export function readDay(text: string, format: string, lastYear = Number.POSITIVE_INFINITY): string | undefined {
  const digits = toLatinDigits(text);
  const fields: readonly string[] = (findOwnFormat(digits, format) ?? format).match(FIELDS) ?? [];
  const numbers = splitDigits(digits, fields) ?? digits.match(/\d+/g) ?? [];
  // A format for cards has no day: the first one stands for the month.
  const read = (letter: string) => numbers[fields.findIndex((field) => field.startsWith(letter))] ?? "1";
  const year = read("y");
  if (fields[0] === "yyyy" && year.length < 4) {
    // Somebody began with the day or the month, as they do at home.
    return undefined;
  }
  const day = `${readYear(Number(year), lastYear, !format.includes("d"))}-${read("M").padStart(2, "0")}-${read("d").padStart(2, "0")}`;
  return numbers.length === fields.length && toDate(day).getDate() === Number(read("d")) ? day : undefined;
}

/** Two ways to write a whole date mean the same day everywhere, whatever the format of the field. */
function findOwnFormat(text: string, format: string): string | undefined {
  if (!format.includes("d")) {
    return undefined;
  }
  const isYearFirst = /^\s*\d{4}\D+\d/.test(text);
  const isDotted = /^\s*\d\d?\.\s*\d\d?\.\s*\d{4}\s*$/.test(text);
  return isYearFirst ? "yyyy-MM-dd" : isDotted ? "dd.MM.yyyy" : undefined;
}

/** The numbers of a text with nothing between them, such as "1229" on a card, if each has its full width. */
function splitDigits(text: string, fields: readonly string[]): string[] | undefined {
  const parts = fields.map((field) =>
    field === "yyyy" ? "(\\d{4})" : field === "yy" ? "(\\d{4}|\\d\\d)" : "(\\d\\d)",
  );
  return new RegExp(`^${parts.join("")}$`).exec(text.trim())?.slice(1);
}

/** Two digits mean the last year that ends in them, up to some years from now: more of them on a card than for a day. */
function readYear(year: number, lastYear: number, isOnCard: boolean): string {
  const farthest = Math.min(new Date().getFullYear() + (isOnCard ? 50 : 10), lastYear);
  return String(year > 99 ? year : farthest - ((farthest - year) % 100)).padStart(4, "0");
}
