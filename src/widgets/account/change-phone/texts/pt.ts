/*
 * Contains the Portuguese wording of the phone number form, from its title to the buttons that go
 * back or close it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Two keys share the resend button: one holds the phrase for the wait, the other the order of the
 * parts.
 */
export default {
  "pw-change-phone-title": "Alterar número de telefone",
  "pw-change-phone-old-number": "Número atual",
  "pw-change-phone-new-number": "Novo número",
  "pw-change-phone-old-phone-code": "Código enviado ao número atual",
  "pw-change-phone-new-phone-code": "Código enviado ao novo número",
  "pw-change-phone-country": "País",
  "pw-change-phone-resend-wait-time": "em {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Não foi possível concluir a solicitação",
  "pw-change-phone-send-codes": "Enviar códigos",
  "pw-change-phone-resend-codes": "Reenviar códigos",
  "pw-change-phone-confirm": "Confirmar",
  "pw-change-phone-cancel-request": "Voltar",
  "pw-change-phone-cancel": "Cancelar",
} satisfies TextTable;
