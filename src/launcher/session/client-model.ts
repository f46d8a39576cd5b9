import { dataModel } from "../../runtime/models/data-model";
import type { AffiliateBonusCodeData } from "../../runtime/records/affiliate-bonus-code-data";
import type { CountryInfoData } from "../../runtime/records/country-info-data";
import type { LevelData } from "../../webapi/parsers/levels-data-parser";
import type { LobbyOptions } from "../../webapi/parsers/lobby-data-parser";
import type { CurrencyBalance, UserDetails } from "../../webapi/parsers/users-data-parser";

export interface ClientData {
  /** The session token; empty for a guest. */
  auth: string;
  guest: boolean;
  /** 0 for a guest. */
  playerId: number;
  /** Until then, by the page's clock, only the token or only the player of a new session may have been told. */
  sessionKnownTime: number;
  /** The token is still the former player's: what it gets is not for the one who has been named. */
  tokenAwaited: boolean;
  /** The page was shown again as it was left, and the client has yet to say for whom: nothing may be asked or done. */
  returning: boolean;
  webApiUrl: string;
  /** Somebody has said where the web API is, or nobody will: questions can be asked. */
  webApiKnown: boolean;
  /** Raised when everything that the web API has answered, or still answers, is void: it was another one's. */
  webApiEpoch: number;
  channel: string;
  userDetails: UserDetails | null;
  /** What the player has, by ISO code. */
  balance: Record<string, CurrencyBalance> | null;
  /** The ISO codes of the balance, in the operator's order. */
  currencies: string[] | null;
  countries: CountryInfoData[] | null;
  userCountryCode: string | null;
  userCountryId: number | null;
  affiliateBonusCode: AffiliateBonusCodeData[] | null;
  levels: LevelData[] | null;
  lobbyOptions: LobbyOptions | null;
  /** The currencies that the player is offered, the preferred one first. */
  clientCurrencyList: string[];
  /** Their money types, in the same order. */
  clientMoneyTypeList: number[];
  preferredCurrencyId: number | null;
  preferredMoneyType: number | null;
  preferredCurrencyIsoCode: string | null;
  /** The currencies in which the player has still to get something. */
  rakebackUnpaidCurrencies: string[];
  hasRakebackUnpaidInfo: boolean;
  affiliateProfitUnpaidCurrencies: string[];
  hasAffiliateProfitUnpaid: boolean;
  // What is being asked for right now.
  userDetailsRequested: boolean;
  balanceRequested: boolean;
  countriesRequested: boolean;
  affiliateBonusCodeRequested: boolean;
  lobbyOptionsRequested: boolean;
  levelsRequested: boolean;
}

/** The session: who plays, and what the web API has told of them. Only the client controller writes it. */
export class PokerWidgetClientModel extends dataModel(
  "POKER_WIDGET_CLIENT_MODEL",
  (): ClientData => ({
    auth: "",
    guest: true,
    playerId: 0,
    sessionKnownTime: 0,
    tokenAwaited: false,
    returning: false,
    webApiUrl: "",
    webApiKnown: false,
    webApiEpoch: 0,
    channel: "",
    userDetails: null,
    balance: null,
    currencies: null,
    countries: null,
    userCountryCode: null,
    userCountryId: null,
    affiliateBonusCode: null,
    levels: null,
    lobbyOptions: null,
    clientCurrencyList: [],
    clientMoneyTypeList: [],
    preferredCurrencyId: null,
    preferredMoneyType: null,
    preferredCurrencyIsoCode: null,
    rakebackUnpaidCurrencies: [],
    hasRakebackUnpaidInfo: false,
    affiliateProfitUnpaidCurrencies: [],
    hasAffiliateProfitUnpaid: false,
    userDetailsRequested: false,
    balanceRequested: false,
    countriesRequested: false,
    affiliateBonusCodeRequested: false,
    lobbyOptionsRequested: false,
    levelsRequested: false,
  }),
  { alwaysAnnounced: ["balance", "currencies", "rakebackUnpaidCurrencies"] },
) {}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CLIENT_MODEL: PokerWidgetClientModel;
  }
}
