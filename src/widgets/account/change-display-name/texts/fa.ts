/*
 * Persian texts of the display name form, written from right to left, so editors may show the
 * punctuation displaced.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "تغییر نام مستعار",
  "pw-cdn-display-name-label": "نام مستعار",
  "pw-cdn-save": "تأیید",
  "pw-cdn-cancel": "لغو",
  "pw-cdn-request-failed": "درخواست انجام نشد",
  "pw-cdn-info": "یک نام مستعار وارد کنید. بعداً نمی‌توانید آن را تغییر دهید.",
} satisfies TextTable;
