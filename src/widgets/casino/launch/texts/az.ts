import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Oyun",
  "pw-casino-failed-load-scripts": "Skriptləri yükləmək mümkün olmadı",
  "pw-casino-failed-create-session": "Sessiya yaratmaq mümkün olmadı",
  "pw-casino-failed-launch": "Oyunu başlatmaq mümkün olmadı",
} satisfies TextTable;
