/*
 * Supplies the Albanian wording of the password reset form as one table of keys and strings, which
 * the form looks up by key.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The view fills {0} in the need-change-password text with the shortened nick. The two wait
 * templates work as a pair: the wait text brings the word "pas", so the button template needs no
 * brackets. With the label as {0} and a wait of 30 as {1}, the button reads "Dërgo përsëri pas
 * 30".
 */
export default {
  "pw-fp-title": "Rivendos fjalëkalimin",
  "pw-fp-description-email":
    "Shkruani e-mailin tuaj dhe do t'ju dërgojmë një lidhje për të zgjedhur një fjalëkalim të ri.",
  "pw-fp-description-phone": "Shkruani numrin tuaj të telefonit dhe do t'ju dërgojmë një kod.",
  "pw-fp-description-confirm-phone": "Shkruani kodin që dërguam në telefonin tuaj.",
  "pw-fp-description-change-password": "Zgjidhni një fjalëkalim të ri.",
  "pw-fp-description-need-change-password": "{0}, zgjidhni një fjalëkalim të ri për llogarinë tuaj.",
  "pw-fp-field-email": "E-mail",
  "pw-fp-field-country": "Shteti",
  "pw-fp-field-phone": "Telefoni",
  "pw-fp-field-code": "Kodi",
  "pw-fp-field-password": "Fjalëkalimi i ri",
  "pw-fp-field-confirm-password": "Përsëritni fjalëkalimin",
  "pw-fp-send": "Dërgo",
  "pw-fp-resend": "Dërgo përsëri",
  "pw-fp-resend-wait-time": "pas {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Konfirmo",
  "pw-fp-cancel-request": "Kthehu",
  "pw-fp-change-password": "Ruaj",
  "pw-fp-cancel": "Anulo",
  "pw-fp-check-email": "Ju dërguam një e-mail. Hapni lidhjen në të për të zgjedhur një fjalëkalim të ri.",
  "pw-fp-password-changed": "Fjalëkalimi juaj u ndryshua.",
  "pw-fp-request-failed": "Kërkesa dështoi. Provoni përsëri.",
  "pw-fp-answer-lost":
    "Përgjigjja e serverit nuk mbërriti, por fjalëkalimi juaj mund të jetë ndryshuar. Provoni të hyni me të riun.",
} satisfies TextTable;
