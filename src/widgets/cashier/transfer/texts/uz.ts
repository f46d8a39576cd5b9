/*
 * Holds the Uzbek wording of the transfer page, in Latin script.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The plain apostrophe is part of letters such as "o'" and must not be dropped; double quotes
 * around the strings let it stand unescaped. Periods come before their amounts: "kuniga {0}".
 */
export default {
  "pw-transfer-header": "O'yinchiga pul yuborish",
  "pw-cashier-transfer-text": "Taxallusni tekshiring: o'tkazmani bekor qilib bo'lmaydi.",
  "pw-transfer-nick": "O'yinchining taxallusi",
  "pw-transfer-money-type": "Valyuta",
  "pw-transfer-amount": "Summa",
  "pw-transfer-notes": "Izoh",
  "pw-transfer-min-amount": "Eng kam: {0}",
  "pw-transfer-autoLimits": "Limitlar: kuniga {0}, haftasiga {1}, oyiga {2}",
  "pw-transfer-max-amount": "Yana yuborish mumkin: {0}",
  "pw-transfer-processing-fee": "Komissiya: {0}",
  "pw-transfer-no-fee": "yo'q",
  "pw-transfer-button": "Yuborish",
  "pw-transfer-not-allowed": "Valyutalaringizning hech birini boshqa o'yinchilarga yuborib bo'lmaydi.",
  "pw-transfer-success": "Pul yuborildi.",
} satisfies TextTable;
