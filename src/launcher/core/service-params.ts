/*
 * Builds two tables of lazy params: one of parsers, enums and helpers that need no scope, and one
 * of web services that each keep the scope they were made with. Neither function registers
 * anything itself; the caller gets the table and has to pass it on. Each entry wraps its
 * constructor in `lazy`, so listing a param here does not by itself construct it.
 */
import { MoneyType } from "../../runtime/enums/money-type";
import { lazy } from "../../runtime/facade/params-manager";
import type { Params } from "../../runtime/names/params";
import { CountryHelper } from "../../webapi/format/country-helper";
import { AffiliateBonusCodesDataParser } from "../../webapi/parsers/affiliate-bonus-codes-data-parser";
import { CountriesDataParser } from "../../webapi/parsers/countries-data-parser";
import { CurrenciesDataParser } from "../../webapi/parsers/currencies-data-parser";
import { LevelsDataParser } from "../../webapi/parsers/levels-data-parser";
import { LobbyDataParser } from "../../webapi/parsers/lobby-data-parser";
import { UsersDataParser } from "../../webapi/parsers/users-data-parser";
import { AffiliatesWebService } from "../../webapi/services/affiliates-web-service";
import { CountryWebService } from "../../webapi/services/country-web-service";
import { LevelWebService } from "../../webapi/services/level-web-service";
import { LobbyWebService } from "../../webapi/services/lobby-web-service";
import { MoneyWebService } from "../../webapi/services/money-web-service";
import { UserWebService } from "../../webapi/services/user-web-service";
import { Cookie } from "../util/cookie";
import { Watcher } from "../util/watcher";

/**
 * What reads the web API's answers and knows its countries. What only some widgets need stands in the files beside this
 * one.
 */
export function dataParams() {
  // `satisfies` checks the names and types against Params but keeps the literal's own type. A
  // caller therefore sees exactly which params are here, and not a Partial in which any of them
  // may be absent.
  return {
    usersDataParser: lazy(() => new UsersDataParser()),
    countriesDataParser: lazy(() => new CountriesDataParser()),
    affiliateBonusCodesDataParser: lazy(() => new AffiliateBonusCodesDataParser()),
    currenciesDataParser: lazy(() => new CurrenciesDataParser()),
    levelsDataParser: lazy(() => new LevelsDataParser()),
    lobbyDataParser: lazy(() => new LobbyDataParser()),
    countryHelper: lazy(() => new CountryHelper()),
    moneyTypeEnum: lazy(() => new MoneyType()),
    watcher: lazy(() => new Watcher()),
    cookie: lazy(() => new Cookie()),
  } satisfies Partial<Params>;
}

/** The ways to the operator's web API, one for each family of addresses. */
export function serviceParams(scope: string) {
  // The scope is fixed when this is called, so another scope needs a table of its own. The names
  // are plain here, without the scope in them.
  return {
    userWebService: lazy(() => new UserWebService(scope)),
    countryWebService: lazy(() => new CountryWebService(scope)),
    affiliatesWebService: lazy(() => new AffiliatesWebService(scope)),
    moneyWebService: lazy(() => new MoneyWebService(scope)),
    levelsWebService: lazy(() => new LevelWebService(scope)),
    lobbyWebService: lazy(() => new LobbyWebService(scope)),
  } satisfies Partial<Params>;
}
