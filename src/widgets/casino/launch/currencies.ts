import type { ScopeAccess } from "../../../runtime/registry-access";
import type { CasinoCurrencyMode } from "./options";

/** The one currency that a casino widget is limited to, as its operator wants it; null when the player may choose. */
export function getFixedCurrency(widget: ScopeAccess, mode: CasinoCurrencyMode | ""): string | null {
  const preferred = widget.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPreferredCurrencyIsoCode();
  if (mode === "preferred-or-default" && preferred) {
    return preferred;
  }
  const isLimited = mode === "preferred-or-default" || mode === "default";
  return (
    (isLimited && widget.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getDefaultCurrencyIsoCode()) || null
  );
}

/** The player's currencies that can be used in the casino, in their order. */
export function getPlayerCurrencies(widget: ScopeAccess): string[] {
  const codes = widget.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getClientCurrencyList() ?? [];
  const currencies = widget.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL");
  return codes.filter((code) => currencies?.getCurrencyByIsoCode(code)?.useCasino);
}
