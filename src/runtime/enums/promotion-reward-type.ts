/** The kinds of reward: the ends of the resource types `promotion-reward-<kind>` and `promotion-reward-member-<kind>`. */
export type PromotionRewardType = "money" | "player-level";
