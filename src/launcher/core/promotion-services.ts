import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { PromotionsDataParser } from "../../webapi/parsers/promotions-data-parser";
import { PromotionsWebService } from "../../webapi/services/promotions-web-service";

/** For widgets with promotions. */
export function registerPromotionServices(scope: string): void {
  const facade = Facade.instance();
  facade.registerParamDefault(
    "promotionsDataParser",
    lazy(() => new PromotionsDataParser()),
  );
  facade.registerParamDefault(
    ScopeUtil.getName(scope, "promotionsWebService"),
    lazy(() => new PromotionsWebService(scope)),
  );
}
