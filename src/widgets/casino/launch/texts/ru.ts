/*
 * Gives the Russian texts of a game's start; one sentence tells of any of the three failures and
 * suggests a retry.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Игра",
  "pw-casino-failed-load-scripts": "Не удалось запустить игру. Попробуйте ещё раз.",
  "pw-casino-failed-create-session": "Не удалось запустить игру. Попробуйте ещё раз.",
  "pw-casino-failed-launch": "Не удалось запустить игру. Попробуйте ещё раз.",
} satisfies TextTable;
