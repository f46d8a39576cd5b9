/*
 * Gives the Albanian texts of a game's start, with a single sentence repeated for the three
 * failures.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Lojë",
  "pw-casino-failed-load-scripts": "Loja nuk u nis. Provoni përsëri.",
  "pw-casino-failed-create-session": "Loja nuk u nis. Provoni përsëri.",
  "pw-casino-failed-launch": "Loja nuk u nis. Provoni përsëri.",
} satisfies TextTable;
