/*
 * Japanese texts of the mini-games widget; its label format adds a full-width colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-label-format": "{0}：",
  "pw-mg-balance": "残高",
  "pw-mg-currency": "通貨",
  "pw-mg-close": "閉じる",
  "pw-mg-no-games": "現在、ゲームはありません",
} satisfies TextTable;
