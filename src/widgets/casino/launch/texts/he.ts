/*
 * Gives the Hebrew texts of a game's start, with one wording for the three ways to fail.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "משחק",
  "pw-casino-failed-load-scripts": "הפעלת המשחק נכשלה. יש לנסות שוב.",
  "pw-casino-failed-create-session": "הפעלת המשחק נכשלה. יש לנסות שוב.",
  "pw-casino-failed-launch": "הפעלת המשחק נכשלה. יש לנסות שוב.",
} satisfies TextTable;
