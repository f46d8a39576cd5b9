import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Siz berasiz",
  "pw-exchange-to-header": "Siz olasiz",
  "pw-exchange-from-value": "Beriladigan summa",
  "pw-exchange-to-value": "Olinadigan summa",
  "pw-exchange-rate": "Ayirboshlash kursi: {0}",
  "pw-exchange-button": "Ayirboshlash",
  "pw-exchange-confirmation-content-text": "{valueFrom} berib, {valueTo} olasizmi?",
  "pw-exchange-confirmation-ok-text": "Ayirboshlash",
  "pw-exchange-success": "Pul ayirboshlandi.",
} satisfies TextTable;
