import type { ScopeAccess } from "../../../runtime/registry-access";
import type { CasinoCurrencyMode } from "./options";

/** The one currency that a casino widget is limited to, as its operator wants it; null when the player may choose. */
function getFixedCurrency(widget: ScopeAccess, mode: CasinoCurrencyMode | ""): string | null {
  const preferred = widget.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPreferredCurrencyIsoCode();
  if (mode === "preferred-or-default" && preferred) {
    return preferred;
  }
  const isLimited = mode === "preferred-or-default" || mode === "default";
  return (
    (isLimited && widget.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getDefaultCurrencyIsoCode()) || null
  );
}

/** What players are offered in the casino: that one, or those of theirs that can be used there. Guests have none of their own. */
export function getOfferedCurrencies(widget: ScopeAccess, mode: CasinoCurrencyMode | ""): string[] {
  const only = getFixedCurrency(widget, mode);
  if (only) {
    return [only];
  }
  const codes = widget.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getClientCurrencyList() ?? [];
  const currencies = widget.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL");
  return codes.filter((code) => currencies?.getCurrencyByIsoCode(code)?.useCasino);
}
