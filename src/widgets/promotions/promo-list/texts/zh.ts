/*
 * Chinese wording in simplified characters for the promo list, with the same keys as English.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * {0} stands between the verbs for paying and joining, without spaces, so 5 gives "支付5参加". Both
 * join code strings use "活动码".
 */
export default {
  "plt-all": "全部",
  "plt-active": "进行中",
  "plt-completed": "已结束",
  "pw-promo-list-details-button": "详情",
  "pw-promo-list-join-button": "参加",
  "pw-promo-list-join-for-button": "支付{0}参加",
  "pw-promo-list-search": "搜索",
  "pw-promo-list-nothing-found": "未找到结果",
  "pw-promo-list-join-confirmation": "确定要参加吗？",
  "pw-promo-list-price-changed": "价格已变动。请核对后重试。",
  "pw-promo-list-join-code-confirmation": "请输入活动码",
  "pw-promo-list-join-code": "活动码",
  "pw-promo-list-joined-promotions-mode-title": "恭喜！您现在可以获得：",
} satisfies TextTable;
