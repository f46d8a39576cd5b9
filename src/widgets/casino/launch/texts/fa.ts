import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "بازی",
  "pw-casino-failed-load-scripts": "اسکریپت‌ها بارگذاری نشد",
  "pw-casino-failed-create-session": "نشست بازی ایجاد نشد",
  "pw-casino-failed-launch": "بازی اجرا نشد",
} satisfies TextTable;
