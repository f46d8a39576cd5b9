/** What a player does with a reward that waits for them. */
export type PromotionRewardAction = "accept" | "cancel";
