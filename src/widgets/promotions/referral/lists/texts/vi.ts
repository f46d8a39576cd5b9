/*
 * Vietnamese wording for the invited friends and payouts lists, a static table in which the
 * headers, filter texts and resend messages sit side by side under their own keys.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * "Đã" marks a completed action, which sets the status "Đã mời" apart from the date header "Ngày
 * mời". In the payouts, "Loại" is the type and "Loại tiền" the currency, so shortening the second
 * would give two columns the same title. The tone marks are part of the words and must survive
 * editing.
 */
export default {
  "w-ref-toggle-filter-open-text": "Hiện bộ lọc",
  "w-ref-toggle-filter-close-text": "Ẩn bộ lọc",
  "w-ref-nothing-found": "Không tìm thấy",

  // Invited friends
  "name-header-text": "Tên",
  "email-header-text": "E-mail",
  "nickname-header-text": "Biệt danh",
  "referralRegisteredDate-header-text": "Ngày tham gia",
  "inviteCreatedDate-header-text": "Ngày mời",
  "status-header-text": "Trạng thái",
  "action-header-text": "Thao tác",
  "st-all": "Tất cả",
  "st-invited": "Đã mời",
  "st-registered": "Đã tham gia",
  "st-declined": "Đã từ chối",
  "invitedUsersFilter-placeholder": "Trạng thái",
  "invitedPlayersSearchValue-placeholder": "Tên hoặc e-mail",
  "invitedPlayersDateStartValue-placeholder": "Từ ngày",
  "invitedPlayersDateEndValue-placeholder": "Đến ngày",
  "button-resend-invite": "Gửi lại",
  "w-ref-resend-invite-request-success": "Đã gửi lại lời mời.",
  "w-ref-resend-invite-request-failed": "Không thể gửi lại lời mời. Vui lòng thử lại sau.",
  "w-error-referral-invited-players": "Lời mời",

  // Payouts
  "id-header-text": "Số",
  "date-header-text": "Ngày",
  "type-header-text": "Loại",
  "money-type-header-text": "Loại tiền",
  "referral-header-text": "Bạn bè",
  "revenue-percent-header-text": "Tỷ lệ",
  "amount-header-text": "Số tiền",
  "payoutsSort-placeholder": "Sắp xếp theo",
  "payoutsDateStartValue-placeholder": "Từ ngày",
  "payoutsDateEndValue-placeholder": "Đến ngày",
} satisfies TextTable;
