import { currencies, type Need, userDetails } from "../../../launcher/session/needs";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { wait } from "../../../runtime/timing";

/** How long the session may take to work out a player's currencies, in milliseconds. */
const COMPUTING_TIME = 250;

/** Those of the player's currencies that are good for anything. */
export function getHistoryMoneyTypes(page: ScopeAccess): number[] {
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

/** They follow from the player's details and the currencies, a moment later. */
export const historyMoneyTypes: Need = {
  owner: "player",
  isThere: (page) => getHistoryMoneyTypes(page).length > 0,
  ask: async (page) => {
    await Promise.all([userDetails, currencies].map((need) => need.isThere(page) || need.ask(page)));
    await wait(COMPUTING_TIME);
  },
};
