/*
 * Hands the facade factories rather than finished objects. The parser and both enums go under
 * plain names, the helper and the web service under names made from the scope.
 */
import { PromotionRewardState } from "../../runtime/enums/promotion-reward-state";
import { PromotionState } from "../../runtime/enums/promotion-state";
import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";
import { PromotionsDataParser } from "../../webapi/parsers/promotions-data-parser";
import { PromotionsWebService } from "../../webapi/services/promotions-web-service";
import { PromoHelper } from "../util/promo-helper";

/** For widgets with promotions. */
export function registerPromotionServices(scope: string): void {
  Facade.instance().registerServices({
    promotionsDataParser: () => new PromotionsDataParser(),
    promotionStateEnum: () => new PromotionState(),
    promotionRewardStateEnum: () => new PromotionRewardState(),
    // Whoever looks this up needs the name built from the same scope; the plain names above do not
    // depend on it.
    [ScopeUtil.getName(scope, "promoHelper")]: () => new PromoHelper(),
    [ScopeUtil.getName(scope, "promotionsWebService")]: () => new PromotionsWebService(scope),
  });
}
