/*
 * Holds what the form says in Spanish, from field labels to the messages after a failed request.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Messages address the player formally ("lea", "Revise", "Intente"), so a new one has to do the
 * same. WidgetFormController takes "pw-reg-request-failed" when it refuses to send a form over an
 * open way, before any request leaves.
 */
export default {
  "w-form-confirm": "{0} (repetir)",
  "w-form-password-confirm": "Repetir contraseña",
  "w-form-send": "Enviar",
  "w-form-close": "Cerrar",
  "w-form-resend-codes": "Reenviar código",
  "w-form-resend-wait-time": "en {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Elegir",
  "w-form-empty-file": "Ningún archivo",
  "w-form-nothing-found": "No se ha encontrado nada",
  "w-form-show-password": "Mostrar contraseña",
  "w-form-read-agreement": "Primero lea el acuerdo hasta el final.",
  "pw-reg-request-failed": "No ha sido posible. Revise los datos introducidos e inténtelo de nuevo.",
  "w-form-answer-lost":
    "No ha llegado la respuesta del servidor, pero es posible que su cuenta ya se haya creado. Intente iniciar sesión antes de volver a registrarse.",
} satisfies TextTable;
