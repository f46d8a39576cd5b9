import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Игра",
  "pw-casino-failed-load-scripts": "Не удалось загрузить скрипты",
  "pw-casino-failed-create-session": "Не удалось создать сессию",
  "pw-casino-failed-launch": "Не удалось запустить игру",
} satisfies TextTable;
