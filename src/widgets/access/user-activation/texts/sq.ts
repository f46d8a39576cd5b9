/*
 * Holds the Albanian wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Numbers in braces are places for values and must survive a change of wording. With 30 as the
 * wait, "pas {0}" gives "pas 30", and the template puts it after the label: "Dërgo përsëri pas
 * 30".
 */
export default {
  "pw-user-act-title": "Aktivizo llogarinë",
  "pw-user-act-email-description":
    "Ju dërguam një e-mail. Hapni lidhjen në të për të aktivizuar llogarinë tuaj.\n\nNuk ka mbërritur? Kontrolloni dosjen e spamit ose dërgojeni përsëri.",
  "pw-user-act-phone-description":
    "Do të dërgojmë një kod në telefonin tuaj. Shkruajeni këtu për të aktivizuar llogarinë tuaj.",
  "pw-user-act-field-phoneCode": "Kodi",
  "pw-user-act-send": "Dërgo kodin",
  "pw-user-act-resend-code": "Dërgo përsëri",
  "pw-user-act-resend-wait-time": "pas {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Dërgo përsëri",
  "pw-user-act-cancel-request": "Kthehu",
  "pw-user-act-close": "Mbyll",
  "pw-user-act-confirm": "Konfirmo",
  "pw-user-act-send-email-success": "E-maili u dërgua përsëri.",
  "pw-user-act-request-failed": "Kërkesa dështoi. Provoni përsëri.",
  "pw-user-act-answer-lost":
    "Përgjigjja e serverit nuk mbërriti, por llogaria juaj mund të jetë tashmë aktive. Provoni të hyni.",
} satisfies TextTable;
