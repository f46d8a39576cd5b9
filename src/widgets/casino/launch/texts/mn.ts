/*
 * Gives the Mongolian texts of a game's start; a player cannot tell from them which of the three
 * steps failed.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Тоглоом",
  "pw-casino-failed-load-scripts": "Тоглоомыг эхлүүлж чадсангүй. Дахин оролдоно уу.",
  "pw-casino-failed-create-session": "Тоглоомыг эхлүүлж чадсангүй. Дахин оролдоно уу.",
  "pw-casino-failed-launch": "Тоглоомыг эхлүүлж чадсангүй. Дахин оролдоно уу.",
} satisfies TextTable;
