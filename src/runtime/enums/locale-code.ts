/*
 * Lists the language codes of the page and tells which of them are written from right to left.
 */
import { toLanguage } from "../text/module-texts";
import { BaseEnum } from "./base-enum";

/** The languages that the page speaks. Greek has the code of its country, as native clients send it. */
export class LocaleCode extends BaseEnum {
  static readonly EN = "en";
  static readonly AZ = "az";
  static readonly BN = "bn";
  static readonly CS = "cs";
  static readonly ES = "es";
  static readonly FA = "fa";
  static readonly GR = "gr";
  static readonly HE = "he";
  static readonly HR = "hr";
  static readonly HY = "hy";
  static readonly IT = "it";
  static readonly JA = "ja";
  static readonly MN = "mn";
  static readonly MS = "ms";
  static readonly PT = "pt";
  static readonly RU = "ru";
  static readonly SQ = "sq";
  static readonly TR = "tr";
  static readonly UZ = "uz";
  static readonly VI = "vi";
  static readonly ZH = "zh";

  /**
   * The code passes through toLanguage before it is compared. Any result but "he" and "fa" counts
   * as left to right, so a new right-to-left language has to be added here too.
   */
  isDirectionRtl(code: string): boolean {
    const language = toLanguage(code);
    return language === LocaleCode.HE || language === LocaleCode.FA;
  }
}
