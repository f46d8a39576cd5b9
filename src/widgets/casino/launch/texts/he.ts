import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "משחק",
  "pw-casino-failed-load-scripts": "טעינת הסקריפטים נכשלה",
  "pw-casino-failed-create-session": "יצירת החיבור למשחק נכשלה",
  "pw-casino-failed-launch": "הפעלת המשחק נכשלה",
} satisfies TextTable;
