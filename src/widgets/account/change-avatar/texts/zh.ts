/*
 * Chinese texts of the avatar window, in simplified characters. The keys must stay the same as in
 * the other languages, since the widget asks for a text by its key alone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-change-avatar-title": "更换头像",
  "pw-change-avatar-predefined-page": "预设",
  "pw-change-avatar-customize-page": "自定义",
  "pw-change-avatar-my-avatars-page": "我的头像",
  "pw-change-avatar-select": "选择",
  "pw-change-avatar-apply": "应用",
  "pw-change-avatar-rotate-left": "向左旋转",
  "pw-change-avatar-rotate-right": "向右旋转",
  "pw-change-avatar-remove": "删除",
  "pw-change-avatar-close": "关闭",
  "pw-change-avatar-need-approve": "您已申请更换个人头像。客服将在48小时内处理该申请。",
  "pw-change-avatar-request-failed": "请求失败",
  "pw-change-avatar-confirm-remove": "确定要删除该头像吗？",
} satisfies TextTable;
