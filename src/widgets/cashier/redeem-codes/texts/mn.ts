/*
 * Mongolian texts for redeeming a code, with a request to retry when the outcome is not known.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Код ашиглах",
  "pw-redeem-codes-code-field": "Код",
  "pw-redeem-codes-use-button": "Ашиглах",
  "pw-redeem-codes-lost": "Код ашиглагдсан эсэх тодорхойгүй байна. Дахин оролдоно уу: код ганц л удаа тооцогдоно.",
} satisfies TextTable;
