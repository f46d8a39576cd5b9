import { MoneyType } from "../../../runtime/enums/money-type";
import type { RegistryAccess, ScopeAccess } from "../../../runtime/registry-access";
import type { DataFormatter } from "../../../webapi/format/data-formatter";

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
  const formatter = page.getParam("dataFormatter");
  const moneyType = page.getParam("currencyHelper").getMoneyTypeByIsoCode(isoCode);
  return moneyType === null
    ? formatFormerCash(formatter, amount, isoCode)
    : formatter.formatMoneyDigit(amount, moneyType, { useCurrencyForShow });
}

/** In a currency that the site no longer lists. The browser knows those of banks; of others there is no telling. */
function formatFormerCash(formatter: DataFormatter, amount: number, isoCode: string): string {
  try {
    const isKnown = new Intl.DisplayNames("en", { type: "currency", fallback: "none" }).of(isoCode);
    const format = new Intl.NumberFormat("en", { style: "currency", currency: isoCode });
    const precisionForShow = format.resolvedOptions().maximumFractionDigits ?? 0;
    const value = formatter.formatNumberDigit(amount / 10 ** precisionForShow, { precisionForShow });
    return isKnown ? `${value} ${isoCode}` : "";
  } catch {
    // Not even written like one.
    return "";
  }
}

/** The name of a currency, or the code of one that the site does not list. */
export function formatCurrency(page: RegistryAccess, isoCode: string): string {
  const moneyType = page.getParam("currencyHelper").getMoneyTypeByIsoCode(isoCode);
  return moneyType === null
    ? isoCode
    : page.getParam("dataFormatter").formatMoneyType(moneyType, { useCurrencyForShow: false });
}

/** "Amount (Euro)": what a field is called beside which nothing else names its currency. */
export function addCurrency(page: ScopeAccess, title: string, moneyType: number): string {
  const name = page.getParam("dataFormatter").formatMoneyType(moneyType);
  return title + page.getLocalizedString("pw-cashier-amount-money-type-format", [name]);
}
