import type { ScopeAccess } from "../../runtime/registry-access";

/** Under which names the choices of players are kept, each behind the player's id. */
export type FilterStorageKey =
  | "PWCashierHistoryMoneyType"
  | "PWCashierHistoryTransactionType"
  | "PWCashierHistoryStartDate"
  | "PWCashierHistoryEndDate"
  | "WCashierHistoryCurrency"
  | "WReferralInvitedPlayersFilterValue"
  | "WReferralInvitedPlayersSearchValue"
  | "WReferralInvitedPlayersStartDate"
  | "WReferralInvitedPlayersEndDate"
  | "WReferralPayoutsFilterValue"
  | "WReferralPayoutsSearchValue"
  | "WReferralPayoutsStartDate"
  | "WReferralPayoutsEndDate";

/** Under which name the browser keeps what this player has chosen. */
export function getFilterName(page: ScopeAccess, key: FilterStorageKey): string {
  const session = page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  // Something may be kept before the account has been read.
  return `${session?.getUserDetails()?.id ?? (session?.getPlayerId() || -1)}.${key}`;
}
