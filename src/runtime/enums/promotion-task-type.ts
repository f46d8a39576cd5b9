/** What a player has to do in a promotion: the end of the resource type `promotion-task-<type>`. There are further types. */
export type PromotionTaskType =
  "min-balance" | "cash-range" | "cash-range-in-period" | "cash-range-alt" | "played-games" | "raked-games";
