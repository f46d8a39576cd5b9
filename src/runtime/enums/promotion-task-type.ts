/** What a player has to do in a promotion. The web API has further types, of which nothing special is shown. */
export type PromotionTaskType =
  "min-balance" | "cash-range" | "cash-range-in-period" | "cash-range-alt" | "played-games" | "raked-games";
