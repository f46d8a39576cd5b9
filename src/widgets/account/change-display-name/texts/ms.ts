/*
 * Malay wordings for the nickname form: its title, field label, buttons, failure message and the
 * can't-change-later notice.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Tukar nama samaran",
  "pw-cdn-display-name-label": "Nama samaran",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Batal",
  "pw-cdn-request-failed": "Permintaan gagal",
  "pw-cdn-info": "Masukkan nama samaran. Anda tidak boleh menukarnya kemudian.",
} satisfies TextTable;
