import type { PromotionStatusKey } from "../../../launcher/util/promo-helper";
import { PromotionMemberState } from "../../../runtime/enums/promotion-member-state";
import type { ScopeAccess } from "../../../runtime/registry-access";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";

/** What the player reads of a promotion. It is active for those who take part, and only running until they have said yes. */
export function getStatusKey(page: ScopeAccess, promotion: PromotionRecord): PromotionStatusKey {
  const { promotionMemberState } = promotion;
  const key = page.getWidgetsScopeParam("promoHelper").getPromoStatusKey({ promotion, promotionMemberState });
  const isUnconfirmed = promotionMemberState?.status === PromotionMemberState.UNCONFIRMED;
  return key === "promo_active" && isUnconfirmed ? "promo_running" : key;
}
