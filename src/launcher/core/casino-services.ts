import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { CasinoDataParser } from "../../webapi/parsers/casino-data-parser";
import { CasinoWebService } from "../../webapi/services/casino-web-service";

/** For widgets with games. */
export function registerCasinoServices(scope: string): void {
  const facade = Facade.instance();
  facade.registerParamDefault(
    "casinoDataParser",
    lazy(() => new CasinoDataParser()),
  );
  facade.registerParamDefault(
    ScopeUtil.getName(scope, "casinoWebService"),
    lazy(() => new CasinoWebService(scope)),
  );
}
