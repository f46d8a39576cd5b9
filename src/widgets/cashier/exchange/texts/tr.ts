import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Verdiğiniz",
  "pw-exchange-to-header": "Aldığınız",
  "pw-exchange-from-value": "Verilecek tutar",
  "pw-exchange-to-value": "Alınacak tutar",
  "pw-exchange-rate": "Döviz kuru: {0}",
  "pw-exchange-button": "Çevir",
  "pw-exchange-confirmation-content-text": "{valueFrom} verip {valueTo} almak istiyor musunuz?",
  "pw-exchange-confirmation-ok-text": "Çevir",
  "pw-exchange-success": "Para birimi dönüştürüldü.",
} satisfies TextTable;
