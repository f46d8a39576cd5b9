import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { TfaDataParser } from "../../webapi/parsers/tfa-data-parser";
import { TfaWebService } from "../../webapi/services/tfa-web-service";

/** For widgets that have something confirmed by a second factor. */
export function registerTfaServices(scope: string): void {
  const facade = Facade.instance();
  facade.registerParamDefault(
    "tfaDataParser",
    lazy(() => new TfaDataParser()),
  );
  facade.registerParamDefault(
    ScopeUtil.getName(scope, "tfaWebService"),
    lazy(() => new TfaWebService(scope)),
  );
}
