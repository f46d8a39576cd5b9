/*
 * Gives the facade two factories: the tournament parser under a plain name, and the web service
 * under a name built from the same scope that it receives.
 */
import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";
import { TournamentDataParser } from "../../webapi/parsers/tournament-data-parser";
import { TournamentWebService } from "../../webapi/services/tournament-web-service";

/** For widgets about tournaments. */
export function registerTournamentServices(scope: string): void {
  Facade.instance().registerServices({
    tournamentDataParser: () => new TournamentDataParser(),
    [ScopeUtil.getName(scope, "tournamentWebService")]: () => new TournamentWebService(scope),
  });
}
