/*
 * Numbers the states of a reward and pairs each with its text. The inherited methods go both ways
 * through the one table, so a new state needs an entry there too.
 */
import { TextEnum } from "./base-enum";

/** Where a player's reward stands. The text form is the text key of the status. */
export class PromotionRewardState extends TextEnum {
  /**
   * Code 0 is a real state here, yet an unknown text also leads to 0, so the number alone does not
   * tell the two apart.
   */
  static readonly RELEASED = 0;
  static readonly DELIVERED = 1;
  static readonly IN_PROGRESS = 2;
  static readonly CANCELED = 3;
  static readonly IN_RELEASE_QUEUE = 4;
  static readonly IN_DELIVERY_QUEUE = 5;
  static readonly WAIT_FOR_ACCEPTANCE = 6;
  static readonly CANCELED_LOST = 7;

  protected readonly texts = {
    [PromotionRewardState.RELEASED]: "prrs-released",
    [PromotionRewardState.DELIVERED]: "prrs-delivered",
    [PromotionRewardState.IN_PROGRESS]: "prrs-in-progress",
    [PromotionRewardState.CANCELED]: "prrs-canceled",
    [PromotionRewardState.IN_RELEASE_QUEUE]: "prrs-in-release-queue",
    [PromotionRewardState.IN_DELIVERY_QUEUE]: "prrs-in-delivery-queue",
    [PromotionRewardState.WAIT_FOR_ACCEPTANCE]: "prrs-wait-for-acceptance",
    [PromotionRewardState.CANCELED_LOST]: "prrs-canceled-lost",
  };
}

declare module "../names/params" {
  interface Params {
    promotionRewardStateEnum: PromotionRewardState;
  }
}
