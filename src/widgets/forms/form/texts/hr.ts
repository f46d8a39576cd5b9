/*
 * Provides the Croatian texts for the form's fields, buttons, file choice and failures.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Keys must stay as they are, since getLocalizedString is given them as plain strings; only the
 * right side is for translating. In the button template \n is a real line break, so A and B end up
 * on two lines.
 */
export default {
  "w-form-confirm": "{0} (ponovno)",
  "w-form-password-confirm": "Ponovite lozinku",
  "w-form-send": "Pošalji",
  "w-form-close": "Zatvori",
  "w-form-resend-codes": "Pošalji kôd ponovno",
  "w-form-resend-wait-time": "za {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Odaberi",
  "w-form-empty-file": "Nema datoteke",
  "w-form-nothing-found": "Ništa nije pronađeno",
  "w-form-show-password": "Prikaži lozinku",
  "w-form-read-agreement": "Najprije pročitajte ugovor do kraja.",
  "pw-reg-request-failed": "Nije uspjelo. Provjerite unesene podatke i pokušajte ponovno.",
  "w-form-answer-lost":
    "Odgovor poslužitelja nije stigao, ali je vaš račun možda već otvoren. Pokušajte se prijaviti prije nego što se ponovno registrirate.",
} satisfies TextTable;
