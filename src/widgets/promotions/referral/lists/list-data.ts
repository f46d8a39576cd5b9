import type { PagedListData } from "../../../shared/paged-list";
import type { ReferralData } from "../model";

/**
 * The two lists. By this name the widget's model and its settings know all that is a list's own: "payouts" has the fields
 * `payoutsActivePage` and `payoutsSortField` and the setting `payoutsColumns`.
 */
export type ListName = "invitedPlayers" | "payouts";

/** What the names of the fields begin with that tell the life of the list's page, and those of what its view tells. */
export const LIVES = { invitedPlayers: "invited", payouts: "payouts" } as const;
export const NOTES = { invitedPlayers: "INVITED_PLAYERS", payouts: "PAYOUTS" } as const;

const FIELDS = {
  startDate: "DateStartValue",
  endDate: "DateEndValue",
  activePage: "ActivePage",
  activePageRequested: "Requested",
  sortField: "SortField",
  sortOrder: "SortOrder",
} as const;

type Field = keyof typeof FIELDS;

const ALL_FIELDS = Object.keys(FIELDS) as Field[];

const getFieldName = (list: ListName, field: Field) => `${list}${FIELDS[field]}` as const;

/** What a view shows of a list. */
export const getListFields = (list: ListName) => [
  list,
  `${LIVES[list]}ScreenReady` as const,
  `${LIVES[list]}ScreenError` as const,
  `${list}PageInfo` as const,
  ...ALL_FIELDS.map((field) => getFieldName(list, field)),
];

/** What the model says of a list, by the names that all lists have. Neither of these says how far back it goes. */
export function readList<C extends string>(data: ReferralData, list: ListName): PagedListData<C> {
  const values = ALL_FIELDS.map((field) => [field, data[getFieldName(list, field)]]);
  return { minDate: null, ...Object.fromEntries(values) };
}

/** The way back. */
export function writeList<C extends string>(
  { minDate, ...changes }: Partial<PagedListData<C>>,
  list: ListName,
): Partial<ReferralData> {
  return Object.fromEntries(
    Object.entries(changes).map(([field, value]) => [getFieldName(list, field as Field), value]),
  );
}
