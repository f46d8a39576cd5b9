/*
 * Persian wording for the change-avatar screen, stored in reading order; the right-to-left layout
 * is left to whatever draws it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-change-avatar-title": "تغییر آواتار",
  "pw-change-avatar-predefined-page": "آماده",
  "pw-change-avatar-customize-page": "سفارشی",
  "pw-change-avatar-my-avatars-page": "آواتارهای من",
  "pw-change-avatar-select": "انتخاب",
  "pw-change-avatar-apply": "اعمال",
  "pw-change-avatar-rotate-left": "چرخش به چپ",
  "pw-change-avatar-rotate-right": "چرخش به راست",
  "pw-change-avatar-remove": "حذف",
  "pw-change-avatar-close": "بستن",
  "pw-change-avatar-need-approve": "درخواست تغییر تصویر نمایه ثبت شد. پشتیبانی مشتریان ظرف ۴۸ ساعت به آن رسیدگی می‌کند.",
  "pw-change-avatar-request-failed": "درخواست انجام نشد",
  "pw-change-avatar-confirm-remove": "آیا از حذف این آواتار مطمئن هستید؟",
} satisfies TextTable;
