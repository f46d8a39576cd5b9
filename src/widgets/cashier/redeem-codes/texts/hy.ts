/*
 * Armenian texts for redeeming a code, from the header to the notice that the outcome is unknown.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Ակտիվացնել կոդը",
  "pw-redeem-codes-code-field": "Կոդ",
  "pw-redeem-codes-use-button": "Ակտիվացնել",
  "pw-redeem-codes-lost": "Հայտնի չէ՝ կոդն ակտիվացվե՞լ է։ Կրկին փորձեք՝ այն հաշվվում է միայն մեկ անգամ։",
} satisfies TextTable;
