/*
 * Croatian wording for the forgot-password widget, from the request for an address or number
 * through to the saved password.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The circumflex in "kôd" is deliberate spelling: it sets the noun for a code apart from the
 * preposition "kod", so a search for one does not find the other. "Natrag" goes back from a
 * request, while "Odustani" gives up, and the two must stay distinct. The button while waiting
 * reads "Pošalji ponovno za 30".
 */
export default {
  "pw-fp-title": "Zaboravljena lozinka",
  "pw-fp-description-email": "Unesite svoju adresu e-pošte i poslat ćemo vam poveznicu za odabir nove lozinke.",
  "pw-fp-description-phone": "Unesite svoj telefonski broj i poslat ćemo vam kôd.",
  "pw-fp-description-confirm-phone": "Unesite kôd koji smo poslali na vaš telefon.",
  "pw-fp-description-change-password": "Odaberite novu lozinku.",
  "pw-fp-description-need-change-password": "{0}, odaberite novu lozinku za svoj račun.",
  "pw-fp-field-email": "E-pošta",
  "pw-fp-field-country": "Država",
  "pw-fp-field-phone": "Telefon",
  "pw-fp-field-code": "Kôd",
  "pw-fp-field-password": "Nova lozinka",
  "pw-fp-field-confirm-password": "Ponovite lozinku",
  "pw-fp-send": "Pošalji",
  "pw-fp-resend": "Pošalji ponovno",
  "pw-fp-resend-wait-time": "za {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Potvrdi",
  "pw-fp-cancel-request": "Natrag",
  "pw-fp-change-password": "Spremi",
  "pw-fp-cancel": "Odustani",
  "pw-fp-check-email": "Poslali smo vam e-poruku. Otvorite poveznicu u njoj kako biste odabrali novu lozinku.",
  "pw-fp-password-changed": "Vaša je lozinka promijenjena.",
  "pw-fp-request-failed": "Zahtjev nije uspio. Pokušajte ponovno.",
  "pw-fp-answer-lost":
    "Odgovor poslužitelja nije stigao, ali je vaša lozinka možda promijenjena. Pokušajte se prijaviti novom.",
} satisfies TextTable;
