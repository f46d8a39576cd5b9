/*
 * Gives the Uzbek texts of a game's start, in Latin letters, with one sentence for the three
 * failures.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "O'yin",
  "pw-casino-failed-load-scripts": "O'yin ishga tushmadi. Qayta urinib ko'ring.",
  "pw-casino-failed-create-session": "O'yin ishga tushmadi. Qayta urinib ko'ring.",
  "pw-casino-failed-launch": "O'yin ishga tushmadi. Qayta urinib ko'ring.",
} satisfies TextTable;
