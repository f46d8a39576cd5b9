/*
 * Narrows the player's money types to those whose currency has at least one use switched on, and
 * offers the result as a need that counts as met once one such type is left.
 */
import type { Need } from "../../../launcher/session/needs";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { waitForMoneyTypes } from "../../shared/money-types";

/** Those of the player's currencies that are good for anything. */
export function getHistoryMoneyTypes(page: ScopeAccess): number[] {
  // Without a client model the list is empty, so the need stays unmet.
  const session = page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  return (session?.getClientMoneyTypeList() ?? []).filter((moneyType) => {
    const currency = page.getParam("currencyHelper").getCurrencyByMoneyType(moneyType);
    return (
      currency?.allowTableCreation ||
      currency?.allowTournamentCreation ||
      currency?.allowDeposit ||
      currency?.allowP2P ||
      currency?.useCasino
    );
  });
}

export const historyMoneyTypes: Need = {
  owner: "player",
  isThere: (page) => getHistoryMoneyTypes(page).length > 0,
  ask: waitForMoneyTypes,
};
