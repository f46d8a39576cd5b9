/*
 * Hands the facade factories for the games' parser and web service. The parser's name is plain and
 * shared between scopes; the web service is made for one scope and named after it.
 */
import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";
import { CasinoDataParser } from "../../webapi/parsers/casino-data-parser";
import { CasinoWebService } from "../../webapi/services/casino-web-service";

/** For widgets with games. */
export function registerCasinoServices(scope: string): void {
  Facade.instance().registerServices({
    casinoDataParser: () => new CasinoDataParser(),
    [ScopeUtil.getName(scope, "casinoWebService")]: () => new CasinoWebService(scope),
  });
}
