import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Oyun",
  "pw-casino-failed-load-scripts": "Komut dosyaları yüklenemedi",
  "pw-casino-failed-create-session": "Oturum oluşturulamadı",
  "pw-casino-failed-launch": "Oyun başlatılamadı",
} satisfies TextTable;
