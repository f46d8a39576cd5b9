import { PromotionMemberState } from "../../../runtime/enums/promotion-member-state";
import { PromotionState } from "../../../runtime/enums/promotion-state";
import { toSearchText } from "../../../runtime/text/search";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import type { PromoListTab } from "./model";

export interface PromoListFilter {
  currentTab: PromoListTab;
  searchString: string;
  /** Guests see promotions as if they took part. */
  guest: boolean;
  /** The ids of the only ones to show; neither the search nor what is hidden counts then. */
  joined: ReadonlySet<string> | null;
  /** Codes of `PromotionState` and of `PromotionMemberState` that the operator never lists. */
  promoStateExclude: readonly number[];
  promoRememberStatusExclude: readonly number[];
}

type TabRule = (state: number, member: number) => boolean;

/** Under any other name there is nothing. */
const TABS: Partial<Record<PromoListTab, TabRule>> = {
  "plt-all": () => true,
  "plt-active": (state, member) => member === PromotionMemberState.ACTIVE && state !== PromotionState.COMPLETED,
  "plt-completed": (state, member) => member === PromotionMemberState.FINISHED || state === PromotionState.COMPLETED,
};

export function filterPromotions(
  promotions: readonly PromotionRecord[],
  { currentTab, searchString, guest, joined, promoStateExclude, promoRememberStatusExclude }: PromoListFilter,
): PromotionRecord[] {
  const search = toSearchText(searchString);
  const isWanted = ({ id, name, isHidden }: PromotionRecord) =>
    joined ? joined.has(String(id)) : !isHidden && (!search || toSearchText(name).includes(search));
  return promotions.filter((promotion) => {
    const { state, promotionMemberState } = promotion;
    const member = guest || !promotionMemberState ? PromotionMemberState.ACTIVE : promotionMemberState.status;
    return (
      !promoStateExclude.includes(state) &&
      !promoRememberStatusExclude.includes(member) &&
      isWanted(promotion) &&
      Boolean(TABS[currentTab]?.(state, member))
    );
  });
}
