/*
 * Supplies the form's Czech wording as a default export that does nothing but map keys to texts.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Because of "satisfies", the table is checked against TextTable while its exported type keeps
 * exactly these keys. The wait time has its preposition inside the text, so only the time itself
 * goes in: 30 gives "za 30".
 */
export default {
  "w-form-confirm": "{0} (znovu)",
  "w-form-password-confirm": "Heslo znovu",
  "w-form-send": "Odeslat",
  "w-form-close": "Zavřít",
  "w-form-resend-codes": "Poslat kód znovu",
  "w-form-resend-wait-time": "za {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Vybrat",
  "w-form-empty-file": "Žádný soubor",
  "w-form-nothing-found": "Nic nenalezeno",
  "w-form-show-password": "Zobrazit heslo",
  "w-form-read-agreement": "Nejprve si prosím přečtěte smlouvu až do konce.",
  "pw-reg-request-failed": "Nepodařilo se to. Zkontrolujte prosím zadané údaje a zkuste to znovu.",
  "w-form-answer-lost":
    "Odpověď serveru nedorazila, ale váš účet už mohl být vytvořen. Než se budete registrovat znovu, zkuste se prosím přihlásit.",
} satisfies TextTable;
