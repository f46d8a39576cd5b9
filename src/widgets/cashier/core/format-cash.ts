import { MoneyType } from "../../../runtime/enums/money-type";
import type { RegistryAccess, ScopeAccess } from "../../../runtime/registry-access";

/** The code of a currency, or that of unknown money. */
export const getMoneyType = (page: Pick<RegistryAccess, "getParam">, isoCode: string | null): number =>
  page.getParam("currencyHelper").getMoneyTypeByIsoCode(isoCode ?? "") ?? MoneyType.UNKNOWN;

/** What players read of an amount that the web API tells in the smallest unit of a currency. */
export function formatCash(
  page: ScopeAccess,
  amount: number,
  isoCode: string,
  useCurrencyForShow = page.getScopeParam("useCurrencyForShow"),
): string {
  return page.getParam("dataFormatter").formatMoneyDigit(amount, getMoneyType(page, isoCode), { useCurrencyForShow });
}

/** "Amount (Euro)": what a field is called beside which nothing else names its currency. */
export function addCurrency(page: ScopeAccess, title: string, moneyType: number): string {
  const name = page.getParam("dataFormatter").formatMoneyType(moneyType);
  return title + page.getLocalizedString("pw-cashier-amount-money-type-format", [name]);
}
