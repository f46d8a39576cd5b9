/*
 * Numbers the states of a player's task and pairs each with its text. Code 0 means in progress,
 * and an unknown text leads back to that same number.
 */
import { TextEnum } from "./base-enum";

/** Where a player stands with a task of a promotion. */
export class PromotionTaskMemberState extends TextEnum {
  static readonly IN_PROGRESS = 0;
  static readonly DONE = 1;
  static readonly PAUSE = 2;
  static readonly CANCELED = 3;
  static readonly IDLE = 99;

  protected readonly texts = {
    [PromotionTaskMemberState.IN_PROGRESS]: "prts-in-progress",
    [PromotionTaskMemberState.DONE]: "prts-done",
    [PromotionTaskMemberState.PAUSE]: "prts-pause",
    [PromotionTaskMemberState.CANCELED]: "prts-canceled",
    [PromotionTaskMemberState.IDLE]: "prts-idle",
  };
}
