/*
 * Chinese texts of the referral widget in simplified characters, one entry for each key.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Punctuation within the sentences is full-width, also the colon before the link. The three
 * failure texts each name what failed, the invitation, the link or the campaigns, and ask for
 * another try later.
 */
export default {
  "invite-players-title": "邀请好友",
  "invited-players-title": "邀请记录",
  "payouts-title": "奖励记录",
  "w-ref-no-campaign-message": "暂时没有适合您的活动。您可以在此获取：",
  "w-ref-fb-share": "分享到 Facebook",
  "w-ref-wa-share": "分享到 WhatsApp",
  "button-generation-link": "获取链接",
  "w-ref-toggle-programs-close-text": "显示活动",
  "w-ref-toggle-programs-open-text": "隐藏活动",
  "nick-label": "昵称",
  "nick-placeholder": "好友的昵称",
  "email-label": "电子邮箱",
  "email-placeholder": "好友的电子邮箱",
  "promoId-label": "活动",
  "promoId-placeholder": "选择活动",
  "form-invite-button-text": "邀请",
  "w-ref-invite-request-success": "邀请已发送。",
  "w-ref-invite-request-failed": "邀请发送失败，请稍后重试。",
  "w-ref-generate-code-request-failed": "链接生成失败，请稍后重试。",
  "w-ref-campaigns-request-failed": "活动加载失败，请稍后重试。",
} satisfies TextTable;
