import { BaseEnum } from "../enums/base-enum";

export class StakesType extends BaseEnum {
  static readonly HIGH_STAKES = "high";
  static readonly MEDIUM_STAKES = "medium";
  static readonly LOW_STAKES = "low";
  static readonly MICRO_STAKES = "micro";
}
