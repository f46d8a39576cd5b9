/*
 * Portuguese wording for the forgot-password widget, in the Brazilian variety, for the mail route,
 * the phone route and a required change.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "Senha", "você" and "Salvar" are Brazilian usage; a European text would prefer "palavra-passe"
 * and "Guardar", so mixing the two would jar. While a resend has to wait, the label and "em 30"
 * join as "Reenviar código em 30". The lost-answer message avoids saying that the change failed,
 * since the server may have made it before the reply went missing.
 */
export default {
  "pw-fp-title": "Redefinir senha",
  "pw-fp-description-email": "Digite seu e-mail e enviaremos um link para você escolher uma nova senha.",
  "pw-fp-description-phone": "Digite seu telefone e enviaremos um código.",
  "pw-fp-description-confirm-phone": "Digite o código que enviamos ao seu telefone.",
  "pw-fp-description-change-password": "Escolha uma nova senha.",
  "pw-fp-description-need-change-password": "{0}, escolha uma nova senha para sua conta.",
  "pw-fp-field-email": "E-mail",
  "pw-fp-field-country": "País",
  "pw-fp-field-phone": "Telefone",
  "pw-fp-field-code": "Código",
  "pw-fp-field-password": "Nova senha",
  "pw-fp-field-confirm-password": "Repetir senha",
  "pw-fp-send": "Enviar",
  "pw-fp-resend": "Reenviar código",
  "pw-fp-resend-wait-time": "em {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Confirmar",
  "pw-fp-cancel-request": "Voltar",
  "pw-fp-change-password": "Salvar",
  "pw-fp-cancel": "Cancelar",
  "pw-fp-check-email": "Enviamos um e-mail para você. Abra o link da mensagem para escolher uma nova senha.",
  "pw-fp-password-changed": "Sua senha foi alterada.",
  "pw-fp-request-failed": "Não foi possível concluir a solicitação. Tente novamente.",
  "pw-fp-answer-lost":
    "A resposta do servidor não chegou, mas sua senha pode ter sido alterada. Tente entrar com a nova.",
} satisfies TextTable;
