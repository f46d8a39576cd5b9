/*
 * Holds the Persian wording of the transfer page, written from right to left.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The marks stand in reading order, so {0} is the day's limit even where an editor draws it
 * elsewhere. Some words contain an invisible non-joiner that belongs to the spelling.
 */
export default {
  "pw-transfer-header": "ارسال پول به بازیکن",
  "pw-cashier-transfer-text": "نام مستعار را بررسی کنید: انتقال قابل بازگشت نیست.",
  "pw-transfer-nick": "نام مستعار بازیکن",
  "pw-transfer-money-type": "ارز",
  "pw-transfer-amount": "مبلغ",
  "pw-transfer-notes": "توضیح",
  "pw-transfer-min-amount": "حداقل: {0}",
  "pw-transfer-autoLimits": "سقف: {0} در روز، {1} در هفته، {2} در ماه",
  "pw-transfer-max-amount": "هنوز می‌توانید ارسال کنید: {0}",
  "pw-transfer-processing-fee": "کارمزد: {0}",
  "pw-transfer-no-fee": "ندارد",
  "pw-transfer-button": "ارسال",
  "pw-transfer-not-allowed": "هیچ‌یک از ارزهای شما را نمی‌توان برای بازیکنان دیگر فرستاد.",
  "pw-transfer-success": "پول ارسال شد.",
} satisfies TextTable;
