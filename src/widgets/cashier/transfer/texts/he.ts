/*
 * Holds the Hebrew wording of the transfer page, written from right to left.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The warning about the nickname is impersonal, so it fits a player of either gender. Marks count
 * in reading order: day, week, month.
 */
export default {
  "pw-transfer-header": "שליחת כסף לשחקן",
  "pw-cashier-transfer-text": "יש לבדוק היטב את הכינוי: אי אפשר לבטל העברה.",
  "pw-transfer-nick": "כינוי השחקן",
  "pw-transfer-money-type": "מטבע",
  "pw-transfer-amount": "סכום",
  "pw-transfer-notes": "הערה",
  "pw-transfer-min-amount": "מינימום: {0}",
  "pw-transfer-autoLimits": "מגבלות: {0} ליום, {1} לשבוע, {2} לחודש",
  "pw-transfer-max-amount": "עוד אפשר לשלוח: {0}",
  "pw-transfer-processing-fee": "עמלה: {0}",
  "pw-transfer-no-fee": "אין",
  "pw-transfer-button": "שליחה",
  "pw-transfer-not-allowed": "אי אפשר לשלוח לשחקנים אחרים אף אחד מהמטבעות שלך.",
  "pw-transfer-success": "הכסף נשלח.",
} satisfies TextTable;
