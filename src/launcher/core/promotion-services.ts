import { PromotionRewardState } from "../../runtime/enums/promotion-reward-state";
import { PromotionState } from "../../runtime/enums/promotion-state";
import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { PromotionsDataParser } from "../../webapi/parsers/promotions-data-parser";
import { PromotionsWebService } from "../../webapi/services/promotions-web-service";
import { PromoHelper } from "../util/promo-helper";

/** For widgets with promotions. */
export function registerPromotionServices(scope: string): void {
  const facade = Facade.instance();
  const params = {
    promotionsDataParser: lazy(() => new PromotionsDataParser()),
    promotionStateEnum: lazy(() => new PromotionState()),
    promotionRewardStateEnum: lazy(() => new PromotionRewardState()),
    [ScopeUtil.getName(scope, "promoHelper")]: lazy(() => new PromoHelper()),
    [ScopeUtil.getName(scope, "promotionsWebService")]: lazy(() => new PromotionsWebService(scope)),
  };
  for (const [name, value] of Object.entries(params)) {
    facade.registerParamDefault(name, value);
  }
}
