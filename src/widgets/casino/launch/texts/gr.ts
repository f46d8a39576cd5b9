/*
 * Gives the Greek texts of a game's start; the three failure keys stay separate although their
 * sentence is the same.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Παιχνίδι",
  "pw-casino-failed-load-scripts": "Δεν ήταν δυνατή η εκκίνηση του παιχνιδιού. Δοκιμάστε ξανά.",
  "pw-casino-failed-create-session": "Δεν ήταν δυνατή η εκκίνηση του παιχνιδιού. Δοκιμάστε ξανά.",
  "pw-casino-failed-launch": "Δεν ήταν δυνατή η εκκίνηση του παιχνιδιού. Δοκιμάστε ξανά.",
} satisfies TextTable;
