import { TextEnum } from "./base-enum";

/** Where a promotion stands. The text form is a style class of its status block. */
export class PromotionState extends TextEnum {
  static readonly NONE = 0;
  static readonly PLANNED = 1;
  static readonly RUNNING = 2;
  static readonly COMPLETED = 3;
  static readonly PAUSE = 4;
  static readonly DRAFT = 5;
  static readonly DELETED = 6;

  protected readonly texts = {
    [PromotionState.NONE]: "prs-none",
    [PromotionState.PLANNED]: "prs-planned",
    [PromotionState.RUNNING]: "prs-running",
    [PromotionState.COMPLETED]: "prs-completed",
    [PromotionState.PAUSE]: "prs-pause",
    [PromotionState.DRAFT]: "prs-draft",
    [PromotionState.DELETED]: "prs-deleted",
  };
}

declare module "../names/params" {
  interface Params {
    promotionStateEnum: PromotionState;
  }
}
