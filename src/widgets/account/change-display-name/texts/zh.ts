/*
 * Chinese wordings for the nickname form, including a label format that ends in a full-width
 * colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "修改昵称",
  "pw-cdn-display-name-label": "昵称",
  "pw-cdn-label-format": "{0}：",
  "pw-cdn-save": "确定",
  "pw-cdn-cancel": "取消",
  "pw-cdn-request-failed": "操作失败",
  "pw-cdn-info": "请输入昵称。设置后无法修改。",
} satisfies TextTable;
