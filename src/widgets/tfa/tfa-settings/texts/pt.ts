/*
 * Provides the Portuguese strings for the two-factor settings, keyed by the part of the screen
 * they label. Enabling has three pages per method: the app goes from installing to the key to a
 * code, while SMS and email go from the destination to the code to a final switch-on. Disabling is
 * shorter, with one page for the app and two for SMS and email, where the code is asked for on the
 * last one. The name `complete` therefore covers a code prompt in some flows and a plain
 * confirmation in others. The module exports data and keeps no mutable state of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wording follows Brazilian usage ("você", "senha", "Salvar"), so new strings should keep to
 * it. `satisfies` checks the object against `TextTable` while the exported type keeps this table's
 * own keys; a type annotation would replace that type with `TextTable`. Repeating a key in the
 * literal is a compile error, so edit an entry in place instead of adding a second one.
 * `pw-ts-enable-tfa-authentication` merely says "Continuar"; the real switch-on labels are the
 * three "Ativar" entries named by method. With 30 as the value, "em {0}" gives "em 30", which can
 * follow "Reenviar código" through "{0} {1}" as "Reenviar código em 30".
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "App autenticador",
  "tfa-one-time-password": "Senha de uso único",

  "pw-ts-title": "Autenticação de dois fatores",
  "pw-ts-enable-select-text":
    "Proteja sua conta com um segundo fator. Como você quer receber os códigos de verificação?",
  "pw-ts-enable-tfa-authentication": "Continuar",

  "pw-ts-disable-google-authentication": "Códigos do app ativados",
  "pw-ts-disable-sms-authentication": "Códigos por SMS ativados",
  "pw-ts-disable-email-authentication": "Códigos por e-mail ativados",
  "pw-ts-desc": "Proteger com um código de verificação:",
  "pw-ts-field-login": "Login",
  "pw-ts-field-withdrawal": "Saques",
  "pw-ts-field-change-email": "Alteração do e-mail",
  "pw-ts-field-transfer-p2p": "Transferências a outros jogadores",
  "pw-ts-field-change-password": "Alteração da senha",
  "pw-ts-field-login-back-office": "Login no back office",
  "pw-ts-field-login-affiliate": "Login no site de afiliados",
  "pw-ts-note": "As alterações são confirmadas com um código de verificação.",
  "pw-ts-save": "Salvar",
  "pw-ts-verify": "Confirmar",
  "pw-ts-operations-changed": "Suas alterações foram salvas.",

  "pw-ts-enable-google-title": "Códigos de um app",
  "pw-ts-enable-sms-title": "Códigos por SMS",
  "pw-ts-enable-email-title": "Códigos por e-mail",
  "pw-ts-disable-sms-title": "Desativar códigos por SMS",
  "pw-ts-disable-email-title": "Desativar códigos por e-mail",

  "pw-ts-code-field": "Código de verificação",
  "pw-ts-google-code-field": "Código do app",
  "pw-ts-sms-code-field": "Código do SMS",
  "pw-ts-email-code-field": "Código do e-mail",
  "pw-ts-code-field-placeholder": "Digite o código",
  "pw-ts-sms-phone-number-field": "Número de telefone",
  "pw-ts-email-address-field": "Endereço de e-mail",

  "pw-ts-next-step": "Avançar",
  "pw-ts-prev-step": "Voltar",
  "pw-ts-close": "Fechar",
  "pw-ts-cancel": "Cancelar",
  "pw-ts-send-code": "Enviar código",
  "pw-ts-resend-code": "Reenviar código",
  "pw-ts-resend-wait-time": "em {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Verificar código",
  "pw-ts-email-check-code-button": "Verificar código",
  "pw-ts-enable-google-authentication": "Ativar",
  "pw-ts-enable-sms-authentication": "Ativar",
  "pw-ts-enable-email-authentication": "Ativar",
  "pw-ts-disable-google-auth-button": "Desativar",
  "pw-ts-disable-sms-auth-button": "Desativar",
  "pw-ts-disable-email-auth-button": "Desativar",

  "pw-ts-code-invalid-error": "O código está incorreto ou expirou.",
  "pw-ts-request-failed": "Não foi possível concluir a solicitação. Tente novamente.",
  "pw-ts-code-change-type-error": "Ocorreu um problema. Verifique como sua conta está protegida agora.",

  "tfa-enable-google-download-app-page-step": "App",
  "tfa-enable-google-download-app-page-desc":
    "Um app autenticador no seu telefone gera os códigos, mesmo sem conexão. Instale um ou continue se você já tiver.",
  "tfa-enable-google-scan-qr-page-step": "Chave",
  "tfa-enable-google-scan-qr-page-desc":
    "Escaneie esta imagem com o app ou copie para ele a chave abaixo. Cada vez que esta página é aberta, uma nova chave é criada, e só a última funciona.",
  "pw-ts-enable-google-qr-note-text":
    "Anote a chave e guarde-a em um lugar seguro: se você perder o telefone, ela recupera seus códigos.",
  "tfa-enable-google-complete-page-step": "Ativar",
  "tfa-enable-google-complete-page-desc": "Digite o código que o app mostra agora para sua conta.",

  "tfa-enable-sms-enter-phone-page-step": "Telefone",
  "tfa-enable-sms-enter-phone-page-desc": "Enviaremos os códigos de verificação para este número.",
  "tfa-enable-sms-enter-phone-page-note": "Se este não for seu número, altere-o primeiro na sua conta.",
  "tfa-enable-sms-enter-code-page-step": "Código",
  "tfa-enable-sms-enter-code-page-desc": "Digite o código que enviamos ao seu telefone.",
  "tfa-enable-sms-enter-code-page-note": "Não chegou? Pode levar um minuto.",
  "tfa-enable-sms-complete-page-step": "Ativar",
  "tfa-enable-sms-complete-page-desc": "Tudo pronto. Ative agora, e sua conta não dependerá só da senha.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "Enviaremos os códigos de verificação para este endereço.",
  "tfa-enable-email-enter-address-page-note": "Se este não for seu endereço, altere-o primeiro na sua conta.",
  "tfa-enable-email-enter-code-page-step": "Código",
  "tfa-enable-email-enter-code-page-desc": "Digite o código que enviamos por e-mail.",
  "tfa-enable-email-enter-code-page-note": "Não chegou? Verifique também a pasta de spam.",
  "tfa-enable-email-complete-page-step": "Ativar",
  "tfa-enable-email-complete-page-desc": "Tudo pronto. Ative agora, e sua conta não dependerá só da senha.",

  "tfa-disable-google-complete-page-desc":
    "Digite o código que o app autenticador mostra agora. Depois disso, só a senha protegerá sua conta.",
  "tfa-disable-sms-enter-phone-page-desc": "Para confirmar que é você, enviaremos um código para este número.",
  "tfa-disable-sms-complete-page-desc":
    "Digite o código que enviamos ao seu telefone. Depois disso, só a senha protegerá sua conta.",
  "tfa-disable-sms-complete-page-note": "Não chegou? Pode levar um minuto.",
  "tfa-disable-email-enter-address-page-desc": "Para confirmar que é você, enviaremos um código para este endereço.",
  "tfa-disable-email-complete-page-desc":
    "Digite o código que enviamos por e-mail. Depois disso, só a senha protegerá sua conta.",
  "tfa-disable-email-complete-page-note": "Não chegou? Verifique também a pasta de spam.",
} satisfies TextTable;
