/*
 * Chinese texts of the mini-games widget; its label format adds a full-width colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-label-format": "{0}：",
  "pw-mg-balance": "余额",
  "pw-mg-currency": "货币",
  "pw-mg-close": "关闭",
  "pw-mg-no-games": "目前没有游戏",
} satisfies TextTable;
