/*
 * Supplies the Spanish wording for the two-factor authentication settings, addressing the user
 * formally as "usted" throughout. Besides labels and buttons, it carries the instructions that
 * guide a user through pairing an app or confirming a phone number or e-mail address, and the
 * warnings shown before a method is turned off. The object is constant data looked up by key, with
 * no dependency at run time because the import is used for type checking alone. Keys stay in
 * English-like identifiers common to the sibling tables, and just the values are translated.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Three Spanish terms must stay apart: "contraseña" is the account password, "código" the
 * short-lived confirmation code, and "clave" the key copied into the authenticator app. Since
 * "clave" can also mean password in everyday Spanish, using it for anything else would blur the
 * advice to write the key down. The scan page also states a rule users depend on: opening it again
 * creates a new key and makes the earlier one useless. For the resend texts, "en {0}" with "0:30"
 * gives "en 0:30", and "{0} {1}" after "Reenviar código" reads "Reenviar código en 0:30", so the
 * preposition must not be repeated in the template.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "Correo electrónico",
  "tfa-google-authenticator": "Aplicación de autenticación",
  "tfa-one-time-password": "Contraseña de un solo uso",

  "pw-ts-title": "Autenticación en dos pasos",
  "pw-ts-enable-select-text":
    "Proteja su cuenta con un segundo factor. ¿Cómo quiere recibir los códigos de verificación?",
  "pw-ts-enable-tfa-authentication": "Continuar",

  "pw-ts-disable-google-authentication": "Códigos de aplicación activados",
  "pw-ts-disable-sms-authentication": "Códigos por SMS activados",
  "pw-ts-disable-email-authentication": "Códigos por correo activados",
  "pw-ts-desc": "Proteger con un código de verificación:",
  "pw-ts-field-login": "Inicio de sesión",
  "pw-ts-field-withdrawal": "Retiros",
  "pw-ts-field-change-email": "Cambios de correo electrónico",
  "pw-ts-field-transfer-p2p": "Transferencias a otros jugadores",
  "pw-ts-field-change-password": "Cambios de contraseña",
  "pw-ts-field-login-back-office": "Acceso al back office",
  "pw-ts-field-login-affiliate": "Acceso al sitio de afiliados",
  "pw-ts-note": "Los cambios se confirman con un código de verificación.",
  "pw-ts-save": "Guardar",
  "pw-ts-verify": "Confirmar",
  "pw-ts-operations-changed": "Los cambios se han guardado.",

  "pw-ts-enable-google-title": "Códigos de una aplicación",
  "pw-ts-enable-sms-title": "Códigos por SMS",
  "pw-ts-enable-email-title": "Códigos por correo",
  "pw-ts-disable-sms-title": "Desactivar códigos por SMS",
  "pw-ts-disable-email-title": "Desactivar códigos por correo",

  "pw-ts-code-field": "Código de verificación",
  "pw-ts-google-code-field": "Código de la aplicación",
  "pw-ts-sms-code-field": "Código del SMS",
  "pw-ts-email-code-field": "Código del correo",
  "pw-ts-code-field-placeholder": "Introduzca el código",
  "pw-ts-sms-phone-number-field": "Número de teléfono",
  "pw-ts-email-address-field": "Correo electrónico",

  "pw-ts-next-step": "Siguiente",
  "pw-ts-prev-step": "Volver",
  "pw-ts-close": "Cerrar",
  "pw-ts-cancel": "Cancelar",
  "pw-ts-send-code": "Enviar código",
  "pw-ts-resend-code": "Reenviar código",
  "pw-ts-resend-wait-time": "en {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Comprobar código",
  "pw-ts-email-check-code-button": "Comprobar código",
  "pw-ts-enable-google-authentication": "Activar",
  "pw-ts-enable-sms-authentication": "Activar",
  "pw-ts-enable-email-authentication": "Activar",
  "pw-ts-disable-google-auth-button": "Desactivar",
  "pw-ts-disable-sms-auth-button": "Desactivar",
  "pw-ts-disable-email-auth-button": "Desactivar",

  "pw-ts-code-invalid-error": "El código no es correcto o ha caducado.",
  "pw-ts-request-failed": "No se pudo completar la solicitud. Inténtelo de nuevo.",
  "pw-ts-code-change-type-error": "Algo salió mal. Compruebe cómo está protegida su cuenta ahora.",

  "tfa-enable-google-download-app-page-step": "Aplicación",
  "tfa-enable-google-download-app-page-desc":
    "Una aplicación de autenticación en su teléfono crea los códigos, incluso sin conexión. Instale una o continúe si ya la tiene instalada.",
  "tfa-enable-google-scan-qr-page-step": "Clave",
  "tfa-enable-google-scan-qr-page-desc":
    "Escanee esta imagen con la aplicación o copie en ella la clave que aparece debajo. Cada vez que se abre esta página se crea una clave nueva, y solo sirve la última.",
  "pw-ts-enable-google-qr-note-text":
    "Anote la clave y guárdela en un lugar seguro: si pierde el teléfono, con ella recuperará sus códigos.",
  "tfa-enable-google-complete-page-step": "Activar",
  "tfa-enable-google-complete-page-desc": "Introduzca el código que la aplicación muestra ahora para su cuenta.",

  "tfa-enable-sms-enter-phone-page-step": "Teléfono",
  "tfa-enable-sms-enter-phone-page-desc": "Enviaremos los códigos de verificación a este número.",
  "tfa-enable-sms-enter-phone-page-note": "Si este no es su número, cámbielo primero en su cuenta.",
  "tfa-enable-sms-enter-code-page-step": "Código",
  "tfa-enable-sms-enter-code-page-desc": "Introduzca el código que hemos enviado a su teléfono.",
  "tfa-enable-sms-enter-code-page-note": "¿No ha llegado? Puede tardar un minuto.",
  "tfa-enable-sms-complete-page-step": "Activar",
  "tfa-enable-sms-complete-page-desc":
    "Todo está listo. Active la protección y su cuenta ya no dependerá solo de la contraseña.",

  "tfa-enable-email-enter-address-page-step": "Correo",
  "tfa-enable-email-enter-address-page-desc": "Enviaremos los códigos de verificación a esta dirección.",
  "tfa-enable-email-enter-address-page-note": "Si esta no es su dirección, cámbiela primero en su cuenta.",
  "tfa-enable-email-enter-code-page-step": "Código",
  "tfa-enable-email-enter-code-page-desc": "Introduzca el código que le hemos enviado por correo.",
  "tfa-enable-email-enter-code-page-note": "¿No ha llegado? Revise también la carpeta de spam.",
  "tfa-enable-email-complete-page-step": "Activar",
  "tfa-enable-email-complete-page-desc":
    "Todo está listo. Active la protección y su cuenta ya no dependerá solo de la contraseña.",

  "tfa-disable-google-complete-page-desc":
    "Introduzca el código que muestra ahora la aplicación de autenticación. Después, solo la contraseña protegerá su cuenta.",
  "tfa-disable-sms-enter-phone-page-desc": "Para comprobar que es usted, enviaremos un código a este número.",
  "tfa-disable-sms-complete-page-desc":
    "Introduzca el código que hemos enviado a su teléfono. Después, solo la contraseña protegerá su cuenta.",
  "tfa-disable-sms-complete-page-note": "¿No ha llegado? Puede tardar un minuto.",
  "tfa-disable-email-enter-address-page-desc": "Para comprobar que es usted, enviaremos un código a esta dirección.",
  "tfa-disable-email-complete-page-desc":
    "Introduzca el código que le hemos enviado por correo. Después, solo la contraseña protegerá su cuenta.",
  "tfa-disable-email-complete-page-note": "¿No ha llegado? Revise también la carpeta de spam.",
} satisfies TextTable;
