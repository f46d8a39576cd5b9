import type { PagedListData } from "../../../shared/paged-list";
import type { ReferralData } from "../model";
import { LIVES } from "../pages";

/**
 * The two lists. By this name the widget's model and its settings know all that is a list's own: "payouts" has the fields
 * `payoutsActivePage` and `payoutsSortField` and the setting `payoutsColumns`.
 */
export type ListName = "invitedPlayers" | "payouts";

/** What has another name: the page, what its view tells, what is kept of the player's choices, and the choice of the order. */
export const NAMES = {
  invitedPlayers: {
    page: "invited-players",
    notes: "INVITED_PLAYERS_PAGE",
    stored: "WReferralInvitedPlayers",
    sort: "invitedUsersFilter",
  },
  payouts: { page: "payouts", notes: "PAYOUTS_PAGE", stored: "WReferralPayouts", sort: "payoutsSort" },
} as const;

/** How many days a player sees who has chosen none. */
export const DAYS = 7;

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
  `${LIVES[NAMES[list].page]}ScreenReady` as const,
  `${LIVES[NAMES[list].page]}ScreenError` as const,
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
