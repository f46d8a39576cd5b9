/*
 * Numbers the states of a membership and gives each its text, keyed by the code. NONE is 0, which
 * is also what an unknown text leads back to.
 */
import { TextEnum } from "./base-enum";

/** A player's membership in a promotion. */
export class PromotionMemberState extends TextEnum {
  static readonly NONE = 0;
  static readonly ACTIVE = 1;
  static readonly BLOCKED = 2;
  static readonly FINISHED = 3;
  static readonly UNCONFIRMED = 4;
  static readonly CANCELED = 5;

  protected readonly texts = {
    [PromotionMemberState.NONE]: "prms-none",
    [PromotionMemberState.ACTIVE]: "prms-active",
    [PromotionMemberState.BLOCKED]: "prms-blocked",
    [PromotionMemberState.FINISHED]: "prms-finished",
    [PromotionMemberState.UNCONFIRMED]: "prms-unconfirmed",
    [PromotionMemberState.CANCELED]: "prms-canceled",
  };
}
