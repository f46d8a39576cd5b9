/*
 * Vietnamese wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The value for {0} follows "với", so 5 gives "Tham gia với 5". The prompt and the field label
 * both say "mã tham gia"; keep that term the same in the two.
 */
export default {
  "plt-all": "Tất cả khuyến mãi",
  "plt-active": "Khuyến mãi đang hoạt động",
  "plt-completed": "Các khuyến mãi hoàn tất",
  "pw-promo-list-details-button": "Chi tiết",
  "pw-promo-list-join-button": "Tham gia",
  "pw-promo-list-join-for-button": "Tham gia với {0}",
  "pw-promo-list-search": "Tìm kiếm",
  "pw-promo-list-nothing-found": "Không tìm thấy",
  "pw-promo-list-join-confirmation": "Bạn có chắc?",
  "pw-promo-list-price-changed": "Giá đã thay đổi. Vui lòng kiểm tra giá rồi thử lại.",
  "pw-promo-list-join-code-confirmation": "Vui lòng nhập mã tham gia",
  "pw-promo-list-join-code": "Mã tham gia",
  "pw-promo-list-joined-promotions-mode-title": "Chúc mừng! Giờ bạn có thể nhận:",
} satisfies TextTable;
