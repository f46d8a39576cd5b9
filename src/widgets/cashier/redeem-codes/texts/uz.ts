/*
 * Uzbek texts for redeeming a code; the last one asks for a retry, as one code is not activated
 * twice.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Kodni faollashtirish",
  "pw-redeem-codes-code-field": "Kod",
  "pw-redeem-codes-use-button": "Faollashtirish",
  "pw-redeem-codes-lost":
    "Kod faollashtirilgan-faollashtirilmagani noma'lum. Qayta urinib ko'ring: bitta kod ikki marta faollashmaydi.",
} satisfies TextTable;
