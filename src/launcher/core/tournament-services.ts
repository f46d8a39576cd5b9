import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { TournamentDataParser } from "../../webapi/parsers/tournament-data-parser";
import { TournamentWebService } from "../../webapi/services/tournament-web-service";

/** For widgets about tournaments. */
export function registerTournamentServices(scope: string): void {
  const facade = Facade.instance();
  facade.registerParamDefault(
    "tournamentDataParser",
    lazy(() => new TournamentDataParser()),
  );
  facade.registerParamDefault(
    ScopeUtil.getName(scope, "tournamentWebService"),
    lazy(() => new TournamentWebService(scope)),
  );
}
