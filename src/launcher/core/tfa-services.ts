/*
 * Gives the facade factories for the parser and the enum of the second factor under plain names,
 * and for the web service under a name that holds the scope it talks for.
 */
import { TfaType } from "../../runtime/enums/tfa-type";
import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";
import { TfaDataParser } from "../../webapi/parsers/tfa-data-parser";
import { TfaWebService } from "../../webapi/services/tfa-web-service";

/** For widgets that have something confirmed by a second factor. */
export function registerTfaServices(scope: string): void {
  Facade.instance().registerServices({
    tfaDataParser: () => new TfaDataParser(),
    tfaTypeEnum: () => new TfaType(),
    [ScopeUtil.getName(scope, "tfaWebService")]: () => new TfaWebService(scope),
  });
}
