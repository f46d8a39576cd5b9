/*
 * Portuguese texts for the form widget, a plain table from which labels, hints and failure
 * messages are taken by key.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Placeholders such as {0} are part of the text and must survive rewording; `satisfies` checks the
 * table's shape but does not compare placeholders.
 */
export default {
  "w-form-confirm": "{0} (repetir)",
  "w-form-password-confirm": "Repetir senha",
  "w-form-send": "Enviar",
  "w-form-close": "Fechar",
  "w-form-resend-codes": "Reenviar código",
  "w-form-resend-wait-time": "em {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Escolher",
  "w-form-empty-file": "Nenhum arquivo",
  "w-form-nothing-found": "Nada encontrado",
  "w-form-show-password": "Mostrar senha",
  "w-form-read-agreement": "Leia primeiro o acordo até o fim.",
  "pw-reg-request-failed": "Não deu certo. Verifique os dados informados e tente novamente.",
  "w-form-answer-lost":
    "A resposta do servidor não chegou, mas sua conta pode ter sido criada. Tente entrar antes de se cadastrar novamente.",
} satisfies TextTable;
