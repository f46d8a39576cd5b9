import type { ScopeAccess } from "../../../runtime/registry-access";
import { type FilterStorageKey, getFilterName } from "../../shared/stored-filters";
import { type CashierPageName, PAGE_NOTES } from "./pages";

/** What the history opens with once an answer was lost: what the player has chosen there would hide the rest. */
const ALL_TRANSACTIONS: Partial<Record<FilterStorageKey, unknown>> = {
  PWCashierHistoryMoneyType: "",
  PWCashierHistoryTransactionType: "-1",
  PWCashierHistoryStartDate: null,
  PWCashierHistoryEndDate: null,
};

/**
 * Where players see what has become of the money that they have sent from a page. The history tells no exchanges, and nothing
 * of a kind that the operator leaves out of it.
 */
export function findWitness(access: ScopeAccess, from: CashierPageName): CashierPageName | undefined {
  const tabs = access.getScopeModel("POKER_WIDGET_CASHIER_SCREEN_MODEL")?.getTabs() ?? [];
  const kind = `tt-${from}`;
  // Until the history has been fetched there are only the operator's own.
  const kinds = access.getScopeParam("transactionTypes") ?? [kind];
  const isTold = from !== "exchange" && kinds.includes(kind);
  const witnesses = isTold ? (["history", "status"] as const) : (["status"] as const);
  return witnesses.find((page) => tabs.includes(page));
}

/** What players read when nobody knows whether their money has moved. */
export const getLostText = (access: ScopeAccess, from: CashierPageName): string =>
  access.getLocalizedString(
    findWitness(access, from) === "history" ? "pw-cashier-invalid-response" : "pw-cashier-look-at-balance",
  );

/** The player is told to look at their history, and may be there already. */
export function showAllTransactions(access: ScopeAccess): void {
  for (const [key, value] of Object.entries(ALL_TRANSACTIONS)) {
    access.getParam("store").storeValue(getFilterName(access, key as FilterStorageKey), value);
  }
  if (access.getScopeController("POKER_WIDGET_CASHIER_SCREEN_CONTROLLER")?.getOpenPage() === "history") {
    access.sendScopeNotification(PAGE_NOTES.history.refresh, undefined);
  }
}
