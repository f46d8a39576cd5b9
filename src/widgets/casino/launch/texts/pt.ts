/*
 * Gives the Portuguese texts of a game's start; the three failures have the same sentence under
 * keys of their own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Jogo",
  "pw-casino-failed-load-scripts": "Não foi possível iniciar o jogo. Tente novamente.",
  "pw-casino-failed-create-session": "Não foi possível iniciar o jogo. Tente novamente.",
  "pw-casino-failed-launch": "Não foi possível iniciar o jogo. Tente novamente.",
} satisfies TextTable;
