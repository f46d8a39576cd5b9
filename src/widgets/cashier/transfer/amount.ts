import type { ScopeAccess } from "../../../runtime/registry-access";
import { getCashierModel } from "../core/tab-controller";
import { readTypedAmount } from "../core/typed-amount";

/** What would be sent of an amount that the player has typed. Their limits and their balance are what they have read. */
export function readTransferAmount(page: ScopeAccess, text: string, moneyType: number): number {
  const isoCode = page.getParam("currencyHelper").getIsoCodeByMoneyType(moneyType) ?? "";
  const cashier = getCashierModel(page);
  const { minAmount, remainingLimit, autoLimits } = cashier.getTransferInfo()?.[isoCode] ?? {};
  const { daily, weekly, monthly } = autoLimits ?? {};
  const onPage = [minAmount, remainingLimit, daily, weekly, monthly, cashier.getBalance()?.[isoCode]?.available];
  return readTypedAmount(page, text, moneyType, page.getScopeParam("useCurrencyForShow"), onPage);
}
