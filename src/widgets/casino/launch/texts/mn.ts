import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Тоглоом",
  "pw-casino-failed-load-scripts": "Скрипт ачаалж чадсангүй",
  "pw-casino-failed-create-session": "Холболт үүсгэж чадсангүй",
  "pw-casino-failed-launch": "Тоглоомыг эхлүүлж чадсангүй",
} satisfies TextTable;
