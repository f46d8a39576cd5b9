/*
 * Supplies the Spanish wording of the account activation form, in the formal manner of address
 * throughout.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Code and mail have different resend labels here, so the two keys can't be merged. A wait of 30
 * makes "Reenviar código en 30". The answer-lost text must leave the outcome open, as the account
 * may be active although no answer came.
 */
export default {
  "pw-user-act-title": "Activar cuenta",
  "pw-user-act-email-description":
    "Le hemos enviado un correo. Abra el enlace que contiene para activar su cuenta.\n\n¿No ha llegado? Revise la carpeta de spam o pida que se lo enviemos de nuevo.",
  "pw-user-act-phone-description": "Enviaremos un código a su teléfono. Introdúzcalo aquí para activar su cuenta.",
  "pw-user-act-field-phoneCode": "Código",
  "pw-user-act-send": "Enviar código",
  "pw-user-act-resend-code": "Reenviar código",
  "pw-user-act-resend-wait-time": "en {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Reenviar correo",
  "pw-user-act-cancel-request": "Volver",
  "pw-user-act-close": "Cerrar",
  "pw-user-act-confirm": "Confirmar",
  "pw-user-act-send-email-success": "El correo se ha enviado de nuevo.",
  "pw-user-act-request-failed": "No se pudo completar la solicitud. Inténtelo de nuevo.",
  "pw-user-act-answer-lost":
    "No ha llegado la respuesta del servidor, pero es posible que su cuenta ya esté activa. Intente iniciar sesión.",
} satisfies TextTable;
