import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Permainan",
  "pw-casino-failed-load-scripts": "Skrip tidak dapat dimuatkan",
  "pw-casino-failed-create-session": "Sesi tidak dapat dicipta",
  "pw-casino-failed-launch": "Permainan tidak dapat dimulakan",
} satisfies TextTable;
