/*
 * Czech texts of the mini games: two labels, a button and a message.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Zůstatek",
  "pw-mg-currency": "Měna",
  "pw-mg-close": "Zavřít",
  "pw-mg-no-games": "Momentálně tu nejsou žádné hry",
} satisfies TextTable;
