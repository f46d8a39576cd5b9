/*
 * Vietnamese texts of the referral widget, data alone with nothing to run, exported as the
 * module's default.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The no-campaign message ends in a colon because the view puts a space and then the link right
 * after it. A translation that closes the sentence differently would leave that link hanging. The
 * address itself is no part of the text.
 */
export default {
  "invite-players-title": "Mời bạn bè",
  "invited-players-title": "Lời mời",
  "payouts-title": "Chi trả",
  "w-ref-no-campaign-message": "Hiện chưa có chiến dịch nào cho bạn. Bạn có thể nhận tại đây:",
  "w-ref-fb-share": "Chia sẻ lên Facebook",
  "w-ref-wa-share": "Chia sẻ qua WhatsApp",
  "button-generation-link": "Lấy liên kết",
  "w-ref-toggle-programs-close-text": "Hiện chiến dịch",
  "w-ref-toggle-programs-open-text": "Ẩn chiến dịch",
  "nick-label": "Biệt danh",
  "nick-placeholder": "Biệt danh của bạn bè",
  "email-label": "E-mail",
  "email-placeholder": "E-mail của bạn bè",
  "promoId-label": "Chiến dịch",
  "promoId-placeholder": "Chọn chiến dịch",
  "form-invite-button-text": "Mời",
  "w-ref-invite-request-success": "Đã gửi lời mời.",
  "w-ref-invite-request-failed": "Không thể gửi lời mời. Vui lòng thử lại sau.",
  "w-ref-generate-code-request-failed": "Không thể tạo liên kết. Vui lòng thử lại sau.",
  "w-ref-campaigns-request-failed": "Không thể tải các chiến dịch. Vui lòng thử lại sau.",
} satisfies TextTable;
