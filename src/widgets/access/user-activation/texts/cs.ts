/*
 * Supplies the Czech wording of the account activation form, from title and buttons to the
 * messages after a request.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The word "za" sits in the wait text, so the button template joins its parts with a space:
 * "Poslat znovu za 30". The controller shows the send-email-success text in an alert after a
 * repeated mail.
 */
export default {
  "pw-user-act-title": "Aktivovat účet",
  "pw-user-act-email-description":
    "Poslali jsme vám e-mail. Účet aktivujete pomocí odkazu v něm.\n\nNedorazil? Podívejte se do složky se spamem, nebo si ho nechte poslat znovu.",
  "pw-user-act-phone-description": "Na telefon vám pošleme kód. Zadejte ho zde a účet se aktivuje.",
  "pw-user-act-field-phoneCode": "Kód",
  "pw-user-act-send": "Poslat kód",
  "pw-user-act-resend-code": "Poslat znovu",
  "pw-user-act-resend-wait-time": "za {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Poslat znovu",
  "pw-user-act-cancel-request": "Zpět",
  "pw-user-act-close": "Zavřít",
  "pw-user-act-confirm": "Potvrdit",
  "pw-user-act-send-email-success": "E-mail byl poslán znovu.",
  "pw-user-act-request-failed": "Požadavek se nezdařil. Zkuste to prosím znovu.",
  "pw-user-act-answer-lost": "Odpověď serveru nedorazila, ale váš účet už může být aktivní. Zkuste se přihlásit.",
} satisfies TextTable;
