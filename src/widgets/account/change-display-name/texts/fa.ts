import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "تغییر نام نمایشی",
  "pw-cdn-display-name-label": "نام نمایشی",
  "pw-cdn-save": "تأیید",
  "pw-cdn-cancel": "لغو",
  "pw-cdn-request-failed": "درخواست انجام نشد",
  "pw-cdn-info": "یک نام نمایشی وارد کنید. بعداً نمی‌توانید آن را تغییر دهید.",
} satisfies TextTable;
