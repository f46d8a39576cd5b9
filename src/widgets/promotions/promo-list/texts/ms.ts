/*
 * Malay wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The value for {0} follows "dengan", so 5 gives "Sertai dengan 5". Both join code strings use
 * "kod penyertaan" and should stay in step.
 */
export default {
  "plt-all": "Semua",
  "plt-active": "Aktif",
  "plt-completed": "Selesai",
  "pw-promo-list-details-button": "Butiran",
  "pw-promo-list-join-button": "Sertai",
  "pw-promo-list-join-for-button": "Sertai dengan {0}",
  "pw-promo-list-search": "Cari",
  "pw-promo-list-nothing-found": "Tiada hasil ditemui",
  "pw-promo-list-join-confirmation": "Adakah anda pasti?",
  "pw-promo-list-price-changed": "Harga telah berubah. Sila semak harga dan cuba lagi.",
  "pw-promo-list-join-code-confirmation": "Sila masukkan kod penyertaan",
  "pw-promo-list-join-code": "Kod penyertaan",
  "pw-promo-list-joined-promotions-mode-title": "Tahniah! Kini anda boleh mendapatkan:",
} satisfies TextTable;
