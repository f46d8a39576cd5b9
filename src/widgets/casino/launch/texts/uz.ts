import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "O'yin",
  "pw-casino-failed-load-scripts": "Skriptlar yuklanmadi",
  "pw-casino-failed-create-session": "Sessiya yaratilmadi",
  "pw-casino-failed-launch": "O'yin ishga tushmadi",
} satisfies TextTable;
