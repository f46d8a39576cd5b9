/*
 * Italian wording for the change-avatar screen, using the formal address in both the approval
 * message and the deletion question.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Double quotes let the apostrophes of "l'immagine" and "l'avatar" stand unescaped; in
 * single-quoted strings each of them would end the text early.
 */
export default {
  "pw-change-avatar-title": "Cambia avatar",
  "pw-change-avatar-predefined-page": "Predefiniti",
  "pw-change-avatar-customize-page": "Personalizza",
  "pw-change-avatar-my-avatars-page": "I miei avatar",
  "pw-change-avatar-select": "Seleziona",
  "pw-change-avatar-apply": "Applica",
  "pw-change-avatar-rotate-left": "Ruota a sinistra",
  "pw-change-avatar-rotate-right": "Ruota a destra",
  "pw-change-avatar-remove": "Elimina",
  "pw-change-avatar-close": "Chiudi",
  "pw-change-avatar-need-approve":
    "Ha richiesto di cambiare l'immagine del profilo. Il servizio clienti elaborerà la richiesta entro 48 ore.",
  "pw-change-avatar-request-failed": "Richiesta non riuscita",
  "pw-change-avatar-confirm-remove": "Vuole davvero eliminare l'avatar?",
} satisfies TextTable;
