/*
 * Holds the Russian wording of the transfer page, whose heading names the transfer instead of
 * telling the player to send.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The periods follow their amounts in a fixed form, as in "{0} в день", so the sentence holds for
 * whatever number is put in.
 */
export default {
  "pw-transfer-header": "Перевод игроку",
  "pw-cashier-transfer-text": "Проверьте никнейм: перевод нельзя отменить.",
  "pw-transfer-nick": "Никнейм игрока",
  "pw-transfer-money-type": "Валюта",
  "pw-transfer-amount": "Сумма",
  "pw-transfer-notes": "Комментарий",
  "pw-transfer-min-amount": "Минимум: {0}",
  "pw-transfer-autoLimits": "Лимиты: {0} в день, {1} в неделю, {2} в месяц",
  "pw-transfer-max-amount": "Ещё можно отправить: {0}",
  "pw-transfer-processing-fee": "Комиссия: {0}",
  "pw-transfer-no-fee": "нет",
  "pw-transfer-button": "Отправить",
  "pw-transfer-not-allowed": "Ни одну из ваших валют нельзя переводить другим игрокам.",
  "pw-transfer-success": "Деньги отправлены.",
} satisfies TextTable;
