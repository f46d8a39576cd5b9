import type { ScopeAccess } from "../../runtime/registry-access";
import type { ClientData, PokerWidgetClientModel } from "./client-model";

/** Something that a screen cannot be used without. Widgets describe what they load themselves in the same words. */
export interface Need {
  isThere(screen: ScopeAccess): boolean;
  /** Asks for it, and fails when it cannot be had. When the page asks by itself, `isQuiet`, the player is told nothing. */
  ask(screen: ScopeAccess, isQuiet?: boolean): Promise<unknown>;
  /**
   * Whose it is. A guest has nothing of a "player"; what "everybody" sees holds a player's own marks, so that with a
   * player it is asked for with their token. Without an owner it is the same for all.
   */
  owner?: "player" | "everybody";
  /**
   * The newest is asked for each time that the screen starts, and when the player comes back to it, beneath what is there
   * already. What a screen fills itself with as soon as it is ready is renewed "on-return" alone.
   */
  renewed?: boolean | "on-return";
  /** The player has come back to it and may no longer rely on it, until it has been asked for. */
  expire?(screen: ScopeAccess): void;
  /** It is good enough to begin with, but so odd that it is renewed, too. */
  isOdd?(screen: ScopeAccess): boolean;
  /** It holds texts in the player's language, and is asked for again when that changes. */
  translated?: boolean;
}

const isKnown = (name: keyof ClientData) => (screen: ScopeAccess) =>
  Boolean(screen.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getParam(name));

const getSession = (screen: ScopeAccess) => screen.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")!;

// What the session gets for every widget

export const userDetails: Need = {
  owner: "player",
  renewed: true,
  translated: true,
  isThere: isKnown("userDetails"),
  // Who asks quietly asks again by themselves.
  ask: (screen, isQuiet) => getSession(screen).updateUserDetails(undefined, isQuiet),
};

export const balance: Need = {
  owner: "player",
  renewed: true,
  isThere: isKnown("balance"),
  ask: (screen) => getSession(screen).updateBalance(),
};

/** The session forgets them with each token. */
export const permissions: Need = {
  owner: "player",
  isThere: (screen) => Boolean(screen.getWidgetsScopeModel("POKER_WIDGET_COMMON_MODEL")?.getPermissions()),
  ask: (screen) => getSession(screen).updateUserPermissions(),
};

export const countries: Need = {
  translated: true,
  isThere: isKnown("countries"),
  ask: (screen) => getSession(screen).updateCountries(),
};

export const levels: Need = {
  translated: true,
  isThere: isKnown("levels"),
  ask: (screen) => getSession(screen).updateLevels(),
};

export const lobbyOptions: Need = {
  translated: true,
  isThere: isKnown("lobbyOptions"),
  ask: (screen) => getSession(screen).updateLobbyOptions(),
};

export const affiliateBonusCodes: Need = {
  isThere: isKnown("affiliateBonusCode"),
  ask: (screen) => getSession(screen).updateBonusCodes(),
};

/** What usual codes look like, be it "EUR" or "USDT-TRC20". */
const CURRENCY_CODE = /^[A-Z\d-]{3,}$/;

const getCurrencies = (screen: ScopeAccess) =>
  screen.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyList();

const getCurrenciesController = (screen: ScopeAccess) =>
  screen.getWidgetsScopeController("POKER_WIDGET_CURRENCIES_CONTROLLER")!;

/** Their names are texts of the page: the currencies' controller renews them itself. */
export const currencies: Need = {
  isThere: (screen) => Boolean(getCurrencies(screen)),
  // In a currency that cannot be found players read that they have nothing. But some sites may have odd ones on purpose.
  isOdd: (screen) =>
    !getCurrenciesController(screen).isConfirmed &&
    !getCurrencies(screen)?.every(
      ({ id, isoCode, moneyType }) => id > 0 && moneyType > 0 && CURRENCY_CODE.test(isoCode),
    ),
  ask: (screen) => getCurrenciesController(screen).updateCurrencyList(),
};

/**
 * Whether there is somebody to ask, and for whom. The native client tells the web API, the token and the player one after
 * the other, and each of them brings the question again.
 */
export function canAsk({ owner }: Pick<Need, "owner">, session: PokerWidgetClientModel | undefined): boolean {
  if (!session?.getWebApiKnown()) {
    return false;
  }
  const isGuest = session.getGuest();
  return !owner || (isGuest ? owner === "everybody" : session.getAuth() !== "" && !session.getTokenAwaited());
}
