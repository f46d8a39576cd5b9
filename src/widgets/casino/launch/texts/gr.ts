import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Παιχνίδι",
  "pw-casino-failed-load-scripts": "Δεν ήταν δυνατή η φόρτωση των scripts",
  "pw-casino-failed-create-session": "Δεν ήταν δυνατή η δημιουργία συνεδρίας",
  "pw-casino-failed-launch": "Δεν ήταν δυνατή η εκκίνηση του παιχνιδιού",
} satisfies TextTable;
