/*
 * Spanish wording for the forgot-password widget, which addresses the player formally, as "usted",
 * from the first prompt to the last message.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text continues the button's label instead of standing alone: "Reenviar código" and "en
 * 30" joined by "{0} {1}" give "Reenviar código en 30". That is why it starts in lower case and
 * the template has no punctuation. New sentences should keep the formal forms, such as
 * "Introduzca" and "su", or the widget would switch its tone between two steps.
 */
export default {
  "pw-fp-title": "Restablecer contraseña",
  "pw-fp-description-email":
    "Introduzca su correo electrónico y le enviaremos un enlace para elegir una contraseña nueva.",
  "pw-fp-description-phone": "Introduzca su número de teléfono y le enviaremos un código.",
  "pw-fp-description-confirm-phone": "Introduzca el código que le hemos enviado.",
  "pw-fp-description-change-password": "Elija una contraseña nueva.",
  "pw-fp-description-need-change-password": "{0}, elija una contraseña nueva para su cuenta.",
  "pw-fp-field-email": "Correo electrónico",
  "pw-fp-field-country": "País",
  "pw-fp-field-phone": "Teléfono",
  "pw-fp-field-code": "Código",
  "pw-fp-field-password": "Contraseña nueva",
  "pw-fp-field-confirm-password": "Repetir contraseña",
  "pw-fp-send": "Enviar",
  "pw-fp-resend": "Reenviar código",
  "pw-fp-resend-wait-time": "en {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Confirmar",
  "pw-fp-cancel-request": "Volver",
  "pw-fp-change-password": "Guardar",
  "pw-fp-cancel": "Cancelar",
  "pw-fp-check-email": "Le hemos enviado un correo. Abra el enlace que contiene para elegir una contraseña nueva.",
  "pw-fp-password-changed": "Su contraseña se ha cambiado.",
  "pw-fp-request-failed": "No se pudo completar la solicitud. Inténtelo de nuevo.",
  "pw-fp-answer-lost":
    "No ha llegado la respuesta del servidor, pero es posible que su contraseña se haya cambiado. Intente iniciar sesión con la nueva.",
} satisfies TextTable;
