/*
 * Spanish wordings for the form that changes a phone number with codes sent to both numbers.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Label and wait text form one phrase, so "en {0}" starts in lower case: with 5s left the button
 * reads "Reenviar códigos en 5s".
 */
export default {
  "pw-change-phone-title": "Cambiar número de teléfono",
  "pw-change-phone-old-number": "Número actual",
  "pw-change-phone-new-number": "Número nuevo",
  "pw-change-phone-old-phone-code": "Código enviado al número actual",
  "pw-change-phone-new-phone-code": "Código enviado al número nuevo",
  "pw-change-phone-country": "País",
  "pw-change-phone-resend-wait-time": "en {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "No se pudo completar la solicitud",
  "pw-change-phone-send-codes": "Enviar códigos",
  "pw-change-phone-resend-codes": "Reenviar códigos",
  "pw-change-phone-confirm": "Confirmar",
  "pw-change-phone-cancel-request": "Volver",
  "pw-change-phone-cancel": "Cancelar",
} satisfies TextTable;
