import { currencies, userDetails } from "../../launcher/session/needs";
import type { ScopeAccess } from "../../runtime/registry-access";
import { wait } from "../../runtime/timing";

/** How long the session may take to work out a player's currencies, in milliseconds. */
const COMPUTING_TIME = 250;

/** They follow from the player's details and the currencies, a moment later. Some players have none. */
export async function waitForMoneyTypes(page: ScopeAccess): Promise<void> {
  await Promise.all([userDetails, currencies].map((need) => need.isThere(page) || need.ask(page)));
  await wait(COMPUTING_TIME);
}
