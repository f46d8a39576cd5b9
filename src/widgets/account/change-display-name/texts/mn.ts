/*
 * Mongolian texts of the display name form, in Cyrillic script, under the same keys as the others.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Хоч солих",
  "pw-cdn-display-name-label": "Хоч",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Цуцлах",
  "pw-cdn-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй",
  "pw-cdn-info": "Хочоо оруулна уу. Дараа нь солих боломжгүй.",
} satisfies TextTable;
