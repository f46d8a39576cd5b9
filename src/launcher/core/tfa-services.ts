import { TfaType } from "../../runtime/enums/tfa-type";
import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { TfaDataParser } from "../../webapi/parsers/tfa-data-parser";
import { TfaWebService } from "../../webapi/services/tfa-web-service";

/** For widgets that have something confirmed by a second factor. */
export function registerTfaServices(scope: string): void {
  const facade = Facade.instance();
  const params = {
    tfaDataParser: lazy(() => new TfaDataParser()),
    tfaTypeEnum: lazy(() => new TfaType()),
    [ScopeUtil.getName(scope, "tfaWebService")]: lazy(() => new TfaWebService(scope)),
  };
  for (const [name, value] of Object.entries(params)) {
    facade.registerParamDefault(name, value);
  }
}
