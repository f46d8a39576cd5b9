import { MoneyType } from "../../../runtime/enums/money-type";
import type { ScopeAccess } from "../../../runtime/registry-access";

/** What players read of an amount that the web API tells in the smallest unit of a currency. */
export function formatCash(
  page: ScopeAccess,
  amount: number,
  isoCode: string,
  useCurrencyForShow = page.getScopeParam("useCurrencyForShow"),
): string {
  const moneyType = page.getParam("currencyHelper").getMoneyTypeByIsoCode(isoCode) ?? MoneyType.UNKNOWN;
  return page.getParam("dataFormatter").formatMoneyDigit(amount, moneyType, { useCurrencyForShow });
}
