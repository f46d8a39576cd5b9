import type { ResourceAttributes } from "../../../src/webapi/json-api";
import { Refusal } from "../documents";
import type { Call } from "./endpoint";

/** A limit of a moment or of an amount. */
interface Bound {
  operator: string;
  value: string | number;
}

/** Texts that have to occur, values of which one has to be the item's, or limits. */
type Condition = string | (string | number)[] | Bound[];

type Read<T> = (item: T) => string | number;

interface ListRules<T> {
  /** What a list can be sorted by, by its name in requests. */
  columns: Record<string, Read<T>>;
  /** What it can be narrowed by. Of several texts one is enough. */
  filters: Record<string, Read<T>>;
  /** The column that it is sorted by when none is named. */
  sort: string;
}

/** Moments are written so that their texts are in the order of time. */
const COMPARISONS: Record<string, (value: string | number, limit: string | number) => boolean> = {
  ">=": (value, limit) => value >= limit,
  "<=": (value, limit) => value <= limit,
  ">": (value, limit) => value > limit,
};

const STAMP = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/;

const refuse = (detail: string) => new Refusal({ status: 400, title: "Bad request", detail });

const isText = (condition: Condition) => typeof condition === "string";

function isMet(condition: Condition, value: string | number): boolean {
  if (typeof condition === "string") {
    return String(value).toLowerCase().includes(condition.toLowerCase());
  }
  const [first] = condition;
  return typeof first === "object"
    ? (condition as Bound[]).every((bound) => COMPARISONS[bound.operator]?.(value, bound.value))
    : (condition as (string | number)[]).includes(value);
}

function readFilter<T>(text: string, filters: ListRules<T>["filters"]): (item: T) => boolean {
  const conditions: [name: string, condition: Condition][] = Object.entries(JSON.parse(text));
  const isKnown = ([name, condition]: (typeof conditions)[number]) =>
    Object.hasOwn(filters, name) &&
    (isText(condition) ||
      (condition as (string | number | Bound)[]).every(
        (part) =>
          typeof part !== "object" ||
          (COMPARISONS[part.operator] && (typeof part.value === "number" || STAMP.test(part.value))),
      ));
  if (!conditions.every(isKnown)) {
    throw refuse(`There is no such filter: ${text}`);
  }
  const [texts, others] = [true, false].map((wanted) => conditions.filter(([, value]) => isText(value) === wanted));
  return (item) => {
    const meets = ([name, condition]: (typeof conditions)[number]) => isMet(condition, filters[name]!(item));
    return others!.every(meets) && (texts!.length === 0 || texts!.some(meets));
  };
}

/** By a column, or backwards with a "-" before it. What is equal there comes newest first. */
function readSort<T extends { id: number }>(text: string, columns: ListRules<T>["columns"]): (a: T, b: T) => number {
  const name = text.replace(/^-/, "");
  const read = Object.hasOwn(columns, name) && columns[name];
  if (!read) {
    throw refuse(`This list cannot be sorted by ${text}`);
  }
  const direction = text.startsWith("-") ? -1 : 1;
  return (a, b) => (read(a) === read(b) ? b.id - a.id : read(a) > read(b) ? direction : -direction);
}

/** The page that was asked for, and where it stands in the whole. */
export function getPage<T>(
  { query }: Pick<Call, "query">,
  list: readonly T[],
): { shown: T[]; meta: ResourceAttributes } {
  const [currentPage, perPage] = [Number(query.page ?? 1), Number(query["per-page"] ?? 20)];
  const shown = list.slice((currentPage - 1) * perPage, currentPage * perPage);
  return {
    shown,
    meta: { currentPage, perPage, pageCount: Math.ceil(list.length / perPage), totalCount: list.length },
  };
}

/** The same of a list that was narrowed and sorted as the request says. */
export function findPage<T extends { id: number }>(call: Call, list: readonly T[], rules: ListRules<T>) {
  const { filter = "{}", sort = rules.sort } = call.query;
  const chosen = list.filter(readFilter(filter, rules.filters)).sort(readSort(sort, rules.columns));
  return getPage(call, chosen);
}
