/*
 * Chinese wording in simplified characters for the two referral lists, from column headers and
 * filters to the messages that follow a resent invitation.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The statuses begin with "已", already, while the date headers end in "日期", so "已邀请" and "邀请日期"
 * stay distinct. The two resend messages use full-width punctuation, as in "，" and "。"; the short
 * labels have none. "状态" is both the status header and the filter placeholder, under separate
 * keys.
 */
export default {
  "w-ref-toggle-filter-open-text": "显示筛选",
  "w-ref-toggle-filter-close-text": "隐藏筛选",
  "w-ref-nothing-found": "未找到结果",

  // Invited friends
  "name-header-text": "姓名",
  "email-header-text": "电子邮箱",
  "nickname-header-text": "昵称",
  "referralRegisteredDate-header-text": "注册日期",
  "inviteCreatedDate-header-text": "邀请日期",
  "status-header-text": "状态",
  "action-header-text": "操作",
  "st-all": "全部",
  "st-invited": "已邀请",
  "st-registered": "已注册",
  "st-declined": "已拒绝",
  "invitedUsersFilter-placeholder": "状态",
  "invitedPlayersSearchValue-placeholder": "姓名或电子邮箱",
  "invitedPlayersDateStartValue-placeholder": "开始日期",
  "invitedPlayersDateEndValue-placeholder": "结束日期",
  "button-resend-invite": "重新发送",
  "w-ref-resend-invite-request-success": "邀请已重新发送。",
  "w-ref-resend-invite-request-failed": "邀请重新发送失败，请稍后重试。",
  "w-error-referral-invited-players": "邀请",

  // Payouts
  "id-header-text": "编号",
  "date-header-text": "日期",
  "type-header-text": "类型",
  "money-type-header-text": "货币",
  "referral-header-text": "好友",
  "revenue-percent-header-text": "比例",
  "amount-header-text": "金额",
  "payoutsSort-placeholder": "排序",
  "payoutsDateStartValue-placeholder": "开始日期",
  "payoutsDateEndValue-placeholder": "结束日期",
} satisfies TextTable;
