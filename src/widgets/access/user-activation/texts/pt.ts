/*
 * Holds the Portuguese wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The two resend labels differ here, "Reenviar código" and "Reenviar e-mail", because each belongs
 * to one way of activation. Just the one for the code is joined with a wait: 30 gives "Reenviar
 * código em 30".
 */
export default {
  "pw-user-act-title": "Ativar conta",
  "pw-user-act-email-description":
    "Enviamos um e-mail para você. Abra o link da mensagem para ativar sua conta.\n\nNão chegou? Verifique a pasta de spam ou reenvie o e-mail.",
  "pw-user-act-phone-description": "Enviaremos um código ao seu telefone. Digite-o aqui para ativar sua conta.",
  "pw-user-act-field-phoneCode": "Código",
  "pw-user-act-send": "Enviar código",
  "pw-user-act-resend-code": "Reenviar código",
  "pw-user-act-resend-wait-time": "em {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Reenviar e-mail",
  "pw-user-act-cancel-request": "Voltar",
  "pw-user-act-close": "Fechar",
  "pw-user-act-confirm": "Confirmar",
  "pw-user-act-send-email-success": "O e-mail foi reenviado.",
  "pw-user-act-request-failed": "Não foi possível concluir a solicitação. Tente novamente.",
  "pw-user-act-answer-lost": "A resposta do servidor não chegou, mas sua conta pode já estar ativa. Tente entrar.",
} satisfies TextTable;
