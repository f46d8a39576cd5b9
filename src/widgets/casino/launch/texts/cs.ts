/*
 * Holds the Czech texts of a game's start; the three failures share one sentence that politely
 * asks for another try.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Hra",
  "pw-casino-failed-load-scripts": "Hru se nepodařilo spustit. Zkuste to prosím znovu.",
  "pw-casino-failed-create-session": "Hru se nepodařilo spustit. Zkuste to prosím znovu.",
  "pw-casino-failed-launch": "Hru se nepodařilo spustit. Zkuste to prosím znovu.",
} satisfies TextTable;
